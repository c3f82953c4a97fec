/*
 * Checks how a place gets its time zone: its own first, then the phone's or a neighbour's, and
 * last a fixed fallback. Each row of the table hands resolvePlaceZone a phone zone and a short
 * list of neighbours due north of one fixed point, so real places play no part.
 */
import { findPlaceZone, resolvePlaceZone } from '@/discovery/places/place-zone';
import { type UsPlace } from '@/discovery/places/us-places';

// Both ways to the table fail here, so a call without a list can succeed only if the place's own
// zone is returned before the places are touched.
jest.mock('@/discovery/places/packed-places', () => ({
  packedPlaces: () => {
    throw new Error('The places are not fetched yet.');
  },
  fetchPackedPlaces: () => Promise.reject(new TypeError('Failed to fetch')),
}));

const HERE = { latitude: 38, longitude: -86, timeZone: null };
/** A degree of latitude is some 111 km. */
const neighbour = (km: number, timeZone: string | null) =>
  ({ latitude: 38 + km / 111.2, longitude: -86, timeZone }) as UsPlace;

const EAST = 'America/New_York';
const CENTRAL = 'America/Chicago';

describe('the zone of a place', () => {
  it.each<[string, string, string, UsPlace[]]>([
    [
      'the phone’s, when a neighbour keeps the same time',
      'America/Detroit',
      'America/Detroit',
      [neighbour(20, CENTRAL), neighbour(80, EAST)],
    ],
    [
      'the nearest one’s, when the phone is from elsewhere',
      CENTRAL,
      'Europe/Berlin',
      [neighbour(80, EAST), neighbour(20, CENTRAL), neighbour(5, null)],
    ],
    [
      'the nearest one’s, when the phone’s is only kept far away',
      CENTRAL,
      EAST,
      [neighbour(120, EAST), neighbour(110, CENTRAL)],
    ],
    [
      'not that of a phone that turns its clocks otherwise',
      'America/Denver',
      'America/Phoenix',
      [neighbour(20, 'America/Denver')],
    ],
    ['the coast’s, without any neighbour', CENTRAL, EAST, []],
  ])('is %s', (_, zone, phoneZone, list) => {
    // The date supplies only its year: offsets are compared on January 15 and July 15. Denver and
    // Phoenix agree in January but not in July, so the phone's zone is refused.
    expect(resolvePlaceZone(HERE, { phoneZone, list, now: Date.UTC(2026, 3, 1) })).toBe(zone);
  });

  it('is its own, when it has one', () => {
    const phone = { phoneZone: EAST, list: [neighbour(1, EAST)] };
    expect(resolvePlaceZone({ ...HERE, timeZone: CENTRAL }, phone)).toBe(CENTRAL);
  });

  it('needs no table of places when it has one', async () => {
    expect(resolvePlaceZone({ ...HERE, timeZone: EAST })).toBe(EAST);
    expect(await findPlaceZone({ ...HERE, timeZone: EAST })).toBe(EAST);
  });
});
