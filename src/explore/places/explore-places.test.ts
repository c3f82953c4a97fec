/*
 * Checks how events become places, how places group by town, which event a place names next, and
 * the words for distance and for unplaced events. The place-building cases share a clock fixed at
 * noon and one window of days, so whether an event is over, this week or later follows from the
 * times written in the case.
 */
import { buildDiscoveryWindow } from '@/data/events/day-windows';
import { type Event } from '@/data/events/event';
import { deviceOrigin } from '@/discovery/location/discovery-origin';
import {
  allExplorePlaces,
  buildExplorePlaces,
  type ExplorePlace,
  groupByTown,
  nextAtPlace,
} from '@/explore/places/explore-places';
import { distanceLabel, unplacedSentence } from '@/explore/places/place-words';
import { at, eventAt, SAMPLE_ORIGIN, venueAt } from '@test/sample-session';

const now = Date.parse(at('12:00'));
const days = buildDiscoveryWindow(now, 'America/Chicago');
const build = (events: Event[]) => buildExplorePlaces({ events, days, area: SAMPLE_ORIGIN, now });
/**
 * Flattens each place to its name followed by its event ids, so that one string shows both the
 * grouping and the order.
 */
const outline = (places: ExplorePlace[]) =>
  places.map(({ venue, upcoming }) => [venue.name, ...upcoming.map(({ id }) => id)].join(' '));

// Pier and PIER become one place under the first spelling, and the repeated id "late" is listed
// once. "over" ended at 11:59, a minute before the clock. Hall and Pier are both 5 miles off, so
// the name decides. Several events near the end are left out, yet the unplaced count is 1: being
// dropped is not the same as being unplaced.
it('keeps what is ahead at real places within the area, nearest first', () => {
  const pier = venueAt('Pier', 5);
  const places = build([
    eventAt(pier, 'late', { startTime: at('21:00') }),
    eventAt(pier, 'late'),
    eventAt(venueAt('PIER', 5), 'early'),
    eventAt(pier, 'over', { startTime: at('09:00'), endTime: at('11:59') }),
    eventAt(venueAt('Hall', 5), 'quiz'),
    eventAt(venueAt('Yard', 1), 'later', { startTime: at('19:00', 13) }),
    eventAt(venueAt('Shed', 2), 'undated', { startTime: 'soon' }),
    eventAt(venueAt('Far', 26), 'far'),
    eventAt(venueAt('Nowhere', 0, { latitude: 0, longitude: 0 }), 'lost'),
    eventAt(venueAt('Porch', 1, { kind: 'address' }), 'sale'),
    eventAt(pier, 'mismatched', { venueId: 'other' }),
    eventAt(null, 'parade'),
  ]);
  expect(outline(places.withSomethingOn)).toEqual(['Hall quiz', 'Pier early late']);
  expect(outline(places.moreNearby)).toEqual(['Yard later', 'Shed undated']);
  expect(places.unplacedCount).toBe(1);
});

// Biloxi leads because A is 1 mile away, and C at 3 miles joins it ahead of B at 2. The town takes
// its name from A, the nearest place, with the spaces trimmed.
it('orders towns by their nearest place, however they are spelled', () => {
  const places = build([
    eventAt(venueAt('C', 3, { city: 'BILOXI' }), 'c'),
    eventAt(venueAt('B', 2), 'b'),
    eventAt(venueAt('A', 1, { city: ' Biloxi ' }), 'a', { startTime: at('19:00', 20) }),
  ]);
  const towns = groupByTown(allExplorePlaces(places));
  expect(towns.map((town) => [town.name, outline(town.places)])).toEqual([
    ['Biloxi, MS', ['A a', 'C c']],
    ['Gulfport, MS', ['B b']],
  ]);
});

// At 11:00 the market has begun but is not active, so the 13:00 show is next. At 13:30 the show is
// on. At 15:00 only the market is left, already started, so it is named as earlier today.
it.each([
  ['11:00', 'next', 'show'],
  ['13:30', 'on-now', 'show'],
  ['15:00', 'earlier-today', 'market'],
])('at %s names as "%s" the %s', (time, kind, id) => {
  const market = eventAt(null, 'market', { startTime: at('08:00') });
  const show = eventAt(null, 'show', { startTime: at('13:00'), endTime: at('14:30') });
  // Leaves out the show once it has ended, as the builder would. Comparing the strings works
  // because the times are all zero-padded to HH:MM.
  const upcoming = time < '14:30' ? [market, show] : [market];
  expect(nextAtPlace(upcoming, Date.parse(at(time)))).toMatchObject({ kind, event: { id } });
});

const device = deviceOrigin({ ...SAMPLE_ORIGIN, place: 'Gulfport' });

it.each([
  ['Under 1 mi away', 0.4, 'area', device],
  ['About 3 mi away', 2.5, 'area', device],
  ['3 mi from Gulfport', 2.5, 'venue', SAMPLE_ORIGIN],
] as const)('says "%s"', (label, miles, kind, origin) => {
  // The label reads the miles given here, not the venue's own position, so the 0 passed to venueAt
  // has no effect.
  const place = { venue: venueAt('Pier', 0, { kind }), miles, upcoming: [], thisWeek: true };
  expect(distanceLabel(place, origin)).toBe(label);
});

it('tells of one unplaced event and of several', () => {
  expect([unplacedSentence(1, false, device), unplacedSentence(3, true, device)]).toEqual([
    '1 upcoming event near you has no confirmed spot on the map yet, so it isn’t listed here. Search finds it by name.',
    '3 more upcoming events near you have no confirmed spot on the map yet, so they aren’t listed here. Search finds them by name.',
  ]);
});
