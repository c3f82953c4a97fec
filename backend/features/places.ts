/*
 * Holds the towns and venues that events take place in, and fills both tables from the program. A
 * venue has two positions: the one on the map, which may be missing, and the one for searches,
 * which falls back to its town's. addStatedVenue makes venues from a mere name while the program
 * runs, under the same rule. Towns and venues of the program get ids derived from their slugs,
 * whereas a stated venue gets a random one.
 */
import { randomUUID } from 'node:crypto';

import { type Feature, type State, type Table } from '../feature';
import { ids } from '../ids';
import { LOCALITIES, VENUES } from '../program/places';

/**
 * The anchor is the point that stands for the whole town. A venue with no position of its own is
 * searched for there.
 */
export interface LocalityRow {
  id: string;
  name: string;
  state: string;
  anchor_latitude: number;
  anchor_longitude: number;
}

export const localities: Table<LocalityRow> = {
  name: 'localities',
  columns: {
    id: 'uuid',
    name: 'text',
    state: 'text',
    anchor_latitude: 'number',
    anchor_longitude: 'number',
  },
  key: ['id'],
  readers: 'everyone',
};

export interface VenueRow {
  /**
   * Derived from the slug for a venue of the program and random for a stated one.
   */
  id: string;
  slug: string;
  name: string;
  address: string | null;
  city: string;
  state: string;
  /** Absent until somebody has found the place on a map. */
  latitude: number | null;
  /**
   * Set or null together with the latitude: seeding takes both from one pair, and a stated venue
   * has neither.
   */
  longitude: number | null;
  /** Where the place counts for a search by area: near enough, and never absent. */
  discovery_latitude: number;
  discovery_longitude: number;
  photo_url: string | null;
  logo_url: string | null;
  kind: 'venue' | 'address' | 'area';
  /**
   * Seeding calls an area approximate and all else exact. A stated venue is approximate, since
   * only its town is known.
   */
  location_precision: 'exact' | 'approximate';
  website: string | null;
  published: boolean;
}

export const venues: Table<VenueRow> = {
  name: 'venues',
  columns: {
    id: 'uuid',
    slug: 'text',
    name: 'text',
    address: 'text',
    city: 'text',
    state: 'text',
    latitude: 'number',
    longitude: 'number',
    discovery_latitude: 'number',
    discovery_longitude: 'number',
    photo_url: 'text',
    logo_url: 'text',
    kind: 'text',
    location_precision: 'text',
  },
  key: ['id'],
  readers: 'everyone',
  // Decides by the venue alone who gets to see it: an unpublished one is hidden whoever asks.
  sees: (venue) => venue.published,
};

/** A place that somebody names. It counts for its town, and is not on the map. */
export function addStatedVenue(
  state: State,
  name: string,
  town: LocalityRow,
  address: string | null = null,
): VenueRow {
  // The id serves as the slug too, so two places that were given the same name still have
  // different slugs.
  const id = randomUUID();
  const stated: VenueRow = {
    id,
    slug: id,
    name,
    address,
    city: town.name,
    state: town.state,
    latitude: null,
    longitude: null,
    discovery_latitude: town.anchor_latitude,
    discovery_longitude: town.anchor_longitude,
    photo_url: null,
    logo_url: null,
    kind: 'address',
    location_precision: 'approximate',
    website: null,
    published: true,
  };
  // No earlier venue of that name is looked for, so naming a place twice makes two rows.
  state.rows(venues).push(stated);
  return stated;
}

export const places: Feature = {
  tables: [localities, venues],
  seed(state) {
    // The town's own `state` is renamed to `within`, because `state` here is the store that the
    // rows go into. The pair `at` is latitude first, then longitude.
    for (const [slug, { name, state: within, at }] of Object.entries(LOCALITIES)) {
      state.rows(localities).push({
        id: ids.locality(slug),
        name,
        state: within,
        anchor_latitude: at[0],
        anchor_longitude: at[1],
      });
    }
    for (const [slug, venue] of Object.entries(VENUES)) {
      // Each venue has to name a key of LOCALITIES; with any other town, seeding stops with an
      // error at the first use of `town`.
      const town = LOCALITIES[venue.town]!;
      const pictures = `${state.origin}/pictures`;
      // A venue without `at` gets null on the map and its town's pair for searches. lostLogo gives
      // a logo address even where there is no logo, and draw in pictures.ts answers such an
      // address with 404. A venue is published unless the program says otherwise.
      state.rows(venues).push({
        id: ids.venue(slug),
        slug,
        name: venue.name,
        address: venue.address ?? null,
        city: town.name,
        state: town.state,
        latitude: venue.at?.[0] ?? null,
        longitude: venue.at?.[1] ?? null,
        discovery_latitude: (venue.at ?? town.at)[0],
        discovery_longitude: (venue.at ?? town.at)[1],
        photo_url: venue.photo ? `${pictures}/venues/${slug}.png` : null,
        logo_url: venue.logo || venue.lostLogo ? `${pictures}/logos/${slug}.png` : null,
        kind: venue.kind ?? 'venue',
        location_precision: venue.kind === 'area' ? 'approximate' : 'exact',
        website: venue.website ? `https://${slug}.example` : null,
        published: venue.published ?? true,
      });
    }
  },
};
