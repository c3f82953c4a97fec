/*
 * Lists the events that a member has marked as going, with one button to remove the marks whose
 * events no longer have a row. useMyGoing holds the reading, the removals and their failures, and
 * this component only turns that state into rows and notices. Reminders are kept in touch through
 * the two callbacks given to that hook.
 */
import { ActivityIndicator, StyleSheet, View } from 'react-native';

import {
  GOING_LIST_EMPTY,
  GOING_LIST_FAILED,
  GOING_LIST_REMOVE_FAILED,
  GOING_LIST_REMOVE_HINT,
  GOING_LIST_RETRY,
  goingListRest,
  goingListRestAction,
} from '@/cards/going/going-words';
import { GoingRow } from '@/cards/going/GoingRow';
import { useMyGoing } from '@/cards/going/useMyGoing';
import { useReminders } from '@/cards/reminders/RemindersProvider';
import { type GoingRepository } from '@/data/marks/going-repository';
import { ButtonFrame } from '@/design/buttons/ButtonFrame';
import { ListFailed } from '@/design/notices/ListFailed';
import { PageNote } from '@/design/notices/PageNote';
import { Text } from '@/design/Text';
import { Spacing } from '@/design/tokens';
import { useSaltmereColors } from '@/design/useSaltmereColors';

interface GoingListProps {
  repository: GoingRepository | undefined;
  /**
   * When left out, the rows get no open handler at all, rather than one that does nothing.
   */
  onOpenEvent?: (eventId: string) => void;
  reloadToken?: number;
}

export function GoingList({ repository, onOpenEvent, reloadToken }: GoingListProps) {
  const colors = useSaltmereColors();
  const { reconcile, forget } = useReminders();
  // Reminders hear of both events here: reconcile is the callback for a reading and forget the one
  // for a removal. Dropping either would cut reminders off from that change.
  const going = useMyGoing(repository, reloadToken, { onRead: reconcile, onRemoved: forget });
  const { upcoming, rest, removing } = going;

  // Each block has its own condition, so several can show together: a failure notice does not hide
  // rows that are still held. The spinner needs both no rows yet and no failure. With no upcoming
  // events but two in rest, only the rest block appears and not the empty note.
  return (
    <View style={styles.list} testID="going-list">
      {!upcoming && !going.failed && (
        <ActivityIndicator
          aria-label="Loading"
          color={colors.textMuted}
          testID="going-list-loading"
        />
      )}
      {going.failed && (
        <ListFailed
          name="going-list"
          onRetry={going.refresh}
          retryLabel={GOING_LIST_RETRY}
          text={GOING_LIST_FAILED}
        />
      )}
      {upcoming?.length === 0 && rest.length === 0 && <NothingYet />}
      {upcoming?.map((event) => (
        <GoingRow
          event={event}
          key={event.id}
          onOpen={onOpenEvent && (() => onOpenEvent(event.id))}
          onRemove={() => going.remove(event.id)}
          removing={removing.has(event.id)}
        />
      ))}
      {rest.length > 0 && (
        <Rest
          count={rest.length}
          onRemove={going.removeRest}
          removing={rest.some((eventId) => removing.has(eventId))}
        />
      )}
      {going.removeFailed && (
        <Text color="onUrgentSurface" live testID="going-list-remove-failed" type="meta">
          {GOING_LIST_REMOVE_FAILED}
        </Text>
      )}
    </View>
  );
}

/**
 * Exported so that the screen can show the same words when it has no repository.
 */
export function NothingYet() {
  return <PageNote testID="going-list-empty" text={GOING_LIST_EMPTY} />;
}

/**
 * One button acts for the whole group, so it turns busy as soon as a single one of these marks is
 * being removed.
 */
interface RestProps {
  count: number;
  removing: boolean;
  onRemove: () => void;
}

/** The marks whose events are over or gone. */
function Rest({ count, removing, onRemove }: RestProps) {
  return (
    <View style={styles.rest} testID="going-list-rest">
      <Text color="textMuted" type="meta">
        {goingListRest(count)}
      </Text>
      <ButtonFrame
        accessibilityHint={GOING_LIST_REMOVE_HINT}
        busy={removing}
        onPress={onRemove}
        style={[styles.removeRest, removing && styles.busy]}
        testID="going-list-remove-rest"
      >
        <Text color="accentText" type="label">
          {goingListRestAction(count)}
        </Text>
      </ButtonFrame>
    </View>
  );
}

/**
 * The remove button is only a line of text, so the minimum of 44 each way keeps it large enough to
 * press.
 */
const styles = StyleSheet.create({
  list: { gap: Spacing.three - Spacing.one },
  rest: { alignItems: 'flex-start' },
  removeRest: { justifyContent: 'center', minHeight: 44, minWidth: 44 },
  busy: { opacity: 0.7 },
});
