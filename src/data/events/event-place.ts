import { compareEventsByStartTime } from '@/data/events/chronology';
import { type Event, type EventVenue, type Locality } from '@/data/events/event';

/** Where an event is, in words, and how sure that is. */

export const LOCATION_NOT_CONFIRMED = 'Location not yet confirmed';
export const MAP_LOCATION_NOT_CONFIRMED = 'Map location not confirmed';

interface PlaceText {
  name: string;
  address?: string | null;
  city: string;
  state: string;
}

const filled = (text: string) => text.trim() !== '';

/** The address, unless it only says the place's name again. */
function streetPart({ name, address }: PlaceText): string {
  const street = address?.trim() ?? '';
  return street.toLowerCase() === name.trim().toLowerCase() ? '' : street;
}

export function localityText({ name, state }: Pick<Locality, 'name' | 'state'>): string {
  return [name.trim(), state.trim()].filter(filled).join(', ');
}

export function isApproximatePlace(place: Pick<EventVenue, 'kind' | 'locationPrecision'>): boolean {
  return place.kind === 'area' || place.locationPrecision === 'approximate';
}

/** The line under a place's name. */
export function placeSecondaryLine(place: PlaceText): string {
  const street = streetPart(place);
  return street ? `${street}, ${place.city}` : [place.city, place.state].filter(filled).join(', ');
}

/** The whole place on one line, for directions and copying. */
export function placeLocationText(place: PlaceText): string {
  return [place.name.trim(), streetPart(place), place.city.trim(), place.state.trim()]
    .filter(filled)
    .join(', ');
}

/** Nothing while nobody has told where the event is. */
export function eventPlaceName({ venue, statedPlace }: Event): string | undefined {
  return (venue ?? statedPlace)?.name;
}

export function eventWhereLine(event: Event): string {
  const place = event.venue ?? event.statedPlace;
  if (place) return `${place.name} · ${place.city}`;
  return `${LOCATION_NOT_CONFIRMED} · ${event.locality ? localityText(event.locality) : ''}`;
}

export function placeIdOf(event: Event): string | null {
  return event.venueId ?? event.statedPlace?.placeId ?? null;
}

/** True for every event when no place is asked for. Ids are equal in any letter case. */
export function isAtPlace(event: Event, placeId: string | undefined): boolean {
  return placeId === undefined || placeIdOf(event)?.toLowerCase() === placeId.toLowerCase();
}

/** The event has a confirmed venue, and so a spot on the map. */
export function hasEventPlace(
  event: Event,
): event is Event & { venueId: string; venue: EventVenue } {
  return event.venue !== null;
}

export function indexVenuesById(venues: readonly EventVenue[]): Map<string, EventVenue> {
  return new Map(venues.map((venue) => [venue.id, venue]));
}

export type EventWithoutVenue = Omit<Event, 'venue'>;

export function attachVenue(
  event: EventWithoutVenue,
  venues: ReadonlyMap<string, EventVenue>,
): Event | null {
  const venue = event.venueId ? venues.get(event.venueId) : undefined;
  return venue ? { ...event, venue } : null;
}

export function attachVenues(
  events: readonly EventWithoutVenue[],
  venues: ReadonlyMap<string, EventVenue>,
): Event[] {
  return events.flatMap((event) => attachVenue(event, venues) ?? []).sort(compareEventsByStartTime);
}
