/*
 * Sorts the rows of a flyer by date and time, words their titles and doubts, and turns the
 * member's ticks and names into the choices to confirm. The choices and the date of the series
 * both rest on scheduleRowState, which the screen also asks for the rows to offer. Nothing is
 * stored here, so callers must pass the same shared start and now for the answers to agree.
 */
import { beaconStartHasPassed, formatBeaconShortDay } from '@/beacon/when/beacon-days';
import { type Instant, zonedDateKey, zonedDateOf } from '@/common/zoned-time';
import { type ScheduleRow } from '@/data/beacons/beacon-reading';
import { type ScheduleChoice } from '@/data/beacons/beacon-repository';
import { type TimeSpan } from '@/data/beacons/row-values';

/** The rules for a flyer with many dates, the same on screen and in the confirmation. */

export type ScheduleRowState = 'undated' | 'passed' | 'upcoming';

export const EVENT_NAME_MAX = 200;

export function scheduleRowState(
  { date, startTime }: ScheduleRow,
  sharedStart: string | null,
  now: Instant = Date.now(),
): ScheduleRowState {
  if (!date) return 'undated';
  // Dates are compared as text, which works because year, month and day stand in that order. A row
  // dated today passes once its start has; with no start at all, it stays upcoming until the day
  // is over.
  const isOver =
    date < zonedDateKey(zonedDateOf(now)) ||
    beaconStartHasPassed(date, startTime ?? sharedStart, now);
  return isOver ? 'passed' : 'upcoming';
}

/**
 * Doubtful rows start unticked, so listing them takes a press by the member.
 */
export function includedByDefault(row: ScheduleRow, state: ScheduleRowState): boolean {
  return state === 'upcoming' && !row.check;
}

export function scheduleTitle(heading: string, name: string): string {
  const [series, own] = [heading.trim(), name.trim()];
  // A name that already holds the heading, in capitals or not, stands alone: “JAM finale” under
  // “Jam” doesn't become “Jam: JAM finale”.
  const title = own.toLowerCase().includes(series.toLowerCase()) ? own : `${series}: ${own}`;
  // Half of a surrogate pair is no text that the backend takes.
  return title.slice(0, EVENT_NAME_MAX).replace(/[\ud800-\udbff]$/, '');
}

export function scheduleCheckNote(
  { check, date }: ScheduleRow,
  recurrenceText?: string | null,
): string | null {
  if (!check || !date) return null;
  const day = formatBeaconShortDay(date);
  const rule = recurrenceText
    ? `the board says “${recurrenceText}”`
    : 'the board names another weekday';
  const doubt =
    check === 'weekday-rule'
      ? `${rule}, but ${day} isn’t that day`
      : `the board prints a different weekday for ${day}`;
  return `Check this date: ${doubt}. Include it only if the board is right.`;
}

/** A row with a start of its own takes nothing from the shared time. */
export function scheduleRowTime(row: ScheduleRow, shared: TimeSpan): TimeSpan {
  // Start and end come from the same source, and an end without a start is dropped.
  const { startTime, endTime } = row.startTime ? row : shared;
  return { startTime, endTime: startTime && endTime };
}

/** Passed rows go along, ticked or not: the backend keeps them as part of the series. */
export function scheduleChoices(
  rows: readonly ScheduleRow[],
  included: ReadonlySet<number>,
  names: ReadonlyMap<number, string>,
  heading: string,
  shared: TimeSpan,
  now?: Instant,
): ScheduleChoice[] {
  return rows.flatMap((row) => {
    const { entry } = row;
    const state = scheduleRowState(row, shared.startTime, now);
    const name = (names.get(entry) ?? row.title).trim();
    // An undated row is left out even when ticked, and so is a row whose name is blank.
    const isChosen = state === 'passed' || (state === 'upcoming' && included.has(entry));
    if (!isChosen || !name) return [];
    return { entry, title: scheduleTitle(heading, name), ...scheduleRowTime(row, shared) };
  });
}

export function firstUpcomingDate(
  rows: readonly ScheduleRow[],
  included: ReadonlySet<number>,
  sharedStart: string | null,
  now?: Instant,
): string | null {
  const ticked = rows.filter(
    (row) => included.has(row.entry) && scheduleRowState(row, sharedStart, now) === 'upcoming',
  );
  // Sorted because the flyer may list its dates in another order. With nothing ticked and
  // upcoming, there is no first date and the result is null.
  return ticked.map(({ date }) => date).sort()[0] ?? null;
}
