/*
 * Holds the wording for places: titles, labels for the next event, distances, counts, and the
 * sentences for empty or partial lists. The functions build strings from their arguments alone,
 * and those that mention the search radius share one phrase, so the summary and the empty page
 * describe the same area.
 */
import { counted } from '@/common/counted';
import { isApproximatePlace } from '@/data/events/event-place';
import {
  type DiscoveryOrigin,
  originDistancePhrase,
  originPlaceName,
} from '@/discovery/location/discovery-origin';
import { type ExplorePlace, type PlaceNext } from '@/explore/places/explore-places';

export const WITH_SOMETHING_ON_TITLE = 'Near you with something on';
export const MORE_NEARBY_TITLE = 'More places nearby';
export const ON_NOW_LABEL = 'On now';
export const NEXT_LISTED_LABEL = 'Next listed';
export const EARLIER_TODAY_LABEL = 'Earlier today';

/**
 * Typed over every kind that PlaceNext allows, so a new kind will not compile until it has a label
 * here.
 */
export const NEXT_LABELS: Record<PlaceNext['kind'], string> = {
  'on-now': ON_NOW_LABEL,
  next: NEXT_LISTED_LABEL,
  'earlier-today': EARLIER_TODAY_LABEL,
};

export function distanceLabel({ miles, venue }: ExplorePlace, origin: DiscoveryOrigin): string {
  // Distance from the device itself needs no name, while one measured from a chosen origin says
  // where it starts.
  const ending = origin.source === 'device' ? 'away' : `from ${originPlaceName(origin)}`;
  // Tested before rounding, so 0.4 never reads as "0 mi". From one mile up the number is rounded:
  // 2.5 gives 3, with "About" in front when the venue is approximate.
  if (miles < 1) return `Under 1 mi ${ending}`;
  return `${isApproximatePlace(venue) ? 'About ' : ''}${Math.round(miles)} mi ${ending}`;
}

export function upcomingCountLabel(count: number): string {
  return `${count} upcoming`;
}

export function placeCountLabel(count: number): string {
  return counted(count, 'place');
}

function radiusPhrase(origin: DiscoveryOrigin): string {
  return `within ${origin.radiusMiles} miles of ${originDistancePhrase(origin)}`;
}

export function placesSummary(count: number, origin: DiscoveryOrigin): string {
  return count === 0
    ? `No places yet ${radiusPhrase(origin)}`
    : `${placeCountLabel(count)} with something coming up ${radiusPhrase(origin)}`;
}

export function exploreEmptyTitle(origin: DiscoveryOrigin): string {
  return `No places Saltmere knows about near ${originPlaceName(origin) ?? 'you'} yet`;
}

export function exploreEmptyBody(origin: DiscoveryOrigin): string {
  return `A place shows up here once something is listed there ${radiusPhrase(origin)}, today through the next three months, and Saltmere knows where it is.`;
}

export function unplacedSentence(count: number, more: boolean, origin: DiscoveryOrigin): string {
  // Noun, verb and pronouns are picked together so that they agree. Only 1 takes the singular; 0
  // would take the plural.
  const [events, have, theyArent, them] =
    count === 1 ? ['event', 'has', 'it isn’t', 'it'] : ['events', 'have', 'they aren’t', 'them'];
  return `${count}${more ? ' more' : ''} upcoming ${events} near ${originDistancePhrase(origin)} ${have} no confirmed spot on the map yet, so ${theyArent} listed here. Search finds ${them} by name.`;
}
