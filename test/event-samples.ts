/*
 * Gives tests one event in two shapes: as the app holds it and as the backend's row. Both builders
 * start from the same venue and the same defaults, then lay the caller's changes over them.
 */
import { type Event, type EventVenue } from '@/data/events/event';
import { type EventRow, type VenueRow } from '@/data/events/to-event';

/** Plain events for tests and measurements: each says only what matters to it. */

export const sampleVenue: EventVenue = {
  id: '10000000-0000-4000-8000-000000000001',
  slug: 'long-pier-hall',
  name: 'Long Pier Hall',
  address: '14 Pier Road',
  city: 'Gulfport',
  state: 'MS',
  latitude: 30.3661,
  longitude: -89.0934,
};

/**
 * Spread from `sampleVenue`, so that the row and the converted venue cannot drift apart in id,
 * name or place.
 */
const sampleVenueRow: VenueRow = {
  ...sampleVenue,
  photo_url: null,
  logo_url: null,
  kind: 'venue',
  location_precision: 'exact',
};

/**
 * The changes are laid over one level deep: a new `venue` replaces the whole venue, and `venueId`
 * must then be changed along with it.
 */
export function sampleEvent(changes: Partial<Event> = {}): Event {
  return {
    id: '00000000-0000-4000-8000-000000000001',
    title: 'Low Tide Brass',
    category: 'live-music',
    categories: ['live-music'],
    startTime: '2026-03-06T19:00:00-06:00',
    tags: [],
    venueId: sampleVenue.id,
    venue: sampleVenue,
    ...changes,
  };
}

export function sampleEventRow(changes: Partial<EventRow> = {}): EventRow {
  // `starts_at` is the same instant as the `startTime` of `sampleEvent`: 19:00 on March 6 at six
  // hours behind UTC is 01:00 UTC on March 7.
  return {
    id: '00000000-0000-4000-8000-000000000001',
    venue_id: sampleVenue.id,
    title: 'Low Tide Brass',
    description: null,
    category: 'live-music',
    categories: ['live-music'],
    starts_at: '2026-03-07T01:00:00+00:00',
    start_time_known: true,
    time_zone: null,
    local_date: null,
    time_qualifier: null,
    origin: null,
    ends_at: null,
    deal_summary: null,
    price_or_cover: null,
    image_url: null,
    image_aspect: null,
    image_card_url: null,
    image_detail_url: null,
    deck_image_url: null,
    deck_image_aspect: null,
    deck_image_role: null,
    source_url: null,
    source_title: null,
    source_captured_at: null,
    awaiting_confirmation_at: null,
    community_start: null,
    ticket_url: null,
    tags: [],
    publication_basis: null,
    social_posted_by: null,
    community_evidence: null,
    community_contributor_link: null,
    venue: sampleVenueRow,
    business: null,
    locality: null,
    ...changes,
  };
}
