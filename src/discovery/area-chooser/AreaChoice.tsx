import { Pressable, StyleSheet, Text, View } from 'react-native';

import { SymbolIcon, type SymbolNames } from '@/design/Symbol';
import { SaltmereRadius, SaltmereType, Spacing } from '@/design/tokens';
import { useSaltmereColors } from '@/design/useSaltmereColors';

interface AreaChoiceProps {
  icon: SymbolNames;
  label: string;
  detail: string;
  accessibilityLabel?: string;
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
    <Pressable
      accessibilityLabel={accessibilityLabel}
      accessibilityRole="button"
      aria-disabled={disabled}
      disabled={disabled}
      onPress={onPress}
      style={({ pressed }) => [
        styles.choice,
        { backgroundColor: colors.surface, borderColor: colors.border },
        (pressed || disabled) && styles.dimmed,
      ]}
      testID={testID}
    >
      <SymbolIcon color={colors.accentText} names={icon} size={22} weight="semibold" />
      <View style={styles.words}>
        <Text style={[styles.label, { color: colors.text }]}>{label}</Text>
        <Text style={[SaltmereType.meta, { color: colors.textMuted }]}>{detail}</Text>
      </View>
    </Pressable>
  );
}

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
