/*
 * Shows a spinner beside a short line of text, small enough to stand within other content.
 */
import { ActivityIndicator, StyleSheet, View } from 'react-native';

import { Text } from '@/design/Text';
import { Spacing } from '@/design/tokens';
import { useSaltmereColors } from '@/design/useSaltmereColors';

/** A line among others that says what is being read. */
export function Loading({ text, testID }: { text: string; testID?: string }) {
  // The spinner takes the accent colour and is hidden from screen readers, because the text
  // already says what is going on.
  const { accentText } = useSaltmereColors();
  return (
    <View style={styles.row} testID={testID}>
      <ActivityIndicator aria-hidden color={accentText} />
      <Text color="textMuted" live style={styles.text} type="meta">
        {text}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: Spacing.two, minHeight: 32 },
  text: { flexShrink: 1 },
});
