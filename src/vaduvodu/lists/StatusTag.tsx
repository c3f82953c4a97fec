/*
 * Draws a short status label in bold caption text. When highlighted, the label gets a padded,
 * rounded background in the accent colour; otherwise it is muted text in a View whose style is
 * false, which React Native ignores, so no padding or background remains.
 */
import { StyleSheet, View } from 'react-native';

import { Text } from '@/design/Text';
import { SaltmereRadius, Spacing } from '@/design/tokens';
import { useSaltmereColors } from '@/design/useSaltmereColors';

interface StatusTagProps {
  label: string;
  highlighted: boolean;
  testID: string;
}

export function StatusTag({ label, highlighted, testID }: StatusTagProps) {
  const colors = useSaltmereColors();
  return (
    <View style={highlighted && [styles.tag, { backgroundColor: colors.accentSurface }]}>
      <Text
        color={highlighted ? 'onAccentSurface' : 'textMuted'}
        style={styles.label}
        testID={testID}
        type="caption"
      >
        {label}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  tag: {
    paddingHorizontal: Spacing.two,
    paddingVertical: Spacing.half,
    borderRadius: SaltmereRadius.tag,
  },
  label: { fontWeight: '700' },
});
