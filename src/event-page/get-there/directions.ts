import { type Event, type EventVenue } from '@/data/events/event';
import { isApproximatePlace, placeLocationText } from '@/data/events/event-place';

/** Directions to an event's venue, only where its place can be trusted. */

export const MAPS_DIRECTIONS = 'https://www.google.com/maps/dir/?api=1&destination=';

/** Some phones and services cut off anything longer. */
export const MAX_DIRECTIONS_URL_LENGTH = 2048;

/** "30.4": up to six decimals, without zeros at the end. */
export function formatCoordinate(value: number): string {
  const text = value.toFixed(6).replace(/\.?0+$/, '');
  return text === '-0' ? '0' : text;
}

export function isOnEarth({ latitude, longitude }: EventVenue): boolean {
  return (
    Number.isFinite(latitude) &&
    Number.isFinite(longitude) &&
    Math.abs(latitude) <= 90 &&
    Math.abs(longitude) <= 180
  );
}

/** The place as the map service is asked for it: by name and street, or by its coordinates. */
export function directionsDestinationOf({ venue }: Event): string | null {
  if (!venue || isApproximatePlace(venue)) return null;
  const point = isOnEarth(venue)
    ? `${formatCoordinate(venue.latitude)},${formatCoordinate(venue.longitude)}`
    : null;
  if (venue.kind === 'address') return point;
  if (venue.kind !== undefined && venue.kind !== 'venue') return null;
  const text = venue.address?.trim() ? placeLocationText(venue) : null;
  if (venue.locationPrecision !== 'exact') return text;
  return point && (text ?? point);
}

export function directionsUrlOf(event: Event): string | null {
  const destination = directionsDestinationOf(event);
  return destination ? directionsUrlTo(destination) : null;
}

export function directionsUrlTo(destination: string): string | null {
  try {
    const url = MAPS_DIRECTIONS + encodeURIComponent(destination);
    return url.length <= MAX_DIRECTIONS_URL_LENGTH ? url : null;
  } catch {
    return null;
  }
}

/** The map service has to find the venue by its words: its own spot on the map isn't exact. */
export function directionsSearchesUnreviewedVenue(event: Event): boolean {
  const { venue } = event;
  return (
    venue !== null &&
    venue.kind !== 'address' &&
    venue.locationPrecision !== 'exact' &&
    directionsUrlOf(event) !== null
  );
}
