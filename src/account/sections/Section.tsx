/*
 * Holds two layout pieces without state: a titled block that spaces its heading and children
 * evenly, and a bordered card for rows that can go inside it.
 */
import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { SectionHeading } from '@/design/parts/SectionHeading';
import { SaltmereRadius, Spacing } from '@/design/tokens';
import { useSaltmereColors } from '@/design/useSaltmereColors';

export function Section({ title, children }: { title: string; children?: ReactNode }) {
  return (
    <View style={styles.section}>
      <SectionHeading>{title}</SectionHeading>
      {children}
    </View>
  );
}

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
 * The card clips its content so that rows keep to the rounded corners. Its colors come from a hook
 * and are added while rendering.
 */
const styles = StyleSheet.create({
  section: { gap: Spacing.two },
  group: { overflow: 'hidden', borderWidth: 1, borderRadius: SaltmereRadius.card },
});
