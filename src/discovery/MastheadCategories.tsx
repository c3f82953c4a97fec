import { StyleSheet, View } from 'react-native';

import { CategorySelector } from '@/discovery/CategorySelector';
import { SELECTOR_STRIP_PADDING } from '@/discovery/selector-measures';

/** The category chips among a `DestinationMasthead`'s controls, running from edge to edge. */
export function MastheadCategories() {
  return (
    <View style={styles.bleed}>
      <CategorySelector tone="onDark" />
    </View>
  );
}

const styles = StyleSheet.create({ bleed: { marginHorizontal: -SELECTOR_STRIP_PADDING } });
