import { type UsPlaceKind } from '@/discovery/places/discovery-place';
import { packedPlaces } from '@/discovery/places/packed-places';

export interface UsPlace {
  /** Two digits of the state and five of the place, as the census numbers them. */
  id: string;
  name: string;
  kind: UsPlaceKind;
  /** Two letters. */
  state: string;
  latitude: number;
  longitude: number;
  /** Null where no zone is known: `resolvePlaceZone` then finds one. */
  timeZone: string | null;
}

/** What the zone digit of a packed place points to. */
export const US_PLACE_TIME_ZONES: readonly (string | null)[] = [
  null,
  'America/New_York',
  'America/Chicago',
  'America/Denver',
  'America/Phoenix',
  'America/Los_Angeles',
  'America/Anchorage',
  'America/Adak',
  'Pacific/Honolulu',
  'America/Puerto_Rico',
];

/** The first letter of a packed place. */
export const PACKED_KINDS: Readonly<Record<string, UsPlaceKind>> = {
  c: 'city',
  t: 'town',
  v: 'village',
  b: 'borough',
  m: 'municipality',
  w: 'township',
  p: 'community',
};

const DIGIT_ZERO = '0'.charCodeAt(0);
const STATE_ROW = /^#[A-Z]{2}\d\d$/;
/** Kind, zone digit, then latitude, longitude and number of four base-36 digits each, and name. */
const PLACE_ROW = /^[bcmptvw].[\da-z]{12}./s;
const ESCAPE = /~([\da-f]{4})?/g;

/** Degrees times 10,000, counted westward from 60° W and on across the date line. */
function toLongitude(code: number): number {
  const west = code + 600_000;
  return west > 1_800_000 ? (3_600_000 - west) / 10_000 : -west / 10_000;
}

/** Null for a name with a broken escape. */
function toName(text: string): string | null {
  if (!text.includes('~')) return text;
  let broken = false;
  const name = text.replace(ESCAPE, (_, unit?: string) => {
    broken ||= unit === undefined;
    return String.fromCharCode(parseInt(unit ?? '0', 16));
  });
  return broken ? null : name;
}

/** Reads the packed table: a row for each state, followed by the rows of its places. */
export function decodeUsPlaces(text: string, zones: readonly (string | null)[]): UsPlace[] {
  const places: UsPlace[] = [];
  let state = '';
  let stateNumber = '';
  for (const line of text.split('\n')) {
    const row = line.endsWith('\r') ? line.slice(0, -1) : line;
    if (row === '') continue;
    if (row.startsWith('#')) {
      if (!STATE_ROW.test(row)) throw new Error(`Unreadable state row: ${row}`);
      state = row.slice(1, 3);
      stateNumber = row.slice(3);
      continue;
    }
    const timeZone = zones[row.charCodeAt(1) - DIGIT_ZERO];
    const name = toName(row.slice(14));
    if (!state || !PLACE_ROW.test(row) || timeZone === undefined || name === null) {
      throw new Error(`Unreadable place row: ${row}`);
    }
    places.push({
      id: stateNumber + String(parseInt(row.slice(10, 14), 36)).padStart(5, '0'),
      name,
      kind: PACKED_KINDS[row.charAt(0)]!,
      state,
      latitude: parseInt(row.slice(2, 6), 36) / 10_000,
      longitude: toLongitude(parseInt(row.slice(6, 10), 36)),
      timeZone,
    });
  }
  return places;
}

let places: UsPlace[] | undefined;

/** Every place of the country, always in the same list. Read when first asked for. */
export function allUsPlaces(): UsPlace[] {
  places ??= decodeUsPlaces(packedPlaces(), US_PLACE_TIME_ZONES);
  return places;
}
