/*
 * Words a day as one label or as two chip lines; only the label says 'Tomorrow'.
 */
import { type DiscoveryDay } from '@/data/events/day-windows';

const shortWeekday = (day: DiscoveryDay) => day.weekdayLabel.slice(0, 3);

export function discoveryDayLabel(day: DiscoveryDay): string {
  if (day.isToday) return 'Today';
  return day.isTomorrow ? 'Tomorrow' : shortWeekday(day);
}

export function dayChipLines(day: DiscoveryDay): { top: string; bottom: string } {
  // '2025-03-07' ends in '07', which `Number` turns into 7.
  return {
    top: day.isToday ? 'Today' : shortWeekday(day),
    bottom: String(Number(day.key.slice(-2))),
  };
}
