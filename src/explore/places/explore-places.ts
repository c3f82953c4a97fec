/*
 * Folds a flat list of events into places, each with its distance and its own upcoming events,
 * then splits the places by whether something falls within the given days. One distance order
 * serves the builder, the joined list and the town groups. The caller's arrays are not reordered:
 * sorting is done on arrays made here or on copies.
 */
import { type DiscoveryArea, distanceMiles, isWithinArea } from '@/common/geography';
import { type Instant } from '@/common/zoned-time';
import { compareListedEvents } from '@/data/events/chronology';
import { daysWithEvents, type DiscoveryDay } from '@/data/events/day-windows';
import { type Event, type EventVenue } from '@/data/events/event';
import { hasEventPlace, localityText } from '@/data/events/event-place';
import { hasExploreableVenue } from '@/event-page/venue-route';
import { getEventLiveState, isActive, isUpcomingOrCurrent } from '@/shell/live-state';

/** Upcoming events, turned into the places where they are. */

export interface ExplorePlace {
  venue: EventVenue;
  /** From the centre of the area. */
  miles: number;
  /** At least one, the earliest first. */
  upcoming: Event[];
  /**
   * True when at least one upcoming event falls in the days handed to the builder, so the span is
   * whatever that list covers.
   */
  thisWeek: boolean;
}

export interface ExplorePlaces {
  withSomethingOn: ExplorePlace[];
  moreNearby: ExplorePlace[];
  /** Events that name only a town, or a place without a spot on the map. */
  unplacedCount: number;
}

export interface TownGroup {
  key: string;
  name: string;
  places: ExplorePlace[];
}

export interface PlaceNext {
  event: Event;
  kind: 'on-now' | 'next' | 'earlier-today';
}

interface PlacesInput {
  events: readonly Event[];
  days: readonly DiscoveryDay[];
  area: DiscoveryArea;
  now: Instant;
}

export function buildExplorePlaces({ events, days, area, now }: PlacesInput): ExplorePlaces {
  const taken = new Set<string>();
  const byVenue = new Map<string, Pick<ExplorePlace, 'venue' | 'upcoming'>>();
  let unplacedCount = 0;
  for (const event of events) {
    // The first copy of an id counts. An event that is over is skipped before its id is recorded,
    // so a later copy that is still ahead can get in.
    if (taken.has(event.id) || !isUpcomingOrCurrent(event, now)) continue;
    taken.add(event.id);
    // Only events without a place are counted. One that has a place but lies outside the area, or
    // fails the venue check, is dropped uncounted.
    if (!hasEventPlace(event)) {
      unplacedCount += 1;
    } else if (hasExploreableVenue(event) && isWithinArea(event.venue, area)) {
      // Ids that differ only in case make one place. The first event's venue is kept, so its name
      // and position stand for all of them.
      const key = event.venueId.toLowerCase();
      const place = byVenue.get(key);
      if (place) place.upcoming.push(event);
      else byVenue.set(key, { venue: event.venue, upcoming: [event] });
    }
  }
  const places = Array.from(byVenue.values(), ({ venue, upcoming }) => ({
    venue,
    miles: distanceMiles(area, venue),
    upcoming: upcoming.sort(compareListedEvents),
    thisWeek: daysWithEvents(days, upcoming).size > 0,
  })).sort(compareByDistance);
  return {
    withSomethingOn: places.filter(({ thisWeek }) => thisWeek),
    moreNearby: places.filter(({ thisWeek }) => !thisWeek),
    unplacedCount,
  };
}

export function compareByDistance(a: ExplorePlace, b: ExplorePlace): number {
  // A zero falls through to the next test: places at the same distance go by name, and then by id,
  // so the result does not hang on the order of the input.
  return (
    a.miles - b.miles ||
    a.venue.name.localeCompare(b.venue.name) ||
    (a.venue.id < b.venue.id ? -1 : Number(a.venue.id > b.venue.id))
  );
}

export function allExplorePlaces({ withSomethingOn, moreNearby }: ExplorePlaces): ExplorePlace[] {
  // Each list is sorted already, but joining them breaks the order, so the new array is sorted
  // again.
  return [...withSomethingOn, ...moreNearby].sort(compareByDistance);
}

/** The town with the nearest place comes first. */
export function groupByTown(places: readonly ExplorePlace[]): TownGroup[] {
  const towns = new Map<string, TownGroup>();
  // A Map keeps the order of insertion, so walking nearest first settles the order of the towns,
  // the order within each town, and whose spelling names it.
  for (const place of [...places].sort(compareByDistance)) {
    const { city, state } = place.venue;
    // The state keeps towns of the same name apart. " Biloxi " and "BILOXI" in MS both give
    // "biloxi|ms".
    const key = `${city.trim()}|${state.trim()}`.toLowerCase();
    const town = towns.get(key);
    if (town) town.places.push(place);
    else towns.set(key, { key, name: localityText({ name: city, state }), places: [place] });
  }
  return [...towns.values()];
}

/**
 * Needs a list that is not empty and runs earliest first: find takes the first match, and the last
 * resort reads the first element.
 */
export function nextAtPlace(upcoming: readonly Event[], now: Instant): PlaceNext {
  const onNow = upcoming.find((event) => isActive(getEventLiveState(event, now)));
  if (onNow) return { event: onNow, kind: 'on-now' };
  const next = upcoming.find((event) => getEventLiveState(event, now).status !== 'started');
  // The last case is reached when everything has started and nothing is active, such as a market
  // from 08:00 looked at in the afternoon.
  return next ? { event: next, kind: 'next' } : { event: upcoming[0]!, kind: 'earlier-today' };
}
