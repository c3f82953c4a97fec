import { type Event, type EventVenue } from '@/data/events/event';

/** The way to a venue's page, and which places have one. */

export interface VenueRoute {
  pathname: '/venue/[id]';
  /** `from` is the event from which the person came. */
  params: { id: string; from?: string };
}

export function venueRoute(id: string, from?: string): VenueRoute {
  return { pathname: '/venue/[id]', params: from === undefined ? { id } : { id, from } };
}

export function venueAppPath(id: string, from?: string): string {
  const path = `/venue/${encodeURIComponent(id)}`;
  return from === undefined ? path : `${path}?from=${encodeURIComponent(from)}`;
}

/** Not a mere address. */
export function isExploreableVenue({ kind }: Pick<EventVenue, 'kind'>): boolean {
  return kind === undefined || kind === 'venue' || kind === 'area';
}

export function hasExploreableVenue({ venue, venueId }: Event): boolean {
  return venue !== null && venueId === venue.id && isExploreableVenue(venue);
}
