import {
  addZonedDays,
  DAY,
  parseZonedDateKey,
  SALTMERE_TIME_ZONE,
  startOfUtcDay,
  startOfZonedDay,
  toZonedIso,
  type ZonedDate,
} from '@/common/zoned-time';
import {
  buildForecastRange,
  type DayRange,
  type DiscoveryDay,
  type InstantRange,
} from '@/data/events/day-windows';
import { type DayBounds } from '@/data/events/event-query';

/** Ranges of whole days, and how one is chosen. Day keys compare as text. */

/** A choice of dates in progress. */
export interface RangeSelection {
  start?: string;
  end?: string;
}

export function parseDayKey(key: string | null | undefined): ZonedDate | null {
  return parseZonedDateKey(key);
}

/** Whole days from the one to the other. */
export function daysBetween(from: string, to: string): number {
  return (startOfUtcDay(parseDayKey(to)!) - startOfUtcDay(parseDayKey(from)!)) / DAY;
}

export function forecastDayBounds(days: readonly DiscoveryDay[]): DayBounds {
  return buildForecastRange(days).days;
}

export function isSelectableDay(key: string, { first, last }: DayBounds): boolean {
  return key >= first && key <= last;
}

/** The second tap ends the range, unless it is on an earlier day; any other begins anew. */
export function selectDay({ start, end }: RangeSelection, key: string): RangeSelection {
  return start && !end && key >= start ? { start, end: key } : { start: key };
}

export function completeRange({ start, end }: RangeSelection): DayRange | null {
  return start && end ? { start, end } : null;
}

/** The part of a range within the bounds; nothing for one that is malformed or reversed. */
export function clampRange(
  range: DayRange | null | undefined,
  { first, last }: DayBounds,
): DayRange | null {
  if (!range || !parseDayKey(range.start) || !parseDayKey(range.end)) return null;
  const start = range.start > first ? range.start : first;
  const end = range.end < last ? range.end : last;
  return start <= end ? { start, end } : null;
}

export function toInstantRange(
  { start, end }: DayRange,
  timeZone: string = SALTMERE_TIME_ZONE,
): InstantRange {
  const startOf = (date: ZonedDate) => toZonedIso(startOfZonedDay(date, timeZone), timeZone);
  return {
    start: startOf(parseDayKey(start)!),
    end: startOf(addZonedDays(parseDayKey(end)!, 1)),
    days: { first: start, last: end },
  };
}
