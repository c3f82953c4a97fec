import { formatClockTime, formatEventTimeRange } from '@/cards/event-words';
import { DAY, zonedDateKey, zonedDateOf } from '@/common/zoned-time';
import { eventDayKey, eventTimeZone, parseEventTime } from '@/data/events/chronology';
import { type Event } from '@/data/events/event';
import { hasListedTime } from '@/data/events/event-traits';
import { daysBetween } from '@/discovery/ranges/day-ranges';
import { formatRange } from '@/discovery/ranges/range-words';
import { EVENING_FROM_HOUR, listedLocalMinutes } from '@/feed/tonight/tonight-rules';
import { weekdayNameOfKey, type WeekendWindow } from '@/feed/weekend/weekend-days';

/** In which part of the day an event starts, and how long it runs on. */

export const AFTERNOON_FROM_HOUR = 12;

export const TIME_OF_DAY_ORDER = ['morning', 'afternoon', 'evening', 'not-listed'] as const;
export type TimeOfDay = (typeof TIME_OF_DAY_ORDER)[number];

export const TIME_OF_DAY_LABELS: Record<TimeOfDay, { title: string; hours?: string }> = {
  morning: { title: 'Morning', hours: 'before noon' },
  afternoon: { title: 'Afternoon', hours: 'noon to 5 PM' },
  evening: { title: 'Evening', hours: 'from 5 PM' },
  'not-listed': { title: 'Time not listed' },
};

export function listedStartClock(event: Event): { hour: number; minute: number } | null {
  const minutes = listedLocalMinutes(event);
  return minutes === null ? null : { hour: Math.floor(minutes / 60), minute: minutes % 60 };
}

export function timeOfDayOf(event: Event): TimeOfDay {
  const clock = listedStartClock(event);
  if (!clock) return 'not-listed';
  if (clock.hour < AFTERNOON_FROM_HOUR) return 'morning';
  return clock.hour < EVENING_FROM_HOUR ? 'afternoon' : 'evening';
}

/** What ends at midnight ends on the day before. */
export function lastDayOf(event: Event): string | null {
  const start = parseEventTime(event.startTime);
  const end = parseEventTime(event.endTime);
  if (start === null || end === null || end <= start) return null;
  return zonedDateKey(zonedDateOf(end - 1, eventTimeZone(event)));
}

/** The last day of an event that runs over days, rather than just past midnight. */
export function multiDayThrough(event: Event): string | null {
  const first = eventDayKey(event);
  const last = lastDayOf(event);
  if (!first || !last || last <= first) return null;
  const isLong = hasListedTime(event)
    ? parseEventTime(event.endTime)! - parseEventTime(event.startTime)! >= DAY
    : daysBetween(first, last) >= 2;
  return isLong ? last : null;
}

/** "Through Sunday", or beyond the weekend "Through Tue, Dec 23". */
export function throughLabel(lastDay: string, { sunday }: WeekendWindow): string {
  const weekday = weekdayNameOfKey(lastDay);
  return lastDay <= sunday
    ? `Through ${weekday}`
    : `Through ${weekday.slice(0, 3)}, ${formatRange({ start: lastDay, end: lastDay })}`;
}

function untilClock(event: Event): string {
  const clock = formatClockTime(event.endTime!, eventTimeZone(event));
  return `until ${clock === '12:00 AM' ? 'midnight' : clock}`;
}

/** How long an event still runs, as seen from one of its days. */
export function untilLabel(event: Event, lastDay: string, day: string, weekend: WeekendWindow) {
  return lastDay === day
    ? untilClock(event)
    : throughLabel(lastDay, weekend).replace('Through', 'through');
}

export function throughLine(event: Event, weekend: WeekendWindow): string | null {
  const lastDay = multiDayThrough(event);
  return lastDay && `${throughLabel(lastDay, weekend)}, ${untilClock(event)}`;
}

/** A through line words the end, and leaves only the start to say. */
export function weekendTimeLabel(event: Event, now: Date, hasThroughLine: boolean): string {
  return hasThroughLine && listedStartClock(event)
    ? formatClockTime(event.startTime, eventTimeZone(event))
    : formatEventTimeRange(event, now);
}
