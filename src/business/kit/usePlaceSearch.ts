import { useTypedSearch } from '@/common/hooks/useTypedSearch';
import { type BusinessPlaceMatch } from '@/data/business/business-records';
import { type BusinessRepository } from '@/data/business/business-repository';

/** A query that is too short asks nothing, and leaves the last matches. */
export function usePlaceSearch(
  repository: BusinessRepository,
  query: string,
): BusinessPlaceMatch[] {
  return useTypedSearch(repository, query, async () => {
    const found = await repository.searchPlaces(query);
    return found.ok ? found.value : [];
  });
}
