/*
 * Runs the repository against a fake backend with one fixed answer, and checks both the filters
 * that were sent and the venues read from the rows.
 */
import { createSupabaseVenueFinderRepository } from '@/data/venues/venue-finder-repository';
import { FAKE_CONFIG, type FakeAnswer, fakeBackend } from '@test/fake-backend';

function setUp(answer: FakeAnswer) {
  const { asked, http } = fakeBackend(answer);
  // Keeps what follows the kind filter, so that the expectations needn't repeat the columns before
  // it.
  const filters = () => asked.map(({ url }) => url.split('&kind=eq.venue&')[1]);
  return { filters, venues: createSupabaseVenueFinderRepository(FAKE_CONFIG, http) };
}

const ROW = { id: 'a', name: ' Pier ', address: ' ', city: 'Biloxi' };
/**
 * The blank address becomes null, while the name keeps its outer spaces.
 */
const VENUE = { id: 'a', name: ' Pier ', address: null, city: 'Biloxi' };

test('searches by the words alone, and not for less than two characters', async () => {
  const { filters, venues } = setUp({ body: [ROW, null, { id: 'b', name: '   ' }] });
  expect(await venues.search('a')).toEqual([]);
  expect(await venues.search('!!')).toEqual([]);
  expect(await venues.search("(Zoë's,  Bar & *Grill%)")).toEqual([VENUE]);
  // One request for three searches: 'a' and '!!' end before the backend. The ampersand stays as a
  // part of the name, encoded.
  expect(filters()).toEqual(["name=ilike.*Zo%C3%AB's*Bar*%26*Grill*&order=name.asc&limit=8"]);
});

test('reads a box, and drops the venues without a point', async () => {
  const at = { discovery_latitude: 30.2, discovery_longitude: -89.1 };
  const { filters, venues } = setUp({
    body: [ROW, { ...ROW, ...at, location_precision: 'approximate' }],
  });
  // The plain ROW has no coordinates and is dropped.
  expect(await venues.near({ south: 30.12345, north: 30.3, west: -89.2, east: -89.0004 })).toEqual([
    { ...VENUE, point: { latitude: 30.2, longitude: -89.1 }, exact: false },
  ]);
  expect(filters()).toEqual([
    'discovery_latitude=gte.30.123&discovery_latitude=lte.30.300' +
      '&discovery_longitude=gte.-89.200&discovery_longitude=lte.-89.000&limit=200',
  ]);
});

test('rejects when the backend refuses', async () => {
  await expect(setUp({ status: 500 }).venues.search('pier')).rejects.toThrow(
    'Venue request failed: 500',
  );
});
