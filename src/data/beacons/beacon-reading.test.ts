/*
 * Checks how loosely typed backend rows turn into readings, facts and weekly rules. The two tables
 * feed raw values to toReading and weeklyRule, while the single tests cover the places where read
 * facts and confirmed values follow different rules.
 */
import { toFacts, toReading, weeklyRule } from '@/data/beacons/beacon-reading';

const ID = '0b7e6f0a-1c2d-4e3f-8a4b-5c6d7e8f9a0b';

// Beside the status and the raw confirmed value, each case names the fields expected on top of the
// three fixed ones. An event id counts only for a live row, a hold or closer_look only for a
// confirmed one, and a date_reason only when the hold is 'date'.
it.each<[string, unknown, object]>([
  ['live', { event_id: ID, hold: 'place', closer_look: true }, { liveEventId: ID }],
  [
    'live',
    { event_id: '../x', published_dates: ['soon', '2026-03-07'] },
    { publishedDates: ['2026-03-07'] },
  ],
  ['confirmed', { event_id: ID, hold: 'PLACE', closer_look: 'true' }, {}],
  ['confirmed', { hold: 'place', date_reason: 'passed' }, { hold: 'place' }],
  ['confirmed', { hold: 'date', date_reason: 'passed' }, { hold: 'date', dateReason: 'passed' }],
  [
    'confirmed',
    { closer_look: true, eligibility: 'closer-look' },
    { closerLook: true, eligibility: 'closer-look' },
  ],
  ['ready', 'nonsense', {}],
])('reads the publication of a %s row from %j', (status, confirmed, more) => {
  // toStrictEqual also fails on a key that is present but undefined, so optional fields must be
  // left out altogether.
  expect(toReading({ status, confirmed })).toStrictEqual({
    status,
    facts: null,
    confirmed: null,
    ...more,
  });
});

it('keeps read times as they came, and only clocks of confirmed ones', () => {
  const times = { start_time: '7pm', end_time: '22:00' };
  const date = { entry: 4, title: 'Finale', date: '2026-03-14' };
  const { facts, confirmed } = toReading({
    status: 'confirmed',
    facts: { ...times, event: ' ', date: 'March 7' },
    confirmed: {
      ...times,
      event: 'Jam',
      date: '2026-03-07',
      place: 'Pier',
      schedule: [date, { title: 'x' }],
      linked_events: [null, date],
    },
  });
  expect(facts).toMatchObject({ event: null, date: null, startTime: '7pm', endTime: '22:00' });
  // '7pm' is no clock, so the start is null and takes the valid end '22:00' with it.
  expect(confirmed).toMatchObject({
    startTime: null,
    endTime: null,
    schedule: [date],
    linkedDates: ['2026-03-14'],
  });
});

it('keeps a read schedule of two rows or more, each at its position', () => {
  const row = { title: 'Act', date_text: 'Mar 7' };
  // The middle row lacks a date_text and is dropped, yet the last one keeps entry 2, its place in
  // the full list.
  expect(
    toFacts({ schedule: [row, { title: 'x' }, row] })?.schedule?.map(({ entry }) => entry),
  ).toEqual([0, 2]);
  expect(toFacts({ schedule: [row, null] })).not.toHaveProperty('schedule');
});

it.each<[unknown, string, string[]?]>([
  [['friday', 'monday'], 'Weekly', ['monday', 'friday']],
  [['friday', 'friday'], 'Weekly', undefined],
  [['friday', 'Monday'], 'Weekly', undefined],
  [[], 'Weekly', undefined],
  [['friday'], ' ', undefined],
])('reads the weekly rule %j "%s"', (recurrence_days, recurrence_text, recurrenceDays) => {
  expect(weeklyRule({ recurrence_days, recurrence_text })).toEqual(
    recurrenceDays ? { recurrenceDays, recurrenceText: recurrence_text } : {},
  );
});
