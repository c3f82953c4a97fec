/*
 * Checks the map's rules as plain functions, without rendering: the opening region, the grouping
 * of events into markers, the summary wording and the geometry of pins. The tests on markers share
 * one list of events and derive their own groups from it.
 */
import { ALL_CATEGORIES } from '@/discovery/categories';
import { regionContains, regionForArea } from '@/explore/map/map-region';
import { mapSummary, unplacedNote } from '@/explore/map/map-words';
import { pinCategory, pinCountLabel, pinGeometry } from '@/explore/map/pin-style';
import {
  groupEventsByVenue,
  liveNowCount,
  unplacedEventCount,
  withLiveStates,
} from '@/explore/map/venue-markers';
import { at, eventAt, venueAt } from '@test/sample-session';

it('opens on the whole area, a tenth wider', () => {
  const region = regionForArea({ latitude: 30.4, longitude: -89, radiusMiles: 25 });
  // 2 × 25 / 69.05 × 1.1 gives 0.796524 degrees of latitude; dividing by cos 30.4° gives the
  // longitude span.
  expect(region.latitudeDelta).toBeCloseTo(0.796524, 6);
  expect(region.longitudeDelta).toBeCloseTo(0.923492, 6);
  // Half the latitude span is about 0.398, so a point 0.39 north of the centre is inside and one
  // 0.40 north is just outside. The longitude offset of 0.46 barely fits its own half of 0.4617.
  expect(regionContains(region, { latitude: 30.79, longitude: -89.46 })).toBe(true);
  expect(regionContains(region, { latitude: 30.8, longitude: -89 })).toBe(false);
});

describe('markers', () => {
  const pier = venueAt('Pier');
  // The order is deliberately unsorted: Band precedes the earlier Lunch at the same venue, and
  // Yard precedes Hall at the same start time. The last two events have no usable position.
  const events = [
    eventAt(pier, 'Band', { startTime: at('19:00'), endTime: at('22:00') }),
    eventAt(venueAt('Yard'), 'Quiz', { startTime: at('20:30') }),
    eventAt(venueAt('Hall'), 'Quiz', { startTime: at('20:30') }),
    eventAt(pier, 'Lunch', {
      startTime: at('11:00'),
      endTime: at('13:00'),
      category: 'food-deals',
    }),
    eventAt(null, 'Somewhere'),
    eventAt(venueAt('Never located', 0, { latitude: 0, longitude: 0 }), 'Lost'),
  ];

  it('groups by venue, in the order of the first events and then of names', () => {
    const groups = groupEventsByVenue(events);
    expect(groups.map((group) => [group.venue.name, ...group.events.map(({ id }) => id)])).toEqual([
      ['Pier', 'Lunch', 'Band'],
      ['Hall', 'Quiz'],
      ['Yard', 'Quiz'],
    ]);
    expect(unplacedEventCount(events)).toBe(2);
  });

  it.each([
    ['15:00', 'food-deals', 0],
    ['20:00', 'live-music', 1],
  ])('at %s shows the category %s, with %d live', (time, category, live) => {
    // At 15:00 Lunch is over and Band has not begun, so the pin falls back to the first event of
    // the day, Lunch. At 20:00 Band is on and its category takes over.
    const markers = withLiveStates(groupEventsByVenue(events), Date.parse(at(time)));
    expect([pinCategory(markers[0]!), liveNowCount(markers)]).toEqual([category, live]);
  });
});

// Each row holds the whole argument list of mapSummary. The first proves that an empty selection
// outranks the counts, the second that unplaced events change the wording for an empty map.
it.each<[Parameters<typeof mapSummary>, string]>([
  [[3, 'Today', [], 1, 1], 'No categories selected.'],
  [[0, 'Today', ALL_CATEGORIES, 0, 2], 'No mapped events for Today'],
  [[0, 'Sat', ALL_CATEGORIES], 'Nothing on the map for Sat yet.'],
  [[0, 'Sat', ['live-music']], 'No Live Music on the map for Sat yet.'],
  [[1, 'Today', ALL_CATEGORIES], '1 venue with events · Today'],
  [
    [3, 'Fri', ['live-music', 'nightlife'], 1],
    '3 venues with Live Music or Nightlife · Fri · 1 live now',
  ],
])('sums up %j', (given, summary) => expect(mapSummary(...given)).toBe(summary));

it.each([
  [0, 4, null],
  [1, 0, '1 on the list has no confirmed place yet'],
  [3, 4, '3 more on the list have no confirmed place yet'],
])('notes %d unplaced events beside %d venues', (unplaced, venues, note) =>
  expect(unplacedNote(unplaced, venues)).toBe(note),
);

it('counts on a pin from two to nine', () => {
  expect([1, 2, 9, 10].map(pinCountLabel)).toEqual([null, '2', '9', '9+']);
});

// For the unselected pin the tip is at 5 + 26 / 2 + 26 / √2 = 36.3848. The height is 37 + 1 = 38,
// so the anchor is 36.3848 / 38 = 0.9575 and the shift 19 − 36.3848 = −17.3848.
it.each([
  [false, 40, 38, 0.9575, -17.3848],
  [true, 44, 43, 0.9584, -19.7132],
])(
  'puts the tip of a pin on its point (selected: %s)',
  (selected, width, height, anchor, shift) => {
    expect(pinGeometry(selected)).toMatchObject({
      width,
      height,
      anchor: { x: 0.5, y: expect.closeTo(anchor, 4) },
      centerOffset: { x: 0, y: expect.closeTo(shift, 4) },
    });
  },
);
