import { ActivityIndicator, StyleSheet, View } from 'react-native';

import { Text } from '@/design/Text';
import { Spacing } from '@/design/tokens';
import { useSaltmereColors } from '@/design/useSaltmereColors';

interface LoadingProps {
  /** For the screen reader. */
  label?: string;
  /** Stands beside the spinner, and is read out. */
  text?: string;
  testID?: string;
}

/** Turns in the place of what is still being read: alone, or as a line that says what it is. */
export function Loading({ label = 'Loading', text, testID }: LoadingProps) {
  const { accentText } = useSaltmereColors();
  if (!text) {
    return (
      <ActivityIndicator
        accessibilityLabel={label}
        color={accentText}
        style={styles.spinner}
        testID={testID}
      />
    );
  }
  return (
    <View style={styles.line} testID={testID}>
      <ActivityIndicator aria-hidden color={accentText} />
      <Text color="textMuted" live style={styles.text} type="meta">
        {text}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  spinner: { paddingVertical: Spacing.four },
  line: { flexDirection: 'row', alignItems: 'center', gap: Spacing.two, minHeight: 32 },
  text: { flexShrink: 1 },
});
