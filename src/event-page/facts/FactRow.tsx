/*
 * Lays out one card of facts: an icon in a round well, then the label with the caller's lines
 * beneath it. WhenRow and WhereRow both build on it. The fills come from the theme, while the
 * caller picks the border colour, which lets WhenRow mark an event that is on.
 */
import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { SymbolIcon, type SymbolNames } from '@/design/Symbol';
import { SaltmereRadius, Spacing } from '@/design/tokens';
import { useSaltmereColors } from '@/design/useSaltmereColors';
import { Field } from '@/event-page/information/Field';

interface FactRowProps {
  label: string;
  icon: SymbolNames;
  /** The border's colour. */
  edge: string;
  children: ReactNode;
  testID: string;
}

export function FactRow({ label, icon, edge, children, testID }: FactRowProps) {
  const colors = useSaltmereColors();
  return (
    <View
      style={[styles.card, { backgroundColor: colors.surface, borderColor: edge }]}
      testID={testID}
    >
      <View style={[styles.well, { backgroundColor: colors.accentSurface }]}>
        <SymbolIcon color={colors.accentText} names={icon} size={20} weight="semibold" />
      </View>
      <View style={styles.facts}>
        <Field label={label}>{children}</Field>
      </View>
    </View>
  );
}

/**
 * The well is a circle because its radius is half its 40-point side. The facts take the width that
 * the well leaves, so long lines wrap within the card.
 */
const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    gap: Spacing.three - Spacing.one,
    borderWidth: 1,
    borderRadius: SaltmereRadius.card,
    padding: Spacing.three - Spacing.one,
  },
  well: { width: 40, height: 40, borderRadius: 20, alignItems: 'center', justifyContent: 'center' },
  facts: { flex: 1 },
});
