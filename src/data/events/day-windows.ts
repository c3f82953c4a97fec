import { monthAt, monthNumber } from '@/common/calendar-month';
import {
  addZonedDays,
  type Instant,
  parseZonedDateKey,
  startOfZonedDay,
  toZonedIso,
  type WeekdayName,
  type ZonedDate,
  zonedDateKey,
  zonedDateOf,
  zonedWeekdayName,
} from '@/common/zoned-time';
import { type DatedRecord, eventDayKey } from '@/data/events/chronology';
import { type DayBounds } from '@/data/events/event-query';

/** The spans of days in which the app looks for events. */

export interface DiscoveryDay {
  key: string;
  isToday: boolean;
  isTomorrow: boolean;
  weekdayLabel: WeekdayName;
  /** The day's first instant, ISO 8601. */
  start: string;
  timeZone: string;
}

/** Day keys, both included. */
export interface DayRange {
  start: string;
  end: string;
}

/** `end` is the midnight after the last day. */
export interface InstantRange {
  start: string;
  end: string;
  days: DayBounds;
}

const WINDOW_DAYS = 7;
const MONTHS_AHEAD = 3;

const startOfDay = (date: ZonedDate, timeZone: string) =>
  toZonedIso(startOfZonedDay(date, timeZone), timeZone);

/** "This week": today and the days after it. */
export function buildDiscoveryWindow(reference: Instant, timeZone: string): DiscoveryDay[] {
  const today = zonedDateOf(reference, timeZone);
  return Array.from({ length: WINDOW_DAYS }, (_, index) => {
    const date = addZonedDays(today, index);
    return {
      key: zonedDateKey(date),
      isToday: index === 0,
      isTomorrow: index === 1,
      weekdayLabel: zonedWeekdayName(date),
      start: startOfDay(date, timeZone),
      timeZone,
    };
  });
}

/** The same day of the month, or the month's last when it has no such day. */
function addMonths(date: ZonedDate, months: number): ZonedDate {
  const first = { ...monthAt(monthNumber(date) + months), day: 1 };
  const sameDay = addZonedDays(first, date.day - 1);
  return sameDay.month === first.month ? sameDay : addZonedDays(sameDay, -sameDay.day);
}

const dateOf = (day: DiscoveryDay) => parseZonedDateKey(day.key)!;

/** From a day to the end of what the app looks ahead from today. */
function rangeAhead(first: ZonedDate, today: DiscoveryDay): InstantRange {
  const last = addMonths(dateOf(today), MONTHS_AHEAD);
  return {
    start: startOfDay(first, today.timeZone),
    end: startOfDay(addZonedDays(last, 1), today.timeZone),
    days: { first: zonedDateKey(first), last: zonedDateKey(last) },
  };
}

/** Today and the next three months. */
export function buildUpcomingRange(days: readonly DiscoveryDay[]): InstantRange {
  const today = days[0]!;
  return rangeAhead(dateOf(today), today);
}

/** What comes after this week, to the same last day. */
export function buildForecastRange(days: readonly DiscoveryDay[]): InstantRange {
  return rangeAhead(addZonedDays(dateOf(days.at(-1)!), 1), days[0]!);
}

/** The keys of the window's days on which something is on. */
export function daysWithEvents(
  days: readonly DiscoveryDay[],
  events: readonly DatedRecord[],
): Set<string> {
  const busy = new Set(events.map(eventDayKey));
  return new Set(days.map(({ key }) => key).filter((key) => busy.has(key)));
}
