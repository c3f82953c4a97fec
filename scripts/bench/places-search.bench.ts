/*
 * Times the place search over texts as they grow letter by letter, against a plain substring test
 * of the same texts. Both sides go through the whole list in one run, and count brings the result
 * back to one letter.
 */
import { normalizeSearchText } from '@/common/search-text';
import { PLACE_RESULT_LIMIT, searchPlaces } from '@/discovery/places/place-search';
import { allUsPlaces } from '@/discovery/places/us-places';

import { type Measurement } from './measure';

const places = allUsPlaces();
/**
 * Folded before any timing, so the reference normalizes only the query, once for each text.
 */
const folded = places.map(({ name }) => normalizeSearchText(name));

/** Fifty names from all over the country, as they stand in the field after each letter. */
const typed = Array.from(
  { length: 50 },
  (_, index) => places[Math.floor((index * places.length) / 50)]!.name,
).flatMap((name) => Array.from(name, (_, end) => name.slice(0, end + 1)));

export const measurement: Measurement = {
  name: 'A letter typed into the search for places',
  run: () => typed.map((text) => searchPlaces(text, PLACE_RESULT_LIMIT + 1)),
  count: typed.length,
  reference: {
    name: 'testing every name with includes',
    run: () =>
      typed.map((text) => {
        const query = normalizeSearchText(text);
        return folded.filter((name) => name.includes(query));
      }),
  },
  aim: 1,
};
