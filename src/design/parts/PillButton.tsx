/*
 * Gives PartButton a pill shape in one of two looks, accent-filled or surface with a border. It
 * only picks colours and shape; presses, inert states and fading stay with PartButton, which gets
 * the other props unchanged.
 */
import { type AccessibilityRole, StyleSheet } from 'react-native';

import { PartButton, type PartButtonProps } from '@/design/parts/PartButton';
import { SaltmereRadius, Spacing } from '@/design/tokens';
import { useSaltmereColors } from '@/design/useSaltmereColors';

interface PillButtonProps extends PartButtonProps {
  primary?: boolean;
  role?: AccessibilityRole;
}

export function PillButton({ primary = false, ...button }: PillButtonProps) {
  const colors = useSaltmereColors();
  // The primary look paints its border in the fill colour instead of dropping it, so both looks
  // take up the same room.
  const look = primary
    ? { backgroundColor: colors.accentStrong, borderColor: colors.accentStrong }
    : { backgroundColor: colors.surface, borderColor: colors.border };

  return (
    <PartButton
      {...button}
      ink={primary ? colors.onAccentStrong : colors.text}
      style={[styles.pill, look]}
    />
  );
}

const styles = StyleSheet.create({
  pill: {
    paddingHorizontal: Spacing.three + Spacing.half,
    paddingVertical: Spacing.two,
    borderWidth: 1,
    borderRadius: SaltmereRadius.pill,
  },
});
