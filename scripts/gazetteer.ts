import { readFileSync } from 'node:fs';
import { gunzipSync } from 'node:zlib';

import { type UsPlaceKind } from '@/discovery/places/discovery-place';

/**
 * The Census Bureau's gazetteer of places (public domain), as Debian's package `weather-util-data`
 * carries it. Only the generators read it: the files they make are committed.
 */
const GAZETTEER_FILE = '/usr/share/weather-util/places.gz';

export interface GazetteerPlace {
  /** Two digits of the state and five of the place. */
  id: string;
  name: string;
  kind: UsPlaceKind;
  state: string;
  /** Degrees with four decimals: some ten metres. */
  latitude: number;
  longitude: number;
}

/** Endings of the official names, longest first. Whatever has none of them is a city. */
const ENDINGS: readonly (readonly [RegExp, UsPlaceKind])[] = [
  [/ (CDP|comunidad|zona urbana)$/, 'community'],
  [/ city and borough$/, 'city'],
  [/ (metro )?township$/, 'township'],
  [/ (unified|consolidated|metro|metropolitan) government( \(balance\))?$/, 'city'],
  [/( city)?( \(balance\))$/, 'city'],
  [/ (city|urban county|corporation)$/, 'city'],
  [/ town$/, 'town'],
  [/ village$/, 'village'],
  [/ borough$/, 'borough'],
  [/ municipality$/, 'municipality'],
];

function nameAndKind(official: string): { name: string; kind: UsPlaceKind } {
  const [ending, kind] = ENDINGS.find(([pattern]) => pattern.test(official)) ?? [/$/, 'city'];
  return { name: official.replace(ending, ''), kind };
}

const toDegrees = (radians: string) =>
  Math.round(((Number(radians) * 180) / Math.PI) * 10_000) / 10_000;

/** Sections with seven digits are places; counties, their parts and others have more or fewer. */
const PLACE_SECTION =
  /^\[fips(\d{7})\]\ncentroid = \((-?[\d.]+), (-?[\d.]+)\)\ndescription = (.+), ([A-Z]{2})$/gm;

export function parseGazetteer(text: string): GazetteerPlace[] {
  return Array.from(
    text.matchAll(PLACE_SECTION),
    ([, id, latitude, longitude, official, state]) => ({
      id: id!,
      ...nameAndKind(official!),
      state: state!,
      latitude: toDegrees(latitude!),
      longitude: toDegrees(longitude!),
    }),
  );
}

/** A township or another part of a county. */
export interface CountyPart {
  state: string;
  /** Without the word "County". */
  county: string;
  latitude: number;
  longitude: number;
}

/** Counties have five digits, their parts another five. */
const COUNTY_SECTION = /^\[fips(\d{5})\]\n.+\ndescription = (.+?)(?: County)?, [A-Z]{2}$/gm;
const COUNTY_PART_SECTION =
  /^\[fips(\d{5})\d{5}\]\ncentroid = \((-?[\d.]+), (-?[\d.]+)\)\ndescription = .+, ([A-Z]{2})$/gm;

export function parseCountyParts(text: string): CountyPart[] {
  const counties = new Map(
    Array.from(text.matchAll(COUNTY_SECTION), ([, id, name]) => [id, name!]),
  );
  return Array.from(text.matchAll(COUNTY_PART_SECTION), ([, id, latitude, longitude, state]) => ({
    state: state!,
    county: counties.get(id)!,
    latitude: toDegrees(latitude!),
    longitude: toDegrees(longitude!),
  }));
}

export function readGazetteerText(): string {
  return gunzipSync(readFileSync(GAZETTEER_FILE)).toString('utf8');
}

export function readGazetteer(): GazetteerPlace[] {
  return parseGazetteer(readGazetteerText());
}
