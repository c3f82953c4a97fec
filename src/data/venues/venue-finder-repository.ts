/*
 * Finds venues in the Supabase backend, either inside a box of coordinates or by words in their
 * names. Both ways go through one reader, which adds the columns and the kind filter, sends the
 * request and lets a converter turn down a row by answering null. A refused request rejects, while
 * a body that is no list reads as no venues. Without a configuration both ways answer with empty
 * lists.
 */
import { type Point } from '@/common/geography';
import {
  builtInSupabaseEnv,
  readSupabaseConfig,
  type SupabaseConfig,
  type SupabaseEnv,
} from '@/data/backend/backend-config';
import { type HttpClient, platformHttp, sendToBackend } from '@/data/backend/backend-request';
import { nonBlank, readableRows, type Row } from '@/data/backend/row-fields';

export const VENUE_SEARCH_LIMIT = 8;

/** The backend picks them in no order, so in a town with more the nearest may be missing. */
const BOX_ROW_LIMIT = 200;

const COLUMNS = 'id,name,address,city,location_precision,discovery_latitude,discovery_longitude';

export interface VenueBox {
  south: number;
  north: number;
  west: number;
  east: number;
}

export interface VenueChoice {
  id: string;
  name: string;
  address: string | null;
  city: string | null;
}

export interface LocatedVenueChoice extends VenueChoice {
  point: Point;
  /** Otherwise the point is only that of its town. */
  exact: boolean;
}

export interface VenueFinderRepository {
  near(box: VenueBox): Promise<LocatedVenueChoice[]>;
  search(text: string): Promise<VenueChoice[]>;
}

export function createDefaultVenueFinderRepository(
  env: SupabaseEnv = builtInSupabaseEnv(),
): VenueFinderRepository {
  const config = readSupabaseConfig(env);
  return config
    ? createSupabaseVenueFinderRepository(config)
    : { near: async () => [], search: async () => [] };
}

export function createSupabaseVenueFinderRepository(
  config: SupabaseConfig,
  request: HttpClient = platformHttp,
): VenueFinderRepository {
  // Filters are pairs and not an object, because a box names the same column twice, once for each
  // edge.
  async function read<Venue>(filters: [string, string][], toVenue: (row: Row) => Venue | null) {
    // Encoding leaves * as it is, so the wildcards of a search survive, but turns & into %26,
    // which would otherwise begin a new parameter.
    const query = [['select', COLUMNS] as const, ['kind', 'eq.venue'] as const, ...filters]
      .map(([name, value]) => `${name}=${encodeURIComponent(value)}`)
      .join('&');
    const answer = await sendToBackend(config, request, { path: `venues?${query}` });
    if (!answer.ok) throw new Error(`Venue request failed: ${answer.status}`);
    const rows: unknown = await answer.json();
    return Array.isArray(rows) ? readableRows(rows, toVenue) : [];
  }

  return {
    near: ({ south, north, west, east }) =>
      read(
        [
          ['discovery_latitude', `gte.${south.toFixed(3)}`],
          ['discovery_latitude', `lte.${north.toFixed(3)}`],
          ['discovery_longitude', `gte.${west.toFixed(3)}`],
          ['discovery_longitude', `lte.${east.toFixed(3)}`],
          ['limit', String(BOX_ROW_LIMIT)],
        ],
        toLocatedVenueChoice,
      ),

    async search(text) {
      const words = venueSearchWords(text);
      if (words === null) return [];
      // Each space becomes a wildcard: "pier bar" is sent as *pier*bar*, which finds the words in
      // that order with anything between them.
      return read(
        [
          ['name', `ilike.*${words.replaceAll(' ', '*')}*`],
          ['order', 'name.asc'],
          ['limit', String(VENUE_SEARCH_LIMIT)],
        ],
        toVenueChoice,
      );
    },
  };
}

/** Without the characters that mean something in a filter. Null when too little is left. */
export function venueSearchWords(text: string): string | null {
  // A run of other characters becomes one space, so "Bar, *Grill%" gives "Bar Grill", and "!!"
  // gives nothing and thus null. The length is taken after trimming.
  const words = text.replace(/[^\p{L}\p{N}'&-]+/gu, ' ').trim();
  return words.length >= 2 ? words : null;
}

function toVenueChoice(row: Row): VenueChoice | null {
  const id = nonBlank(row.id);
  const name = nonBlank(row.name);
  return id && name ? { id, name, address: nonBlank(row.address), city: nonBlank(row.city) } : null;
}

function toLocatedVenueChoice(row: Row): LocatedVenueChoice | null {
  const venue = toVenueChoice(row);
  const { discovery_latitude: latitude, discovery_longitude: longitude } = row;
  // Tests the type and not the truth of the value, since 0 is a valid coordinate.
  if (!venue || typeof latitude !== 'number' || typeof longitude !== 'number') return null;
  // A missing precision counts as not exact.
  return { ...venue, point: { latitude, longitude }, exact: row.location_precision === 'exact' };
}
