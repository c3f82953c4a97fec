/*
 * Draws a pill-shaped button with one short label, coloured by whether it is selected and
 * otherwise by its tone. It holds no state: the parent owns the selection and changes it from
 * onPress.
 */
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';

import { ButtonFrame } from '@/design/buttons/ButtonFrame';
import { Text } from '@/design/Text';
import { SaltmereRadius, Spacing } from '@/design/tokens';
import { useSaltmereColors } from '@/design/useSaltmereColors';
import { type ChipTone, toneRoles } from '@/discovery/SelectorChip';

interface WordChipProps {
  label: string;
  accessibilityLabel?: string;
  selected: boolean;
  tone: ChipTone;
  onPress: () => void;
  style?: StyleProp<ViewStyle>;
  testID: string;
}

/** One choice of a row, filled whether it is chosen or not. */
export function WordChip({ label, tone, style, ...button }: WordChipProps) {
  const colors = useSaltmereColors();
  // The tone counts only while the chip is not selected. `selected` is read from the rest props
  // instead of being pulled out, so that ButtonFrame still receives it.
  const { fill, border, text } = button.selected
    ? { fill: colors.accentStrong, border: colors.accentStrong, text: colors.onAccentStrong }
    : toneRoles(tone, colors);
  return (
    <ButtonFrame
      {...button}
      style={[styles.chip, { backgroundColor: fill, borderColor: border }, style]}
    >
      <Text style={[styles.label, { color: text }]}>{label}</Text>
    </ButtonFrame>
  );
}

/**
 * A minimum height, not a fixed one, lets the chip grow with a larger font setting.
 */
const styles = StyleSheet.create({
  chip: {
    minHeight: 44,
    justifyContent: 'center',
    paddingHorizontal: Spacing.three,
    borderWidth: 1,
    borderRadius: SaltmereRadius.pill,
  },
  label: { fontSize: 13, lineHeight: 17, fontWeight: '800' },
});
