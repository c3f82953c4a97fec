/*
 * Chooses between an accent fill and a bordered surface, and passes the rest on to the part
 * button, which handles states and presses.
 */
import { type AccessibilityRole, StyleSheet } from 'react-native';

import { PartButton, type PartButtonProps } from '@/design/buttons/PartButton';
import { SaltmereRadius, Spacing } from '@/design/tokens';
import { useSaltmereColors } from '@/design/useSaltmereColors';

interface PillButtonProps extends PartButtonProps {
  primary?: boolean;
  /** One of several that share a line, and fill it. */
  snug?: boolean;
  role?: AccessibilityRole;
}

export function PillButton({ primary = false, snug = false, ...button }: PillButtonProps) {
  const colors = useSaltmereColors();
  // The primary look has a border in its own fill colour, so both looks take up the same space and
  // can stand side by side.
  const look = primary
    ? { backgroundColor: colors.accentStrong, borderColor: colors.accentStrong }
    : { backgroundColor: colors.surface, borderColor: colors.border };

  // The chosen look follows the spread props, so they cannot replace it. Snug comes after the pill
  // style because it has to override the horizontal padding.
  return (
    <PartButton
      {...button}
      ink={primary ? colors.onAccentStrong : colors.text}
      style={[styles.pill, snug && styles.snug, look]}
    />
  );
}

const styles = StyleSheet.create({
  pill: {
    maxWidth: '100%',
    paddingHorizontal: Spacing.three + Spacing.half,
    paddingVertical: Spacing.two,
    borderWidth: 1,
    borderRadius: SaltmereRadius.pill,
  },
  snug: { flexGrow: 1, paddingHorizontal: Spacing.two },
});
