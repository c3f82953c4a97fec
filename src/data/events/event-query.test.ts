/*
 * Checks the two halves of a search by local days: instants wide enough to read between, and the
 * exact test on each event afterwards. It also pins the text key that tells queries apart.
 */
import { eventQueryKey, isOnQueryDays, queryInstantBounds } from '@/data/events/event-query';
import { sampleEvent } from '@test/event-samples';

const days = { first: '2026-03-06', last: '2026-03-06' };

// In the first row the start less 8 hours is 12:00, but the earliest midnight, 04:00, lies before
// it and wins; the end plus 8 hours is 13:00, past the latest midnight at 10:00. In the second row
// the margin wins at the start, 21:00 the day before, and midnight at the end, 10:00 against
// 09:00.
it.each([
  // From the earliest midnight of the country to the latest, and a margin around the query itself.
  ['2026-03-06T20:00:00Z', '2026-03-07T05:00:00Z', days, '2026-03-06T04', '2026-03-07T13'],
  ['2026-03-06T05:00:00Z', '2026-03-07T01:00:00Z', days, '2026-03-05T21', '2026-03-07T10'],
  [
    '2026-03-06T20:00:00Z',
    '2026-03-07T05:00:00Z',
    { first: 'x', last: 'y' },
    '2026-03-06T12',
    '2026-03-07T15',
  ],
])('%#: reads wide enough for every zone’s days', (start, end, asked, from, to) =>
  expect(queryInstantBounds({ start, end, days: asked })).toEqual({
    start: `${from}:00:00.000Z`,
    end: `${to}:00:00.000Z`,
  }),
);

it('sends other bounds as they are', () => {
  const query = { start: 'a', end: '2026-03-07T05:00:00Z' };
  expect(queryInstantBounds(query)).toEqual(query);
  // One unreadable bound is enough to leave both untouched, even when days are asked for.
  expect(queryInstantBounds({ ...query, days })).toEqual(query);
});

it('keeps only events on the asked days, by their own clocks', () => {
  // This instant is still the evening of the 6th in Chicago and in New York, so in the second case
  // it is `localDate` that takes the event off the asked day.
  const late = sampleEvent({ startTime: '2026-03-07T04:30:00Z' });
  expect(isOnQueryDays(late, days)).toBe(true);
  expect(
    isOnQueryDays({ ...late, timeZone: 'America/New_York', localDate: '2026-03-07' }, days),
  ).toBe(false);
  expect(isOnQueryDays({ ...late, startTime: '' }, days)).toBe(false);
  expect(isOnQueryDays({ ...late, startTime: '' }, undefined)).toBe(true);
});

it('keys queries', () => {
  const query = { start: 's', end: 'e' };
  // '*' means no category filter and '-' an empty list. They must differ, because the first asks
  // for every category and the second for no event.
  expect(eventQueryKey(query)).toBe('s|e|*|everywhere');
  expect(eventQueryKey({ ...query, categories: [] })).toBe('s|e|-|everywhere');
  expect(
    eventQueryKey({
      ...query,
      categories: ['sports', 'other'],
      area: { latitude: 30.5, longitude: -89, radiusMiles: 25 },
      days,
      venueId: 'v',
    }),
  ).toBe('s|e|sports,other|30.5,-89,25|2026-03-06..2026-03-06|venue:v');
});
