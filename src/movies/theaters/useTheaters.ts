import { useDiscoverySession } from '@/discovery/DiscoverySession';
import { originDistancePhrase, originPlaceName } from '@/discovery/location/discovery-origin';
import { orderTheaters } from '@/movies/theaters/theater-order';
import { MOVIE_THEATERS } from '@/movies/theaters/theater-table';

/** All cinemas in their order for the session's area, with the words for where that is. */
export function useTheaters() {
  const { area, origin } = useDiscoverySession();
  const ordered = orderTheaters(MOVIE_THEATERS, area);
  return {
    ordered,
    radiusMiles: area?.radiusMiles ?? null,
    from: origin && originDistancePhrase(origin),
    placeName: origin && originPlaceName(origin),
  };
}
