/*
 * Checks the label for a category selection and the two toggles that change one, comparing whole
 * results.
 */
import { type EventCategory } from '@/data/events/event';
import {
  ALL_CATEGORIES,
  categorySelectionLabel,
  toggleAllCategories,
  toggleCategory,
} from '@/discovery/categories';

// Two names are still spelled out; three become a count.
it.each<[readonly EventCategory[], string]>([
  [ALL_CATEGORIES, 'events'],
  [[], 'no categories'],
  [['live-music', 'nightlife'], 'Live Music or Nightlife'],
  [['live-music', 'nightlife', 'sports'], '3 categories'],
])('words %j as "%s"', (selection, label) => {
  expect(categorySelectionLabel(selection)).toBe(label);
});

it('keeps the order of the categories, whatever is pressed first', () => {
  // The added category comes out first because the toggle filters the fixed list instead of
  // appending.
  expect(toggleCategory(['nightlife', 'sports'], 'live-music')).toEqual([
    'live-music',
    'nightlife',
    'sports',
  ]);
  expect(toggleCategory(['nightlife', 'sports'], 'nightlife')).toEqual(['sports']);
  expect(toggleAllCategories(['sports'])).toEqual(ALL_CATEGORIES);
  expect(toggleAllCategories(ALL_CATEGORIES)).toEqual([]);
});
