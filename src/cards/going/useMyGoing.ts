import { GOING_LIST_REMOVE_FAILED } from '@/cards/going/going-words';
import { useMarkedList } from '@/cards/marks/useMarkedList';
import { ownAnswer, usePressedMarks } from '@/cards/marks/usePressedMarks';
import { type FailedChange, failureToSay } from '@/common/failed-change';
import { useOwnedState } from '@/common/hooks/useOwnedState';
import { compareListedEvents } from '@/data/events/chronology';
import { type Event } from '@/data/events/event';
import { type GoingEntry, type GoingRepository } from '@/data/marks/going-repository';
import { SECOND_TAP_MS } from '@/design/buttons/SecondTapGuard';
import { isUpcomingOrCurrent } from '@/shell/live-state';
import { useNow } from '@/shell/now';

export interface MyGoing {
  /** What is still ahead or under way, soonest first; undefined until it is known. */
  upcoming: Event[] | undefined;
  /** The events that are over or no longer listed. */
  rest: string[];
  failed: boolean;
  refresh: () => void;
  remove: (eventId: string) => void;
  removeRest: () => void;
  /** The events being removed. */
  removing: ReadonlySet<string>;
  /** The last removal did not go through as a whole. */
  removeFailed: boolean;
}

interface GoingListeners {
  /** Given each reading as it is asked for. */
  onRead?: (going: Promise<readonly GoingEntry[]>) => void;
  onRemoved?: (eventIds: readonly string[]) => void;
}

/** The events that the member goes to. */
export function useMyGoing(
  repository: GoingRepository | undefined,
  reloadToken = 0,
  { onRead, onRemoved }: GoingListeners = {},
): MyGoing {
  const now = useNow();
  /** The last removal, as far as it did not go through. */
  const [failure, setFailure] = useOwnedState<FailedChange<readonly GoingEntry[]> | null>(
    repository,
    null,
  );
  const list = useMarkedList('going', {
    repository,
    refresh: reloadToken,
    read: () => {
      const going = repository!.listMyGoing();
      onRead?.(going);
      return going;
    },
    eventIdOf: ({ eventId }) => eventId,
  });
  const marks = usePressedMarks('going', {
    async send(eventId) {
      // Until then the event stays in its place: the tap would remove the next one.
      const secondTap = new Promise((resolve) => setTimeout(resolve, SECOND_TAP_MS));
      await repository!.removeGoing(eventId);
      await secondTap;
    },
    says: () => GOING_LIST_REMOVE_FAILED,
    read: async (id) => ({
      mine: (await repository!.listMyGoing()).some(({ eventId }) => eventId === id),
    }),
  });

  // A list that was asked for before a removal still holds the event.
  const isGoing = (eventId: string) => marks.current(eventId, ownAnswer(list.askedAt, true))!.mine;
  const entries = list.entries?.filter(({ eventId }) => marks.busy(eventId) || isGoing(eventId));
  const upcoming: Event[] = [];
  const rest: string[] = [];
  entries?.forEach(({ eventId, event }) => {
    if (event && isUpcomingOrCurrent(event, now)) upcoming.push(event);
    else rest.push(eventId);
  });

  async function removeAll(eventIds: readonly string[]) {
    if (eventIds.some(marks.busy)) return;
    setFailure(null);
    const done = await Promise.all(eventIds.map((eventId) => marks.press(eventId, false)));
    const removed = eventIds.filter((_, index) => done[index]);
    if (removed.length > 0) onRemoved?.(removed);
    if (done.includes(false)) {
      const left = eventIds.filter((_, index) => done[index] === false);
      setFailure({
        says: GOING_LIST_REMOVE_FAILED,
        isMadeIn: (going) => !going.some(({ eventId }) => left.includes(eventId)),
      });
      list.reload();
    }
  }

  const isKnown = entries !== undefined && !(list.isGrowing && upcoming.length === 0);
  return {
    upcoming: isKnown ? upcoming.sort(compareListedEvents) : undefined,
    rest,
    failed: list.failed,
    refresh: list.reload,
    remove: (eventId) => void removeAll([eventId]),
    removeRest: () => void removeAll(rest),
    removing: new Set(
      entries?.map(({ eventId }) => eventId).filter((id) => marks.busy(id) && !isGoing(id)),
    ),
    removeFailed: failureToSay(failure, list.entries) !== null,
  };
}
