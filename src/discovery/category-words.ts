import { type CategorySelection } from '@/discovery/categories';

/** What every list says while all categories are switched off. */
export const NO_CATEGORIES_WORDS = {
  title: 'No categories selected',
  body: 'Every category is switched off. Turn one back on, or select them all.',
  action: 'Select all categories',
} as const;

export const SHOW_ALL_CATEGORIES = 'Show all categories';

export function thoseCategories(selection: CategorySelection): string {
  return selection.length === 1 ? 'that category' : 'those categories';
}
