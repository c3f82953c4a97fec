import { useRef, useState } from 'react';

interface Job {
  owner: unknown;
  eventId: string;
}

interface ShownJob<State> extends Job {
  state: State;
  underWay: boolean;
}

interface EventWork<State> {
  /** Where the last work on the event stands, or what it came to. */
  of: (eventId: string) => State | undefined;
  /**
   * Does one thing at a time for each event: nothing while the last is under way. `work` never
   * rejects, it resolves to what shows from then on.
   */
  start: (
    eventId: string,
    meanwhile: State,
    work: () => Promise<State>,
  ) => Promise<State | undefined>;
  /** Drops what the last work came to. */
  forget: (eventId: string) => void;
}

/**
 * What one member is doing about events. Nobody else sees it. What has ended is dropped when the
 * member leaves; what is still under way goes on, and shows again if they come back meanwhile.
 */
export function useEventWork<State>(owner: unknown): EventWork<State> {
  const [held, setHeld] = useState<{ owner: unknown; jobs: readonly ShownJob<State>[] }>({
    owner,
    jobs: [],
  });
  const underWay = useRef<readonly Job[]>([]);
  if (held.owner !== owner) {
    setHeld({ owner, jobs: held.jobs.filter((job) => job.underWay) });
  }

  const isFor = (eventId: string) => (job: Job) => job.owner === owner && job.eventId === eventId;

  async function start(eventId: string, meanwhile: State, work: () => Promise<State>) {
    const isThis = isFor(eventId);
    if (underWay.current.some(isThis)) return undefined;
    underWay.current = [...underWay.current, { owner, eventId }];

    const show = (state: State, isUnderWay: boolean) =>
      setHeld((now) => {
        const others = now.jobs.filter((job) => !isThis(job));
        if (!isUnderWay && now.owner !== owner) return { ...now, jobs: others };
        return { ...now, jobs: [...others, { owner, eventId, state, underWay: isUnderWay }] };
      });
    show(meanwhile, true);
    const state = await work();
    underWay.current = underWay.current.filter((job) => !isThis(job));
    show(state, false);
    return state;
  }

  return {
    of: (eventId) => held.jobs.find(isFor(eventId))?.state,
    start,
    forget: (eventId) => {
      const isThis = isFor(eventId);
      setHeld((now) => ({
        ...now,
        jobs: now.jobs.filter((job) => job.underWay || !isThis(job)),
      }));
    },
  };
}
