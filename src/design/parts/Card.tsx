/*
 * Wraps its children in a padded box with a border and rounded corners, in the surface colour. The
 * gap in its style spaces the children, so they need no margins between them.
 */
import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { SaltmereRadius, Spacing } from '@/design/tokens';
import { useSaltmereColors } from '@/design/useSaltmereColors';

export function Card({ children, testID }: { children?: ReactNode; testID?: string }) {
  const colors = useSaltmereColors();
  return (
    <View
      style={[styles.card, { backgroundColor: colors.surface, borderColor: colors.border }]}
      testID={testID}
    >
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    padding: Spacing.three,
    gap: Spacing.three - Spacing.one,
    borderWidth: 1,
    borderRadius: SaltmereRadius.card,
  },
});
