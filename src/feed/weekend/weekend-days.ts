/*
 * Turns today's day key and a choice of weekend into the Friday, Saturday and Sunday it covers,
 * and words that range for the eye and for a screen reader. Days travel as zoned date keys;
 * `weekendOf` builds the window, and the label functions read it through `shownRange`, so both
 * wordings leave out the days that have passed.
 */
import { addZonedDays, WEEKDAYS, zonedDateKey, zonedWeekdayName } from '@/common/zoned-time';
import { type DayRange } from '@/data/events/day-windows';
import { parseDayKey } from '@/discovery/ranges/day-ranges';
import { formatRange, spokenRange } from '@/discovery/ranges/range-words';

export type WeekendChoice = 'this' | 'next';

export interface WeekendWindow {
  choice: WeekendChoice;
  friday: string;
  saturday: string;
  sunday: string;
  /** Its days that have not passed; never empty. */
  shown: string[];
  /** All three days: what began on one that has passed may still be on. */
  read: DayRange;
}

const FRIDAY = 5;

/** 0 is Sunday. */
export function weekdayOfKey(key: string): number | null {
  const date = parseDayKey(key);
  return date && WEEKDAYS.indexOf(zonedWeekdayName(date));
}

export function weekdayNameOfKey(key: string): string {
  return zonedWeekdayName(parseDayKey(key)!);
}

export function shiftDayKey(key: string, days: number): string {
  return zonedDateKey(addZonedDays(parseDayKey(key)!, days));
}

/** From Friday to Sunday, this weekend is the one under way. */
export function weekendOf(todayKey: string, choice: WeekendChoice): WeekendWindow {
  // Sunday's 0 becomes 7, so that a Sunday counts back to the Friday just gone: 5 - 7 = -2. A
  // Monday counts ahead, 5 - 1 = 4.
  const weekdayFromMonday = weekdayOfKey(todayKey) || 7;
  const friday = shiftDayKey(todayKey, FRIDAY - weekdayFromMonday + (choice === 'next' ? 7 : 0));
  const saturday = shiftDayKey(friday, 1);
  const sunday = shiftDayKey(friday, 2);
  // Day keys compare as text in date order. Sunday is never before today, so `shown` keeps at
  // least that one day, which `shownRange` relies on.
  return {
    choice,
    friday,
    saturday,
    sunday,
    shown: [friday, saturday, sunday].filter((key) => key >= todayKey),
    read: { start: friday, end: sunday },
  };
}

export function shownRange({ shown, sunday }: WeekendWindow): DayRange {
  return { start: shown[0]!, end: sunday };
}

export function weekendRangeLabel(weekend: WeekendWindow): string {
  return formatRange(shownRange(weekend));
}

export function spokenWeekendRange(weekend: WeekendWindow): string {
  return spokenRange(shownRange(weekend));
}
