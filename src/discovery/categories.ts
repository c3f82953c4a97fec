import {
  EVENT_CATEGORIES,
  EVENT_CATEGORY_LABELS,
  type Event,
  type EventCategory,
} from '@/data/events/event';
import { eventCategories } from '@/data/events/event-traits';

/** The categories a member wants to see, always in the order of `EVENT_CATEGORIES`. */
export type CategorySelection = readonly EventCategory[];

export const ALL_CATEGORIES: CategorySelection = EVENT_CATEGORIES;
export const NO_CATEGORIES: CategorySelection = [];
/** The order in which category chips are offered. */
export const CATEGORY_CHOICES: CategorySelection = EVENT_CATEGORIES;

export function isAllCategories(selection: CategorySelection): boolean {
  return EVENT_CATEGORIES.every((category) => selection.includes(category));
}

export function isNoCategories(selection: CategorySelection): boolean {
  return selection.length === 0;
}

export function eventMatchesSelection(event: Event, selection: CategorySelection): boolean {
  return (
    isAllCategories(selection) ||
    eventCategories(event).some((category) => selection.includes(category))
  );
}

export function toggleCategory(
  selection: CategorySelection,
  category: EventCategory,
): EventCategory[] {
  return EVENT_CATEGORIES.filter((each) => selection.includes(each) !== (each === category));
}

export function toggleAllCategories(selection: CategorySelection): CategorySelection {
  return isAllCategories(selection) ? NO_CATEGORIES : ALL_CATEGORIES;
}

/** The categories switched off, which is what the backend keeps. */
export function exclusionsForSelection(selection: CategorySelection): EventCategory[] {
  return EVENT_CATEGORIES.filter((category) => !selection.includes(category));
}

export function selectionFromExclusions(exclusions: readonly string[]): EventCategory[] {
  return EVENT_CATEGORIES.filter((category) => !exclusions.includes(category));
}

/** What an event query carries: nothing when nothing is filtered out. */
export function categoriesForSelection(selection: CategorySelection): EventCategory[] | undefined {
  return isAllCategories(selection) ? undefined : [...selection];
}

export function categoryLabel(category: EventCategory): string {
  return EVENT_CATEGORY_LABELS[category];
}

/** What follows "No " and "Showing " in the screens' sentences. */
export function categorySelectionLabel(selection: CategorySelection): string {
  if (isAllCategories(selection)) return 'events';
  if (isNoCategories(selection)) return 'no categories';
  return selection.length <= 2
    ? selection.map(categoryLabel).join(' or ')
    : `${selection.length} categories`;
}
