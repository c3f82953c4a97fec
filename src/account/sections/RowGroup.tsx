/*
 * Draws the bordered, rounded surface that holds account rows, in the colors of the current theme.
 */
import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { SaltmereRadius } from '@/design/tokens';
import { useSaltmereColors } from '@/design/useSaltmereColors';

/** A card of account rows. */
export function RowGroup({ children }: { children: ReactNode }) {
  const colors = useSaltmereColors();
  return (
    <View style={[styles.group, { backgroundColor: colors.surface, borderColor: colors.border }]}>
      {children}
    </View>
  );
}

/**
 * Without the hidden overflow, a row's background would cover the rounded corners.
 */
const styles = StyleSheet.create({
  group: { overflow: 'hidden', borderWidth: 1, borderRadius: SaltmereRadius.card },
});
