/*
 * Checks how many empty cells precede a month and how many days it has, a leap February included.
 */
import { calendarMonth, monthNumber } from '@/common/calendar-month';

test.each([
  [2026, 3, 0, 31],
  [2026, 4, 3, 30],
  [2028, 2, 2, 29],
])('%i-%i has %i blanks before its %i days', (year, month, blanks, days) => {
  const cells = calendarMonth(monthNumber({ year, month, day: 9 })).weeks.flat();
  // Blanks are null, so the index of the first date equals their number.
  expect(cells.findIndex(Boolean)).toBe(blanks);
  expect(cells.filter(Boolean)).toHaveLength(days);
});
