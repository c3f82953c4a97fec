/** What a phone has and jest lacks. All else is the app's and the libraries' own code. */
import type * as React from 'react';
import { Linking } from 'react-native';

import { localFetch } from './network';

// Set as the module loads, so code that calls the global `fetch` reaches the local backend;
// another address is rejected with a TypeError.
globalThis.fetch = localFetch;

// Null is the answer when no link has opened the app.
jest.mocked(Linking.getInitialURL).mockResolvedValue(null);

/**
 * Jest lifts the `jest.mock` calls above this line and lets their factories name outer variables
 * only if these begin with `mock`. The value is read when a permission is asked for, by which time
 * it is set.
 */
const mockGranted = { status: 'granted', granted: true, canAskAgain: true, expires: 'never' };

/** A native view as a plain one, whose handle takes the given commands. */
function mockView(...commands: string[]) {
  // Required in here because the factories that call this function may run before the module's own
  // imports are ready.
  const { useImperativeHandle } = jest.requireActual<typeof React>('react');
  const { View } = jest.requireActual('react-native');
  return function NativeView({ ref, ...props }: { ref?: React.Ref<object> }) {
    // `mockView('redraw')` gives a handle with one mock function, `redraw`. With no dependency
    // list the handle is rebuilt at each render, so calls recorded on an earlier one do not carry
    // over.
    useImperativeHandle(ref, () => Object.fromEntries(commands.map((name) => [name, jest.fn()])));
    return <View {...props} />;
  };
}

jest.mock('expo-location', () => {
  const position = { coords: jest.requireActual('@test/route-visits').GULFPORT };
  // What is not replaced below stays the library's own.
  return {
    ...jest.requireActual('expo-location'),
    getForegroundPermissionsAsync: async () => mockGranted,
    requestForegroundPermissionsAsync: async () => mockGranted,
    hasServicesEnabledAsync: async () => true,
    getLastKnownPositionAsync: async () => position,
    getCurrentPositionAsync: async () => position,
    reverseGeocodeAsync: async () => [{ city: 'Gulfport', region: 'MS', isoCountryCode: 'US' }],
  };
});

// The phone stands in Gulfport, whatever zone the tests run in.
jest.mock('@/common/zoned-time', () => ({
  ...jest.requireActual('@/common/zoned-time'),
  deviceTimeZone: () => 'America/Chicago',
}));

jest.mock('react-native-maps', () => ({
  __esModule: true,
  default: mockView('animateCamera', 'animateToRegion', 'fitToCoordinates', 'setCamera'),
  Marker: mockView('redraw'),
  Circle: mockView(),
}));

jest.mock('react-native-webview', () => {
  const WebView = mockView('injectJavaScript', 'postMessage', 'reload', 'stopLoading');
  return { __esModule: true, default: WebView, WebView };
});

jest.mock('expo-camera', () => {
  const getCameraPermissionsAsync = async () => mockGranted;
  const requestCameraPermissionsAsync = getCameraPermissionsAsync;
  return {
    CameraView: mockView('takePictureAsync', 'pausePreview', 'resumePreview'),
    Camera: { getCameraPermissionsAsync, requestCameraPermissionsAsync },
    // In the hook's order: the permission, the function that requests it, the function that reads
    // it.
    useCameraPermissions: () => [
      mockGranted,
      requestCameraPermissionsAsync,
      getCameraPermissionsAsync,
    ],
  };
});
