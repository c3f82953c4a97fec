/*
 * Checks how event times are parsed, which day an event belongs to and how events are ordered.
 * Most cases are tables of input and expected result, and the events come from sampleEvent with a
 * few fields changed. The instants are chosen close to midnight, where the coast's zone and New
 * York fall on different days, so that a mix-up of zones shows.
 */
import {
  compareEventChronology,
  compareEventsByStartTime,
  eventDayHasPassed,
  eventDayKey,
  parseEventTime,
} from '@/data/events/chronology';
import { type Event } from '@/data/events/event';
import { isEventTonight } from '@/data/events/event-traits';
import { sampleEvent } from '@test/event-samples';

// Digits past the millisecond are cut off, not rounded. An offset is subtracted to reach UTC:
// 06:30 at +0530 is 01:00Z.
it.each([
  ['2026-03-07T01:00:00Z', '2026-03-07T01:00:00.000Z'],
  ['2026-03-07 01:00:00.123456+00', '2026-03-07T01:00:00.123Z'],
  ['2026-03-06T19:00-06:00', '2026-03-07T01:00:00.000Z'],
  ['2026-03-07T06:30:00+0530', '2026-03-07T01:00:00.000Z'],
  // Without an offset it is the coast's own clock.
  ['2026-07-04T19:00:00', '2026-07-05T00:00:00.000Z'],
  ['2026-07-04', '2026-07-04T05:00:00.000Z'],
])('%s is %s', (text, instant) =>
  expect(new Date(parseEventTime(text)!).toISOString()).toBe(instant),
);

// February 30 fits the pattern and fails as a date, whereas hour 24 fails the pattern. The forty
// digits are just within the length limit, so the pattern has to reject them.
it.each([
  '',
  'Room 5',
  'March 7, 2026',
  '2026-02-30T10:00:00Z',
  '2026-03-07T24:30:00Z',
  '2026-03-07T10:00:00Z tomorrow',
  '2'.repeat(40),
  20260307,
  null,
  undefined,
])('%j is no time', (text) => expect(parseEventTime(text)).toBeNull());

const NEW_YORK = 'America/New_York';
const untimed = { startTimeKnown: false } as const;
const tonight = { startTimeKnown: false, timeQualifier: 'tonight' } as const;

// 05:30Z is 23:30 on March 6 on the coast but 00:30 on March 7 in New York. A stated localDate
// overrides both, yet does not help when the start cannot be parsed.
it.each<[string, Partial<Event>, string | null]>([
  ['the start’s day on the coast', { startTime: '2026-03-07T05:30:00Z' }, '2026-03-06'],
  ['in its own zone', { startTime: '2026-03-07T05:30:00Z', timeZone: NEW_YORK }, '2026-03-07'],
  ['the stated day', { startTime: '2026-03-07T05:30:00Z', localDate: '2026-03-09' }, '2026-03-09'],
  ['none without a start', { startTime: 'soon', localDate: '2026-03-09' }, null],
])('the day is %s', (_, changes, day) => expect(eventDayKey(sampleEvent(changes))).toBe(day));

// The list is written in the expected order. The event farther east starts at 23:30 coast time,
// before the one at 23:45, and still follows it because its own day is June 2.
it('lists events in the order of their own days and clocks', () => {
  const inOrder: [string, Partial<Event>][] = [
    ['late morning', { startTime: '2026-06-01T11:00:00-05:00' }],
    ['half past five', { startTime: '2026-06-01T17:30:00-05:00' }],
    ['some time tonight', { startTime: '2026-06-01T00:00:00-05:00', ...tonight }],
    ['seven', { startTime: '2026-06-01T19:00:00-05:00' }],
    ['a quarter to midnight', { startTime: '2026-06-01T23:45:00-05:00' }],
    ['some time that day', { startTime: '2026-06-01T00:00:00-05:00', ...untimed }],
    [
      'early next day, farther east',
      { startTime: '2026-06-02T00:30:00-04:00', timeZone: NEW_YORK },
    ],
    ['just after midnight', { startTime: '2026-06-02T00:05:00-05:00' }],
    ['no date', { startTime: 'to be announced', localDate: '2026-06-01' }],
  ];
  const events = inOrder.map(([title, changes]) => sampleEvent({ title, ...changes }));
  // Compares each pair in both directions, so a tie or a comparison that contradicts itself fails
  // too. The titles collected name the misplaced pairs in the failure output.
  const misplaced = events.flatMap((earlier, index) =>
    events
      .slice(index + 1)
      .filter(
        (later) =>
          compareEventChronology(earlier, later) >= 0 ||
          compareEventChronology(later, earlier) <= 0,
      )
      .map((later) => `${earlier.title} before ${later.title}`),
  );
  expect(misplaced).toEqual([]);
});

// The untimed event sorts at the end of its New York day, just before 04:00Z, and the late one
// starts at 04:30Z. By instants alone the untimed one would come first, so the rule for untimed
// events has to decide.
it('puts an event without any time last on its day, across zones too', () => {
  const early = sampleEvent({
    startTime: '2026-06-01T00:00:00-04:00',
    timeZone: NEW_YORK,
    ...untimed,
  });
  const late = sampleEvent({ startTime: '2026-06-01T23:30:00-05:00' });
  expect(compareEventChronology(early, late)).toBeGreaterThan(0);
});

// Plain string comparison would put 'Zydeco' first and 'élan' last, as capitals come before small
// letters and accented ones after.
it('orders equal starts by title, as people spell', () => {
  const titles = ['Zydeco', 'élan', 'Fiddles', 'apple pie'].map((title) => sampleEvent({ title }));
  expect(titles.sort(compareEventsByStartTime).map(({ title }) => title)).toEqual([
    'apple pie',
    'élan',
    'Fiddles',
    'Zydeco',
  ]);
});

// The day counts as passed from the next midnight on, not at the start time. The text 'never'
// makes an invalid date, for which both answers must be false.
it.each([
  ['that morning', '2026-03-06T08:00:00-06:00', false, true],
  ['a minute to midnight', '2026-03-06T23:59:00-06:00', false, true],
  ['midnight', '2026-03-07T00:00:00-06:00', true, false],
  ['the evening before', '2026-03-05T20:00:00-06:00', false, false],
  ['no time at all', 'never', false, false],
])('at %s', (_, clock, passed, isTonight) => {
  const event = sampleEvent({ startTime: '2026-03-06T00:00:00-06:00', ...tonight });
  const now = new Date(clock);
  expect(eventDayHasPassed(event, now)).toBe(passed);
  expect(isEventTonight(event, now)).toBe(isTonight);
  // An event without the tonight qualifier must give false whatever the clock says.
  expect(isEventTonight(sampleEvent(), now)).toBe(false);
});
