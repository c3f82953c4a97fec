import { type Point } from '@/common/geography';
import {
  deviceTimeZone,
  type Instant,
  SALTMERE_TIME_ZONE,
  zoneOffsetMinutes,
} from '@/common/zoned-time';
import { fetchPackedPlaces } from '@/discovery/places/packed-places';
import { allUsPlaces, type UsPlace } from '@/discovery/places/us-places';

const EARTH_RADIUS_KM = 6371;
const NEARBY_KM = 100;

const radians = (degrees: number) => (degrees * Math.PI) / 180;

/** On a flat map: good enough to compare neighbours, and quick over the whole country. */
function distanceKm(a: Point, b: Point): number {
  const east =
    radians(b.longitude - a.longitude) * Math.cos(radians((a.latitude + b.latitude) / 2));
  return EARTH_RADIUS_KM * Math.hypot(east, radians(b.latitude - a.latitude));
}

type Unzoned = Point & Pick<UsPlace, 'timeZone'>;

interface ZoneOptions {
  phoneZone?: string;
  /** The places to compare with. */
  list?: readonly UsPlace[];
  now?: Instant;
}

/**
 * The zone in which events around a place are shown. A place without one takes the phone's when it
 * keeps the same time as a neighbour of the place, else the nearest neighbour's.
 */
export function resolvePlaceZone(place: Unzoned, options: ZoneOptions = {}): string {
  if (place.timeZone !== null) return place.timeZone;
  const { phoneZone = deviceTimeZone(), list = allUsPlaces(), now = Date.now() } = options;

  const nearby = new Set<string>();
  let nearest: string | null = null;
  let shortest = Infinity;
  for (const other of list) {
    if (other.timeZone === null) continue;
    const distance = distanceKm(place, other);
    if (distance <= NEARBY_KM) nearby.add(other.timeZone);
    if (distance < shortest) {
      shortest = distance;
      nearest = other.timeZone;
    }
  }

  const year = new Date(now).getUTCFullYear();
  const seasons = [Date.UTC(year, 0, 15), Date.UTC(year, 6, 15)];
  const keepsPhoneTime = (zone: string) =>
    seasons.every((day) => zoneOffsetMinutes(day, zone) === zoneOffsetMinutes(day, phoneZone));
  if ([...nearby].some(keepsPhoneTime)) return phoneZone;
  return nearest ?? SALTMERE_TIME_ZONE;
}

/** The same, wherever the places to compare with may still have to be fetched. */
export async function findPlaceZone(place: Unzoned): Promise<string> {
  if (place.timeZone === null) await fetchPackedPlaces();
  return resolvePlaceZone(place);
}
