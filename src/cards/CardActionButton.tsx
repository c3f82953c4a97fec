import { StyleSheet } from 'react-native';

import { ButtonFrame } from '@/design/buttons/ButtonFrame';
import { SymbolIcon, type SymbolNames } from '@/design/Symbol';
import { Text } from '@/design/Text';
import { SaltmereRadius, Spacing } from '@/design/tokens';
import { useSaltmereColors } from '@/design/useSaltmereColors';

const TOUCH_AREA = {
  top: Spacing.two,
  bottom: Spacing.two,
  left: Spacing.one,
  right: Spacing.one,
};

interface CardActionButtonProps {
  testID: string;
  icon: SymbolNames;
  /** A count, as a rule. */
  text?: string;
  textTestID?: string;
  active?: boolean;
  dimmed?: boolean;
  /** Only told to the screen reader: what a press does meanwhile is the owner's choice. */
  busy?: boolean;
  accessibilityLabel: string;
  accessibilityHint?: string;
  onPress: () => void;
}

/** A small pill in an event card's footer. */
export function CardActionButton({
  testID,
  icon,
  text,
  textTestID,
  active = false,
  dimmed = false,
  busy = false,
  accessibilityLabel,
  accessibilityHint,
  onPress,
}: CardActionButtonProps) {
  const colors = useSaltmereColors();
  const ink = active ? 'onAccentSurface' : 'textMuted';
  return (
    <ButtonFrame
      accessibilityHint={accessibilityHint}
      accessibilityLabel={accessibilityLabel}
      aria-busy={busy}
      hitSlop={TOUCH_AREA}
      onPress={onPress}
      selected={active}
      style={[
        styles.button,
        active
          ? { backgroundColor: colors.accentSurface, borderColor: colors.accentStrong }
          : { borderColor: colors.border },
        dimmed && styles.dimmed,
      ]}
      testID={testID}
    >
      <SymbolIcon color={colors[ink]} names={icon} size={15} weight="semibold" />
      {text !== undefined && (
        <Text
          color={ink}
          style={styles.text}
          testID={textTestID ?? `${testID}-text`}
          type="caption"
        >
          {text}
        </Text>
      )}
    </ButtonFrame>
  );
}

const styles = StyleSheet.create({
  button: {
    alignItems: 'center',
    borderRadius: SaltmereRadius.pill,
    borderWidth: 1,
    flexDirection: 'row',
    gap: 4,
    justifyContent: 'center',
    minHeight: 28,
    minWidth: 36,
    paddingHorizontal: 8,
  },
  text: { fontWeight: '700' },
  dimmed: { opacity: 0.45 },
});
