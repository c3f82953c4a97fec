/*
 * Words for the deck's head and for its empty state, worked out from the lens, the chosen
 * categories and the day. The functions keep no state, and the `high-tides` lens has its own
 * wording in the feed subtitle and the empty text.
 */
import { type DiscoveryDay } from '@/data/events/day-windows';
import { type CategorySelection, categoryLabel, isAllCategories } from '@/discovery/categories';
import { discoveryDayLabel } from '@/discovery/day-words';
import {
  DISCOVERY_MODE_HINTS,
  DISCOVERY_MODE_LABELS,
  type DiscoveryLens,
  isDiscoveryMode,
} from '@/discovery/modes/discovery-modes';

/**
 * A mode's label wins over the categories. Otherwise no category or all of them gives "Top picks",
 * one gives "Top" and its label, and several give the general wording.
 */
export function deckTitle(lens: DiscoveryLens, categories: CategorySelection): string {
  if (isDiscoveryMode(lens)) return DISCOVERY_MODE_LABELS[lens];
  const [first] = categories;
  if (!first || isAllCategories(categories)) return 'Top picks';
  return categories.length === 1 ? `Top ${categoryLabel(first)}` : 'Top picks in your categories';
}

export function deckSubtitle(lens: DiscoveryLens, text: string): string {
  return isDiscoveryMode(lens) ? `${DISCOVERY_MODE_HINTS[lens]} · ${text}` : text;
}

/**
 * `high-tides` leaves out the mode hint. Today and tomorrow keep their day label, other days use
 * the weekday, as in "Saturday's standout picks".
 */
export function feedDeckSubtitle(lens: DiscoveryLens, day: DiscoveryDay): string {
  if (lens !== 'high-tides') return deckSubtitle(lens, discoveryDayLabel(day));
  const name = day.isToday || day.isTomorrow ? discoveryDayLabel(day) : day.weekdayLabel;
  return `${name}'s standout picks`;
}

/**
 * `over` means there were picks and they have ended, so the text points to tomorrow; otherwise it
 * points to the list below.
 */
export function deckEmptyText(lens: DiscoveryLens, over: boolean): string {
  if (lens === 'high-tides') {
    return over
      ? "Today's standouts are over - pick Tomorrow above for what's next."
      : 'Nothing stands out yet for this day - everything on is below.';
  }
  return over
    ? "Today's picks here are over - pick Tomorrow above, or see everything today below."
    : 'Nothing here for this day yet - everything on is below.';
}
