/*
 * Draws a wide bordered button with an icon, a bold label and a muted line of detail beneath it.
 * It holds no state and decides nothing about the area itself: the caller supplies the words and
 * the press handler, and the button frame receives the disabled flag.
 */
import { StyleSheet, View } from 'react-native';

import { ButtonFrame } from '@/design/buttons/ButtonFrame';
import { SymbolIcon, type SymbolNames } from '@/design/Symbol';
import { Text } from '@/design/Text';
import { SaltmereRadius, SaltmereType, Spacing } from '@/design/tokens';
import { useSaltmereColors } from '@/design/useSaltmereColors';

interface AreaChoiceProps {
  icon: SymbolNames;
  label: string;
  detail: string;
  accessibilityLabel?: string;
  /**
   * Blocks presses through the frame and also fades the whole button.
   */
  disabled?: boolean;
  onPress: () => void;
  testID: string;
}

/** A way to set the area without typing. */
export function AreaChoice({
  icon,
  label,
  detail,
  accessibilityLabel,
  disabled = false,
  onPress,
  testID,
}: AreaChoiceProps) {
  const colors = useSaltmereColors();
  return (
    <ButtonFrame
      accessibilityLabel={accessibilityLabel}
      disabled={disabled}
      onPress={onPress}
      pressedStyle={styles.dimmed}
      style={[
        styles.choice,
        { backgroundColor: colors.surface, borderColor: colors.border },
        disabled && styles.dimmed,
      ]}
      testID={testID}
    >
      <SymbolIcon color={colors.accentText} names={icon} size={22} weight="semibold" />
      <View style={styles.words}>
        <Text style={styles.label}>{label}</Text>
        <Text color="textMuted" type="meta">
          {detail}
        </Text>
      </View>
    </ButtonFrame>
  );
}

/**
 * `dimmed` serves both the pressed and the disabled look, so changing its opacity alters both.
 * `words` takes the width left beside the icon, which makes a long detail wrap instead of running
 * past the border.
 */
const styles = StyleSheet.create({
  choice: {
    minHeight: 60,
    flexDirection: 'row',
    alignItems: 'center',
    gap: Spacing.three - Spacing.one,
    paddingHorizontal: Spacing.three,
    paddingVertical: Spacing.two + Spacing.half,
    borderWidth: 1,
    borderRadius: SaltmereRadius.tile,
  },
  dimmed: { opacity: 0.6 },
  words: { flex: 1, gap: Spacing.half },
  label: { ...SaltmereType.body, fontWeight: '700' },
});
