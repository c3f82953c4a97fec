import { type ScrollViewProps, StyleSheet } from 'react-native';

import { ScrollRow } from '@/design/scrolling/ScrollRow';
import { Spacing } from '@/design/tokens';

/** A sideways row that runs out to the edges of a page's body, past its margins. */
export function EdgeRow({ contentContainerStyle, ...row }: ScrollViewProps) {
  return (
    <ScrollRow
      {...row}
      contentContainerStyle={[styles.content, contentContainerStyle]}
      keyboardShouldPersistTaps="handled"
      style={styles.row}
    />
  );
}

const styles = StyleSheet.create({
  row: { flexGrow: 0, marginHorizontal: -Spacing.three },
  content: { gap: Spacing.two, paddingHorizontal: Spacing.three },
});
