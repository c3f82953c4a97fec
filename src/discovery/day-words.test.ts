/*
 * Checks a day's label and its two chip lines on one Friday with differing flags.
 */
import { type DiscoveryDay } from '@/data/events/day-windows';
import { dayChipLines, discoveryDayLabel } from '@/discovery/day-words';

it.each([
  [{ isToday: true }, 'Today', 'Today'],
  [{ isTomorrow: true }, 'Tomorrow', 'Fri'],
  [{}, 'Fri', 'Fri'],
])('names a day %j', (which, label, top) => {
  // The cast lets flags be left out; an absent one counts as false.
  const day = { key: '2025-03-07', weekdayLabel: 'Friday', ...which } as DiscoveryDay;
  expect(discoveryDayLabel(day)).toBe(label);
  expect(dayChipLines(day)).toEqual({ top, bottom: '7' });
});
