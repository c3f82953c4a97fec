/*
 * Checks how instants and calendar days are worded, and that malformed ones give null.
 */
import { formatDayKey, formatLocalDateTime } from '@/business-connections/local-time';

// Read in Chicago, the first instant falls on the evening before its UTC day. The others cover
// offsets, dropped fractions, impossible dates and a missing zone.
test.each([
  ['2026-03-07T01:30:00Z', 'Fri, Mar 6, 2026 · 7:30 PM'],
  [' 2026-03-07T01:00:59.999-0500 ', 'Sat, Mar 7, 2026 · 12:00 AM'],
  ['2026-03-08T00:00+05:30', 'Sat, Mar 7, 2026 · 12:30 PM'],
  ['2026-02-29T10:00:00Z', null],
  ['2026-03-07T24:00:00Z', null],
  ['2026-03-07T01:30:00', null],
  ['2026-03-07 01:30:00Z', null],
  [null, null],
])('words the instant %j', (text, words) => {
  expect(formatLocalDateTime(text, 'America/Chicago')).toBe(words);
});

test.each([
  ['2026-07-04', 'Sat, Jul 4, 2026'],
  ['2026-02-29', null],
  [' 2026-07-04', null],
])('words the day %j', (key, words) => {
  expect(formatDayKey(key)).toBe(words);
});
