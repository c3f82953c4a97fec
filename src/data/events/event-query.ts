import { areaKey, type DiscoveryArea } from '@/common/geography';
import { addZonedDays, HOUR, parseZonedDateKey, startOfUtcDay } from '@/common/zoned-time';
import { type DatedRecord, eventDayKey, parseEventTime } from '@/data/events/chronology';
import { type EventCategory } from '@/data/events/event';

/** The first and last day key, both included. */
export interface DayBounds {
  first: string;
  last: string;
}

/** What a screen asks of the event repository. */
export interface EventQuery {
  /** ISO 8601; the start is included, the end is not. */
  start: string;
  end: string;
  /** Absent: all of them. Empty: none, and no event matches. */
  categories?: readonly EventCategory[];
  area?: DiscoveryArea;
  /** Only events that fall on these days by their own clocks. */
  days?: DayBounds;
  venueId?: string;
}

/** How far each bound is widened at least when only certain local days are asked for. */
export const LOCAL_DAY_MARGIN_MS = 8 * HOUR;

/** The country's midnights, in hours after midnight UTC: the earliest and the latest. */
const FIRST_MIDNIGHT = 4 * HOUR;
const LAST_MIDNIGHT = 10 * HOUR;

/**
 * The instants to read between. For local days it is wide enough to hold them in every zone of the
 * country; `isOnQueryDays` then keeps exactly those days.
 */
export function queryInstantBounds(query: EventQuery): { start: string; end: string } {
  const start = parseEventTime(query.start);
  const end = parseEventTime(query.end);
  if (!query.days || start === null || end === null) return { start: query.start, end: query.end };
  const first = parseZonedDateKey(query.days.first);
  const last = parseZonedDateKey(query.days.last);
  const from = first
    ? Math.min(start - LOCAL_DAY_MARGIN_MS, startOfUtcDay(first) + FIRST_MIDNIGHT)
    : start - LOCAL_DAY_MARGIN_MS;
  const to = last
    ? Math.max(end + LOCAL_DAY_MARGIN_MS, startOfUtcDay(addZonedDays(last, 1)) + LAST_MIDNIGHT)
    : end + LAST_MIDNIGHT;
  return { start: new Date(from).toISOString(), end: new Date(to).toISOString() };
}

export function isOnQueryDays(event: DatedRecord, days: DayBounds | undefined): boolean {
  if (!days) return true;
  const day = eventDayKey(event);
  return day !== null && day >= days.first && day <= days.last;
}

/** Equal for equal queries: the only way in which screens tell one request from another. */
export function eventQueryKey({ start, end, categories, area, days, venueId }: EventQuery): string {
  const keys = categories ? categories.join(',') || '-' : '*';
  return [
    start,
    end,
    keys,
    areaKey(area),
    ...(days ? [`${days.first}..${days.last}`] : []),
    ...(venueId === undefined ? [] : [`venue:${venueId}`]),
  ].join('|');
}
