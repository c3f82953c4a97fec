/*
 * Draws a button with no fill or border, its content in the muted text colour. It stands on
 * Pressable directly, not on PartButton, and takes its fade from partButtonOpacity and its content
 * from ButtonContent.
 */
import { Pressable, StyleSheet } from 'react-native';

import { ButtonContent } from '@/design/ButtonContent';
import { partButtonOpacity } from '@/design/parts/part-button-opacity';
import { Spacing } from '@/design/tokens';
import { useSaltmereColors } from '@/design/useSaltmereColors';

interface QuietButtonProps {
  label: string;
  onPress?: () => void;
  testID?: string;
  accessibilityLabel?: string;
  accessibilityHint?: string;
  disabled?: boolean;
  busy?: boolean;
}

export function QuietButton({
  label,
  onPress,
  testID,
  accessibilityLabel = label,
  accessibilityHint,
  disabled = false,
  busy = false,
}: QuietButtonProps) {
  const colors = useSaltmereColors();
  // Feeds both aria-disabled and disabled, so what a screen reader says matches what a press does.
  // Without onPress the button is inert yet stays at opacity 1, because partButtonOpacity isn't
  // told of it.
  const inert = disabled || busy || !onPress;

  return (
    <Pressable
      accessibilityHint={accessibilityHint}
      accessibilityLabel={accessibilityLabel}
      accessibilityRole="button"
      aria-busy={busy}
      aria-disabled={inert}
      disabled={inert}
      onPress={onPress}
      style={({ pressed }) => [
        styles.button,
        { opacity: partButtonOpacity({ pressed, busy, disabled }) },
      ]}
      testID={testID}
    >
      <ButtonContent busy={busy} ink={colors.textMuted} label={label} />
    </Pressable>
  );
}

/**
 * The minimum width gives even a very short label a touch area of 44 by 44.
 */
const styles = StyleSheet.create({
  button: {
    minWidth: 44,
    minHeight: 44,
    alignItems: 'center',
    justifyContent: 'center',
    padding: Spacing.two,
  },
});
