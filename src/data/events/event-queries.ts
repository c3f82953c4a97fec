import { type DiscoveryArea } from '@/common/geography';
import { addZonedDays, parseZonedDateKey, startOfZonedDay, toZonedIso } from '@/common/zoned-time';
import {
  buildUpcomingRange,
  type DiscoveryDay,
  type InstantRange,
} from '@/data/events/day-windows';
import { type EventCategory } from '@/data/events/event';
import { type EventQuery } from '@/data/events/event-query';

/** Makes the queries that screens hand to the event repository. */

type Categories = readonly EventCategory[] | null | undefined;

function rangeOfDays(first: DiscoveryDay, last: DiscoveryDay): InstantRange {
  const { timeZone } = last;
  const dayAfter = addZonedDays(parseZonedDateKey(last.key)!, 1);
  return {
    start: first.start,
    end: toZonedIso(startOfZonedDay(dayAfter, timeZone), timeZone),
    days: { first: first.key, last: last.key },
  };
}

/** A range's events in an area: every category when none are given, no event for an empty list. */
export function toForecastQuery(
  { start, end, days }: InstantRange,
  categories: Categories,
  area: DiscoveryArea,
): EventQuery {
  return { start, end, days, area, ...(categories && { categories }) };
}

export function toEventQuery(
  day: DiscoveryDay,
  categories: Categories,
  area: DiscoveryArea,
): EventQuery {
  return toForecastQuery(rangeOfDays(day, day), categories, area);
}

export function toWeekQuery(days: readonly DiscoveryDay[], area: DiscoveryArea): EventQuery {
  return toForecastQuery(rangeOfDays(days[0]!, days.at(-1)!), undefined, area);
}

/** What is ahead at one venue, wherever it is. */
export function toVenueQuery(days: readonly DiscoveryDay[], venueId: string): EventQuery {
  return { ...buildUpcomingRange(days), venueId };
}
