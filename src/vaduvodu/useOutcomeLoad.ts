import { useState } from 'react';

import { useKeyedLoad } from '@/common/hooks/useKeyedLoad';
import { orFailed } from '@/common/or-failed';
import { type Event } from '@/data/events/event';
import { type EventRepository } from '@/data/events/event-repository-type';

interface Request<Repository, Answer> {
  /** Without one nothing is read. */
  repository: Repository | null;
  key: string | null;
  /** A change reads again, behind the answer that is shown. */
  refresh?: unknown;
  read: (repository: Repository) => Promise<Answer>;
}

/**
 * The read of a Vaduvodu page: a new key and a reload each take the old answer away. A mere refresh
 * that fails does not.
 */
export function useOutcomeLoad<Repository, Answer extends { outcome: string }>(
  request: Request<Repository, Answer>,
) {
  const { repository, key, refresh, read } = request;
  const asks = repository !== null && key !== null;
  const { value, loading, reloading, reload } = useKeyedLoad(
    { owner: repository, key: asks ? key : null, refresh, read: () => orFailed(read(repository!)) },
    { newKey: 'clear' },
  );
  const latest = reloading ? undefined : value;
  const isUnread = latest?.outcome === 'failed' || latest?.outcome === 'needs-account';
  const [lastRead, setLastRead] = useState(latest);
  if (!isUnread && lastRead !== latest) setLastRead(latest);
  const answer = isUnread ? (lastRead ?? latest) : latest;
  return { answer, loading: asks && !answer, reading: loading, reload };
}

export async function readEventsById(
  repository: EventRepository,
  eventIds: readonly string[],
): Promise<ReadonlyMap<string, Event>> {
  const events = await repository.getEvents(eventIds);
  return new Map(events.map((event) => [event.id, event]));
}
