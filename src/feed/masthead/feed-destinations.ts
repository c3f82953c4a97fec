/*
 * Lists the destinations offered beside the feed, with their words and icons, and the measures of
 * their tiles. The order of the list is the order on screen, and its keys tie each entry to a
 * handler in FeedDestinations.
 */
import { type SymbolNames } from '@/design/Symbol';
import { icon } from '@/design/symbol-names';
import { Spacing } from '@/design/tokens';

export type FeedDestinationKey = 'tonight' | 'weekend' | 'movies' | 'explore';

export interface FeedDestination {
  key: FeedDestinationKey;
  label: string;
  /**
   * Spoken in place of the label, so it can say more: 'Weekend' is read as 'This Weekend'.
   */
  accessibilityLabel: string;
  accessibilityHint: string;
  icon: SymbolNames;
}

/** What the app offers beside the feed. */
export const FEED_DESTINATIONS: readonly FeedDestination[] = [
  {
    key: 'tonight',
    label: 'Tonight',
    accessibilityLabel: 'Tonight',
    accessibilityHint: "Shows what's still on tonight",
    icon: icon('moon.stars', 'nightlight'),
  },
  {
    key: 'weekend',
    label: 'Weekend',
    accessibilityLabel: 'This Weekend',
    accessibilityHint: "Shows what's on this weekend",
    icon: icon('sun.max', 'weekend'),
  },
  {
    key: 'movies',
    label: 'Movies',
    accessibilityLabel: 'Movies',
    accessibilityHint: 'Shows film screenings and theaters near you',
    icon: icon('film', 'movie'),
  },
  {
    key: 'explore',
    label: 'Places',
    accessibilityLabel: 'Explore places',
    accessibilityHint: 'Shows places near you with something coming up',
    icon: icon('building.2', 'storefront'),
  },
];

/**
 * Object.fromEntries loses the key names, so the cast restores them. It is true only while each
 * key has an entry in the list.
 */
export const FEED_DESTINATION_ICONS = Object.fromEntries(
  FEED_DESTINATIONS.map(({ key, icon }) => [key, icon]),
) as Record<FeedDestinationKey, SymbolNames>;

export const FEED_DESTINATION_GAP = Spacing.two;
/**
 * Four tiles need at least 4 × 64 = 256 points, plus three gaps.
 */
export const FEED_DESTINATION_MIN_WIDTH = 64;
export const FEED_DESTINATION_HEIGHT = 60;
