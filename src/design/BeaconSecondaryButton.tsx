import { Pressable, StyleSheet, Text } from 'react-native';

import { SaltmereRadius, Spacing } from '@/design/tokens';
import { useSaltmereColors } from '@/design/useSaltmereColors';

interface SecondaryButtonProps {
  label: string;
  onPress?: () => void;
  testID?: string;
  disabled?: boolean;
  /** "anchor" on the dark band of a masthead. */
  tone?: 'surface' | 'anchor';
}

/** The quieter action beside a `BeaconButton`. */
export function SecondaryButton({
  label,
  onPress,
  testID,
  disabled = false,
  tone = 'surface',
}: SecondaryButtonProps) {
  const colors = useSaltmereColors();
  const inert = disabled || !onPress;
  const look =
    tone === 'anchor'
      ? { box: { borderColor: colors.onAnchorMuted }, ink: colors.onAnchor }
      : {
          box: { borderColor: colors.border, backgroundColor: colors.surface },
          ink: colors.text,
        };

  return (
    <Pressable
      accessibilityRole="button"
      aria-disabled={inert}
      disabled={inert}
      onPress={onPress}
      style={({ pressed }) => [styles.button, look.box, (pressed || disabled) && styles.dimmed]}
      testID={testID}
    >
      <Text style={[styles.label, { color: look.ink }]}>{label}</Text>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  button: {
    minHeight: 48,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    paddingVertical: Spacing.three - Spacing.half,
    paddingHorizontal: Spacing.four,
    borderWidth: 1,
    borderRadius: SaltmereRadius.pill,
  },
  dimmed: { opacity: 0.7 },
  label: { flexShrink: 1, fontSize: 15, lineHeight: 20, fontWeight: '700', textAlign: 'center' },
});
