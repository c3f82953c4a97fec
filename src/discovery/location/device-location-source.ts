import * as Location from 'expo-location';
import { Platform } from 'react-native';

import { type Point } from '@/common/geography';
import {
  type DeviceLocationSource,
  type LocationPermission,
} from '@/discovery/location/device-location';
import { openSystemSettings } from '@/platform/outside/system-settings';

function toPermission(answer: Location.LocationPermissionResponse): LocationPermission {
  const { status, canAskAgain } = answer;
  const known = status === 'granted' || status === 'denied' ? status : 'undetermined';
  // A browser that has refused shows no further prompt, though `expo-location` says it would.
  const isBlockedByBrowser = Platform.OS === 'web' && known === 'denied';
  return { status: known, canAskAgain: canAskAgain && !isBlockedByBrowser };
}

/** Or the toolkit takes a browser's first position for as long as the page is open. */
const FRESH: object = Platform.OS === 'web' ? { maximumAge: 0 } : {};

function toPoint(position: Location.LocationObject): Point {
  return { latitude: position.coords.latitude, longitude: position.coords.longitude };
}

/** Turns location services on where the system lets an app ask for that. */
async function enableServices(): Promise<boolean | 'settings'> {
  switch (Platform.OS) {
    case 'android':
      await Location.enableNetworkProviderAsync();
      return true;
    case 'ios':
      await openSystemSettings();
      return 'settings';
    default:
      return false;
  }
}

export function createDeviceLocationSource(): DeviceLocationSource {
  return {
    getPermission: async () => toPermission(await Location.getForegroundPermissionsAsync()),
    async requestPermission() {
      const answer = await Location.requestForegroundPermissionsAsync();
      // To the toolkit a browser's question that was closed is one that was refused.
      const isSure = Platform.OS !== 'web' || answer.status !== 'denied';
      return toPermission(isSure ? answer : await Location.getForegroundPermissionsAsync());
    },
    servicesEnabled: () => Location.hasServicesEnabledAsync(),
    async lastKnownPosition({ maxAgeMs, requiredAccuracyMeters }) {
      const position = await Location.getLastKnownPositionAsync({
        maxAge: maxAgeMs,
        requiredAccuracy: requiredAccuracyMeters,
      });
      return position && toPoint(position);
    },
    currentPosition: async () =>
      toPoint(
        await Location.getCurrentPositionAsync({ accuracy: Location.Accuracy.Low, ...FRESH }),
      ),
    // Browsers name no places.
    reverseGeocode: async (point) =>
      Platform.OS === 'web' ? [] : Location.reverseGeocodeAsync(point),
    enableServices: () => enableServices().catch(() => false),
    openSettings: openSystemSettings,
  };
}
