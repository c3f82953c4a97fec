/*
 * Lists where an event's details come from. sourcesOf appends the candidates in a fixed order,
 * Beacon, then social post or venue, then tickets, then listing, and the first one found becomes
 * the primary source. An unknown event id gives an empty list rather than an error.
 */
import { type Feature, forEveryone, type State } from '../feature';
import { postedByName } from './beacons/beacon-credit';
import { type EventRow, findEvent } from './events';
import { venues } from './places';

interface Source {
  label: string;
  name: string;
  url: string | null;
  kind: 'venue' | 'organizer' | 'social' | 'ticketing' | 'listing' | 'community-beacon';
  is_primary: boolean;
}

function sourcesOf(state: State, event: EventRow): Source[] {
  const found: Omit<Source, 'is_primary'>[] = [];
  const venue = state.rows(venues).find(({ id }) => id === event.venue_id);
  if (event.posted_by) {
    const name = postedByName(state, event.posted_by) ?? 'A Saltmere member';
    found.push({ label: 'Beacon', name, url: null, kind: 'community-beacon' });
  }
  // A social post takes the place of the venue here, since both would link to the same source_url.
  if (event.social_posted_by) {
    const name = event.social_posted_by;
    found.push({ label: 'Social post', name, url: event.source_url, kind: 'social' });
  } else if (venue?.website) {
    found.push({ label: 'Venue', name: venue.name, url: event.source_url, kind: 'venue' });
  }
  if (event.ticket_url) {
    const name = new URL(event.ticket_url).hostname.replace(/^www\./, '');
    found.push({ label: 'Tickets', name, url: event.ticket_url, kind: 'ticketing' });
  }
  if (event.flyer && venue) {
    const url = `https://coast-calendar.example/${venue.slug}`;
    found.push({ label: 'Listing', name: 'Coast Calendar', url, kind: 'listing' });
  }
  return found.map((source, turn) => ({ ...source, is_primary: turn === 0 }));
}

export const eventSources: Feature = {
  functions: {
    event_sources: forEveryone({ event: 'uuid' }, (given, call) => {
      const event = findEvent(call, given.event);
      return event ? sourcesOf(call, event) : [];
    }),
  },
};
