/*
 * Draws the pressable base that PillButton dresses with ink and style. It settles when a press
 * counts, what assistive technology is told and how far the button fades, and leaves the content
 * to ButtonContent.
 */
import {
  type AccessibilityRole,
  Pressable,
  type StyleProp,
  StyleSheet,
  type ViewStyle,
} from 'react-native';

import { ButtonContent } from '@/design/ButtonContent';

/** What the buttons of form-like pages have in common. */
export interface PartButtonProps {
  label: string;
  onPress?: () => void;
  testID?: string;
  accessibilityLabel?: string;
  accessibilityHint?: string;
  disabled?: boolean;
  busy?: boolean;
}

interface PartButtonLook {
  ink: string;
  /**
   * Laid over the base style, so it can change the height or alignment. The opacity comes after it
   * and wins.
   */
  style: StyleProp<ViewStyle>;
  role?: AccessibilityRole;
}

export function PartButton({
  label,
  onPress,
  testID,
  accessibilityLabel = label,
  accessibilityHint,
  disabled = false,
  busy = false,
  ink,
  style,
  role = 'button',
}: PartButtonProps & PartButtonLook) {
  // A missing onPress makes the button inert but doesn't fade it. Busy is tested before disabled,
  // so both together give 0.7, not 0.5.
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
        style,
        { opacity: pressed || busy ? 0.7 : disabled ? 0.5 : 1 },
      ]}
      testID={testID}
    >
      <ButtonContent busy={busy} ink={ink} label={label} />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  button: { minHeight: 44, alignItems: 'center', justifyContent: 'center' },
});
