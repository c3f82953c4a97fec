/*
 * Turns the gazetteer's text into a module with one long string: a row per place, under a header
 * row for each state. The text is read once and parsed twice, for the county parts that feed the
 * zone finder and for the places. Sorting has to come before the rows are made, since a header is
 * written wherever the state changes.
 */
import { writeFileSync } from 'node:fs';

import { isIncorporated } from '@/discovery/places/discovery-place';
import { PACKED_KINDS, US_PLACE_TIME_ZONES } from '@/discovery/places/us-places';

import {
  type GazetteerPlace,
  parseCountyParts,
  parseGazetteer,
  readGazetteerText,
} from './gazetteer';
import { createZoneFinder } from './us-zones';

/** Makes the packed table of every place of the country. */
const text = readGazetteerText();
const zoneOf = createZoneFinder(parseCountyParts(text));

function base36(value: number): string {
  const digits = value.toString(36).padStart(4, '0');
  // A negative number can still be four characters long, as -5 is after padding (00-5), so the
  // sign is checked apart from the length.
  if (value < 0 || digits.length > 4) throw new Error(`Out of range: ${value}`);
  return digits;
}

const kindLetters = new Map(Object.entries(PACKED_KINDS).map(([letter, kind]) => [kind, letter]));

function pack(place: GazetteerPlace): string {
  // Ten-thousandths of a degree west: 89° W gives 890,000, and less 600,000 it is 290,000. 173° E
  // gives -1,730,000, is carried round to 1,870,000 and ends as 1,270,000, which four base-36
  // digits (up to 1,679,615) still hold.
  const west = Math.round(-place.longitude * 10_000);
  return [
    kindLetters.get(place.kind),
    US_PLACE_TIME_ZONES.indexOf(zoneOf(place)),
    base36(Math.round(place.latitude * 10_000)),
    base36((west < 0 ? west + 3_600_000 : west) - 600_000),
    base36(Number(place.id.slice(2))),
    place.name.replace(/[^ -}]/g, (unit) => `~${unit.charCodeAt(0).toString(16).padStart(4, '0')}`),
  ].join('');
}

const stateRow = ({ state, id }: GazetteerPlace) => `#${state}${id.slice(0, 2)}`;

/** Within its state, much as the search sorts them, which saves it most of the work. */
const sortKey = (place: GazetteerPlace) =>
  stateRow(place) + (isIncorporated(place.kind) ? '0' : '1') + place.name.toLowerCase();

const places = parseGazetteer(text).sort((a, b) => (sortKey(a) < sortKey(b) ? -1 : 1));
const rows = places.flatMap((place, index) => {
  const isFirst = index === 0 || stateRow(place) !== stateRow(places[index - 1]!);
  return isFirst ? [stateRow(place), pack(place)] : [pack(place)];
});

writeFileSync(
  'src/discovery/places/generated/us-places-packed.ts',
  `/**
 * Every place of the U.S. Census Bureau's gazetteer, as \`decodeUsPlaces\` reads it.
 * Made by \`npx tsx scripts/make-us-places.ts\`.
 */
export const US_PLACES_PACKED = \`
${rows.join('\n')}
\`;
`,
);
