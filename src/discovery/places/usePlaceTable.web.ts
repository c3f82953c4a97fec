import { useKeyedLoad } from '@/common/hooks/useKeyedLoad';
import { fetchPackedPlaces } from '@/discovery/places/packed-places';
import { type PlaceTable } from '@/discovery/places/usePlaceTable';

/** Whether places can be searched yet. The browser fetches the table once it is wanted. */
export function usePlaceTable(wanted: boolean): PlaceTable {
  const { loading, failed, reload } = useKeyedLoad({
    key: wanted ? 'us-places' : null,
    read: fetchPackedPlaces,
  });
  const settled = failed ? 'failed' : 'ready';
  return { status: wanted && !loading ? settled : 'loading', retry: reload };
}
