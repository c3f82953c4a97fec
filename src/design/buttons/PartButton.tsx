/*
 * Joins the button frame and the button content for simpler buttons that bring their own ink and
 * box style. The states go to both: the frame blocks presses, the content shows the spinner.
 */
import { type AccessibilityRole, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';

import { ButtonContent } from '@/design/buttons/ButtonContent';
import { ButtonFrame } from '@/design/buttons/ButtonFrame';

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

/**
 * Kept apart from the exported props, so that the wrapping buttons choose the look and their
 * callers do not have to pass it.
 */
interface PartButtonLook {
  ink: string;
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
  // Busy is tested first, so a button that is busy and disabled shows 0.7. The opacity is set even
  // at rest, to 1, and overrides one in the given style.
  return (
    <ButtonFrame
      accessibilityHint={accessibilityHint}
      accessibilityLabel={accessibilityLabel}
      accessibilityRole={role}
      busy={busy}
      disabled={disabled}
      onPress={onPress}
      style={[styles.button, style, { opacity: busy ? 0.7 : disabled ? 0.5 : 1 }]}
      testID={testID}
    >
      <ButtonContent busy={busy} ink={ink} label={label} />
    </ButtonFrame>
  );
}

const styles = StyleSheet.create({
  button: { minHeight: 44, alignItems: 'center', justifyContent: 'center' },
});
