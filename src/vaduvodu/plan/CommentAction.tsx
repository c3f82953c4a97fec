/*
 * Draws a text button that shows a spinner beside its label while busy, and passes its remaining
 * props on to the frame.
 */
import { StyleSheet } from 'react-native';

import { ButtonFrame } from '@/design/buttons/ButtonFrame';
import { ButtonSpinner } from '@/design/buttons/ButtonSpinner';
import { type PartButtonProps } from '@/design/buttons/PartButton';
import { Text } from '@/design/Text';
import { Spacing } from '@/design/tokens';
import { useSaltmereColors } from '@/design/useSaltmereColors';

/** A small text button under a comment. */
export function CommentAction({ label, accessibilityLabel, ...button }: PartButtonProps) {
  const colors = useSaltmereColors();
  // A busy button is usually disabled as well, so it is kept undimmed: among several blocked
  // buttons, the one at work stands out.
  return (
    <ButtonFrame
      {...button}
      accessibilityLabel={accessibilityLabel ?? label}
      style={[styles.action, button.disabled && !button.busy && styles.dimmed]}
    >
      {button.busy ? <ButtonSpinner color={colors.textMuted} /> : null}
      <Text color="textMuted" type="label">
        {label}
      </Text>
    </ButtonFrame>
  );
}

/**
 * The minimum of 44 each way keeps a short label easy to tap.
 */
const styles = StyleSheet.create({
  action: {
    minWidth: 44,
    minHeight: 44,
    flexDirection: 'row',
    alignItems: 'center',
    gap: Spacing.one,
  },
  dimmed: { opacity: 0.5 },
});
