import { useAuth } from '@/auth/AuthProvider';
import { usePublicRepository } from '@/auth/usePublicRepository';
import { usePressedMarks } from '@/cards/marks/usePressedMarks';
import { useKeyedLoad } from '@/common/hooks/useKeyedLoad';
import {
  createDefaultGoingRepository,
  GOING_NOT_OPEN,
  type GoingRepository,
  type GoingTally,
} from '@/data/marks/going-repository';

export function useGoingRepository(
  createRepository: typeof createDefaultGoingRepository = createDefaultGoingRepository,
): GoingRepository | undefined {
  return usePublicRepository(createRepository);
}

export interface GoingState {
  /** Null until it is known, and when the backend withholds it. */
  count: number | null;
  /** Null until it is known. */
  mine: boolean | null;
  /** Being read, with nothing to show meanwhile. */
  reading: boolean;
  loadFailed: boolean;
  /** The backend counts nobody for this event. */
  uncounted: boolean;
  busy: boolean;
  /** The last press did not go through. */
  failed: boolean;
  /** It did not because the event takes no more. */
  closed: boolean;
  toggle: () => void;
  reload: () => void;
}

/** How many go to an event, and whether the member does. */
export function useGoing(
  repository: GoingRepository | undefined,
  eventId: string | undefined,
  onToggled?: (eventId: string, going: boolean) => void,
  refresh?: unknown,
): GoingState {
  const member = useAuth().user?.id;
  const readTally = async (id: string) =>
    (await repository!.readGoing([id])).find((tally) => tally.eventId === id);

  const presses = usePressedMarks<Pick<GoingTally, 'count' | 'mine'>>(
    member,
    async (id, { mine }) => {
      if (mine) await repository!.addGoing(id);
      else await repository!.removeGoing(id);
      onToggled?.(id, mine);
      // Others may have pressed since the count was read.
      return readTally(id).catch(() => undefined);
    },
  );

  const load = useKeyedLoad(
    {
      owner: repository,
      key: (repository && eventId) ?? null,
      refresh,
      read: async () => {
        const askedAt = presses.askNow();
        return { askedAt, tally: await readTally(eventId!) };
      },
    },
    { newKey: 'clear' },
  );
  const answer = load.value;
  const id = eventId ?? '';
  const tally =
    answer?.tally && presses.current(id, { askedAt: answer.askedAt, value: answer.tally });

  return {
    count: tally?.count ?? null,
    mine: tally?.mine ?? null,
    reading: !answer && load.loading,
    loadFailed: !answer && load.failed && !load.loading,
    uncounted: answer !== undefined && !answer.tally,
    busy: presses.busy(id),
    failed: presses.failed(id),
    closed: (presses.failure(id) as Error | undefined)?.message === GOING_NOT_OPEN,
    toggle: () => {
      if (tally) {
        const { count, mine } = tally;
        const moved = count === null ? null : Math.max(0, count + (mine ? -1 : 1));
        presses.press(id, { count: moved, mine: !mine });
      } else if (load.failed && !load.loading) {
        load.reload();
      }
    },
    reload: load.reload,
  };
}
