/*
 * Loads the upcoming events for the session's area and derives the places from them on each
 * render. The current time goes into that derivation and not into the query, so a tick of the
 * clock alone leaves the query key as it was.
 */
import { usePageLoad } from '@/common/hooks/usePageLoad';
import { buildUpcomingRange } from '@/data/events/day-windows';
import { toForecastQuery } from '@/data/events/event-queries';
import { eventQueryKey } from '@/data/events/event-query';
import { useDiscoverySession } from '@/discovery/DiscoverySession';
import { needsLocationRecovery } from '@/discovery/location/location-words';
import { buildExplorePlaces, type ExplorePlaces } from '@/explore/places/explore-places';
import { useNow } from '@/shell/now';

export type ExplorePlacesRead = { retry: () => void } & (
  | { status: 'recovering' | 'loading' | 'failed' }
  | { status: 'listed'; places: ExplorePlaces; refreshing: boolean }
);

/** The area's places with something ahead, in every category. They follow the minute clock. */
export function useExplorePlaces(options: { refocusToken?: number } = {}): ExplorePlacesRead {
  const session = useDiscoverySession();
  const { repository, days, area } = session;
  const now = useNow();
  const query = area && toForecastQuery(buildUpcomingRange(days), undefined, area);
  const load = usePageLoad({
    owner: repository,
    key: query && eventQueryKey(query),
    refresh: options.refocusToken,
    // Without an area there is no query and no key, so this relies on being called only when a key
    // is set.
    read: () => repository.listEvents(query!),
  });

  const events = load.status === 'listed' ? load.value : null;
  // An empty array of events is still truthy, so an area with nothing ahead yields empty lists and
  // not null.
  const places = events && area && buildExplorePlaces({ events, days, area, now });
  const { retry } = load;
  // Checked before the load's own state, so a missing location wins even when events are already
  // listed.
  if (needsLocationRecovery(session)) return { status: 'recovering', retry };
  if (load.status !== 'listed') return load;
  return { status: 'listed', places: places!, refreshing: load.refreshing, retry };
}
