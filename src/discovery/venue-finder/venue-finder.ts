/*
 * Finds venues near the phone and venues by text, turning failures into plain results. A nearby
 * search first locates the device, then asks the repository for a box around that point, and
 * finally ranks and words what came back. The location source, repository, settings opener and
 * limits are all handed in, so the finder keeps no state of its own.
 */
import { distanceMiles, type Point } from '@/common/geography';
import {
  type LocatedVenueChoice,
  type VenueChoice,
  type VenueFinderRepository,
} from '@/data/venues/venue-finder-repository';
import {
  type DeviceLocationSource,
  locateDevice,
  LOCATION_LIMITS,
  type LocationLimits,
} from '@/discovery/location/device-location';
import { openSystemSettings } from '@/platform/outside/system-settings';

export const NEARBY_VENUE_COUNT = 8;

/** Half the side of the box around the phone. */
export const NEARBY_BOX_DEGREES = 0.05;

export interface NearbyVenue extends VenueChoice {
  /** In words. */
  distance: string;
}

/**
 * 'none' means the repository answered with an empty list, 'unavailable' that it failed. Failed
 * kinds from `locateDevice` are passed on unchanged, so a new one there must be added here.
 */
export type NoNearbyVenues = 'none' | 'unavailable' | 'denied' | 'blocked' | 'services-off';

export type NearbyVenuesResult =
  { kind: 'found'; venues: NearbyVenue[] } | { kind: NoNearbyVenues };

/** Neither of its two questions ever rejects. */
export interface VenueFinder {
  findNearby(): Promise<NearbyVenuesResult>;
  search(text: string): Promise<VenueChoice[]>;
  openSettings(): Promise<void>;
}

export function createVenueFinder(
  source: DeviceLocationSource,
  repository: VenueFinderRepository,
  openSettings: () => Promise<void> = openSystemSettings,
  limits: LocationLimits = LOCATION_LIMITS,
): VenueFinder {
  return {
    async findNearby() {
      const located = await locateDevice(source, 'if-allowed', limits);
      if (located.kind !== 'located') return { kind: located.kind };
      const { latitude, longitude } = located.origin;
      // At latitude 30.40 the box runs from 30.35 to 30.45. It is square in degrees, not in miles,
      // as a degree of longitude shrinks away from the equator.
      const around = await repository
        .near({
          south: latitude - NEARBY_BOX_DEGREES,
          north: latitude + NEARBY_BOX_DEGREES,
          west: longitude - NEARBY_BOX_DEGREES,
          east: longitude + NEARBY_BOX_DEGREES,
        })
        .catch(() => null);
      if (!around) return { kind: 'unavailable' };
      if (around.length === 0) return { kind: 'none' };
      return { kind: 'found', venues: nearestVenues({ latitude, longitude }, around) };
    },
    // A failed search looks the same as one without matches.
    search: (text) => repository.search(text).catch(() => []),
    openSettings,
  };
}

/**
 * Each comparison counts only when the one before gives zero: exact points first, then miles, then
 * name. Sorting has to come before the cut, and `miles` is dropped once it has been put into
 * words.
 */
function nearestVenues(from: Point, venues: readonly LocatedVenueChoice[]): NearbyVenue[] {
  return venues
    .map((venue) => ({ ...venue, miles: distanceMiles(from, venue.point) }))
    .sort(
      (a, b) =>
        Number(b.exact) - Number(a.exact) || a.miles - b.miles || a.name.localeCompare(b.name),
    )
    .slice(0, NEARBY_VENUE_COUNT)
    .map(({ id, name, address, city, exact, miles }) => ({
      id,
      name,
      address,
      city,
      distance: exact ? formatMilesAway(miles) : (city ?? 'Nearby'),
    }));
}

/**
 * 0.05 gives "Under 0.1 mi away", as rounding would say 0.0; 1.26 gives "1.3 mi away".
 */
function formatMilesAway(miles: number): string {
  return miles < 0.1 ? 'Under 0.1 mi away' : `${miles.toFixed(1)} mi away`;
}
