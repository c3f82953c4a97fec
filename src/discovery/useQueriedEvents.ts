import { useCallback, useMemo, useState } from 'react';

import { useKeyedLoad } from '@/common/hooks/useKeyedLoad';
import { type Event } from '@/data/events/event';
import { type EventQuery, eventQueryKey } from '@/data/events/event-query';
import { type EventRepository } from '@/data/events/event-repository-type';

export interface QueriedEvents {
  /** Null while they load, after a failure, or without a query. */
  events: readonly Event[] | null;
  /** Goes as soon as `reload` is called. */
  loadFailed: boolean;
  /** `events` are those of an earlier load, and a newer one is under way. */
  refreshing: boolean;
  reload: () => void;
  queryKey: string | null;
}

/** The events of one query. Another query clears them, and a failed refresh takes their place. */
export function useQueriedEvents(
  repository: EventRepository,
  query: EventQuery | null,
): QueriedEvents {
  const [attempt, setAttempt] = useState(0);
  const reload = useCallback(() => setAttempt((count) => count + 1), []);
  const refresh = useMemo(() => ({ repository, attempt }), [repository, attempt]);
  const queryKey = query && eventQueryKey(query);

  // A failure is an answer too: it stays while another viewer's repository is asked, and goes when
  // the member tries again.
  const { value } = useKeyedLoad<{ attempt: number; events: readonly Event[] | null }>(
    {
      key: queryKey,
      refresh,
      read: () =>
        repository.listEvents(query!).then(
          (events) => ({ attempt, events }),
          () => ({ attempt, events: null }),
        ),
    },
    { newKey: 'clear' },
  );

  const events = value?.events ?? null;
  const isCurrent = value?.attempt === attempt;
  return {
    events,
    loadFailed: isCurrent && events === null,
    refreshing: !isCurrent && events !== null,
    reload,
    queryKey,
  };
}
