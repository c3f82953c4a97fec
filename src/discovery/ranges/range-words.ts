/*
 * Turns day keys, months and counts into words for display and for speech. A range of one day
 * shrinks to that day alone. Keys must be valid, since their parsed dates are used without a
 * check.
 */
import { counted } from '@/common/counted';
import { formatMonthDay } from '@/common/date-words';
import { monthName } from '@/common/zoned-time';
import { type DayRange } from '@/data/events/day-windows';
import { parseDayKey } from '@/discovery/ranges/day-ranges';

/** "Mar 5 – Mar 9", with the years when they differ. */
export function formatRange({ start, end }: DayRange): string {
  const withYears = start.slice(0, 4) !== end.slice(0, 4);
  const word = (key: string) => {
    const date = parseDayKey(key)!;
    return `${formatMonthDay(date)}${withYears ? `, ${date.year}` : ''}`;
  };
  return start === end ? word(start) : `${word(start)} – ${word(end)}`;
}

/** "March 5". */
export function spokenDay(key: string): string {
  const { month, day } = parseDayKey(key)!;
  return `${monthName(month)} ${day}`;
}

/**
 * The years are left out even when they differ: 2027-12-31 to 2028-01-02 gives "December 31 to
 * January 2".
 */
export function spokenRange({ start, end }: DayRange): string {
  return start === end ? spokenDay(start) : `${spokenDay(start)} to ${spokenDay(end)}`;
}

export function monthTitle(year: number, month: number): string {
  return `${monthName(month)} ${year}`;
}

export function dayCountLabel(count: number): string {
  return counted(count, 'event');
}
