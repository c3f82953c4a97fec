import { toEventQuery } from '@/data/events/event-queries';
import { categoriesForSelection } from '@/discovery/categories';
import { useDiscoverySession } from '@/discovery/DiscoverySession';
import { useQueriedEvents } from '@/discovery/useQueriedEvents';

/** Today's events: the session's own while the Feed shows today, else from a read of their own. */
export function useTonightEvents() {
  const session = useDiscoverySession();
  const { days, selectedDay, selectedCategories, area, repository } = session;
  const today = days[0]!;
  const sessionHasToday = selectedDay.key === today.key;
  const query = area && toEventQuery(today, categoriesForSelection(selectedCategories), area);
  const own = useQueriedEvents(repository, sessionHasToday ? null : query);

  const { events, loadFailed, refreshing, reload } = sessionHasToday ? session : own;
  return { today, events, loadFailed, refreshing, reload };
}
