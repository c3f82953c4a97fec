/*
 * Parses timestamps strictly and words them as a day, a clock time or both in a given time zone.
 * Text goes through parseInstant first, and whatever it refuses comes out as null, not as an
 * error. Calendar days without a time skip the zone.
 */
import { formatClock, formatShortDay, zonedClockOf } from '@/common/date-words';
import {
  type Instant,
  parseZonedDateKey,
  startOfUtcDay,
  type ZonedDate,
  zonedDateOf,
} from '@/common/zoned-time';

/** Words the Page service’s instants in the reader’s own zone, where events keep that of their place. */

type Given = string | null | undefined;

/**
 * A zone is required, seconds are optional and hour 24 is refused.
 */
const INSTANT =
  /^(\d{4}-\d\d-\d\d)T([01]\d|2[0-3]):([0-5]\d)(?::([0-5]\d)(?:\.\d+)?)?(?:Z|([+-])(\d\d):?(\d\d))$/;

export function parseInstant(text: Given): number | null {
  const [, day, hour, minute, second = 0, sign, offsetHours = 0, offsetMinutes = 0] =
    INSTANT.exec(text?.trim() ?? '') ?? [];
  // Without a match `day` is undefined, so bad text and impossible dates both end here.
  const date = parseZonedDateKey(day);
  if (!date) return null;
  const offset = (sign === '-' ? -1 : 1) * (Number(offsetHours) * 60 + Number(offsetMinutes));
  // Subtracting the offset gives UTC: 00:00+05:30 is 0 - 330 minutes, which is 18:30 the day
  // before.
  const minutes = Number(hour) * 60 + Number(minute) - offset;
  return startOfUtcDay(date) + (minutes * 60 + Number(second)) * 1000;
}

function dayWords(date: ZonedDate): string {
  return `${formatShortDay(date)}, ${date.year}`;
}

export function formatLocalDay(instant: Instant, timeZone: string): string {
  return dayWords(zonedDateOf(instant, timeZone));
}

export function formatLocalClock(instant: Instant, timeZone: string): string {
  return formatClock(zonedClockOf(instant, timeZone));
}

export function formatLocalDate(text: Given, timeZone: string): string | null {
  const instant = parseInstant(text);
  // Compared with null because 0 is a valid instant.
  return instant === null ? null : formatLocalDay(instant, timeZone);
}

export function formatLocalDateTime(text: Given, timeZone: string): string | null {
  const instant = parseInstant(text);
  if (instant === null) return null;
  return `${formatLocalDay(instant, timeZone)} · ${formatLocalClock(instant, timeZone)}`;
}

export function formatDayKey(key: Given): string | null {
  const date = parseZonedDateKey(key);
  return date && dayWords(date);
}
