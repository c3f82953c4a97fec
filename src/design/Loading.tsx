import { ActivityIndicator, StyleSheet, View } from 'react-native';

import { Text } from '@/design/Text';
import { Spacing } from '@/design/tokens';
import { useSaltmereColors } from '@/design/useSaltmereColors';

interface LoadingProps {
  /** For the screen reader. */
  label?: string;
  /** Stands under the spinner, and is read out. */
  text?: string;
  testID?: string;
}

/** Turns in the place of what is still being read. */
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
    <View style={[styles.spinner, styles.worded]} testID={testID}>
      <ActivityIndicator aria-hidden color={accentText} />
      <Text color="textMuted" live type="body">
        {text}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  spinner: { paddingVertical: Spacing.four },
  worded: { alignItems: 'center', gap: Spacing.two },
});
