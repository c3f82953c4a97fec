import { type LocatedVenueChoice } from '@/data/venues/venue-finder-repository';
import { type DeviceLocationSource } from '@/discovery/location/device-location';
import { createVenueFinder } from '@/discovery/venue-finder/venue-finder';

const HERE = { latitude: 30.4, longitude: -88.89 };

/**
 * The phone allows everything and knows its place unless `phone` overrides a part. `search` always
 * rejects, which the last test relies on.
 */
function setUp(venues: LocatedVenueChoice[], phone: Partial<DeviceLocationSource> = {}) {
  const source = {
    getPermission: async () => ({ status: 'granted', canAskAgain: true }),
    servicesEnabled: async () => true,
    lastKnownPosition: async () => HERE,
    reverseGeocode: async () => [],
    ...phone,
  } as DeviceLocationSource;
  const near = jest.fn(async () => venues);
  const search = () => Promise.reject(new Error('offline'));
  return { near, finder: createVenueFinder(source, { near, search }) };
}

/**
 * A degree of latitude is about 69 miles, so 1.26 miles north adds roughly 0.018 degrees.
 */
const venue = (name: string, milesNorth: number, more = {}): LocatedVenueChoice => ({
  id: name,
  name,
  address: null,
  city: null,
  point: { ...HERE, latitude: HERE.latitude + milesNorth / 69 },
  exact: true,
  ...more,
});

// "In town" lies at distance zero and still follows the exact venues. Anchor and Wharf are equally
// far, so their names decide.
test('ranks exact venues first, then by distance and name', async () => {
  const { finder } = setUp([
    venue('Somewhere', 0.2, { exact: false }),
    venue('In town', 0, { exact: false, city: 'Biloxi' }),
    venue('Wharf', 1.26),
    venue('Anchor', 1.26),
    venue('Pier', 0.05),
  ]);
  expect(await finder.findNearby()).toMatchObject({
    venues: [
      { name: 'Pier', distance: 'Under 0.1 mi away' },
      { name: 'Anchor', distance: '1.3 mi away' },
      { name: 'Wharf' },
      { name: 'In town', distance: 'Biloxi' },
      { name: 'Somewhere', distance: 'Nearby' },
    ],
  });
});

test('gives the nearest eight', async () => {
  // The venues come farthest first, so taking eight before sorting would lose the nearest one.
  const { finder } = setUp([9, 8, 7, 6, 5, 4, 3, 2, 1].map((miles) => venue(`${miles}`, miles)));
  expect(await finder.findNearby()).toMatchObject({
    venues: [...'12345678'].map((name) => ({ name })),
  });
});

test('says why there are none', async () => {
  const { finder, near } = setUp([]);
  expect(await finder.findNearby()).toEqual({ kind: 'none' });
  // Only the next call rejects; later ones answer with the empty list again.
  near.mockRejectedValueOnce(new Error('offline'));
  expect(await finder.findNearby()).toEqual({ kind: 'unavailable' });
  expect(await finder.search('pier')).toEqual([]);

  const off = setUp([], { servicesEnabled: async () => false });
  expect(await off.finder.findNearby()).toEqual({ kind: 'services-off' });
  // With location services off there is no point to search around, so the repository must not be
  // asked.
  expect(off.near).not.toHaveBeenCalled();
});
