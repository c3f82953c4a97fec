/*
 * Checks how an origin is read from stored text, kept in the phone's storage, put into words and
 * given another radius. The stored cases start from one sound record and spoil or add single
 * fields, which shows what reading repairs and what it refuses.
 */
import {
  deviceOrigin,
  manualOrigin,
  originChipLabel,
  originDistancePhrase,
  originPlaceName,
  parseDiscoveryOrigin,
  withRadius,
} from '@/discovery/location/discovery-origin';
import { createAsyncOriginStore } from '@/discovery/location/origin-store';
import { phoneStorage } from '@/platform/storage/storage';

const GULFPORT = { latitude: 30.3674, longitude: -89.0928, label: 'Gulfport, MS' };

describe('a stored origin', () => {
  const chosen = { ...GULFPORT, source: 'manual' };
  const located = { ...GULFPORT, source: 'device', label: 'Biloxi', place: 'Biloxi' };

  // Only the fields listed as read are compared. In the last row 30.4267 becomes 30.43, the blank
  // place becomes null, and the absent zone becomes America/Chicago, not the zone of the phone
  // running the test.
  it.each<[string, object, object]>([
    [
      'with a radius and a zone that are none',
      { ...chosen, radiusMiles: 40, timeZone: 'Gulf/Port' },
      { ...chosen, radiusMiles: 25, timeZone: 'America/Chicago' },
    ],
    [
      'that is whole',
      { ...chosen, radiusMiles: 50, timeZone: 'America/Denver' },
      { ...chosen, radiusMiles: 50, timeZone: 'America/Denver' },
    ],
    [
      'of the phone, more exact than we keep',
      { ...located, latitude: 30.4267, place: '  ' },
      { latitude: 30.43, longitude: -89.09, place: null, timeZone: 'America/Chicago' },
    ],
  ])('%s', (_, stored, read) => {
    expect(parseDiscoveryOrigin(JSON.stringify(stored))).toMatchObject(read);
  });

  // Stringifying drops an undefined longitude, so that row lacks the key altogether. '[]' parses
  // to an object and is refused only by the later checks of its fields.
  it.each([
    null,
    '',
    '{',
    'null',
    '[]',
    JSON.stringify({ ...chosen, label: '  ' }),
    JSON.stringify({ ...chosen, longitude: undefined }),
    JSON.stringify({ ...chosen, latitude: '30' }),
    JSON.stringify({ ...chosen, source: 'guess' }),
  ])('is none: %s', (text) => expect(parseDiscoveryOrigin(text)).toBeNull());

  it('comes back from the phone, which forgets the older form', async () => {
    await phoneStorage.setItem('saltmere.discovery-origin.v1', '{}');
    const store = createAsyncOriginStore();
    expect(await store.load()).toBeNull();
    expect(await phoneStorage.getItem('saltmere.discovery-origin.v1')).toBeNull();
    // The zone is named because an origin without one takes the phone's. Rounding happens before
    // saving, so what is loaded equals this origin exactly.
    const origin = deviceOrigin({ ...GULFPORT, place: 'Gulfport', timeZone: 'America/Denver' });
    await store.save(origin);
    expect(await store.load()).toEqual(origin);
  });
});

it('words a chosen place by its name and the phone’s position as "you"', () => {
  const place = manualOrigin(GULFPORT);
  const phone = deviceOrigin({ ...GULFPORT, label: 'Near Lyman', place: 'Lyman' });
  const words = [originChipLabel, originPlaceName, originDistancePhrase];
  expect(words.map((word) => word(place))).toEqual(['Gulfport', 'Gulfport', 'Gulfport']);
  expect(words.map((word) => word(phone))).toEqual(['Near Lyman', 'Lyman', 'you']);
});

it('changes an origin only for another radius', () => {
  const origin = manualOrigin(GULFPORT);
  // 30 is not an offered radius and falls back to 25, which this origin already has. toBe checks
  // that the same object comes back, not a copy.
  expect(withRadius(origin, 30)).toBe(origin);
  expect(withRadius(origin, 50)).toEqual({ ...origin, radiusMiles: 50 });
});
