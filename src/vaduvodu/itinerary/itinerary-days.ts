/*
 * Turns a plan's events into day groups and into the short summary of dates and towns. The groups
 * follow the order of the list, while the span sorts the days for itself. `itinerarySummary` puts
 * the count before `itineraryOverview`, which joins span and places, and `spokenItinerary` rewords
 * the finished line for speech.
 */
import { formatEventDate } from '@/cards/event-words';
import { type DayGroup } from '@/cards/list/day-groups';
import { formatMonthDay, shortWeekdayName } from '@/common/date-words';
import { lineOf } from '@/common/line-of';
import { parseZonedDateKey, type ZonedDate } from '@/common/zoned-time';
import { eventDayKey } from '@/data/events/chronology';
import { type Event } from '@/data/events/event';
import { vaduvoduEventCount } from '@/vaduvodu/draft/draft-words';

export const DATE_TBA_KEY = 'date-tba';

const MOST_NAMED_TOWNS = 3;

/** Sorts nothing: a day that is met again after another gets a new group, "2026-03-07~1". */
export function groupItineraryByDay(events: readonly Event[]): DayGroup[] {
  const groups: DayGroup[] = [];
  const made = new Map<string, number>();
  let lastDay: string | undefined;
  for (const event of events) {
    const day = eventDayKey(event) ?? DATE_TBA_KEY;
    if (day !== lastDay) {
      // Counts the groups this day already has, which keeps the keys unique when a plan returns to
      // a day.
      const earlier = made.get(day) ?? 0;
      groups.push({
        key: earlier ? `${day}~${earlier}` : day,
        label: formatEventDate(event),
        events: [],
      });
      made.set(day, earlier + 1);
      lastDay = day;
    }
    groups.at(-1)!.events.push(event);
  }
  return groups;
}

/** "Sat Mar 7". */
function summaryDate(date: ZonedDate): string {
  return `${shortWeekdayName(date)} ${formatMonthDay(date)}`;
}

export function noticeDayLabel(dayKey: string | null | undefined): string | null {
  const date = parseZonedDateKey(dayKey);
  return date && summaryDate(date);
}

/** "Fri Mar 6 - Sun Mar 8". */
export function itinerarySpan(events: readonly Event[]): string | null {
  // Day keys such as "2026-03-07" sort by date as plain strings. Events without a day are left
  // out.
  const days = events.flatMap((event) => eventDayKey(event) ?? []).sort();
  const first = noticeDayLabel(days[0]);
  // With no dated event both ends are undefined, so this gives null instead of a range.
  return days[0] === days.at(-1) ? first : `${first} - ${noticeDayLabel(days.at(-1))}`;
}

function townOf({ venue, statedPlace, locality }: Event): string {
  // A venue decides alone: if it has no city the town is empty, even where `statedPlace` has one.
  return ((venue ? venue.city : (statedPlace?.city ?? locality?.name)) ?? '').trim();
}

export function itineraryPlaces(events: readonly Event[]): string | null {
  const found = new Map<string, string>();
  for (const town of events.map(townOf)) {
    // Compares without regard to case but keeps the first spelling met.
    if (town && !found.has(town.toLowerCase())) found.set(town.toLowerCase(), town);
  }
  const towns = [...found.values()];
  // Three towns are all named; four become "A, B and 2 more", so the rest is never just one.
  if (towns.length <= MOST_NAMED_TOWNS) return towns.join(', ') || null;
  return `${towns.slice(0, 2).join(', ')} and ${towns.length - 2} more`;
}

export function itineraryOverview(events: readonly Event[]): string | null {
  return lineOf(itinerarySpan(events), itineraryPlaces(events)) || null;
}

export function itinerarySummary(events: readonly Event[]): string {
  if (events.length === 0) return '';
  return lineOf(vaduvoduEventCount(events.length), itineraryOverview(events));
}

export function spokenItinerary(summary: string): string {
  // Depends on the spaced hyphen that `itinerarySpan` writes; change both together.
  return summary.replaceAll(' - ', ' to ');
}
