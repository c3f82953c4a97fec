import { isWorthSearching, useTypedSearch } from '@/common/hooks/useTypedSearch';
import { type VenueChoice } from '@/data/venues/venue-finder-repository';
import { type VenueFinder } from '@/discovery/venue-finder/venue-finder';

/** The venues that a name being typed may mean. The last ones found stay until the next are. */
export function useVenueSearch(finder: VenueFinder | null, text: string): VenueChoice[] {
  const found = useTypedSearch(finder, text, (venues) => venues.search(text));
  return finder && isWorthSearching(text) ? found : [];
}
