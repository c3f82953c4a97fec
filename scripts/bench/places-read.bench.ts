/*
 * Times decoding the packed places and searching them for a single match, against JSON.parse of
 * the same places. It sets no aim, so the two are only compared.
 */
import { packedPlaces } from '@/discovery/places/packed-places';
import { searchPlaces } from '@/discovery/places/place-search';
import { allUsPlaces, decodeUsPlaces, US_PLACE_TIME_ZONES } from '@/discovery/places/us-places';

import { type Measurement } from './measure';

/**
 * Serialised once at load, so that the reference pays for parsing alone.
 */
const json = JSON.stringify(allUsPlaces());

export const measurement: Measurement = {
  name: 'Reading all U.S. places, up to the first one found',
  run: () => searchPlaces('g', 1, decodeUsPlaces(packedPlaces(), US_PLACE_TIME_ZONES)),
  reference: { name: 'parsing them from JSON', run: () => JSON.parse(json) },
};
