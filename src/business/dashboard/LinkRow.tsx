/*
 * Lays out links side by side, wrapping when they run out of width, with a negative margin that
 * draws the neighbours closer.
 */
import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Spacing } from '@/design/tokens';

export function LinkRow({ children }: { children: ReactNode }) {
  return <View style={styles.links}>{children}</View>;
}

const styles = StyleSheet.create({
  links: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    columnGap: Spacing.three,
    marginVertical: -Spacing.two,
  },
});
