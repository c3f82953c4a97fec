/*
 * Shows a short label on a tinted, bordered ground, with a ready-made variant for test posts. A
 * tone picks ground and ink together, so callers can't pair colours that don't belong together.
 */
import { StyleSheet, View } from 'react-native';

import { IMPORTS_COPY } from '@/business-connections/words/imports-words';
import { Text } from '@/design/Text';
import { SaltmereRadius, Spacing } from '@/design/tokens';
import { useSaltmereColors } from '@/design/useSaltmereColors';

/**
 * Holds names of theme colours, not colours, so a chip follows the current theme. `as const` keeps
 * the names literal, which lets them index the palette.
 */
const TONES = {
  good: { ground: 'accentSurface', ink: 'onAccentSurface' },
  attention: { ground: 'urgentSurface', ink: 'onUrgentSurface' },
  quiet: { ground: 'background', ink: 'textMuted' },
} as const;

/**
 * Derived from the table, so a new tone there is accepted here at once.
 */
export type ChipTone = keyof typeof TONES;

export function Chip({ label, tone, testID }: { label: string; tone: ChipTone; testID?: string }) {
  const colors = useSaltmereColors();
  const { ground, ink } = TONES[tone];
  return (
    <View
      style={[styles.chip, { backgroundColor: colors[ground], borderColor: colors.border }]}
      testID={testID}
    >
      <Text color={ink} style={styles.label} type="caption">
        {label}
      </Text>
    </View>
  );
}

export function TestPostLabel({ testID }: { testID?: string }) {
  return <Chip label={IMPORTS_COPY.testPost} testID={testID} tone="attention" />;
}

/**
 * The chip is as wide as its words and stops at the width of its parent.
 */
const styles = StyleSheet.create({
  chip: {
    maxWidth: '100%',
    alignSelf: 'flex-start',
    paddingHorizontal: Spacing.two + Spacing.half,
    paddingVertical: Spacing.one,
    borderWidth: 1,
    borderRadius: SaltmereRadius.card,
  },
  label: { fontWeight: '800' },
});
