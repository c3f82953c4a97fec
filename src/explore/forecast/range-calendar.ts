/*
 * Works out what the range picker's calendar shows: the grid of a month, the state of each day and
 * the words above it. Days travel as date keys, and months as a running index that the calendar
 * can step through.
 */
import { calendarMonth, monthNumber } from '@/common/calendar-month';
import { counted } from '@/common/counted';
import { zonedDateKey } from '@/common/zoned-time';
import { type DayBounds } from '@/data/events/event-query';
import {
  completeRange,
  daysBetween,
  isSelectableDay,
  parseDayKey,
  type RangeSelection,
} from '@/discovery/ranges/day-ranges';
import { formatRange, spokenDay } from '@/discovery/ranges/range-words';

/** The range picker's calendar. */

export function monthIndexOf(key: string): number {
  // The key has to be a well-formed day key; there is no fallback for one that does not parse.
  return monthNumber(parseDayKey(key)!);
}

/** The month's day keys in rows of seven from Sunday, with null where a row has no day. */
export function monthWeeks(index: number): (string | null)[][] {
  // The `&&` lets blank cells through as null, so only real days are formatted.
  return calendarMonth(index).weeks.map((week) => week.map((day) => day && zonedDateKey(day)));
}

/** As a screen reader says it after the date. */
export type DayState =
  | 'unavailable'
  | 'start and end date'
  | 'start date'
  | 'end date'
  | 'in selected range'
  | 'selectable';

export function dayState(key: string, { start, end }: RangeSelection, bounds: DayBounds): DayState {
  // Comes first, so a day outside the bounds reads as unavailable whatever the selection holds.
  if (!isSelectableDay(key, bounds)) return 'unavailable';
  if (key === start) return key === end ? 'start and end date' : 'start date';
  if (key === end) return 'end date';
  // Comparing the keys as text gives date order, because year, month and day stand in that order
  // with leading zeros.
  return start && end && key > start && key < end ? 'in selected range' : 'selectable';
}

export function selectionWords(selection: RangeSelection): { prompt: string; hint: string } {
  const range = completeRange(selection);
  if (range) {
    // The difference leaves out one end: March 30 to April 2 is 3 days apart but covers 4.
    const days = daysBetween(range.start, range.end) + 1;
    return { prompt: formatRange(range), hint: counted(days, 'day') };
  }
  return selection.start
    ? {
        prompt: 'Choose an end date',
        hint: `From ${spokenDay(selection.start)}. Tap it again for just that day.`,
      }
    : { prompt: 'Choose your dates', hint: 'Tap the first day, then the last.' };
}
