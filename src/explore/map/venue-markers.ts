/*
 * Turns a flat list of events into one marker per venue. Events pass through groupEventsByVenue,
 * and withLiveStates then adds the state at a given moment, so a later moment needs only the
 * second step again. One test, isOnMap, decides both what is grouped and what unplacedEventCount
 * reports, so an event falls on exactly one side.
 */
import { type Instant } from '@/common/zoned-time';
import { compareEventsByStartTime } from '@/data/events/chronology';
import { type Event, type EventVenue } from '@/data/events/event';
import { hasEventPlace } from '@/data/events/event-place';
import { hasExploreableVenue } from '@/event-page/venue-route';
import {
  isLiveNowTier,
  type RepresentativeLiveState,
  representativeLiveState,
} from '@/shell/live-state';

/** A day's events as the map shows them: one marker for each venue. */

export interface VenueGroup {
  venue: EventVenue;
  /** At least one, the earliest first. */
  events: Event[];
}

export interface VenueMarker extends VenueGroup {
  live: RepresentativeLiveState;
}

/** A venue at 0,0 was never located: its pin would be counted, and lie an ocean away. */
function isOnMap(event: Event): event is Event & { venueId: string; venue: EventVenue } {
  // Only both coordinates at zero rule a venue out; one on the equator or the prime meridian
  // stays.
  return hasEventPlace(event) && (event.venue.latitude !== 0 || event.venue.longitude !== 0);
}

export function groupEventsByVenue(events: readonly Event[]): VenueGroup[] {
  const groups = new Map<string, VenueGroup>();
  for (const event of events.filter(isOnMap)) {
    const group = groups.get(event.venueId);
    if (group) group.events.push(event);
    else groups.set(event.venueId, { venue: event.venue, events: [event] });
  }
  // Must run before the groups are ordered, because that comparison takes events[0] as each
  // group's earliest.
  for (const group of groups.values()) group.events.sort(compareEventsByStartTime);
  return [...groups.values()].sort(
    (a, b) =>
      compareEventsByStartTime(a.events[0]!, b.events[0]!) ||
      a.venue.name.localeCompare(b.venue.name),
  );
}

/**
 * The markers are new objects but share their events arrays with the groups, so sorting one in
 * place would alter the other.
 */
export function withLiveStates(groups: readonly VenueGroup[], now: Instant): VenueMarker[] {
  return groups.map((group) => ({ ...group, live: representativeLiveState(group.events, now) }));
}

export function liveNowCount(markers: readonly VenueMarker[]): number {
  return markers.filter(({ live }) => isLiveNowTier(live.tier)).length;
}

export function unplacedEventCount(events: readonly Event[]): number {
  return events.filter((event) => !isOnMap(event)).length;
}

export function previewEvents({ events }: VenueGroup, limit = 3) {
  return { shown: events.slice(0, limit), hiddenCount: Math.max(0, events.length - limit) };
}

export function hasPlacePage({ events }: VenueGroup): boolean {
  // `every` is true of an empty list, so the length check is what denies a page to a venue without
  // events.
  return events.length > 0 && events.every(hasExploreableVenue);
}
