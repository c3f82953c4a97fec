/*
 * Draws a pill on ButtonFrame whose ink, border and fill follow the selected flag, and exports the
 * wrapping row in which callers lay several out. Label, icon, hint and quiet are used up here; the
 * remaining props go to the frame, with selected and busy also read for styling.
 */
import { StyleSheet } from 'react-native';

import { BUTTON_PRESSED_OPACITY, ButtonFrame } from '@/design/buttons/ButtonFrame';
import { SymbolIcon, type SymbolNames } from '@/design/Symbol';
import { Text } from '@/design/Text';
import { SaltmereRadius, Spacing } from '@/design/tokens';
import { useSaltmereColors } from '@/design/useSaltmereColors';

interface SignalButtonProps {
  label: string;
  icon?: SymbolNames;
  accessibilityLabel?: string;
  hint?: string;
  onPress: () => void;
  testID: string;
  selected?: boolean;
  busy?: boolean;
  /** Without a visible border. */
  quiet?: boolean;
}

/** A small pill by which a member says something of an event. */
export function SignalButton({ label, icon, hint, quiet, ...button }: SignalButtonProps) {
  // Later styles win in the array below, so quiet clears the border colour of either state. The
  // border keeps its width, and the pill its size.
  const colors = useSaltmereColors();
  // A colour name, not a value: Text takes it as it is and the icon looks it up in colors, which
  // keeps both in the same ink.
  const ink = button.selected ? 'beaconAction' : 'text';
  return (
    <ButtonFrame
      {...button}
      accessibilityHint={hint}
      hitSlop={{ top: 6, bottom: 6 }}
      style={[
        styles.pill,
        button.selected
          ? { borderColor: colors.beaconAction, backgroundColor: colors.beaconContainer }
          : { borderColor: colors.communityBorder, backgroundColor: colors.surface },
        quiet && styles.quiet,
        button.busy && styles.busy,
      ]}
    >
      {icon && <SymbolIcon color={colors[ink]} names={icon} size={14} weight="semibold" />}
      <Text color={ink} style={styles.label} type="label">
        {label}
      </Text>
    </ButtonFrame>
  );
}

/** Several of them side by side, on as many lines as they need. */
export const signalRow = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: Spacing.two },
}).row;

/**
 * The minimum height of 36 and the hitSlop of 6 above and below make a touch area at least 48
 * high. maxWidth with the shrinking label keeps a long text inside the row.
 */
const styles = StyleSheet.create({
  pill: {
    minHeight: 36,
    maxWidth: '100%',
    flexDirection: 'row',
    alignItems: 'center',
    gap: Spacing.one,
    paddingHorizontal: 14,
    paddingVertical: 6,
    borderWidth: 1,
    borderRadius: SaltmereRadius.pill,
  },
  quiet: { borderColor: 'transparent' },
  busy: { opacity: BUTTON_PRESSED_OPACITY },
  label: { flexShrink: 1 },
});
