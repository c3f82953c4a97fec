import { type Event, type EventVenue } from '@/data/events/event';
import { type EventQuery } from '@/data/events/event-query';
import { type EventRepository } from '@/data/events/event-repository-type';
import { isExploreableVenue } from '@/event-page/venue-route';

/** A venue is known only through its events. */
export interface VenuePlace {
  venue: EventVenue;
  /** The event that the venue was taken from. */
  event: Event;
}

export interface VenueAnswer {
  /** Ended ones too. */
  events: Event[];
  place: VenuePlace | null;
}

export function isAt(venueId: string) {
  const id = venueId.toLowerCase();
  return (event: Event | null | undefined): event is Event & { venue: EventVenue } =>
    event?.venue != null &&
    event.venueId?.toLowerCase() === id &&
    event.venue.id.toLowerCase() === id &&
    isExploreableVenue(event.venue);
}

/** Where nothing is listed, the event that the person came from can still tell of the place. */
export async function readVenue(
  repository: EventRepository,
  query: EventQuery,
  venueId: string,
  from?: string,
): Promise<VenueAnswer> {
  const isHere = isAt(venueId);
  const events = (await repository.listEvents(query)).filter(isHere);
  const event =
    events.find(({ id }) => id === from) ??
    events[0] ??
    (from ? await repository.getEvent(from) : null);
  return { events, place: isHere(event) ? { venue: event.venue, event } : null };
}
