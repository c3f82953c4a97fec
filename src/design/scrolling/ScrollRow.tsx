import { type Ref } from 'react';
import { ScrollView, type ScrollViewProps } from 'react-native';

/**
 * A row that is moved sideways. A tap on an iPhone's clock scrolls the page to its top only while no
 * other list on the screen claims it.
 */
export function ScrollRow(props: ScrollViewProps & { ref?: Ref<ScrollView> }) {
  return (
    <ScrollView horizontal scrollsToTop={false} showsHorizontalScrollIndicator={false} {...props} />
  );
}
