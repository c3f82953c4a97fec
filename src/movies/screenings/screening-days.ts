/*
 * Turns day keys and events into what the screening lists show: strip days, day labels, and events
 * picked or grouped by day. Days are compared as key strings, so `todayKey` must come in the same
 * format as the keys of the events. A key that cannot be parsed gives null, an empty label or no
 * entry instead of an error.
 */
import { groupEventsByDay } from '@/cards/list/day-groups';
import { formatLongDay, shortMonthName, shortWeekdayName } from '@/common/date-words';
import { addZonedDays, type Instant, parseZonedDateKey, zonedDateKey } from '@/common/zoned-time';
import { eventDayKey } from '@/data/events/chronology';
import { type Event } from '@/data/events/event';
import { tonightSections } from '@/feed/tonight/tonight-rules';
import { weekendOf } from '@/feed/weekend/weekend-days';

export const MOVIE_STRIP_DAYS = 14;

export type ScreeningChoice = { kind: 'all' } | { kind: 'day'; key: string };

export interface MovieStripDay {
  key: string;
  isToday: boolean;
  /** "Today", or "Fri". */
  top: string;
  /** The day of the month. */
  bottom: string;
  longLabel: string;
}

export interface ScreeningDay {
  key: string;
  /** Never empty. */
  events: Event[];
}

/** "Friday, October 30". */
export function dayLongLabel(key: string): string | null {
  const date = parseZonedDateKey(key);
  return date && formatLongDay(date);
}

/**
 * Today's heading reads "Today · Friday, October 30"; other days have the date alone.
 */
export function dayHeading(key: string, todayKey: string): string {
  return `${key === todayKey ? 'Today · ' : ''}${dayLongLabel(key) ?? ''}`;
}

/** "28 Oct 2026". */
export function reviewDayLabel(key: string): string | null {
  const date = parseZonedDateKey(key);
  return date && `${date.day} ${shortMonthName(date.month)} ${date.year}`;
}

export function stripDaysFor(keys: readonly string[], todayKey: string): MovieStripDay[] {
  return keys.flatMap((key) => {
    const date = parseZonedDateKey(key);
    if (!date) return [];
    const isToday = key === todayKey;
    const top = isToday ? 'Today' : shortWeekdayName(date);
    // The `!` holds because the same key was parsed just above.
    return { key, isToday, top, bottom: String(date.day), longLabel: dayLongLabel(key)! };
  });
}

/**
 * Today counts as the first day, so 14 days from October 28 end on November 10.
 */
export function movieStripDays(todayKey: string, length = MOVIE_STRIP_DAYS): MovieStripDay[] {
  const today = parseZonedDateKey(todayKey);
  if (!today) return [];
  const keys = Array.from({ length }, (_, ahead) => zonedDateKey(addZonedDays(today, ahead)));
  return stripDaysFor(keys, todayKey);
}

export function screeningsOn(events: readonly Event[], key: string): Event[] {
  return events.filter((event) => eventDayKey(event) === key);
}

/**
 * Events without a day key are dropped first, since they fit under no heading.
 */
export function groupScreeningsByDay(events: readonly Event[]): ScreeningDay[] {
  return groupEventsByDay(events.filter((event) => eventDayKey(event) !== null));
}

/**
 * Joins the sections in a fixed order: on now, later tonight, then those with no listed time.
 */
export function tonightScreenings(events: readonly Event[], todayKey: string, now: Instant) {
  const { onNow, laterTonight, tonightTimeNotListed } = tonightSections(events, todayKey, now);
  return [...onNow, ...laterTonight, ...tonightTimeNotListed];
}

export function weekendScreenings(
  events: readonly Event[],
  todayKey: string,
  excludedIds: ReadonlySet<string> = new Set(),
): ScreeningDay[] {
  const { shown } = weekendOf(todayKey, 'this');
  // Exclusion comes before grouping, so a day whose events are all excluded leaves no empty group.
  const left = events.filter(({ id }) => !excludedIds.has(id));
  return groupScreeningsByDay(left).filter(({ key }) => shown.includes(key));
}
