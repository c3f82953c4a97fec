import { ActivityIndicator, StyleSheet, Text, View } from 'react-native';

import { SaltmereType, Spacing } from '@/design/tokens';
import { useSaltmereColors } from '@/design/useSaltmereColors';

export function Restoring() {
  const colors = useSaltmereColors();
  return (
    <View
      accessibilityLabel="Checking your account"
      accessible
      aria-busy
      style={styles.note}
      testID="account-restoring"
    >
      <ActivityIndicator color={colors.accentText} />
      <Text style={[SaltmereType.body, { color: colors.textMuted }]}>Checking your account…</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  note: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: Spacing.two,
    paddingVertical: Spacing.five,
  },
});
