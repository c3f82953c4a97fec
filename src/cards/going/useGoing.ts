import { usePublicRepository } from '@/auth/usePublicRepository';
import { GOING_CLOSED_NOTE, GOING_FAILED_NOTE } from '@/cards/going/going-words';
import { usePressedMarks } from '@/cards/marks/usePressedMarks';
import { nextMoment } from '@/cards/marks/useSharedWork';
import { useKeyedLoad } from '@/common/hooks/useKeyedLoad';
import {
  createDefaultGoingRepository,
  GOING_NOT_OPEN,
  type GoingRepository,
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
  /** What there is to say of the last press, which did not go through. */
  problem: string | null;
  toggle: () => void;
  reload: () => void;
}

/** How many go to an event, and whether the member does. */
export function useGoing(
  repository: GoingRepository | undefined,
  eventId: string | undefined,
  /** The member no longer goes. */
  onLeft?: (eventId: string) => void,
  refresh?: unknown,
): GoingState {
  const readTally = async (id: string) =>
    (await repository!.readGoing([id])).find((tally) => tally.eventId === id);

  const load = useKeyedLoad(
    {
      owner: repository,
      key: (repository && eventId) ?? null,
      refresh,
      read: async () => {
        const askedAt = nextMoment();
        return { askedAt, tally: await readTally(eventId!) };
      },
    },
    { newKey: 'clear' },
  );
  const presses = usePressedMarks('going', {
    send: (id, mine) => (mine ? repository!.addGoing(id) : repository!.removeGoing(id)),
    read: readTally,
    says: (problem) =>
      (problem as Error).message === GOING_NOT_OPEN ? GOING_CLOSED_NOTE : GOING_FAILED_NOTE,
    onArrived: (id, mine) => {
      if (!mine) onLeft?.(id);
    },
  });

  const answer = load.value;
  const id = eventId ?? '';
  const latest = answer?.tally && { askedAt: answer.askedAt, tally: answer.tally };
  const isUnknown = answer ? !latest : load.failed;
  const tally = isUnknown ? undefined : presses.current(id, latest);

  function toggle() {
    if (tally) void presses.press(id, !tally.mine, latest);
    else if (load.failed && !load.loading) load.reload();
  }

  return {
    count: tally?.count ?? null,
    mine: tally?.mine ?? null,
    reading: !tally && load.loading,
    loadFailed: !answer && load.failed && !load.loading,
    uncounted: answer !== undefined && !answer.tally,
    busy: presses.busy(id),
    problem: presses.problem(id, latest),
    toggle,
    reload: load.reload,
  };
}
