/*
 * Draws a pill-shaped button with an optional icon before its label, both in one colour. Size and
 * weight follow `prominent`, and whether it can be pressed follows from `disabled` and `onPress`
 * together.
 */
import { Pressable, StyleSheet, Text } from 'react-native';

import { SymbolIcon, type SymbolNames } from '@/design/Symbol';
import { SaltmereRadius, Spacing } from '@/design/tokens';
import { useSaltmereColors } from '@/design/useSaltmereColors';

interface BeaconButtonProps {
  label: string;
  /**
   * Without it the button can't be pressed, but keeps its full colour.
   */
  onPress?: () => void;
  testID?: string;
  disabled?: boolean;
  /** The taller button with the heavier label. */
  prominent?: boolean;
  icon?: SymbolNames;
}

/** The main action of everything that members contribute, in the lantern's colours. */
export function BeaconButton({
  label,
  onPress,
  testID,
  disabled = false,
  prominent = false,
  icon,
}: BeaconButtonProps) {
  const colors = useSaltmereColors();
  // Wider than `disabled`: a missing handler also makes the button inert, while only `disabled` or
  // a press dims it.
  const inert = disabled || !onPress;

  // Later styles win, so the prominent height of 58 replaces 48 only because it comes after the
  // base style.
  return (
    <Pressable
      accessibilityRole="button"
      aria-disabled={inert}
      disabled={inert}
      onPress={onPress}
      style={({ pressed }) => [
        styles.button,
        prominent && styles.prominent,
        { backgroundColor: colors.beaconContainer },
        (pressed || disabled) && styles.dimmed,
      ]}
      testID={testID}
    >
      {icon ? (
        <SymbolIcon
          color={colors.beaconAction}
          names={icon}
          size={prominent ? 22 : 18}
          weight="semibold"
        />
      ) : null}
      <Text
        style={[styles.label, prominent && styles.prominentLabel, { color: colors.beaconAction }]}
      >
        {label}
      </Text>
    </Pressable>
  );
}

/**
 * Heights are minimums, so the button grows when a long label wraps. The label may shrink, which
 * makes it wrap beside the icon and not push past the edge.
 */
const styles = StyleSheet.create({
  button: {
    minHeight: 48,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: Spacing.two,
    paddingVertical: Spacing.three - Spacing.half,
    paddingHorizontal: Spacing.four,
    borderRadius: SaltmereRadius.pill,
  },
  prominent: { minHeight: 58 },
  dimmed: { opacity: 0.7 },
  label: { flexShrink: 1, fontSize: 15, lineHeight: 20, fontWeight: '700', textAlign: 'center' },
  prominentLabel: { fontSize: 17, lineHeight: 22, fontWeight: '800' },
});
