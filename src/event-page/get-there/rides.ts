/*
 * Turns an event's venue into an exact ride destination, and that destination into links for Uber
 * and Lyft. Coordinates travel as text, and the link builders test them again before they go into
 * a query. Null at either step means that the ride is not offered.
 */
import { type Event } from '@/data/events/event';
import { isApproximatePlace, placeLocationText } from '@/data/events/event-place';
import {
  formatCoordinate,
  isOnEarth,
  MAX_DIRECTIONS_URL_LENGTH,
} from '@/event-page/get-there/directions';

/** Rides to an event's venue, which need its exact spot. */

const UBER_WEB = 'https://m.uber.com/looking';
const LYFT_WEB = 'https://lyft.com/ride';

export const MAX_RIDE_URL_LENGTH = MAX_DIRECTIONS_URL_LENGTH;

export interface RideDestination {
  latitude: string;
  longitude: string;
  name: string;
  address: string;
}

export interface RideLinks {
  app: string;
  /** For phones without the app. */
  web: string;
}

export interface RideChoice {
  provider: 'Uber' | 'Lyft';
  links: RideLinks;
}

export function rideDestinationOf({ venue }: Event): RideDestination | null {
  if (!venue || isApproximatePlace(venue)) return null;
  const { kind, latitude, longitude } = venue;
  // A venue of no stated kind counts as a venue, but it must be marked exact. An `address` passes
  // without that mark.
  const isExactVenue =
    (kind === undefined || kind === 'venue') && venue.locationPrecision === 'exact';
  if (kind !== 'address' && !isExactVenue) return null;
  // Nothing happens at 0, 0: that is a place without coordinates.
  if (!isOnEarth(venue) || (latitude === 0 && longitude === 0)) return null;
  const name = venue.name.trim();
  if (!name) return null;
  return {
    latitude: formatCoordinate(latitude),
    longitude: formatCoordinate(longitude),
    name,
    address: placeLocationText(venue),
  };
}

type RidePoint = Pick<RideDestination, 'latitude' | 'longitude'>;

/**
 * Allows up to three whole digits and six decimals: `-88.8853` matches, `1e-7` and `30.` do not.
 * What matches needs no escaping in a query.
 */
const COORDINATE = /^-?\d{1,3}(?:\.\d{1,6})?$/;

/**
 * The pattern alone would let `95` through as a latitude, so the ranges are tested too.
 */
function isPoint({ latitude, longitude }: RidePoint): boolean {
  return (
    COORDINATE.test(latitude) &&
    COORDINATE.test(longitude) &&
    Math.abs(Number(latitude)) <= 90 &&
    Math.abs(Number(longitude)) <= 180
  );
}

/**
 * The two links stand or fall together: if either is too long, neither is offered.
 */
function offered(links: RideLinks): RideLinks | null {
  return links.app.length <= MAX_RIDE_URL_LENGTH && links.web.length <= MAX_RIDE_URL_LENGTH
    ? links
    : null;
}

export function uberLinks(destination: RideDestination): RideLinks | null {
  const { latitude, longitude, name, address } = destination;
  // Unlike Lyft's links, these carry words as well as a point, so a blank name or address rules
  // them out.
  if (!isPoint(destination) || !name.trim() || !address.trim()) return null;
  // The web link takes the drop-off as JSON with numeric coordinates, while the app link uses the
  // text form as it is.
  const dropOff = {
    latitude: Number(latitude),
    longitude: Number(longitude),
    addressLine1: name,
    addressLine2: address,
  };
  // `encodeURIComponent` throws on text with half of a surrogate pair, such as a name cut through
  // an emoji. That costs the event its Uber links and not the whole page.
  try {
    return offered({
      app:
        'uber://?action=setPickup&pickup=my_location' +
        `&dropoff%5Blatitude%5D=${latitude}&dropoff%5Blongitude%5D=${longitude}` +
        `&dropoff%5Bnickname%5D=${encodeURIComponent(name)}` +
        `&dropoff%5Bformatted_address%5D=${encodeURIComponent(address)}`,
      web: `${UBER_WEB}?drop%5B0%5D=${encodeURIComponent(JSON.stringify(dropOff))}`,
    });
  } catch {
    return null;
  }
}

export function lyftLinks(destination: RidePoint): RideLinks | null {
  if (!isPoint(destination)) return null;
  const { latitude, longitude } = destination;
  const query = `id=lyft&destination%5Blatitude%5D=${latitude}&destination%5Blongitude%5D=${longitude}`;
  return offered({ app: `lyft://ridetype?${query}`, web: `${LYFT_WEB}?${query}` });
}
