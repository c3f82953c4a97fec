/*
 * Checks the wording of days, the range that can be picked and the dates of weekly events. The
 * time is passed in as one fixed instant, so the results do not depend on the day the tests run.
 */
import {
  beaconDayBounds,
  beaconStartHasPassed,
  beaconWeeklyDates,
  formatBeaconDay,
  formatBeaconShortDay,
  formatBeaconWeekly,
} from '@/beacon/when/beacon-days';

// Already Saturday in UTC.
const FRIDAY_AT_SEVEN = Date.parse('2026-03-06T19:00:00-06:00');

// 2028 is a leap year and 2026 is not, so the second key names no day, and the third lacks its
// leading zeros; both come back unchanged.
test.each([
  ['2028-02-29', 'Tuesday, February 29, 2028', 'Tue, Feb 29'],
  ['2026-02-29', '2026-02-29', '2026-02-29'],
  ['2026-3-6', '2026-3-6', '2026-3-6'],
])('words %s', (key, long, short) => {
  expect([formatBeaconDay(key), formatBeaconShortDay(key)]).toEqual([long, short]);
});

test('days can be picked from the coast’s today, for a year', () => {
  expect(beaconDayBounds(FRIDAY_AT_SEVEN)).toEqual({
    first: { year: 2026, month: 3, day: 6 },
    last: { year: 2027, month: 3, day: 6 },
  });
});

// The fixed instant is itself a Friday at 19:00, so a start at 19:00 has passed and one at 19:01
// has not. The 28 days end on April 2, which makes March 27 the last Friday.
test('a start has passed from its very minute, and never without a time', () => {
  const later = ['2026-03-13', '2026-03-20', '2026-03-27'];
  expect(beaconWeeklyDates(['friday'], '19:00', FRIDAY_AT_SEVEN)).toEqual(later);
  expect(beaconWeeklyDates(['friday'], '19:01', FRIDAY_AT_SEVEN)).toEqual(['2026-03-06', ...later]);
  expect(beaconStartHasPassed('2020-01-01', null, FRIDAY_AT_SEVEN)).toBe(false);
});

// Names follow the order of the week from Sunday, not that of the input, and a repeat is dropped.
// "Tuesday" goes unrecognised for its capital.
test.each([
  [[], 'Every week'],
  [['monday', 'Tuesday'], 'Every Monday'],
  [['friday', 'monday', 'friday'], 'Every Monday and Friday'],
  [['friday', 'sunday', 'monday'], 'Every Sunday, Monday and Friday'],
])('words the weekdays %j', (weekdays, words) => {
  expect(formatBeaconWeekly(weekdays)).toBe(words);
});
