/*
 * Builds the map's phrases: labels for pins and halos, the summary of a day and the note on events
 * without a place. Each function depends only on its arguments, and pinLabel reuses
 * eventCountLabel so that counts read the same wherever they appear.
 */
import { counted } from '@/common/counted';
import { type EventVenue } from '@/data/events/event';
import { isApproximatePlace } from '@/data/events/event-place';
import {
  type CategorySelection,
  categorySelectionLabel,
  isAllCategories,
  isNoCategories,
} from '@/discovery/categories';
import { type LiveTier } from '@/shell/live-state';

export const MAP_UNAVAILABLE = 'The map can’t be shown on this device.';

export function eventCountLabel(count: number): string {
  return counted(count, 'event');
}

export function pinLabel(venue: EventVenue, eventCount: number): string {
  const approximate = isApproximatePlace(venue) ? ', approximate area' : '';
  return `${venue.name}${approximate}, ${eventCountLabel(eventCount)}`;
}

export function haloLabel(venue: EventVenue, tier: LiveTier): string {
  // Tiers other than live are worded from their own keys, so "ending-soon" reads "ending soon";
  // renaming a key changes the label.
  return `${venue.name}, ${tier === 'live' ? 'live now' : tier.replace('-', ' ')}`;
}

export function mapSummary(
  venueCount: number,
  dayLabel: string,
  categories: CategorySelection,
  liveCount = 0,
  unplacedCount = 0,
): string {
  // Tested before the counts, since with no category selected an empty map says nothing about the
  // day.
  if (isNoCategories(categories)) return 'No categories selected.';
  const what = categorySelectionLabel(categories);
  if (venueCount === 0) {
    // Matching events exist here but have no position, so "Nothing" would be untrue.
    if (unplacedCount > 0) return `No mapped ${what} for ${dayLabel}`;
    return `${isAllCategories(categories) ? 'Nothing' : `No ${what}`} on the map for ${dayLabel} yet.`;
  }
  const venues = counted(venueCount, 'venue');
  return `${venues} with ${what} · ${dayLabel}${liveCount > 0 ? ` · ${liveCount} live now` : ''}`;
}

export function unplacedNote(unplacedCount: number, venueCount: number): string | null {
  if (unplacedCount === 0) return null;
  // "More" makes sense only beside venues that are already on the map.
  const more = venueCount > 0 ? ' more' : '';
  const has = unplacedCount === 1 ? 'has' : 'have';
  return `${unplacedCount}${more} on the list ${has} no confirmed place yet`;
}
