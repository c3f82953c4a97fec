/*
 * Loads events for an area or a venue and keeps the film screenings. Both public hooks only build
 * a query from the discovery session; the shared one loads it, filters it and reports a status.
 * Callers must check for `listed` before reading `screenings`.
 */
import { useMemo } from 'react';

import { useAuth } from '@/auth/AuthProvider';
import { usePageLoad } from '@/common/hooks/usePageLoad';
import { buildUpcomingRange } from '@/data/events/day-windows';
import { type Event } from '@/data/events/event';
import { isAtPlace } from '@/data/events/event-place';
import { toForecastQuery, toVenueQuery } from '@/data/events/event-queries';
import { type EventQuery, eventQueryKey } from '@/data/events/event-query';
import { isFilmScreening } from '@/data/events/films/film-screening';
import { useDiscoverySession } from '@/discovery/DiscoverySession';
import { isUpcomingOrCurrent } from '@/shell/live-state';
import { useNow } from '@/shell/now';

export type ScreeningsRead = { retry: () => void } & (
  | { status: 'idle' | 'loading' | 'failed' }
  | { status: 'listed'; screenings: Event[]; refreshing: boolean }
);

interface Options {
  /**
   * A changed value asks for the list again under the same key.
   */
  refocusToken?: number;
}

/** The film screenings among the area's upcoming events. */
export function useMovieScreenings(options?: Options): ScreeningsRead {
  const { days, area } = useDiscoverySession();
  const query = area && toForecastQuery(buildUpcomingRange(days), undefined, area);
  return useScreeningsRead(query, options?.refocusToken);
}

export function useTheaterScreenings(venueId: string | null, options?: Options): ScreeningsRead {
  const { days } = useDiscoverySession();
  // No venue means no query, and so an idle result.
  const query = venueId === null ? null : toVenueQuery(days, venueId);
  return useScreeningsRead(query, options?.refocusToken);
}

function useScreeningsRead(query: EventQuery | null, refocusToken?: number): ScreeningsRead {
  const { repository } = useDiscoverySession();
  const now = useNow();
  const { user } = useAuth();
  // The list stays while a new repository is asked, but not for another member.
  const refresh = useMemo(() => ({ repository, refocusToken }), [repository, refocusToken]);
  const load = usePageLoad({
    owner: user?.id,
    key: query && eventQueryKey(query),
    refresh,
    // The `!` relies on `usePageLoad` not reading while its key is null.
    read: async () => {
      const events = await repository.listEvents(query!);
      // The place is checked again here, whatever the repository returned.
      return events.filter((event) => isAtPlace(event, query!.venueId) && isFilmScreening(event));
    },
  });
  if (!query) return { status: 'idle', retry: load.retry };
  if (load.status !== 'listed') return load;
  // Past screenings are filtered at render, not in the load, so a newer `now` removes them without
  // another request.
  const screenings = load.value.filter((event) => isUpcomingOrCurrent(event, now));
  return { status: 'listed', screenings, refreshing: load.refreshing, retry: load.retry };
}
