/*
 * Draws a pressable row with a checkbox and whatever content the caller puts beside it. It holds
 * no state: a press only calls the caller's handler, and the tick follows `checked`.
 */
import { StyleSheet, View } from 'react-native';

import { ButtonFrame, type ButtonFrameProps } from '@/design/buttons/ButtonFrame';
import { Text } from '@/design/Text';
import { SaltmereRadius, Spacing } from '@/design/tokens';
import { useSaltmereColors } from '@/design/useSaltmereColors';

interface CheckRowProps extends Omit<ButtonFrameProps, 'style'> {
  checked: boolean;
  /** It can never be checked, which its box shows. */
  ruledOut?: boolean;
}

/**
 * The frame's props are spread first, so the role, the checked state and the style set here win
 * over them. `ruledOut` disables the row just as `disabled` does, but also fades the border of the
 * box. The tick ignores the phone's text size because its box doesn't grow.
 */
export function CheckRow({ checked, ruledOut, disabled, children, ...frame }: CheckRowProps) {
  const colors = useSaltmereColors();
  return (
    <ButtonFrame
      {...frame}
      accessibilityRole="checkbox"
      aria-checked={checked}
      disabled={disabled || ruledOut}
      style={styles.row}
    >
      <View
        style={[
          styles.box,
          { borderColor: ruledOut ? colors.border : colors.accentText },
          checked && { backgroundColor: colors.accentStrong },
        ]}
      >
        {checked ? (
          <Text allowFontScaling={false} aria-hidden color="onAccentStrong" type="label">
            ✓
          </Text>
        ) : null}
      </View>
      <View style={styles.words}>{children}</View>
    </ButtonFrame>
  );
}

const styles = StyleSheet.create({
  row: {
    minHeight: 48,
    flexDirection: 'row',
    alignItems: 'center',
    gap: Spacing.three - Spacing.one,
  },
  box: {
    width: 24,
    height: 24,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 2,
    borderRadius: SaltmereRadius.tag,
  },
  words: { flex: 1, gap: Spacing.half },
});
