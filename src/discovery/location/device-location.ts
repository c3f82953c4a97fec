/*
 * Turns the phone's position into a named origin for discovery, or into the reason why there is
 * none. locateDevice takes the steps in order: permission and location services first, either of
 * which can end the search, then a recent known position, then a fresh one under a time limit. The
 * point is rounded before it is named, so the geocoder and the search for a nearby town get only
 * the coarse one. The caller supplies the phone as a DeviceLocationSource, and nothing is
 * remembered between calls.
 */
import { distanceMiles, isValidPoint, type Point } from '@/common/geography';
import { withTimeout } from '@/common/time-limit';
import {
  deviceOrigin,
  type DeviceOrigin,
  roundDeviceCoordinate,
} from '@/discovery/location/discovery-origin';
import { PLACES } from '@/discovery/places/coast-places';
import { type DiscoveryPlace } from '@/discovery/places/discovery-place';

export interface LocationPermission {
  status: 'granted' | 'denied' | 'undetermined';
  canAskAgain: boolean;
}

interface LocatedAddress {
  city?: string | null;
  district?: string | null;
  subregion?: string | null;
}

/** What finding the phone asks of the system. */
export interface DeviceLocationSource {
  /** Never asks the member. */
  getPermission(): Promise<LocationPermission>;
  requestPermission(): Promise<LocationPermission>;
  servicesEnabled(): Promise<boolean>;
  lastKnownPosition(limits: {
    maxAgeMs: number;
    requiredAccuracyMeters: number;
  }): Promise<Point | null>;
  currentPosition(): Promise<Point | null>;
  reverseGeocode(point: Point): Promise<LocatedAddress[]>;
  /** "settings" when it sent the member to the system's settings. */
  enableServices(): Promise<boolean | 'settings'>;
  openSettings(): Promise<void>;
}

export interface LocationLimits {
  lastKnownMaxAgeMs: number;
  lastKnownAccuracyMeters: number;
  currentPositionTimeoutMs: number;
  geocodeTimeoutMs: number;
}

/**
 * The first limit comes to 900,000 ms, so a known position up to a quarter of an hour old spares
 * the wait for a fresh one.
 */
export const LOCATION_LIMITS: LocationLimits = {
  lastKnownMaxAgeMs: 15 * 60_000,
  lastKnownAccuracyMeters: 4000,
  currentPositionTimeoutMs: 15_000,
  geocodeTimeoutMs: 5000,
};

/** Beyond this, a position is not called by its nearest town. */
export const NEAREST_PLACE_MILES = 10;

/** When the member may be asked for permission. */
export type AskPolicy = 'never' | 'if-undetermined' | 'if-allowed';

/**
 * Only 'located' carries an origin. 'denied' means that the system would still let us ask again,
 * 'blocked' that it would not.
 */
export type DeviceLocateResult =
  | { kind: 'located'; origin: DeviceOrigin }
  | { kind: 'denied' | 'blocked' | 'services-off' | 'unavailable' };

export function nearestPlace(
  point: Point,
  places: readonly DiscoveryPlace[] = PLACES,
): DiscoveryPlace | null {
  let nearest: DiscoveryPlace | null = null;
  let nearestMiles = Infinity;
  for (const place of places) {
    const miles = distanceMiles(point, place);
    // The limit is inclusive: a place at exactly 10 miles counts. The strict second comparison
    // keeps the earlier of two equally distant places in the list.
    if (miles <= NEAREST_PLACE_MILES && miles < nearestMiles) {
      nearest = place;
      nearestMiles = miles;
    }
  }
  return nearest;
}

export async function nameDevicePoint(
  point: Point,
  source: DeviceLocationSource,
  geocodeTimeoutMs: number,
  places: readonly DiscoveryPlace[] = PLACES,
): Promise<{ label: string; place: string | null }> {
  // A rejected lookup counts as no addresses, so naming goes on to the nearest place instead of
  // failing.
  const addresses = await withTimeout(source.reverseGeocode(point), geocodeTimeoutMs).catch(
    () => [],
  );
  // Flattening keeps the order, so all three names of the first address are tried before the
  // second address. A null city, a blank district and the subregion "Harrison County" give
  // "Harrison County".
  const locality = addresses
    .flatMap(({ city, district, subregion }) => [city, district, subregion])
    .map((name) => name?.trim())
    .find(Boolean);
  if (locality) return { label: locality, place: locality };
  const near = nearestPlace(point, places);
  return near
    ? { label: `Near ${near.name}`, place: near.name }
    : { label: 'Current location', place: null };
}

/** Reads the permission, asking for it when the policy and the system allow. */
async function permissionUnder(
  source: DeviceLocationSource,
  policy: AskPolicy,
): Promise<LocationPermission> {
  const permission = await source.getPermission();
  // After a refusal only 'if-allowed' asks again; 'if-undetermined' asks just while the member has
  // not yet answered.
  const mayAsk =
    permission.status !== 'granted' &&
    permission.canAskAgain &&
    (policy === 'if-allowed' ||
      (policy === 'if-undetermined' && permission.status === 'undetermined'));
  // A failed request falls back to the permission already read. A failure of that first read is
  // not caught here: it reaches locateDevice, which answers 'unavailable'.
  return mayAsk ? source.requestPermission().catch(() => permission) : permission;
}

/** Finds the phone and names where it is. Never rejects. */
export async function locateDevice(
  source: DeviceLocationSource,
  policy: AskPolicy,
  limits: LocationLimits = LOCATION_LIMITS,
): Promise<DeviceLocateResult> {
  const permission = await permissionUnder(source, policy).catch(() => null);
  if (!permission) return { kind: 'unavailable' };
  if (permission.status !== 'granted') {
    return { kind: permission.canAskAgain ? 'denied' : 'blocked' };
  }
  // A check that fails counts as services being on, which leaves it to the position calls to show
  // otherwise.
  if (!(await source.servicesEnabled().catch(() => true))) return { kind: 'services-off' };

  let found = await source
    .lastKnownPosition({
      maxAgeMs: limits.lastKnownMaxAgeMs,
      requiredAccuracyMeters: limits.lastKnownAccuracyMeters,
    })
    .catch(() => null);
  // A missing, failed or invalid known position all lead here, to the slower request for a fresh
  // one.
  if (!isValidPoint(found)) {
    found = await withTimeout(source.currentPosition(), limits.currentPositionTimeoutMs).catch(
      () => null,
    );
  }
  if (!isValidPoint(found)) return { kind: 'unavailable' };

  const point = {
    latitude: roundDeviceCoordinate(found.latitude),
    longitude: roundDeviceCoordinate(found.longitude),
  };
  const name = await nameDevicePoint(point, source, limits.geocodeTimeoutMs);
  // No radius or time zone is passed, so deviceOrigin fills in 25 miles and the phone's zone. It
  // also rounds again, which leaves a rounded point as it is.
  return { kind: 'located', origin: deviceOrigin({ ...point, ...name }) };
}
