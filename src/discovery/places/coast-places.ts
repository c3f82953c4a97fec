import { SALTMERE_TIME_ZONE } from '@/common/zoned-time';
import { type DiscoveryPlace, usPlaceLabel } from '@/discovery/places/discovery-place';
import { MISSISSIPPI_PLACES } from '@/discovery/places/generated/mississippi-places';

/** The places of the coast's state, which name a point near them. */
export const PLACES: readonly DiscoveryPlace[] = MISSISSIPPI_PLACES.map(
  ([name, kind, latitude, longitude]) => ({
    name,
    kind,
    latitude,
    longitude,
    label: usPlaceLabel({ name, state: 'MS' }),
    timeZone: SALTMERE_TIME_ZONE,
  }),
);
