/*
 * Draws the border around a list and the hairlines inside it: the frame clips its children to its
 * rounded corners, and a row asks the hook for its own top rule.
 */
import { type ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { SaltmereRadius } from '@/design/tokens';
import { useSaltmereColors } from '@/design/useSaltmereColors';

/** The frame around a list of rows. */
export function RowList({ children, testID }: { children: ReactNode; testID?: string }) {
  const colors = useSaltmereColors();
  return (
    <View
      style={[styles.frame, { backgroundColor: colors.surface, borderColor: colors.border }]}
      testID={testID}
    >
      {children}
    </View>
  );
}

/** The hairline above every row but the first. */
export function useRowRule(first: boolean): StyleProp<ViewStyle> {
  const colors = useSaltmereColors();
  // The first row gets `false`, which a style array skips, so that no hairline doubles the frame's
  // top border.
  return !first && { borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: colors.border };
}

const styles = StyleSheet.create({
  frame: { borderWidth: 1, borderRadius: SaltmereRadius.card, overflow: 'hidden' },
});
