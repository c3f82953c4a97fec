/*
 * Chooses the sentences for the Tide Watch summary line and for its empty state. Both functions
 * depend on their arguments alone. The summary returns at the first fact that applies, while the
 * empty state looks at the category selection first and uses the origin just when no category
 * narrows the list.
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
import {
  type DiscoveryOrigin,
  originDistancePhrase,
  originPlaceName,
} from '@/discovery/location/discovery-origin';

export const TIDE_WATCH_FAILED = "Couldn't load Tide Watch";
export const COUNTS_FAILED_BODY =
  "Thumbs up didn't come through, so there's no telling what's popular yet. Check your connection and try again.";

interface TideWatchFacts {
  needsLocation: boolean;
  failed: boolean;
  origin: DiscoveryOrigin | null;
  /** Null until there is a ranking. */
  count: number | null;
}

/**
 * Location and failure are checked before the count, since a null count would otherwise read as
 * still loading.
 */
export function tideWatchSummary({ needsLocation, failed, origin, count }: TideWatchFacts): string {
  if (needsLocation) return 'No location yet';
  if (failed) return TIDE_WATCH_FAILED;
  if (count === null) return 'Reading the tide…';
  if (count === 0) return 'No thumbs up yet';
  // Without an origin the line ends in "near you".
  return `What’s getting a thumbs up near ${(origin && originPlaceName(origin)) ?? 'you'}`;
}

export function emptyTideWatchWords(selection: CategorySelection, origin: DiscoveryOrigin) {
  if (isNoCategories(selection)) return NO_CATEGORIES_WORDS;
  return isAllCategories(selection)
    ? {
        title: 'Nothing on Tide Watch yet',
        body: `When people give events a thumbs up, the ones within ${origin.radiusMiles} miles of ${originDistancePhrase(origin)} that people are most interested in show up here.`,
        action: 'Browse this week',
      }
    : {
        title: `No ${categorySelectionLabel(selection)} on Tide Watch yet`,
        body: `Nothing in ${thoseCategories(selection)} has a thumbs up yet. See everything on Tide Watch.`,
        action: SHOW_ALL_CATEGORIES,
      };
}
