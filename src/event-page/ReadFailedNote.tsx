/*
 * Tells the reader that loading the event failed and offers a retry; it keeps no state, so the
 * caller both decides when to show it and does the loading in onRetry.
 */
import { StyleSheet, View } from 'react-native';

import { ButtonFrame } from '@/design/buttons/ButtonFrame';
import { Text } from '@/design/Text';
import { Spacing } from '@/design/tokens';

export function ReadFailedNote({ onRetry }: { onRetry: () => void }) {
  return (
    <View style={styles.row} testID="event-read-failed">
      <Text color="textMuted" live type="meta">
        {"Couldn't load the latest for this event."}
      </Text>
      <ButtonFrame
        accessibilityHint="Loads this event again"
        accessibilityLabel="Try again"
        onPress={onRetry}
        style={styles.button}
        testID="event-read-retry"
      >
        <Text color="accentText" type="label">
          Try again
        </Text>
      </ButtonFrame>
    </View>
  );
}

/**
 * The row wraps, so on a narrow screen the button drops below the words instead of squeezing them.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: Spacing.two },
  button: { minWidth: 44, minHeight: 44, justifyContent: 'center' },
});
