import { usePublicRepository } from '@/auth/usePublicRepository';
import { useListReading } from '@/cards/marks/useListReading';
import { usePressedMarks } from '@/cards/marks/usePressedMarks';
import { THUMBS_UP_FAILED_NOTE } from '@/cards/thumbs-up/thumbs-up-words';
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
  const { key, ...load } = useListReading(repository, eventIds, refresh, (ids) =>
    repository!.readThumbsUp(ids),
  );
  const presses = usePressedMarks('thumbs-up', {
    send: (id, mine) => (mine ? repository!.addThumbsUp(id) : repository!.removeThumbsUp(id)),
    read: async (id) =>
      (await repository!.readThumbsUp([id])).find(({ eventId }) => eventId === id),
    says: () => THUMBS_UP_FAILED_NOTE,
  });

  const answer = load.value;
  const isOfThisList = load.valueKey === key;

  function answerOn(eventId: string) {
    const tally = answer?.byEvent.get(eventId);
    return tally && { askedAt: answer!.askedAt, tally };
  }

  function of(eventId: string): ThumbsUpState {
    const latest = answerOn(eventId);
    const loadFailed = !latest && (isOfThisList || load.failed);
    const tally = loadFailed ? undefined : presses.current(eventId, latest);
    return {
      count: tally?.count ?? null,
      mine: tally?.mine ?? null,
      reading: !tally && load.loading,
      loadFailed,
      busy: presses.busy(eventId),
      failed: presses.problem(eventId, latest) !== null,
    };
  }

  function toggle(eventId: string) {
    const { mine, reading, loadFailed } = of(eventId);
    if (mine !== null) void presses.press(eventId, !mine, answerOn(eventId));
    else if (loadFailed && !reading) load.reload();
  }

  return {
    of,
    toggle,
    reload: load.reload,
    listed: key === '' ? NO_TALLIES : isOfThisList ? answer!.byEvent : null,
    failed: !isOfThisList && load.failed && !load.loading,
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
