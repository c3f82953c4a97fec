import { nextMoment } from '@/cards/marks/useSharedWork';
import { useKeyedLoad } from '@/common/hooks/useKeyedLoad';

/**
 * What the backend says of each event of a whole list, from one reading. What is known of an event
 * stays when others join the list or leave.
 */
export function useListReading<Answer extends { eventId: string }>(
  repository: object | undefined,
  eventIds: readonly string[],
  refresh: unknown,
  readAll: (eventIds: readonly string[]) => Promise<readonly Answer[]>,
) {
  const key = [...new Set(eventIds)].sort().join(',');
  const load = useKeyedLoad({
    owner: repository,
    key: repository && key !== '' ? key : null,
    refresh,
    read: async () => {
      const askedAt = nextMoment();
      const answers = await readAll(key.split(','));
      return { askedAt, byEvent: new Map(answers.map((each) => [each.eventId, each])) };
    },
  });
  return { ...load, key };
}
