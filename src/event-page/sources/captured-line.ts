/*
 * Turns a capture time into a short line with its day and clock time, or null when the time can't
 * be read.
 */
import { formatClockTime } from '@/cards/event-words';
import { formatMonthDay } from '@/common/date-words';
import { SALTMERE_TIME_ZONE, zonedDateOf } from '@/common/zoned-time';
import { parseEventTime } from '@/data/events/chronology';

/** "Captured Mar 6, 7:30 PM". */
export function formatCapturedAt(
  capturedAt: string | null | undefined,
  timeZone: string = SALTMERE_TIME_ZONE,
): string | null {
  const instant = parseEventTime(capturedAt);
  if (!capturedAt || instant === null) return null;
  // Day and clock time share one zone, so they can't disagree near midnight.
  const day = formatMonthDay(zonedDateOf(instant, timeZone));
  return `Captured ${day}, ${formatClockTime(capturedAt, timeZone)}`;
}
