/*
 * Gathers the ways to reach an event's venue into one offer: a directions address, ride links, or
 * both. Rides need an exact destination, so that is worked out first and the links are built from
 * it, while directions can stand without one. Callers that just need a yes or no run the same
 * steps and test the result for null.
 */
import { type Instant } from '@/common/zoned-time';
import { type Event } from '@/data/events/event';
import {
  directionsSearchesUnreviewedVenue,
  directionsUrlOf,
} from '@/event-page/get-there/directions';
import {
  lyftLinks,
  type RideChoice,
  type RideDestination,
  rideDestinationOf,
  uberLinks,
} from '@/event-page/get-there/rides';
import { isUpcomingOrCurrent } from '@/shell/live-state';

export interface GetThereOffer {
  placeName: string;
  directions: string | null;
  /** The directions look for the venue by its words. */
  searched: boolean;
  destination: RideDestination | null;
  rides: RideChoice[];
}

function rideChoices(destination: RideDestination): RideChoice[] {
  // A provider whose links come back null is left out of the list, which may end up empty.
  const uber = uberLinks(destination);
  const lyft = lyftLinks(destination);
  return [
    ...(uber ? [{ provider: 'Uber', links: uber } as const] : []),
    ...(lyft ? [{ provider: 'Lyft', links: lyft } as const] : []),
  ];
}

/** The ways to an event's venue. With a time given, nothing once the event is over. */
export function getThereOffer(event: Event, now?: Instant): GetThereOffer | null {
  // Without `now` the event's time is not checked, so a past event can still get an offer.
  if (now !== undefined && !isUpcomingOrCurrent(event, now)) return null;
  const directions = directionsUrlOf(event);
  const destination = rideDestinationOf(event);
  const rides = destination ? rideChoices(destination) : [];
  // One way is enough: directions without rides, or a single ride without directions.
  if (!event.venue || (!directions && rides.length === 0)) return null;
  return {
    placeName: event.venue.name,
    directions,
    searched: directionsSearchesUnreviewedVenue(event),
    destination,
    rides,
  };
}

export function hasGetThere(event: Event, now?: Instant): boolean {
  return getThereOffer(event, now) !== null;
}
