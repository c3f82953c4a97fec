import { useEffect, useEffectEvent, useId, useSyncExternalStore } from 'react';

import { useAuth } from '@/auth/AuthProvider';
import { createListeners } from '@/common/listeners';

export type MarkKind = 'saved' | 'going' | 'thumbs-up';
type Kind = MarkKind | 'not-happening' | 'spotted';

interface Work<State> {
  eventId: string;
  /** Where it stands, or what it came to. */
  state: State;
  begunAt: number;
  /** Infinite while it is under way. */
  endedAt: number;
  page: string;
}

/** Of one member and kind, by event. */
type Board = ReadonlyMap<string, Work<unknown>>;

const EMPTY: Board = new Map();
const boards = new Map<string, Board>();
let memberNow: string | undefined;
const changes = createListeners<{ board: string; work: Work<unknown> } | void>();

let time = 0;

/** The one clock of all screens: by it a reading can be told from a piece of work that it missed. */
export const nextMoment = () => ++time;

/** What others did is dropped once it has ended. What is under way shows again if they come back. */
function follow(member: string | undefined) {
  if (member === memberNow) return;
  memberNow = member;
  for (const [key, board] of boards) {
    boards.set(key, new Map([...board].filter(([, { endedAt }]) => endedAt === Infinity)));
  }
  changes.notify();
}

interface SharedWork<State> {
  /** The last work on the event. Only the page that began it, its own, tells how it went. */
  of: (eventId: string) => (Work<State> & { isOwn: boolean }) | undefined;
  /** The last on each event. */
  all: () => readonly Work<State>[];
  /**
   * Does one thing at a time for each event: nothing while the last is under way. `work` never
   * rejects, it resolves to what it came to.
   */
  start: (
    eventId: string,
    meanwhile: State,
    work: () => Promise<State>,
  ) => Promise<State | undefined>;
}

/**
 * What the member is doing about events, on whichever screen. All screens show the same of it, and
 * hear when it has ended: what they have read may be out of date.
 */
export function useSharedWork<State>(
  kind: Kind,
  onEnded: (work: Work<State>) => void = () => {},
): SharedWork<State> {
  const member = useAuth().user?.id;
  const key = `${kind} ${member}`;
  const page = useId();
  const board = useSyncExternalStore(changes.subscribe, () => boards.get(key) ?? EMPTY);

  useEffect(() => follow(member), [member]);

  const tellEnded = useEffectEvent(onEnded);
  useEffect(
    () =>
      changes.subscribe((change) => {
        if (change?.board !== key || change.work.endedAt === Infinity) return;
        tellEnded(change.work as Work<State>);
      }),
    [key],
  );

  function show(work: Work<State>) {
    boards.set(key, new Map(boards.get(key)).set(work.eventId, work));
    changes.notify({ board: key, work });
  }

  async function start(eventId: string, meanwhile: State, work: () => Promise<State>) {
    if (boards.get(key)?.get(eventId)?.endedAt === Infinity) return undefined;
    const begun = { eventId, state: meanwhile, begunAt: nextMoment(), endedAt: Infinity, page };
    show(begun);
    const state = await work();
    show({ ...begun, state, endedAt: nextMoment() });
    return state;
  }

  return {
    of: (eventId) => {
      const work = board.get(eventId) as Work<State> | undefined;
      return work && { ...work, isOwn: work.page === page };
    },
    all: () => [...board.values()] as Work<State>[],
    start,
  };
}
