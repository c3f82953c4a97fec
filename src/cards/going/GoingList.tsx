import { ActivityIndicator, Pressable, StyleSheet, Text, View } from 'react-native';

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
import { ListFailed } from '@/cards/ListFailed';
import { useReminders } from '@/cards/reminders/RemindersProvider';
import { type GoingRepository } from '@/data/going-repository';
import { SaltmereType, Spacing } from '@/design/tokens';
import { useSaltmereColors } from '@/design/useSaltmereColors';
import { LiveText } from '@/platform/LiveText';

interface GoingListProps {
  repository: GoingRepository | undefined;
  onOpenEvent?: (eventId: string) => void;
  reloadToken?: number;
}

export function GoingList({ repository, onOpenEvent, reloadToken }: GoingListProps) {
  const colors = useSaltmereColors();
  const { reconcile, forget } = useReminders();
  const going = useMyGoing(repository, reloadToken, { onRead: reconcile, onRemoved: forget });
  const { upcoming, rest, removing } = going;

  return (
    <View style={styles.list} testID="going-list">
      {!upcoming && !going.failed && (
        <ActivityIndicator color={colors.textMuted} testID="going-list-loading" />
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
        <LiveText
          style={[SaltmereType.meta, { color: colors.onUrgentSurface }]}
          testID="going-list-remove-failed"
        >
          {GOING_LIST_REMOVE_FAILED}
        </LiveText>
      )}
    </View>
  );
}

export function NothingYet() {
  const colors = useSaltmereColors();
  return (
    <Text style={[SaltmereType.body, { color: colors.textMuted }]} testID="going-list-empty">
      {GOING_LIST_EMPTY}
    </Text>
  );
}

interface RestProps {
  count: number;
  removing: boolean;
  onRemove: () => void;
}

/** The marks whose events are over or gone. */
function Rest({ count, removing, onRemove }: RestProps) {
  const colors = useSaltmereColors();
  return (
    <View style={styles.rest} testID="going-list-rest">
      <Text style={[SaltmereType.meta, { color: colors.textMuted }]}>{goingListRest(count)}</Text>
      <Pressable
        accessibilityHint={GOING_LIST_REMOVE_HINT}
        accessibilityRole="button"
        aria-busy={removing}
        aria-disabled={removing}
        disabled={removing}
        onPress={onRemove}
        style={({ pressed }) => [styles.removeRest, (pressed || removing) && styles.pressed]}
        testID="going-list-remove-rest"
      >
        <Text style={[SaltmereType.label, { color: colors.accentText }]}>
          {goingListRestAction(count)}
        </Text>
      </Pressable>
    </View>
  );
}

const styles = StyleSheet.create({
  list: { gap: Spacing.three - Spacing.one },
  rest: { alignItems: 'flex-start' },
  removeRest: { justifyContent: 'center', minHeight: 44, minWidth: 44 },
  pressed: { opacity: 0.7 },
});
