/*
 * Shows a spinner and a short text while the account is being checked.
 */
import { ActivityIndicator, StyleSheet, View } from 'react-native';

import { Text } from '@/design/Text';
import { Spacing } from '@/design/tokens';
import { useSaltmereColors } from '@/design/useSaltmereColors';

export function Restoring() {
  const colors = useSaltmereColors();
  // The group is one element for a screen reader: its label is read in place of the text,
  // aria-busy says it is still working, and the spinner is hidden.
  return (
    <View
      accessibilityLabel="Checking your account"
      accessible
      aria-busy
      style={styles.note}
      testID="account-restoring"
    >
      <ActivityIndicator aria-hidden color={colors.accentText} />
      <Text color="textMuted" type="body">
        Checking your account…
      </Text>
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
