/*
 * Drives `locateDevice` with a phone made of plain async functions. Each of them succeeds by
 * default, and a case replaces just the calls it is about. The cases settle when permission is
 * asked for, which failures end the search and which are passed over, and what happens when a call
 * hangs. The last test looks at `nearestPlace` alone.
 */
import {
  type AskPolicy,
  type DeviceLocationSource,
  type LocationPermission,
  locateDevice,
  nearestPlace,
} from '@/discovery/location/device-location';

const BILOXI = { latitude: 30.39604, longitude: -88.88531 };

/**
 * `canAskAgain` is all that separates `denied` from `blocked`, and the two lead to different
 * results.
 */
const granted: LocationPermission = { status: 'granted', canAskAgain: true };
const open: LocationPermission = { status: 'undetermined', canAskAgain: true };
const denied: LocationPermission = { status: 'denied', canAskAgain: true };
const blocked: LocationPermission = { status: 'denied', canAskAgain: false };

/**
 * `lost` fails at once. `never` stays pending, so a case that uses it can end only through a time
 * limit in `locateDevice`.
 */
const lost = () => Promise.reject(new Error('lost'));
const never = () => new Promise<never>(() => {});

function phone(changes: Partial<DeviceLocationSource> = {}) {
  const source: DeviceLocationSource = {
    getPermission: async () => granted,
    requestPermission: async () => granted,
    servicesEnabled: async () => true,
    lastKnownPosition: async () => BILOXI,
    currentPosition: async () => BILOXI,
    // The blank city and the null district have to be passed over and the subregion trimmed before
    // 'Biloxi' comes out.
    reverseGeocode: async () => [{ city: ' ', district: null, subregion: ' Biloxi ' }],
    enableServices: async () => true,
    openSettings: async () => {},
    ...changes,
  };
  // The spies wrap the methods after `changes` is applied, so calls to a replaced method are
  // counted as well.
  return {
    ...source,
    requestPermission: jest.fn(source.requestPermission),
    currentPosition: jest.fn(source.currentPosition),
  };
}

// The table of failures turns fake timers on; left on, they would hold up later tests that wait
// for real time.
afterEach(() => jest.useRealTimers());

it('finds the phone to about half a mile and names where it is', async () => {
  const source = phone();
  // Two decimals are kept: 30.39604 becomes 30.4 and -88.88531 becomes -88.89.
  expect(await locateDevice(source, 'never')).toEqual({
    kind: 'located',
    origin: {
      latitude: 30.4,
      longitude: -88.89,
      label: 'Biloxi',
      place: 'Biloxi',
      source: 'device',
      radiusMiles: 25,
      timeZone: Intl.DateTimeFormat().resolvedOptions().timeZone,
    },
  });
  // The last known position was enough, so no new one is requested.
  expect(source.currentPosition).not.toHaveBeenCalled();
});

// The third column is the answer a request would get. Rows that must not ask offer `granted`
// there, so a request made by mistake would change the result as well as the count.
it.each<[LocationPermission, AskPolicy, LocationPermission, boolean, string]>([
  [open, 'never', granted, false, 'denied'],
  [open, 'if-undetermined', granted, true, 'located'],
  [open, 'if-undetermined', blocked, true, 'blocked'],
  [denied, 'if-undetermined', granted, false, 'denied'],
  [denied, 'if-allowed', granted, true, 'located'],
  [denied, 'if-allowed', denied, true, 'denied'],
  [blocked, 'if-allowed', granted, false, 'blocked'],
])('with %j and "%s", answered %j: asks %s, %s', async (before, policy, after, asks, kind) => {
  const source = phone({ getPermission: async () => before, requestPermission: async () => after });
  expect(await locateDevice(source, policy)).toMatchObject({ kind });
  expect(source.requestPermission).toHaveBeenCalledTimes(asks ? 1 : 0);
});

// Some failures are passed over: with the services unknown the search goes on, and an unreadable
// last position gives way to the current one. A name that never arrives is replaced by the nearest
// known place, worded as 'Near'.
it.each<[string, Partial<DeviceLocationSource>, object]>([
  ['permission unreadable', { getPermission: lost }, { kind: 'unavailable' }],
  [
    'asking fails',
    { getPermission: async () => denied, requestPermission: lost },
    { kind: 'denied' },
  ],
  ['services off', { servicesEnabled: async () => false }, { kind: 'services-off' }],
  ['services unknown', { servicesEnabled: lost }, { kind: 'located' }],
  ['last position unreadable', { lastKnownPosition: lost }, { kind: 'located' }],
  [
    'no position',
    { lastKnownPosition: async () => null, currentPosition: lost },
    { kind: 'unavailable' },
  ],
  [
    'a position that takes too long',
    { lastKnownPosition: async () => null, currentPosition: never },
    { kind: 'unavailable' },
  ],
  [
    'a name that takes too long',
    { reverseGeocode: never },
    { origin: { label: "Near D'Iberville", place: "D'Iberville" } },
  ],
  [
    'nowhere near a place we know',
    {
      // No known place is near enough and the geocoder returns nothing, which leaves the general
      // label and a null place.
      lastKnownPosition: async () => ({ latitude: 64.8, longitude: -147.7 }),
      reverseGeocode: async () => [],
    },
    { origin: { label: 'Current location', place: null } },
  ],
])('%s', async (_, changes, result) => {
  // Fake timers must be on before `locateDevice` sets its time limits. The result is awaited only
  // after the 15 seconds have been played through, since a clock that stands still would leave the
  // hanging cases waiting.
  jest.useFakeTimers();
  const located = locateDevice(phone(changes), 'if-allowed');
  await jest.advanceTimersByTimeAsync(15_000);
  expect(await located).toMatchObject(result);
});

it('takes the first of two places that are equally near', () => {
  const place = { name: 'West', kind: 'town', label: '', timeZone: null } as const;
  const places = [
    { ...place, latitude: 30, longitude: -89.1 },
    { ...place, name: 'East', latitude: 30, longitude: -88.9 },
  ];
  // Both places lie 0.1 degrees of longitude away, so their order decides. The next point is a
  // whole degree of latitude off, about 69 miles, which is too far for either.
  expect(nearestPlace({ latitude: 30, longitude: -89 }, places)?.name).toBe('West');
  expect(nearestPlace({ latitude: 31, longitude: -89 }, places)).toBeNull();
});
