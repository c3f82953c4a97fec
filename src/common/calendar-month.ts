import { monthName, WEEKDAYS, type ZonedDate, zonedWeekdayName } from '@/common/zoned-time';

/** Months are counted from January of the year 0, so that they compare and step as numbers. */
export function monthNumber({ year, month }: ZonedDate): number {
  return year * 12 + month - 1;
}

export function monthAt(number: number): { year: number; month: number } {
  return { year: Math.floor(number / 12), month: (number % 12) + 1 };
}

export interface CalendarMonth {
  title: string;
  /** Sunday first; null before the first and after the last of the month. */
  weeks: (ZonedDate | null)[][];
}

export function calendarMonth(number: number): CalendarMonth {
  const { year, month } = monthAt(number);
  const length = new Date(Date.UTC(year, month, 0)).getUTCDate();
  const blanks = WEEKDAYS.indexOf(zonedWeekdayName({ year, month, day: 1 }));
  const weeks = Array.from({ length: Math.ceil((blanks + length) / 7) }, (_, week) =>
    WEEKDAYS.map((_name, weekday) => {
      const day = week * 7 + weekday - blanks + 1;
      return day >= 1 && day <= length ? { year, month, day } : null;
    }),
  );
  return { title: `${monthName(month)} ${year}`, weeks };
}
