/*
 * Stands in for the event page while an event is loading, can't be found or couldn't be read. The
 * way back at the top is there in each of these states, and the two final ones add a message with
 * actions below it.
 */
import { StyleSheet } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';

import { ButtonFrame } from '@/design/buttons/ButtonFrame';
import { EmptyState } from '@/design/notices/EmptyState';
import { Text } from '@/design/Text';
import { ContentColumn, Spacing } from '@/design/tokens';

interface EventNoticeProps {
  /**
   * 'loading' has no branch of its own below, so it shows just the top bar.
   */
  status: 'loading' | 'not-found' | 'error';
  onBack: () => void;
  onRetry: () => void;
}

/** What the page shows while it has no event. */
export function EventNotice({ status, onBack, onRetry }: EventNoticeProps) {
  // Shared by both messages. A missing event offers only this, since the message treats it as
  // gone; a failed read puts the retry first and is also announced. The bottom edge is left out of
  // the safe area because the screen's scroll view already pads for it.
  const back = { label: 'Back', onPress: onBack, testID: 'event-notice-back' };
  return (
    <SafeAreaView edges={['top', 'left', 'right']} style={styles.column}>
      <TopBar onBack={onBack} />
      {status === 'not-found' && (
        <EmptyState
          actions={[back]}
          body="This event may have been removed, or the link may be out of date."
          testID="event-not-found"
          title="Event not found"
        />
      )}
      {status === 'error' && (
        <EmptyState
          actions={[
            {
              label: 'Try again',
              onPress: onRetry,
              accessibilityHint: 'Loads this event again',
              testID: 'event-retry',
            },
            back,
          ]}
          announce
          body="Check your connection and try again."
          testID="event-load-failed"
          title="Couldn't load this event"
        />
      )}
    </SafeAreaView>
  );
}

/**
 * Kept apart from the messages so that a slow load can be left before any outcome is known.
 */
function TopBar({ onBack }: { onBack: () => void }) {
  return (
    <ButtonFrame
      accessibilityLabel="Back"
      hitSlop={Spacing.two}
      onPress={onBack}
      style={styles.back}
      testID="event-top-back"
    >
      <Text style={styles.backText}>‹ Back</Text>
    </ButtonFrame>
  );
}

const styles = StyleSheet.create({
  column: {
    ...ContentColumn,
    padding: Spacing.three,
    gap: Spacing.five,
  },
  back: { alignSelf: 'flex-start', minHeight: 44, justifyContent: 'center' },
  backText: { fontSize: 16, lineHeight: 20, fontWeight: '700' },
});
