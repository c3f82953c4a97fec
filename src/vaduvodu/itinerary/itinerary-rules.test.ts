/*
 * Checks the rules for a plan's list: grouping by day, the summary line, overlaps, progress and
 * where added events go. Most cases are tables of input and expected wording, built from short
 * helpers that make events on March 6 or 7, 2026. The current time is passed in, so the results
 * don't hang on when the tests run.
 */
import { type Event } from '@/data/events/event';
import { withAddedEvents } from '@/vaduvodu/itinerary/event-order';
import {
  groupItineraryByDay,
  itineraryPlaces,
  itinerarySummary,
  spokenItinerary,
} from '@/vaduvodu/itinerary/itinerary-days';
import {
  listedOverlaps,
  overlapClockRange,
  overlapNote,
  overlapsByDay,
} from '@/vaduvodu/itinerary/overlaps';
import { planProgress, planProgressLineFor } from '@/vaduvodu/itinerary/plan-progress';
import { sampleEvent, sampleVenue } from '@test/event-samples';

/**
 * `day` must be a single digit, because the zero before it is fixed.
 */
const at = (time: string, day = 6) => `2026-03-0${day}T${time}:00-06:00`;
/**
 * The title doubles as the id, so titles must differ within a test.
 */
const event = (title: string, startTime: string, endTime?: string, changes?: Partial<Event>) =>
  sampleEvent({ id: title, title, startTime, endTime, ...changes });

it('groups by day without sorting, and sums the plan up', () => {
  // "soon" can't be read as a time, so that event lands in the group without a date.
  const events = [at('19:00', 7), at('20:00', 7), at('19:00'), at('21:00', 7), 'soon'].map(
    (start) => event(start, start),
  );
  expect(
    groupItineraryByDay(events).map(({ key, label, events: own }) => [key, label, own.length]),
  ).toEqual([
    ['2026-03-07', 'Saturday, March 7', 2],
    ['2026-03-06', 'Friday, March 6', 1],
    ['2026-03-07~1', 'Saturday, March 7', 1],
    ['date-tba', 'Date TBA', 1],
  ]);
  expect(spokenItinerary(itinerarySummary(events))).toBe(
    '5 events · Fri Mar 6 to Sat Mar 7 · Gulfport',
  );
  expect([events.slice(0, 1), events.slice(4), []].map(itinerarySummary)).toEqual([
    '1 event · Sat Mar 7 · Gulfport',
    '1 event · Gulfport',
    '',
  ]);
});

it.each([
  [['Bayside', 'bayside ', 'Harbor', 'Kiln'], 'Bayside, Harbor, Kiln'],
  [['A', 'B', 'C', 'D'], 'A, B and 2 more'],
  [[' '], null],
])('names the towns %j', (towns, places) => {
  // "bayside " matches "Bayside" once trimmed and lowercased, and a blank city counts as no town.
  expect(
    itineraryPlaces(towns.map((city) => sampleEvent({ venue: { ...sampleVenue, city } }))),
  ).toBe(places);
});

it('finds every overlap of listed times, under the day of the later event', () => {
  // "Touching" starts at 21:00, just as "Sip-n-Paint" ends, so they make no pair. It does overlap
  // "Late", but their time zones differ, so the note has no clock range. "Untimed" and "From a
  // local" cover the same evening yet have no interval, as their times don't come from the source.
  const events = [
    event('Sip-n-Paint', at('19:00'), at('21:00')),
    event('Late', at('20:30'), at('02:00', 7)),
    event('Touching', at('21:00'), at('22:00'), { timeZone: 'America/New_York' }),
    event('Untimed', at('19:00'), at('23:00'), { startTimeKnown: false }),
    event('From a local', at('19:00'), at('23:00'), { startTimeSource: 'community' }),
    event('Biscuits', at('01:00', 7), at('03:00', 7)),
  ];
  const overlaps = listedOverlaps(events);
  expect(overlaps.map((overlap) => overlapNote(overlap).text)).toEqual([
    'Sip-n-Paint and Late overlap 8:30-9 PM',
    'Late and Touching overlap',
    'Late and Biscuits overlap 1-2 AM',
  ]);
  expect(overlapNote(overlaps[0]!).label).toBe('Sip-n-Paint and Late overlap from 8:30 to 9 PM');
  // "Biscuits" is the second event of that pair and falls on March 7, though "Late" began the
  // evening before.
  expect(overlapsByDay(groupItineraryByDay(events), overlaps).get('2026-03-07')).toEqual([
    overlaps[2],
  ]);
});

it.each([
  [at('11:30'), at('13:00'), '11:30 AM-1 PM'],
  [at('12:00'), at('00:00', 7), '12 PM-12 AM'],
  [at('12:00'), at('00:01', 7), null],
  // The clocks go back in between.
  ['2026-11-01T01:30:00-05:00', '2026-11-01T01:15:00-06:00', null],
])('words %s to %s', (start, end, range) => {
  // Noon to 00:01 is a minute over the twelve-hour limit. In the November case 45 minutes pass,
  // but the clock goes from 1:30 to 1:15, so no range is given.
  expect(overlapClockRange(Date.parse(start), Date.parse(end), 'America/Chicago')).toBe(range);
});

it.each([
  ['outing', at('09:00'), 'Next: Brunch · Fri, Mar 6 · 10:00 AM'],
  ['options', at('09:00'), null],
  [null, at('12:00'), 'Next: Jazz · Fri, Mar 6 · 7:00 PM · 1 of 2 is over'],
  ['options', at('12:00'), '1 of 2 is over'],
  ['outing', at('23:00'), '1 of 2 is over'],
  ['outing', at('00:00', 7), 'All 2 events are over'],
] as const)('tells how far a plan of kind %s has come at %s', (kind, time, line) => {
  const now = new Date(time);
  // Brunch is over at 12:00. Jazz has no end time: at 23:00 it is neither next nor over, and by
  // midnight it counts as over.
  const events = [event('Jazz', at('19:00')), event('Brunch', at('10:00'), at('12:00'))];
  expect(planProgressLineFor(kind, planProgress(events, now), now)).toBe(line);
});

it.each([
  [
    ['19', '21'],
    ['19', '20', '21', '22'],
  ],
  [
    ['21', '19'],
    ['21', '19', '20', '22'],
  ],
  [
    ['19', 'gone', '21'],
    ['19', 'gone', '21', '20', '22'],
  ],
])('adds to %j in time order only while it is in time order', (present, ids) => {
  const byHour = (hour: string) => event(hour, at(`${hour}:00`));
  const known = new Map(['19', '21'].map((hour) => [hour, byHour(hour)]));
  // "20" is added twice but appears once, and "gone" has no known event, which turns the merge
  // off.
  expect(withAddedEvents(present, known, ['22', '20', '21', '20'].map(byHour))).toEqual(ids);
});
