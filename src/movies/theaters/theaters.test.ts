/*
 * Checks the cinema table together with the code that reads it: the lookups, the ordering, the
 * choice for the sheet, and the address and link texts. The table itself is tested for the rules
 * the lookups rest on, while the ordering runs on made-up cinemas, which copy the first row and
 * change what matters to the case.
 */
import { isValidPoint } from '@/common/geography';

import { type MovieTheater } from './movie-theater';
import { fandangoSearchUrl, theaterDirectionsUrl } from './theater-links';
import { theaterAtVenue, theaterById } from './theater-lookup';
import { orderTheaters, sheetTheaters } from './theater-order';
import { MOVIE_THEATERS } from './theater-table';
import { theaterAddressLine, theaterWhereLine } from './theater-words';

const AREA = { latitude: 30, longitude: -89, radiusMiles: 25 };
const first = MOVIE_THEATERS[0]!;

function cinema(name: string, miles: number, by: 'point' | 'town'): MovieTheater {
  // Moves north from the centre of `AREA` by the wanted miles, at about 69.09 miles to a degree of
  // latitude. `NaN` miles give an invalid latitude, which makes a cinema that cannot be placed at
  // all.
  const at = { latitude: 30 + miles / 69.09, longitude: -89 };
  const point =
    by === 'point' ? ({ ...at, source: 'census-geocoder', exact: true } as const) : null;
  // The town lies at the same spot in both cases, so `by` alone decides whether miles are known.
  return { ...first, name, city: 'Pass', point, town: { ...at, placeId: '0000000' } };
}

it('has a table that the lookups can rely on', () => {
  // `?? []` lets `flatMap` drop the cinemas without a venue; several nulls are no duplicates.
  const venueIds = MOVIE_THEATERS.flatMap(({ venueId }) => venueId?.toLowerCase() ?? []);
  expect(new Set(venueIds).size).toBe(venueIds.length);
  // A hint on the Movies page names this number.
  expect(new Set(MOVIE_THEATERS.map(({ id }) => id)).size).toBe(13);
  for (const { id, point, town, officialUrl, showtimesUrl } of MOVIE_THEATERS) {
    expect(id).toMatch(/^[a-z0-9]+(-[a-z0-9]+)*$/);
    expect([point ?? town, town].every(isValidPoint)).toBe(true);
    expect(`${officialUrl} ${showtimesUrl}`).toMatch(/^https:\S+ https:\S+$/);
  }
});

it('finds a cinema by its exact id, and by its venue in any case', () => {
  expect(theaterById(` ${first.id} `)).toBe(first);
  // Ids are matched with their case, and "constructor" must not reach an inherited property.
  expect([first.id.toUpperCase(), 'constructor', null].map(theaterById)).toEqual([
    null,
    null,
    null,
  ]);
  expect(theaterAtVenue(first.venueId!.toUpperCase())).toBe(first);
  expect(theaterAtVenue(undefined)).toBeNull();
});

// The area reaches 25 miles. "far point" at 60 comes before "far town" at 26, because outside the
// area a point still outranks a town. The "lost" pair have infinite distances, which compare as
// equal, so the name decides.
it('orders inside before outside, point before town, then by distance and name', () => {
  const cinemas = [
    cinema('lost b', NaN, 'town'),
    cinema('lost a', NaN, 'town'),
    cinema('far town', 26, 'town'),
    cinema('far point', 60, 'point'),
    cinema('town', 1, 'town'),
    cinema('b', 12.4, 'point'),
    cinema('a', 12.4, 'point'),
    cinema('next door', 0.4, 'point'),
  ];
  const ordered = orderTheaters(cinemas, AREA);
  expect(ordered.map((entry) => [entry.theater.name, theaterWhereLine(entry, 'you')])).toEqual([
    ['next door', 'under 1 mi from you'],
    ['a', 'about 12 mi from you'],
    ['b', 'about 12 mi from you'],
    ['town', 'In Pass · distance not known'],
    ['far point', 'about 60 mi from you'],
    ['far town', null],
    ['lost a', null],
    ['lost b', null],
  ]);
  // This slice starts with "b" and "town", both inside, so the four outside are left out though
  // there is room for two more.
  expect(sheetTheaters(ordered.slice(2))).toEqual({ entries: ordered.slice(2, 4), nearby: true });
  expect(sheetTheaters(ordered.slice(4))).toEqual({ entries: ordered.slice(4), nearby: false });
});

it('orders by market and name without an area', () => {
  // The first letter is the market and the third the name, so "Y a" comes last in spite of its
  // name.
  const cinemas = ['Y a', 'X c', 'X B'].map((words) => ({
    ...first,
    market: words[0]!,
    name: words[2]!,
  }));
  expect(orderTheaters(cinemas, null).map(({ theater }) => theater.name)).toEqual(['B', 'c', 'a']);
});

it('makes addresses and links', () => {
  const folly = {
    ...first,
    name: "Al's Folly",
    street: '5 Elm',
    city: 'Pass',
    state: 'MS',
    zip: null,
  };
  expect(theaterAddressLine(folly)).toBe('5 Elm, Pass, MS');
  expect(theaterDirectionsUrl(folly)).toMatch(
    /destination=Al's%20Folly%2C%205%20Elm%2C%20Pass%2C%20MS$/,
  );
  // A name this long gives no link at all, not a shortened one.
  expect(theaterDirectionsUrl({ ...folly, name: 'a'.repeat(2048) })).toBeNull();
  expect(fandangoSearchUrl(' A & B\ud83c')).toMatch(/\/search\?q=A%20%26%20B&mode=all$/);
  expect(fandangoSearchUrl('  ')).toBeNull();
});
