import { useCallback, useEffect, useEffectEvent, useRef, useState } from 'react';

import { type Event } from '@/data/events/event';
import { onListingChange } from '@/data/events/listing-changes';
import { useDiscoverySession } from '@/discovery/DiscoverySession';
import { hasGrownOld } from '@/shell/useRefocusToken';

type Outcome = { status: 'found'; event: Event } | { status: 'not-found' } | { status: 'error' };

interface Known {
  id: string;
  /** None while it is asked for anew. */
  outcome?: Outcome;
  /** The event was found before, and could not be read again. */
  readFailed: boolean;
  /** The backend has said of this event that it is there, or that it is not. */
  answered: boolean;
}

export type EventLookup = (
  | { status: 'loading' | 'not-found' | 'error' }
  | {
      status: 'found';
      event: Event;
      /** The copy that a list had loaded, until the backend answers. */
      seeded?: true;
      /** The last read failed. */
      readFailed: boolean;
    }
) & {
  /** Begins anew. */
  retry: () => void;
  /** Reads again and keeps a found event on screen meanwhile. */
  refresh: () => void;
};

/**
 * One event by its id: at once from what the lists have loaded, then from the backend. Unlike the
 * lists' reads it tells a retry, which begins anew, from a refresh, which does not. Whoever returns
 * to the page, as `reloadToken` tells, has an event that has grown old read again; if that fails,
 * the page stays as it is.
 */
export function useEvent(givenId: string | undefined, reloadToken?: number): EventLookup {
  const { repository, events } = useDiscoverySession();
  const id = givenId?.trim() ?? '';
  const [known, setKnown] = useState<Known>();
  /** Each new one reads the event. Should a quiet one fail, the page stays as it is. */
  const [request, ask] = useState({ quiet: false });
  const readAt = useRef(0);

  useEffect(() => {
    if (!id) return;
    readAt.current = Date.now();
    let current = true;
    const settle = (outcome: Outcome) => {
      if (!current) return;
      const failed = outcome.status === 'error';
      if (failed) readAt.current = 0;
      setKnown((before) => {
        const own = before?.id === id ? before : undefined;
        if (failed && request.quiet && own?.outcome) return own;
        const readFailed = failed && own?.outcome?.status === 'found';
        return {
          id,
          outcome: readFailed ? own.outcome : outcome,
          readFailed,
          answered: !failed || own?.answered === true,
        };
      });
    };
    repository.getEvent(id).then(
      (event) => settle(event ? { status: 'found', event } : { status: 'not-found' }),
      () => settle({ status: 'error' }),
    );
    return () => {
      current = false;
    };
  }, [repository, id, request]);

  const retry = useCallback(() => {
    setKnown((before) => before && { ...before, outcome: undefined });
    ask({ quiet: false });
  }, []);
  const refresh = useCallback(() => {
    setKnown((before) => {
      const found = before?.outcome?.status === 'found' ? before.outcome : undefined;
      return before && { ...before, outcome: found, readFailed: false };
    });
    ask({ quiet: false });
  }, []);
  useEffect(() => onListingChange(refresh), [refresh]);
  const refreshIfOld = useEffectEvent(() => {
    if (hasGrownOld(readAt.current)) ask({ quiet: true });
  });
  useEffect(() => refreshIfOld(), [reloadToken]);
  const operations = { retry, refresh };
  if (!id) return { status: 'not-found', ...operations };

  const own = known?.id === id ? known : undefined;
  const outcome = own?.outcome;
  const seed = own?.answered ? undefined : events?.find((event) => event.id === id);
  if (seed) {
    return {
      status: 'found',
      event: seed,
      seeded: true,
      readFailed: outcome?.status === 'error',
      ...operations,
    };
  }
  if (outcome?.status === 'found') {
    return { ...outcome, readFailed: own?.readFailed === true, ...operations };
  }
  return { ...(outcome ?? { status: 'loading' }), ...operations };
}
