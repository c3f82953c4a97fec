import { formatEventDate } from '@/cards/event-words';
import { monthName } from '@/common/zoned-time';
import { eventDayKey } from '@/data/events/chronology';
import { type Event } from '@/data/events/event';
import { parseDayKey } from '@/discovery/ranges/day-ranges';
import { monthTitle } from '@/discovery/ranges/range-words';

export interface DayGroup {
  /** A day key, or "date-tba". */
  key: string;
  label: string;
  events: Event[];
}

export interface MonthJump {
  /** "2026-04". */
  key: string;
  count: number;
  firstGroupKey: string;
  label: string;
}

/** Sorts after every day key. */
const UNDATED = 'date-tba';

/** The days in their order, each with its events as they were given. */
export function groupEventsByDay(events: readonly Event[]): DayGroup[] {
  const groups = new Map<string, DayGroup>();
  for (const event of events) {
    const key = eventDayKey(event) ?? UNDATED;
    const group = groups.get(key);
    if (group) group.events.push(event);
    else groups.set(key, { key, label: formatEventDate(event), events: [event] });
  }
  return [...groups.values()].sort((a, b) => (a.key < b.key ? -1 : 1));
}

/** Months of another year than the first one's say their year. */
export function monthsOfGroups(groups: readonly DayGroup[]): MonthJump[] {
  const months: MonthJump[] = [];
  let firstYear: number | undefined;
  for (const { key: day, events } of groups) {
    const date = parseDayKey(day);
    if (!date) continue;
    firstYear ??= date.year;
    const key = day.slice(0, 7);
    const last = months.at(-1);
    if (last?.key === key) {
      last.count += events.length;
      continue;
    }
    const label =
      date.year === firstYear ? monthName(date.month) : monthTitle(date.year, date.month);
    months.push({ key, count: events.length, firstGroupKey: day, label });
  }
  return months;
}
