import { Pressable, StyleSheet, Text, View } from 'react-native';

import { SaltmereType, Spacing } from '@/design/tokens';
import { useSaltmereColors } from '@/design/useSaltmereColors';
import { LiveText } from '@/platform/LiveText';

export function ReadFailedNote({ onRetry }: { onRetry: () => void }) {
  const colors = useSaltmereColors();
  return (
    <View style={styles.row} testID="event-read-failed">
      <LiveText style={[SaltmereType.meta, { color: colors.textMuted }]}>
        {"Couldn't load the latest for this event."}
      </LiveText>
      <Pressable
        accessibilityHint="Loads this event again"
        accessibilityLabel="Try again"
        accessibilityRole="button"
        onPress={onRetry}
        style={({ pressed }) => [styles.button, pressed && styles.pressed]}
        testID="event-read-retry"
      >
        <Text style={[SaltmereType.label, { color: colors.accentText }]}>Try again</Text>
      </Pressable>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: Spacing.two },
  button: { minWidth: 44, minHeight: 44, justifyContent: 'center' },
  pressed: { opacity: 0.7 },
});
