import { type DiscoveryDay } from '@/common/day-windows';
import { type EventCategory } from '@/data/event';
import {
  ALL_CATEGORIES,
  categorySelectionLabel,
  dayChipLines,
  discoveryDayLabel,
  toggleAllCategories,
  toggleCategory,
} from '@/discovery/categories';

it.each<[readonly EventCategory[], string]>([
  [ALL_CATEGORIES, 'events'],
  [[], 'no categories'],
  [['live-music', 'nightlife'], 'Live Music or Nightlife'],
  [['live-music', 'nightlife', 'sports'], '3 categories'],
])('words %j as "%s"', (selection, label) => {
  expect(categorySelectionLabel(selection)).toBe(label);
});

it('keeps the order of the categories, whatever is pressed first', () => {
  expect(toggleCategory(['nightlife', 'sports'], 'live-music')).toEqual([
    'live-music',
    'nightlife',
    'sports',
  ]);
  expect(toggleCategory(['nightlife', 'sports'], 'nightlife')).toEqual(['sports']);
  expect(toggleAllCategories(['sports'])).toEqual(ALL_CATEGORIES);
  expect(toggleAllCategories(ALL_CATEGORIES)).toEqual([]);
});

it.each([
  [{ isToday: true }, 'Today', 'Today'],
  [{ isTomorrow: true }, 'Tomorrow', 'Fri'],
  [{}, 'Fri', 'Fri'],
])('names a day %j', (which, label, top) => {
  const day = { key: '2025-03-07', weekdayLabel: 'Friday', ...which } as DiscoveryDay;
  expect(discoveryDayLabel(day)).toBe(label);
  expect(dayChipLines(day)).toEqual({ top, bottom: '7' });
});
