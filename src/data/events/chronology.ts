import {
  addZonedDays,
  type Instant,
  parseZonedDateKey,
  SALTMERE_TIME_ZONE,
  startOfUtcDay,
  startOfZonedDay,
  zonedDateKey,
  zonedDateOf,
  type ZonedDate,
  zonedInstant,
} from '@/common/zoned-time';
import { type Event } from '@/data/events/event';

/** On which day an event falls, and where it stands among others. An event's clock is its own. */

export type DatedRecord = Pick<Event, 'startTime' | 'timeZone' | 'localDate'>;

/** Where an event that is on "tonight", without a listed time, stands among the evening's. */
export const TONIGHT_SORT_ANCHOR_HOUR = 18;

const TIMESTAMP =
  /^(\d{4}-\d\d-\d\d)(?:[T ]([01]\d|2[0-3]):([0-5]\d)(?::([0-5]\d)(?:\.(\d{1,9}))?)?(Z|[+-]\d\d(?::?[0-5]\d)?)?)?$/i;

type Clock = [hour: number, minute: number, second: number];

function readTimestamp(text: string): number | null {
  const parts = TIMESTAMP.exec(text);
  const date = parseZonedDateKey(parts?.[1]);
  if (!parts || !date) return null;
  const [hour, minute, second] = parts.slice(2, 5).map((part = '0') => Number(part)) as Clock;
  const milliseconds = Number((parts[5] ?? '').slice(0, 3).padEnd(3, '0'));
  const offset = parts[6];
  // Without an offset it is the coast's own time.
  if (!offset) return zonedInstant(date, hour, minute, second) + milliseconds;
  const utc = startOfUtcDay(date) + ((hour * 60 + minute) * 60 + second) * 1000 + milliseconds;
  if (offset.length === 1) return utc;
  const ahead = Number(offset.slice(1, 3)) * 60 + Number(offset.slice(3).replace(':', ''));
  return utc - (offset.startsWith('-') ? -ahead : ahead) * 60_000;
}

const timestamps = new Map<string, number | null>();

/**
 * The instant of an ISO 8601 timestamp, or nothing. `Date.parse` would find dates in other texts
 * too, each engine its own. Lists ask for the same few texts over and over, so they are kept.
 */
export function parseEventTime(text: unknown): number | null {
  if (typeof text !== 'string' || text.length > 40) return null;
  let instant = timestamps.get(text);
  if (instant === undefined) {
    if (timestamps.size >= 5000) timestamps.clear();
    instant = readTimestamp(text);
    timestamps.set(text, instant);
  }
  return instant;
}

export function eventTimeZone(event: Pick<Event, 'timeZone'>): string {
  return event.timeZone ?? SALTMERE_TIME_ZONE;
}

export function eventLocalDate(event: DatedRecord): ZonedDate | null {
  const start = parseEventTime(event.startTime);
  if (start === null) return null;
  return parseZonedDateKey(event.localDate) ?? zonedDateOf(start, eventTimeZone(event));
}

export function eventDayKey(event: DatedRecord): string | null {
  const date = eventLocalDate(event);
  return date && zonedDateKey(date);
}

export function eventDayHasPassed(event: DatedRecord, now: Instant): boolean {
  const day = eventDayKey(event);
  return (
    day !== null &&
    !Number.isNaN(Number(now)) &&
    day < zonedDateKey(zonedDateOf(now, eventTimeZone(event)))
  );
}

/** The instant by which an event is sorted: without a listed time, the end of its day. */
export function eventSortInstant(event: Event): number | null {
  const start = parseEventTime(event.startTime);
  if (start === null || event.startTimeKnown !== false) return start;
  const date = eventLocalDate(event)!;
  const zone = eventTimeZone(event);
  return event.timeQualifier === 'tonight'
    ? zonedInstant(date, TONIGHT_SORT_ANCHOR_HOUR, 0, 0, zone)
    : startOfZonedDay(addZonedDays(date, 1), zone) - 1;
}

/** What is missing comes last. */
function compareOptional<T extends string | number>(a: T | null, b: T | null): number {
  if (a === null || b === null) return Number(a === null) - Number(b === null);
  return a < b ? -1 : Number(a > b);
}

const isWithoutAnyTime = (event: Event) =>
  event.startTimeKnown === false && event.timeQualifier !== 'tonight';

/**
 * Events of one zone follow their clocks. Across zones the day comes first, so that a late event
 * never moves into the next day's place.
 */
export function compareEventChronology(a: Event, b: Event): number {
  if (eventTimeZone(a) !== eventTimeZone(b)) {
    const days = [eventDayKey(a), eventDayKey(b)] as const;
    const order = compareOptional(...days);
    if (order !== 0 || days[0] === null) return order;
    const untimed = Number(isWithoutAnyTime(a)) - Number(isWithoutAnyTime(b));
    if (untimed !== 0) return untimed;
  }
  return compareOptional(eventSortInstant(a), eventSortInstant(b));
}

export function compareEventsByStartTime(a: Event, b: Event): number {
  return compareEventChronology(a, b) || a.title.localeCompare(b.title);
}

/** Leaves no two events in a tie, so that a list looks the same each time. */
export function compareListedEvents(a: Event, b: Event): number {
  return compareEventsByStartTime(a, b) || (a.id < b.id ? -1 : Number(a.id > b.id));
}
