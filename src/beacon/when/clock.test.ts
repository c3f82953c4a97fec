/*
 * Takes times from 24-hour text to a three-part clock and back, then tries text that is no time
 * and clocks that are half set.
 */
import {
  clockOf,
  formatBeaconTime,
  formatClock,
  isClockEmpty,
  NO_CLOCK,
  timeOfClock,
} from '@/beacon/when/clock';

// Midnight and noon are the turning points: 12 modulo 12 is 0, so 12 AM gives hour 0 and 12 PM
// gives 0 + 12.
test.each([
  ['00:00', '12 AM'],
  ['00:30', '12:30 AM'],
  ['12:05', '12:05 PM'],
  ['19:00', '7 PM'],
  ['23:59', '11:59 PM'],
])('%s reads %s, and comes back from a clock as it was', (time, words) => {
  expect(formatBeaconTime(time)).toBe(words);
  expect(timeOfClock(clockOf(time))).toBe(time);
});

// Both numbers need two digits and must be in range, and even a trailing space spoils the match.
test.each(['7:00', '24:00', '12:60', '19:00 ', '', null])('%p is no time', (time) => {
  expect(formatBeaconTime(time)).toBeNull();
  expect(clockOf(time)).toEqual(NO_CLOCK);
});

test('a half-set clock is not empty, names no time and says what it lacks', () => {
  const seven = { ...NO_CLOCK, hour: 7 };
  expect([isClockEmpty(seven), timeOfClock(seven)]).toEqual([false, null]);
  expect(formatClock(seven)).toBe('7:00 (AM or PM?)');
  expect(formatClock({ hour: null, minute: 30, meridiem: 'PM' })).toBe('–:30 PM');
  // The minute has no unset state and starts at 0, so it says nothing about whether a time was
  // begun.
  expect(isClockEmpty({ ...NO_CLOCK, minute: 30 })).toBe(true);
});
