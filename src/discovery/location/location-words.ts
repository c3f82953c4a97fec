/*
 * Turns the state of the session into the sentences and the button that the location screens show.
 * deviceLocationAction pairs each label with the session action that fits the status, while the
 * other functions word the origin, the problem or the empty area. needsLocationRecovery relies on
 * the same table of problems, so a status with a text there is also one that calls for recovery.
 * Nothing is stored here.
 */
import { type DiscoverySession } from '@/discovery/DiscoverySession';
import { BLOCKED_LOCATION } from '@/discovery/location/blocked-location-words';
import {
  DISCOVERY_RADII_MILES,
  type DiscoveryOrigin,
  originChipLabel,
  originDistancePhrase,
} from '@/discovery/location/discovery-origin';
import { type LocationStatus } from '@/discovery/location/origin-finder';

/** What the button that asks for the phone's position offers. */
export interface DeviceLocationAction {
  label: string;
  onPress: () => void;
  disabled: boolean;
}

export function deviceLocationAction(
  session: Pick<
    DiscoverySession,
    | 'origin'
    | 'locationStatus'
    | 'requestDeviceLocation'
    | 'openLocationSettings'
    | 'turnOnLocation'
  >,
): DeviceLocationAction {
  // Used for 'unavailable', and for 'blocked' where the settings can't be opened from the app.
  const tryAgain = { label: 'Try again', onPress: session.requestDeviceLocation, disabled: false };
  switch (session.locationStatus) {
    case 'locating':
      return { label: 'Finding your location…', onPress: () => {}, disabled: true };
    case 'blocked':
      return BLOCKED_LOCATION.canOpenSettings
        ? { label: 'Open Settings', onPress: session.openLocationSettings, disabled: false }
        : tryAgain;
    case 'services-off':
      return { label: 'Turn on location', onPress: session.turnOnLocation, disabled: false };
    case 'unavailable':
      return tryAgain;
    // Covers 'idle' and 'denied'. A denied permission can still be asked for, so the button makes
    // the request again.
    default:
      return {
        label: session.origin?.source === 'device' ? 'Refresh location' : 'Use my location',
        onPress: session.requestDeviceLocation,
        disabled: false,
      };
  }
}

export function originStatusLine(origin: DiscoveryOrigin | null): string {
  if (!origin) return 'No location yet';
  const source = origin.source === 'device' ? 'Using your location' : 'Using a chosen location';
  return `${source} · ${originChipLabel(origin)}`;
}

/**
 * Null means that nothing is wrong. The Record type demands an entry for every status, so a new
 * status can't be added without deciding this.
 */
const PROBLEMS: Record<LocationStatus, string | null> = {
  idle: null,
  locating: null,
  denied: 'Saltmere doesn’t have permission to use your location.',
  blocked: BLOCKED_LOCATION.problem,
  'services-off': 'Your phone’s location is turned off.',
  unavailable: 'Saltmere couldn’t find your location just now.',
};

export function locationProblem(status: LocationStatus): string | null {
  return PROBLEMS[status];
}

/** Whether a screen has nowhere to look, and looking for the phone has failed. */
export function needsLocationRecovery({
  origin,
  originStatus,
  locationStatus,
}: Pick<DiscoverySession, 'origin' | 'originStatus' | 'locationStatus'>): boolean {
  // While the origin is restoring, a failed search does not count yet, since a stored place may
  // still turn up.
  return !origin && originStatus === 'unset' && locationProblem(locationStatus) !== null;
}

/**
 * Only the default text uses the radius, so it matters for 'denied' but not for the three statuses
 * above it.
 */
export function recoveryReason(status: LocationStatus, radiusMiles: number): string {
  switch (status) {
    case 'blocked':
      return BLOCKED_LOCATION.recovery;
    case 'services-off':
      return 'Your phone’s location is off. Turn it on, or choose a place.';
    case 'unavailable':
      return 'Saltmere couldn’t find your location just now.';
    default:
      return `Saltmere uses your approximate location to show what’s on within ${radiusMiles} miles.`;
  }
}

export function areaEmptyTitle(origin: DiscoveryOrigin): string {
  // Gives "you" for the phone's position and "Biloxi" for a chosen "Biloxi, MS".
  const place = originDistancePhrase(origin);
  return `Nothing Saltmere knows about within ${origin.radiusMiles} miles of ${place} this week.`;
}

/**
 * Strictly wider, in rising order: 25 gives 50 and 100, and 100 gives an empty list.
 */
export function widerRadii(radiusMiles: number): number[] {
  return DISCOVERY_RADII_MILES.filter((miles) => miles > radiusMiles);
}
