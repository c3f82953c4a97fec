import { parseClockText } from '@/beacon/when/clock';
import { formatLongDay, formatShortDay } from '@/common/date-words';
import {
  addZonedDays,
  type Instant,
  parseZonedDateKey,
  WEEKDAYS,
  type ZonedDate,
  zonedDateKey,
  zonedDateOf,
  zonedInstant,
  zonedWeekdayName,
} from '@/common/zoned-time';

/** The days of what members contribute: day keys, reckoned in the coast's own time. */

export const BEACON_DAY_RANGE_DAYS = 365;

/** Today included. */
export const BEACON_WEEKLY_HORIZON_DAYS = 28;

/** The first and the last day that can be picked. */
export function beaconDayBounds(now: Instant = Date.now()): { first: ZonedDate; last: ZonedDate } {
  const first = zonedDateOf(now);
  return { first, last: addZonedDays(first, BEACON_DAY_RANGE_DAYS) };
}

/** "Friday, March 6, 2026". What is no day comes back as it is. */
export function formatBeaconDay(key: string): string {
  const day = parseZonedDateKey(key);
  if (!day) return key;
  return `${formatLongDay(day)}, ${key.slice(0, 4)}`;
}

/** "Fri, Mar 6". What is no day comes back as it is. */
export function formatBeaconShortDay(key: string): string {
  const day = parseZonedDateKey(key);
  if (!day) return key;
  return formatShortDay(day);
}

/** A start has passed from its very minute; a day without a time has no start. */
export function beaconStartHasPassed(
  key: string | null | undefined,
  time: string | null | undefined,
  now: Instant = Date.now(),
): boolean {
  const day = parseZonedDateKey(key);
  const start = parseClockText(time);
  if (!day || !start) return false;
  return zonedInstant(day, start.hour, start.minute) <= Number(now);
}

/** The coming days of a weekly event, whose weekdays are given in lower case. */
export function beaconWeeklyDates(
  weekdays: readonly string[],
  time: string | null | undefined,
  now: Instant = Date.now(),
): string[] {
  const today = zonedDateOf(now);
  return Array.from({ length: BEACON_WEEKLY_HORIZON_DAYS }, (_, days) => addZonedDays(today, days))
    .filter((day) => weekdays.includes(zonedWeekdayName(day).toLowerCase()))
    .map(zonedDateKey)
    .filter((key) => !beaconStartHasPassed(key, time, now));
}

/** "Every Monday, Wednesday and Friday". */
export function formatBeaconWeekly(weekdays: readonly string[]): string {
  const names = WEEKDAYS.filter((name) => weekdays.includes(name.toLowerCase()));
  const last = names.pop() ?? 'week';
  return names.length === 0 ? `Every ${last}` : `Every ${names.join(', ')} and ${last}`;
}
