import { type DayGroup } from '@/cards/list/day-groups';
import { meridiemOf, twelveHour, zonedClockOf } from '@/common/date-words';
import { twoDigits } from '@/common/zoned-time';
import { eventTimeZone, parseEventTime } from '@/data/events/chronology';
import { type Event } from '@/data/events/event';
import { lacksSourceTime } from '@/data/events/event-traits';
import { type VaduvoduKind } from '@/data/vaduvodus/vaduvodu-records';

/** In milliseconds since the epoch; the end is after the start. */
interface Interval {
  start: number;
  end: number;
}

/** Two events whose listed times collide. `first` stands earlier in the list. */
export interface VaduvoduOverlap extends Interval {
  first: Event;
  second: Event;
}

const LONGEST_CLOCK_RANGE_MS = 43_200_000;

/** Ideas to choose from may well overlap. */
export function showsOverlaps(kind: VaduvoduKind | null | undefined): boolean {
  return kind !== 'options';
}

/** Only for an event whose source gives both times. */
export function listedInterval(event: Event): Interval | null {
  if (lacksSourceTime(event)) return null;
  const start = parseEventTime(event.startTime);
  const end = parseEventTime(event.endTime);
  return start !== null && end !== null && end > start ? { start, end } : null;
}

/** Every overlapping pair, the earliest overlap first. Times that only touch don't overlap. */
export function listedOverlaps(events: readonly Event[]): VaduvoduOverlap[] {
  const timed = events.flatMap((event) => {
    const interval = listedInterval(event);
    return interval ? [{ event, ...interval }] : [];
  });
  const overlaps: VaduvoduOverlap[] = [];
  timed.forEach((one, place) => {
    for (const other of timed.slice(place + 1)) {
      const start = Math.max(one.start, other.start);
      const end = Math.min(one.end, other.end);
      if (start < end) overlaps.push({ first: one.event, second: other.event, start, end });
    }
  });
  return overlaps.sort((a, b) => a.start - b.start);
}

function clockAt(instant: number, zone: string) {
  const { hour, minute } = zonedClockOf(instant, zone);
  return {
    time: `${twelveHour(hour)}${minute ? `:${twoDigits(minute)}` : ''}`,
    half: meridiemOf(hour),
    minutes: hour * 60 + minute,
  };
}

/** "7-8:30 PM", "11:30 AM-1 PM"; nothing where clock times would mislead. */
export function overlapClockRange(start: number, end: number, zone: string): string | null {
  if (!(end > start && end - start <= LONGEST_CLOCK_RANGE_MS)) return null;
  const from = clockAt(start, zone);
  const to = clockAt(end, zone);
  if (from.half !== to.half) return `${from.time} ${from.half}-${to.time} ${to.half}`;
  return to.minutes > from.minutes ? `${from.time}-${to.time} ${to.half}` : null;
}

/** What is shown, and what is spoken. */
export function overlapNote({ first, second, start, end }: VaduvoduOverlap): {
  text: string;
  label: string;
} {
  const text = `${first.title} and ${second.title} overlap`;
  const zone = eventTimeZone(first);
  const range = zone === eventTimeZone(second) ? overlapClockRange(start, end, zone) : null;
  if (range === null) return { text, label: text };
  return { text: `${text} ${range}`, label: `${text} from ${range.replace('-', ' to ')}` };
}

/** By the key of the group that holds the second event. */
export function overlapsByDay(
  days: readonly DayGroup[],
  overlaps: readonly VaduvoduOverlap[],
): Map<string, VaduvoduOverlap[]> {
  const dayOf = new Map(
    days.flatMap(({ key, events }) => events.map(({ id }) => [id, key] as const)),
  );
  const byDay = new Map<string, VaduvoduOverlap[]>();
  for (const overlap of overlaps) {
    const key = dayOf.get(overlap.second.id);
    if (key === undefined) continue;
    if (!byDay.has(key)) byDay.set(key, []);
    byDay.get(key)!.push(overlap);
  }
  return byDay;
}

export function overlapTestID(prefix: string, { first, second }: VaduvoduOverlap): string {
  return `${prefix}-overlap-${first.id}-${second.id}`;
}
