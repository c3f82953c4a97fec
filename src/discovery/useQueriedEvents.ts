import { useCallback, useEffect, useMemo, useRef, useState } from 'react';

import { useKeyedLoad } from '@/common/hooks/useKeyedLoad';
import { useOwnedState } from '@/common/hooks/useOwnedState';
import { type Event } from '@/data/events/event';
import { type EventQuery, eventQueryKey } from '@/data/events/event-query';
import { type EventRepository } from '@/data/events/event-repository-type';
import { onAppActiveChange } from '@/platform/app-state';
import { useListingChange } from '@/shell/useListingChange';
import { hasGrownOld } from '@/shell/useRefocusToken';

export interface QueriedEvents {
  /** Null while they load, after a failure, or without a query. */
  events: readonly Event[] | null;
  /** Goes as soon as `reload` is called. */
  loadFailed: boolean;
  /** `events` are those of an earlier load, and `reload` has asked for newer ones. */
  refreshing: boolean;
  reload: () => void;
  /** Has events that have grown old read again without a sign of it. */
  refreshIfOld: () => void;
  /** Changes with each such reading, for what is read along with them. */
  refresh: unknown;
  queryKey: string | null;
}

/**
 * The events of one query. Another query clears them, and a reload that fails takes their place.
 * They are read again without a sign of it when what lists show has changed, and, if they have grown
 * old, when the app comes back to the front.
 */
export function useQueriedEvents(
  repository: EventRepository,
  query: EventQuery | null,
): QueriedEvents {
  /** Zero for what has to be read again at the next occasion. */
  const readAt = useRef(0);
  const [rereads, setRereads] = useState(0);
  const refreshIfOld = useCallback(() => {
    if (hasGrownOld(readAt.current)) setRereads((count) => count + 1);
  }, []);
  useListingChange({
    outdate: () => {
      readAt.current = 0;
    },
    catchUp: () => {
      if (readAt.current === 0) setRereads((count) => count + 1);
    },
  });
  useEffect(() => onAppActiveChange((active) => active && refreshIfOld()), [refreshIfOld]);

  const [hasFailed, setHasFailed] = useOwnedState(repository, false);
  const refresh = useMemo(() => ({ repository, rereads }), [repository, rereads]);
  const queryKey = query && eventQueryKey(query);
  const { value, failed, reloading, reload } = useKeyedLoad(
    {
      key: queryKey,
      refresh,
      read: () => {
        readAt.current = Date.now();
        return repository.listEvents(query!).then(
          (events) => ({ repository, events }),
          (problem) => {
            readAt.current = 0;
            setHasFailed(true);
            throw problem;
          },
        );
      },
    },
    { newKey: 'clear', failure: 'keep-on-refresh' },
  );

  // What another viewer was shown stays only until the new one's own events could not be read.
  const events = value && (value.repository === repository || !hasFailed) ? value.events : null;
  return {
    events,
    loadFailed: failed && !reloading && events === null,
    refreshing: reloading && events !== null,
    reload,
    refreshIfOld,
    refresh,
    queryKey,
  };
}
