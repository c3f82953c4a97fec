import {
  type CreateEventCommentsRepository,
  useEventCommentsRepository,
} from '@/cards/community/useEventCommentsRepository';
import { useKeyedLoad } from '@/common/hooks/useKeyedLoad';

/** How many notes each event of a list has, by one request; null where that is not known. */
export function useCardComments(
  eventIds: readonly string[],
  refresh?: unknown,
  createRepository?: CreateEventCommentsRepository,
): (eventId: string) => number | null {
  const repository = useEventCommentsRepository(createRepository);
  const key = [...new Set(eventIds)].sort().join(',');
  const { value: counts } = useKeyedLoad({
    owner: repository,
    key: repository && key !== '' ? key : null,
    refresh,
    read: () => repository!.countComments(key.split(',')),
  });
  return (eventId) => counts?.get(eventId) ?? null;
}
