import { useCallback, useEffect, useEffectEvent, useRef, useState } from 'react';

import { type Event } from '@/data/events/event';
import { onListingChange } from '@/data/events/listing-changes';
import { useDiscoverySession } from '@/discovery/DiscoverySession';
import { hasGrownOld } from '@/shell/useRefocusToken';

type Outcome = { status: 'found'; event: Event } | { status: 'not-found' } | { status: 'error' };

interface Answer {
  id: string;
  attempt: number;
  refreshes: number;
  rereads: number;
  outcome: Outcome;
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
  const [attempt, setAttempt] = useState(0);
  const [refreshes, setRefreshes] = useState(0);
  const [rereads, setRereads] = useState(0);
  const [last, setLast] = useState<Answer>();
  const readAt = useRef(0);

  useEffect(() => {
    if (!id) return;
    readAt.current = Date.now();
    let current = true;
    const settle = (outcome: Outcome) => {
      if (!current) return;
      const failed = outcome.status === 'error';
      if (failed) readAt.current = 0;
      setLast((before) => {
        const own = before?.id === id ? before : undefined;
        const isMereReread =
          own?.attempt === attempt && own.refreshes === refreshes && own.rereads !== rereads;
        if (failed && isMereReread) return { ...own, rereads };
        const readFailed = failed && own?.attempt === attempt && own.outcome.status === 'found';
        return {
          id,
          attempt,
          refreshes,
          rereads,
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
  }, [repository, id, attempt, refreshes, rereads]);

  const retry = useCallback(() => setAttempt((count) => count + 1), []);
  const refresh = useCallback(() => setRefreshes((count) => count + 1), []);
  useEffect(() => onListingChange(refresh), [refresh]);
  const refreshIfOld = useEffectEvent(() => {
    if (hasGrownOld(readAt.current)) setRereads((count) => count + 1);
  });
  useEffect(() => refreshIfOld(), [reloadToken]);
  const operations = { retry, refresh };
  if (!id) return { status: 'not-found', ...operations };

  const own = last?.id === id ? last : undefined;
  const counts =
    own?.attempt === attempt && (own.refreshes === refreshes || own.outcome.status === 'found');
  const outcome = counts ? own.outcome : undefined;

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
    const readFailed = own?.readFailed === true && own.refreshes === refreshes;
    return { ...outcome, readFailed, ...operations };
  }
  return { ...(outcome ?? { status: 'loading' }), ...operations };
}
