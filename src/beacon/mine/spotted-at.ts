/*
 * Words an instant as a short day, with the clock time if wanted, both in the same time zone.
 */
import { formatClockTime } from '@/cards/event-words';
import { formatMonthDay } from '@/common/date-words';
import { SALTMERE_TIME_ZONE, zonedDateOf } from '@/common/zoned-time';
import { parseEventTime } from '@/data/events/chronology';

/** "Spotted Mar 7, 7:05 PM". Null for what is no instant. */
export function formatSpottedAt(
  instant: string,
  withTime = true,
  timeZone = SALTMERE_TIME_ZONE,
  word = 'Spotted',
): string | null {
  const at = parseEventTime(instant);
  if (at === null) return null;
  // The day is that of the zone, not of the string: 2026-03-08T01:05:00Z becomes Mar 7.
  const day = `${word} ${formatMonthDay(zonedDateOf(at, timeZone))}`;
  return withTime ? `${day}, ${formatClockTime(instant, timeZone)}` : day;
}
