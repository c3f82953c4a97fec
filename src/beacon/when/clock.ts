import { meridiemOf, twelveHour } from '@/common/date-words';
import { twoDigits } from '@/common/zoned-time';

export const MERIDIEMS = ['AM', 'PM'] as const;

type Meridiem = (typeof MERIDIEMS)[number];

/** What a time picker edits. It names a time only once it has both its hour and its meridiem. */
export interface Clock {
  /** 1 to 12. */
  hour: number | null;
  minute: number;
  meridiem: Meridiem | null;
}

export const NO_CLOCK: Clock = { hour: null, minute: 0, meridiem: null };

/** The numbers of a 24-hour time such as "19:30". */
export function parseClockText(
  time: string | null | undefined,
): { hour: number; minute: number } | null {
  const found = /^([01]\d|2[0-3]):([0-5]\d)$/.exec(time ?? '');
  return found && { hour: Number(found[1]), minute: Number(found[2]) };
}

export function clockOf(time: string | null | undefined): Clock {
  const parsed = parseClockText(time);
  if (!parsed) return NO_CLOCK;
  const { hour, minute } = parsed;
  return { hour: twelveHour(hour), minute, meridiem: meridiemOf(hour) };
}

const isWhole = (value: unknown, least: number, most: number): value is number =>
  typeof value === 'number' && Number.isInteger(value) && value >= least && value <= most;

/** A clock out of a stored draft; none when any part of it is bad. */
export function readClock(stored: unknown): Clock {
  const { hour, minute, meridiem } = (stored ?? {}) as Record<keyof Clock, unknown>;
  const isClock =
    (hour === null || isWhole(hour, 1, 12)) &&
    isWhole(minute, 0, 59) &&
    (meridiem === null || meridiem === 'AM' || meridiem === 'PM');
  return isClock ? { hour, minute, meridiem } : NO_CLOCK;
}

export function timeOfClock({ hour, minute, meridiem }: Clock): string | null {
  if (hour === null || meridiem === null) return null;
  return `${twoDigits((hour % 12) + (meridiem === 'PM' ? 12 : 0))}:${twoDigits(minute)}`;
}

export function isClockEmpty({ hour, meridiem }: Clock): boolean {
  return hour === null && meridiem === null;
}

/** "7 PM", "7:30 PM". */
export function formatBeaconTime(time: string | null | undefined): string | null {
  const { hour, minute, meridiem } = clockOf(time);
  if (hour === null) return null;
  return `${hour}${minute === 0 ? '' : `:${twoDigits(minute)}`} ${meridiem}`;
}

/** Also of a clock that is half set: "7:00 (AM or PM?)". */
export function formatClock(clock: Clock): string {
  return (
    formatBeaconTime(timeOfClock(clock)) ??
    `${clock.hour ?? '–'}:${twoDigits(clock.minute)} ${clock.meridiem ?? '(AM or PM?)'}`
  );
}
