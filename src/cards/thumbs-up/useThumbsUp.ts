import { useAuth } from '@/auth/AuthProvider';
import { usePublicRepository } from '@/auth/usePublicRepository';
import { usePressedMarks } from '@/cards/marks/usePressedMarks';
import { THUMBS_UP_FAILED_NOTE } from '@/cards/thumbs-up/thumbs-up-words';
import { useKeyedLoad } from '@/common/hooks/useKeyedLoad';
import {
  createDefaultThumbsUpRepository,
  type ThumbsUpRepository,
  type ThumbsUpTally,
} from '@/data/marks/thumbs-up-repository';

type Tally = Pick<ThumbsUpTally, 'count' | 'mine'>;

export interface ThumbsUpState {
  /** This and the next are null until they are known. */
  count: number | null;
  mine: boolean | null;
  /** Being read, with nothing to show meanwhile. */
  reading: boolean;
  loadFailed: boolean;
  busy: boolean;
  /** The last press did not go through. */
  failed: boolean;
}

export interface ThumbsUpCounts {
  of: (eventId: string) => ThumbsUpState;
  toggle: (eventId: string) => void;
  reload: () => void;
  /** The counts as the whole list was read last: what the member presses doesn't move them. */
  listed: ReadonlyMap<string, Tally> | null;
  /** The list could not be read, and nothing of it is shown. Goes as soon as it is read again. */
  failed: boolean;
}

const NO_TALLIES: ReadonlyMap<string, Tally> = new Map();

export function useThumbsUpRepository(
  createRepository: typeof createDefaultThumbsUpRepository = createDefaultThumbsUpRepository,
): ThumbsUpRepository | undefined {
  return usePublicRepository(createRepository);
}

/** The thumbs-up of a whole list, from one reading. */
export function useThumbsUpCounts(
  repository: ThumbsUpRepository | undefined,
  eventIds: readonly string[],
  refresh: unknown = 0,
): ThumbsUpCounts {
  const member = useAuth().user?.id;
  const readTally = async (id: string) =>
    (await repository?.readThumbsUp([id]))?.find(({ eventId }) => eventId === id);
  const presses = usePressedMarks<Tally>(
    member,
    async (eventId, { mine }) => {
      if (mine) await repository?.addThumbsUp(eventId);
      else await repository?.removeThumbsUp(eventId);
      // Others may have pressed since the list was read.
      return readTally(eventId).catch(() => undefined);
    },
    { says: () => THUMBS_UP_FAILED_NOTE, held: readTally, pressed: ({ mine }) => mine },
  );

  const key = [...new Set(eventIds)].sort().join('\n');
  const load = useKeyedLoad(
    {
      owner: repository,
      key: repository && key !== '' ? key : null,
      refresh,
      read: async () => {
        const askedAt = presses.askNow();
        const tallies = await repository!.readThumbsUp(key.split('\n'));
        return { askedAt, tallies: new Map(tallies.map((tally) => [tally.eventId, tally])) };
      },
    },
    { newKey: 'clear' },
  );
  const answer = load.value;
  const failed = !answer && load.failed;

  function of(eventId: string): ThumbsUpState {
    const listed = answer?.tallies.get(eventId);
    const latest = listed && { askedAt: answer!.askedAt, value: listed };
    const tally = latest && presses.current(eventId, latest);
    return {
      count: tally?.count ?? null,
      mine: tally?.mine ?? null,
      reading: !tally && load.loading,
      loadFailed: failed || (answer !== undefined && !tally),
      busy: presses.busy(eventId),
      failed: presses.problem(eventId, latest) !== null,
    };
  }

  async function toggle(eventId: string) {
    const { count, mine, reading, loadFailed } = of(eventId);
    if (count === null) return loadFailed && !reading ? load.reload() : undefined;
    const pressed = { count: mine ? count - 1 : count + 1, mine: !mine };
    if ((await presses.press(eventId, pressed)) === false) load.reload();
  }

  return {
    of,
    toggle: (eventId) => void toggle(eventId),
    reload: load.reload,
    listed: key === '' ? NO_TALLIES : (answer?.tallies ?? null),
    failed: failed && !load.loading,
  };
}

export interface EventThumbsUp extends ThumbsUpState {
  toggle: () => void;
  reload: () => void;
}

/** The thumbs-up of one event. */
export function useThumbsUp(
  repository: ThumbsUpRepository | undefined,
  eventId?: string,
): EventThumbsUp {
  const { of, toggle, reload } = useThumbsUpCounts(repository, eventId ? [eventId] : []);
  return { ...of(eventId ?? ''), toggle: () => toggle(eventId ?? ''), reload };
}
