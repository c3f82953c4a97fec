/*
 * Turns zoned dates and clock readings into short English texts. The names of months and weekdays
 * come from zoned-time; the functions here cut them to three letters where needed and join them,
 * with the longer forms built from the shorter ones.
 */
import {
  type Instant,
  monthName,
  toZonedIso,
  twoDigits,
  type ZonedDate,
  zonedWeekdayName,
} from '@/common/zoned-time';

export interface ClockReading {
  /** 0 to 23. */
  hour: number;
  minute: number;
}

export function zonedClockOf(instant: Instant, timeZone?: string): ClockReading {
  // The parts are cut out by position: in 2026-03-07T19:30 the hour starts at 11 and the minute at
  // 14, which gives 19 and 30.
  const wallTime = toZonedIso(instant, timeZone);
  return { hour: Number(wallTime.slice(11, 13)), minute: Number(wallTime.slice(14, 16)) };
}

/**
 * Hours 0 and 12 leave a remainder of 0, which is falsy and becomes 12; 19 gives 7.
 */
export const twelveHour = (hour: number) => hour % 12 || 12;

export const meridiemOf = (hour: number) => (hour < 12 ? 'AM' : 'PM');

/** "7:00 PM". */
export function formatClock({ hour, minute }: ClockReading): string {
  return `${twelveHour(hour)}:${twoDigits(minute)} ${meridiemOf(hour)}`;
}

/** "7 PM", "7:30 PM". */
export function formatBriefClock(clock: ClockReading): string {
  return formatClock(clock).replace(':00', '');
}

export const shortMonthName = (month: number) => monthName(month).slice(0, 3);

export const shortWeekdayName = (date: ZonedDate) => zonedWeekdayName(date).slice(0, 3);

/** "Mar 7". */
export function formatMonthDay({ month, day }: ZonedDate): string {
  return `${shortMonthName(month)} ${day}`;
}

/** "Fri, Mar 7". */
export function formatShortDay(date: ZonedDate): string {
  return `${shortWeekdayName(date)}, ${formatMonthDay(date)}`;
}

/** "Friday, March 7". */
export function formatLongDay(date: ZonedDate): string {
  return `${zonedWeekdayName(date)}, ${monthName(date.month)} ${date.day}`;
}
