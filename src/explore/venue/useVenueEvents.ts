/*
 * Reads a venue's events through usePageLoad and narrows the answer to those not yet over. The
 * clock plays no part in the key, so a passing minute filters the loaded events again without a
 * new read of its own.
 */
import { usePageLoad } from '@/common/hooks/usePageLoad';
import { type Event } from '@/data/events/event';
import { toVenueQuery } from '@/data/events/event-queries';
import { eventQueryKey } from '@/data/events/event-query';
import { useDiscoverySession } from '@/discovery/DiscoverySession';
import { readVenue, type VenuePlace } from '@/explore/venue/read-venue';
import { isUpcomingOrCurrent } from '@/shell/live-state';
import { useNow } from '@/shell/now';

export type VenueEventsResult = { retry: () => void } & (
  | { status: 'unknown' | 'loading' | 'failed' }
  | { status: 'listed'; place: VenuePlace; events: Event[]; refreshing: boolean }
);

interface Options {
  /** The event that the person came from. */
  from?: string;
  refocusToken?: number;
}

/** A venue, and what is still ahead there at this minute. */
export function useVenueEvents(
  venueId: string | undefined,
  options: Options = {},
): VenueEventsResult {
  const { days, repository } = useDiscoverySession();
  const now = useNow();
  // A blank id becomes '', which gives the load a null key and is answered as 'unknown' below.
  // `from` is part of the key because the place may be taken from that event.
  const id = venueId?.trim() ?? '';
  const from = options.from?.trim() ?? '';
  const query = toVenueQuery(days, id);
  const load = usePageLoad({
    owner: repository,
    key: id ? `${eventQueryKey(query)}|from:${from}` : null,
    refresh: options.refocusToken,
    read: () => readVenue(repository, query, id, from),
  });

  const { retry } = load;
  if (!id) return { status: 'unknown', retry };
  if (load.status !== 'listed') return load;
  const { place, events } = load.value;
  // The read succeeded but no event vouches for the venue. This is judged before the time filter,
  // so a place whose events have all ended stays 'listed' with an empty list.
  if (!place) return { status: 'unknown', retry };
  return {
    status: 'listed',
    place,
    events: events.filter((event) => isUpcomingOrCurrent(event, now)),
    refreshing: load.refreshing,
    retry,
  };
}
