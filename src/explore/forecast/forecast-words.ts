/*
 * Chooses the forecast's words for its summary line and its empty state. Both functions are plain
 * decisions from the facts given, tested in order with the first match winning, so the order of
 * the branches carries meaning.
 */
import {
  type CategorySelection,
  categorySelectionLabel,
  isAllCategories,
  isNoCategories,
} from '@/discovery/categories';
import {
  NO_CATEGORIES_WORDS,
  SHOW_ALL_CATEGORIES,
  thoseCategories,
} from '@/discovery/category-words';
import { dayCountLabel } from '@/discovery/ranges/range-words';

interface ForecastFacts {
  needsLocation: boolean;
  failed: boolean;
  hasRange: boolean;
  /** Null while the events load. */
  count: number | null;
}

/**
 * Location and failure come before the count, since a null count would otherwise read as still
 * loading. Zero has its own sentence; above it, 54 with a range gives "54 events on these dates"
 * and 55 without one "55 coming up after this week".
 */
export function forecastSummary({ needsLocation, failed, hasRange, count }: ForecastFacts): string {
  if (needsLocation) return 'No location yet';
  if (failed) return "Couldn't load events";
  if (count === null) return 'Looking further ahead…';
  if (count === 0) return hasRange ? 'Nothing on these dates yet' : 'Nothing beyond this week yet';
  return hasRange ? `${dayCountLabel(count)} on these dates` : `${count} coming up after this week`;
}

/** `action` selects every category. */
export function emptyForecastWords(
  selection: CategorySelection,
  hasRange: boolean,
): { title: string; body: string; action?: string } {
  // Has to come before the next test: an empty selection is not "all" either, and would get a
  // title made for named categories.
  if (isNoCategories(selection)) return NO_CATEGORIES_WORDS;
  if (!isAllCategories(selection)) {
    const when = hasRange ? 'on these dates' : 'beyond this week';
    return {
      title: `No ${categorySelectionLabel(selection)}`,
      body: `Nothing in ${thoseCategories(selection)} ${when}. See everything that's coming up.`,
      action: SHOW_ALL_CATEGORIES,
    };
  }
  return hasRange
    ? {
        title: 'Nothing on these dates yet',
        body: 'Nothing published for these days yet. Try other dates, or browse everything coming up.',
      }
    : {
        title: 'Nothing further ahead yet',
        body: 'Nothing published beyond this week yet. The horizon fills in as dates get closer.',
      };
}
