import { formatBeaconShortDay } from '@/beacon/when/beacon-days';
import { formatBeaconTime } from '@/beacon/when/clock';

/** To whoever has set a clock by half. */
export const CHOOSE_TIME = 'Choose the hour and AM or PM, or remove the time.';

/** "Every Friday · 7 PM", or the words alone without a time. */
export function withStartTime(words: string, startTime: string | null): string {
  const time = formatBeaconTime(startTime);
  return time ? `${words} · ${time}` : words;
}

/** "Fri, Mar 6 · Fri, Mar 13" */
export function formatDayList(days: readonly string[]): string {
  return days.map((day) => formatBeaconShortDay(day)).join(' · ');
}
