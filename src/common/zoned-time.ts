/** Calendar days and wall clocks in named time zones. */

import { engineTimeZone, offsetSource } from '@/common/zone-offsets';

/** The coast's own time: for every event, area and day that names no other. */
export const SALTMERE_TIME_ZONE = 'America/Chicago';

/** Epoch milliseconds, or a date that holds them. */
export type Instant = number | Date;

export interface ZonedDate {
  year: number;
  /** 1 to 12. */
  month: number;
  day: number;
}

/** Lengths of time, in milliseconds. A day of the calendar may be an hour more or less. */
export const MINUTE = 60_000;
export const HOUR = 3_600_000;
export const DAY = 86_400_000;

/** Gregorian dates repeat after 400 years; `Date.UTC` misreads the years 0 to 99. */
const FOUR_CENTURIES = 146_097 * DAY;

export function startOfUtcDay({ year, month, day }: ZonedDate): number {
  return Date.UTC(year + 400, month - 1, day) - FOUR_CENTURIES;
}

function utcDate(instant: number): ZonedDate {
  const date = new Date(instant);
  return { year: date.getUTCFullYear(), month: date.getUTCMonth() + 1, day: date.getUTCDate() };
}

/**
 * A zone's offsets from UTC, in milliseconds. Asking the engine is slow, and lists ask for thousands of
 * instants, so each UTC day is asked once; `change` is when the clocks go over within that day.
 */
interface Zone {
  askOffset: (instant: number) => number;
  days: Map<number, { before: number; change: number; after: number }>;
}

const zones = new Map<string, Zone | null>();

/** Nothing for a name that the phone does not know. */
function findZone(name: string): Zone | null {
  let zone = zones.get(name);
  if (zone === undefined) {
    try {
      const exactOffset = offsetSource(name);
      const askOffset = (instant: number) => Math.round(exactOffset(instant) / MINUTE) * MINUTE;
      zone = { askOffset, days: new Map() };
    } catch {
      zone = null;
    }
    zones.set(name, zone);
  }
  return zone;
}

/** Before 1900 towns kept their own time, to the second: the zone's first offset stands for it. */
const FIRST_ASKED = Date.UTC(1900, 0, 2);

function offsetAt(instant: number, timeZone: string): number {
  const zone = findZone(timeZone) ?? findZone(SALTMERE_TIME_ZONE);
  if (zone === null || Number.isNaN(instant)) return 0;
  const asked = Math.max(instant, FIRST_ASKED);
  const day = Math.floor(asked / DAY);
  let offsets = zone.days.get(day);
  if (offsets === undefined) {
    let from = day * DAY;
    let to = from + DAY;
    const before = zone.days.get(day - 1)?.after ?? zone.askOffset(from);
    const after = zone.days.get(day + 1)?.before ?? zone.askOffset(to);
    if (before !== after) {
      while (to - from > 1000) {
        const middle = Math.floor((from + to) / 2000) * 1000;
        if (zone.askOffset(middle) === before) from = middle;
        else to = middle;
      }
    }
    offsets = { before, change: to, after };
    zone.days.set(day, offsets);
  }
  return asked < offsets.change ? offsets.before : offsets.after;
}

export function isTimeZoneName(value: unknown): value is string {
  return (
    typeof value === 'string' &&
    // Some engines also take bare offsets, which name no zone.
    /^[A-Za-z][A-Za-z0-9_+/-]{1,63}$/.test(value) &&
    findZone(value) !== null
  );
}

export function deviceTimeZone(): string {
  const timeZone = engineTimeZone();
  return isTimeZoneName(timeZone) ? timeZone : SALTMERE_TIME_ZONE;
}

export function zoneOffsetMinutes(instant: Instant, timeZone: string): number {
  return offsetAt(Number(instant), timeZone) / MINUTE;
}

export function zonedDateOf(instant: Instant, timeZone: string = SALTMERE_TIME_ZONE): ZonedDate {
  const at = Number(instant);
  return utcDate(at + offsetAt(at, timeZone));
}

export const twoDigits = (value: number) => String(value).padStart(2, '0');

/** The day key: year, month and day, which compare as text in the order of the days. */
export function zonedDateKey({ year, month, day }: ZonedDate): string {
  return `${String(year).padStart(4, '0')}-${twoDigits(month)}-${twoDigits(day)}`;
}

/** Nothing for a day that is in no calendar, such as February 30. */
export function parseZonedDateKey(value: unknown): ZonedDate | null {
  if (typeof value !== 'string' || !/^\d{4}-\d\d-\d\d$/.test(value)) return null;
  const date = {
    year: Number(value.slice(0, 4)),
    month: Number(value.slice(5, 7)),
    day: Number(value.slice(8)),
  };
  return zonedDateKey(utcDate(startOfUtcDay(date))) === value ? date : null;
}

export function addZonedDays(date: ZonedDate, days: number): ZonedDate {
  return utcDate(startOfUtcDay(date) + days * DAY);
}

/**
 * The instant at which the zone's clocks show this time. Of a time shown twice it is the first; a
 * time that the clocks skip counts on from before the change, so 2:30 reads as 3:30.
 */
export function zonedInstant(
  date: ZonedDate,
  hour: number,
  minute: number,
  second = 0,
  timeZone: string = SALTMERE_TIME_ZONE,
): number {
  const wall = startOfUtcDay(date) + (hour * 3600 + minute * 60 + second) * 1000;
  const before = offsetAt(wall - DAY, timeZone);
  const after = offsetAt(wall + DAY, timeZone);
  if (before === after || offsetAt(wall - before, timeZone) === before) return wall - before;
  return offsetAt(wall - after, timeZone) === after ? wall - after : wall - before;
}

export function startOfZonedDay(date: ZonedDate, timeZone: string): number {
  return zonedInstant(date, 0, 0, 0, timeZone);
}

/**
 * The wall clock with its offset from UTC, such as 2026-03-08T19:30:00-05:00. Empty for no time.
 */
export function toZonedIso(instant: Instant, timeZone: string = SALTMERE_TIME_ZONE): string {
  const at = Number(instant);
  const offset = offsetAt(at, timeZone);
  const wall = new Date(at + offset);
  if (Number.isNaN(wall.getTime())) return '';
  const minutes = Math.abs(offset) / MINUTE;
  const clock = wall.toISOString().replace(/(\.000)?Z$/, '');
  const sign = offset < 0 ? '-' : '+';
  return `${clock}${sign}${twoDigits(Math.floor(minutes / 60))}:${twoDigits(minutes % 60)}`;
}

export const WEEKDAYS = [
  'Sunday',
  'Monday',
  'Tuesday',
  'Wednesday',
  'Thursday',
  'Friday',
  'Saturday',
] as const;

export type WeekdayName = (typeof WEEKDAYS)[number];

export function zonedWeekdayName(date: ZonedDate): WeekdayName {
  return WEEKDAYS[new Date(startOfUtcDay(date)).getUTCDay()]!;
}

const MONTHS = [
  'January',
  'February',
  'March',
  'April',
  'May',
  'June',
  'July',
  'August',
  'September',
  'October',
  'November',
  'December',
];

/** Of the months 1 to 12. */
export function monthName(month: number): string {
  return MONTHS[month - 1]!;
}
