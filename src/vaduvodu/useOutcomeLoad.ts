import { useKeyedLoad } from '@/common/hooks/useKeyedLoad';
import { type Event } from '@/data/events/event';
import { type EventRepository } from '@/data/events/event-repository-type';

const FAILED = { outcome: 'failed' } as const;

interface Request<Repository, Answer> {
  /** Without one nothing is read. */
  repository: Repository | null;
  key: string | null;
  /** A change reads again, behind the answer that is shown. */
  refresh?: unknown;
  read: (repository: Repository) => Promise<Answer>;
}

/**
 * The read of a Vaduvodu page: a new key and a reload each take the old answer away. A refresh that
 * fails leaves it.
 */
export function useOutcomeLoad<Repository, Answer extends { outcome: string }>(
  request: Request<Repository, Answer>,
) {
  const { repository, key, refresh, read } = request;
  const asks = repository !== null && key !== null;
  const load = useKeyedLoad(
    {
      owner: repository,
      key: asks ? key : null,
      refresh,
      async read() {
        const answer = await read(repository!);
        if (answer.outcome === 'failed') throw new Error('The read of a Vaduvodu page failed.');
        return answer;
      },
    },
    { newKey: 'clear', failure: 'keep-on-refresh' },
  );
  const latest = load.value ?? (load.failed ? FAILED : undefined);
  const answer = load.reloading ? undefined : latest;
  return { answer, loading: asks && !answer, reading: load.loading, reload: load.reload };
}

export async function readEventsById(
  repository: EventRepository,
  eventIds: readonly string[],
): Promise<ReadonlyMap<string, Event>> {
  const events = await repository.getEvents(eventIds);
  return new Map(events.map((event) => [event.id, event]));
}
