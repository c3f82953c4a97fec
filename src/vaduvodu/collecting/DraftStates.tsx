/*
 * Holds what the draft's page shows around its events or in their place: an introduction, a
 * placeholder while they load, a notice when that fails and an invitation when there are none. The
 * pieces keep no state and don't know of each other, so whoever draws them decides which one
 * stands.
 */
import { StyleSheet, View } from 'react-native';

import { VaduvoduMark } from '@/cards/vaduvodu/VaduvoduMark';
import { LoadingPlaceholder } from '@/design/destination/LoadingPlaceholder';
import { RowListSkeleton } from '@/design/destination/RowListSkeleton';
import { EmptyState } from '@/design/notices/EmptyState';
import { Text } from '@/design/Text';
import { Spacing } from '@/design/tokens';
import {
  VADUVODU_ADD_MORE_HINT,
  VADUVODU_DRAFT_STATE,
  VADUVODU_DRAFT_STATE_BODY,
  VADUVODU_EMPTY_BODY,
  VADUVODU_FIND_EVENTS,
} from '@/vaduvodu/collecting/collecting-words';
import { VADUVODU_PROMISE, VADUVODU_VS_SAVED } from '@/vaduvodu/draft/draft-words';

/**
 * Keeps a long draft from filling the page with placeholders: seven ids get four rows, two ids get
 * two.
 */
const MOST_SKELETON_ROWS = 4;

/** What a Vaduvodu is, and that nothing has left the phone yet. */
export function DraftIntro({ onlyOnPhone }: { onlyOnPhone: boolean }) {
  // The heading and its text go when the draft is no longer only on the phone; the two muted lines
  // stay either way.
  return (
    <View style={styles.intro} testID="vaduvodu-draft-state">
      {onlyOnPhone && (
        <>
          <Text accessibilityRole="header" testID="vaduvodu-draft-state-title" type="heading">
            {VADUVODU_DRAFT_STATE}
          </Text>
          <Text type="body">{VADUVODU_DRAFT_STATE_BODY}</Text>
        </>
      )}
      <Text color="textMuted" testID="vaduvodu-promise" type="meta">
        {VADUVODU_PROMISE}
      </Text>
      <Text color="textMuted" type="meta">
        {VADUVODU_VS_SAVED}
      </Text>
    </View>
  );
}

export function DraftLoading({ count }: { count: number }) {
  return (
    <LoadingPlaceholder accessibilityLabel="Loading your Vaduvodu" testID="vaduvodu-loading">
      <RowListSkeleton rows={Math.min(count, MOST_SKELETON_ROWS)} />
    </LoadingPlaceholder>
  );
}

/**
 * A read that fails takes no id out of the draft, which is what lets the words say that the events
 * are still here.
 */
export function DraftLoadFailed({ onRetry }: { onRetry: () => void }) {
  return (
    <EmptyState
      actions={[{ label: 'Try again', onPress: onRetry }]}
      announce
      body="Your events are still here. Check your connection and try again."
      onWorkspace
      testID="vaduvodu-load-failed"
      title="Couldn't load your Vaduvodu"
    />
  );
}

/**
 * Browsing is the main way on and is offered in either case. Finding events is the second, and
 * without `onFind` the actions are undefined rather than an empty list.
 */
export function DraftEmpty({ onBrowse, onFind }: { onBrowse: () => void; onFind?: () => void }) {
  return (
    <EmptyState
      actions={
        onFind && [
          {
            label: VADUVODU_FIND_EVENTS,
            accessibilityHint: VADUVODU_ADD_MORE_HINT,
            onPress: onFind,
            testID: 'vaduvodu-find-events',
          },
        ]
      }
      body={`${VADUVODU_PROMISE} ${VADUVODU_VS_SAVED}\n\n${VADUVODU_EMPTY_BODY}`}
      mark={<VaduvoduMark active={false} size={72} testID="vaduvodu-empty-mark" tone="onLight" />}
      onWorkspace
      primary={{ label: 'Browse events', onPress: onBrowse }}
      testID="vaduvodu-empty"
      title="Your Vaduvodu is empty"
    />
  );
}

const styles = StyleSheet.create({ intro: { gap: Spacing.one } });
