/*
 * Draws a pill whose colours depend on whether it is selected, and leaves pressing and announcing
 * to the button frame. The selection is owned by the caller: a press only calls back, and the chip
 * changes once a new value of selected comes in.
 */
import { StyleSheet } from 'react-native';

import { ButtonFrame, type ButtonFrameProps } from '@/design/buttons/ButtonFrame';
import { Text } from '@/design/Text';
import { SaltmereRadius, Spacing } from '@/design/tokens';
import { useSaltmereColors } from '@/design/useSaltmereColors';

/**
 * Each entry names colour roles, not colours, so that they are looked up in the current colour
 * table at render. The plain look serves every unselected chip, whatever its tone.
 */
const LOOKS = {
  plain: { edge: 'border', fill: 'surface', ink: 'text' },
  accent: { edge: 'accentStrong', fill: 'accentSurface', ink: 'onAccentSurface' },
  beacon: { edge: 'beaconAction', fill: 'beaconContainer', ink: 'beaconAction' },
} as const;

interface ChoiceChipProps extends Pick<
  ButtonFrameProps,
  'accessibilityLabel' | 'style' | 'testID'
> {
  label: string;
  selected: boolean;
  onPress: () => void;
  /** Its colours while selected. */
  tone?: 'accent' | 'beacon';
  /** It stands in a radio group. */
  radio?: boolean;
}

/** One of several answers in a form. */
export function ChoiceChip({
  label,
  selected,
  tone = 'accent',
  radio,
  style,
  ...chip
}: ChoiceChipProps) {
  const colors = useSaltmereColors();
  const { edge, fill, ink } = LOOKS[selected ? tone : 'plain'];
  // A radio tells its state as checked, and the frame then gets no selected value; otherwise the
  // frame turns selected into the state of a button. The caller's style comes last and can
  // override even the colours.
  return (
    <ButtonFrame
      {...chip}
      {...(radio ? { accessibilityRole: 'radio', 'aria-checked': selected } : { selected })}
      style={[styles.chip, { borderColor: colors[edge], backgroundColor: colors[fill] }, style]}
    >
      <Text color={ink} style={styles.label}>
        {label}
      </Text>
    </ButtonFrame>
  );
}

/**
 * The border is there in both states and only changes colour, so selecting a chip does not move
 * its neighbours.
 */
const styles = StyleSheet.create({
  chip: {
    minWidth: 48,
    maxWidth: '100%',
    minHeight: 44,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: Spacing.three - Spacing.one,
    borderWidth: 1,
    borderRadius: SaltmereRadius.pill,
  },
  label: { fontSize: 14, lineHeight: 20, fontWeight: '700', textAlign: 'center' },
});
