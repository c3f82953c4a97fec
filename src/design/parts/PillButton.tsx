import { type AccessibilityRole, Pressable, StyleSheet } from 'react-native';

import { ButtonContent } from '@/design/ButtonContent';
import { partButtonOpacity } from '@/design/parts/part-button-opacity';
import { SaltmereRadius, Spacing } from '@/design/tokens';
import { useSaltmereColors } from '@/design/useSaltmereColors';

interface PillButtonProps {
  label: string;
  onPress?: () => void;
  testID?: string;
  accessibilityLabel?: string;
  accessibilityHint?: string;
  primary?: boolean;
  disabled?: boolean;
  busy?: boolean;
  role?: AccessibilityRole;
}

export function PillButton({
  label,
  onPress,
  testID,
  accessibilityLabel = label,
  accessibilityHint,
  primary = false,
  disabled = false,
  busy = false,
  role = 'button',
}: PillButtonProps) {
  const colors = useSaltmereColors();
  const inert = disabled || busy || !onPress;

  return (
    <Pressable
      accessibilityHint={accessibilityHint}
      accessibilityLabel={accessibilityLabel}
      accessibilityRole={role}
      aria-busy={busy}
      aria-disabled={inert}
      disabled={inert}
      onPress={onPress}
      style={({ pressed }) => [
        styles.button,
        primary
          ? { backgroundColor: colors.accentStrong, borderColor: colors.accentStrong }
          : { backgroundColor: colors.surface, borderColor: colors.border },
        { opacity: partButtonOpacity({ pressed, busy, disabled }) },
      ]}
      testID={testID}
    >
      <ButtonContent
        busy={busy}
        ink={primary ? colors.onAccentStrong : colors.text}
        label={label}
      />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  button: {
    minHeight: 44,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: Spacing.three + Spacing.half,
    paddingVertical: Spacing.two,
    borderWidth: 1,
    borderRadius: SaltmereRadius.pill,
  },
});
