/*
 * Loads the recommendation for a venue, keyed by repository and venue id, and hands it on only
 * when it names that same venue.
 */
import { useMemo } from 'react';

import { useKeyedLoad } from '@/common/hooks/useKeyedLoad';
import { type NearbyRecommendation } from '@/data/events/nearby/nearby-recommendation';
import {
  createDefaultNearbyRepository,
  type NearbyRepository,
} from '@/data/events/nearby/nearby-repository';

const createFromSettings = () => createDefaultNearbyRepository();

/** Nothing until it is known, or when there is none. */
export function useNearbyRecommendation(
  venueId: string | null,
  createRepository: () => NearbyRepository = createFromSettings,
): NearbyRecommendation | null {
  // The factory must keep its identity between renders; a new function each time would mean a new
  // repository and a new owner for the load.
  const repository = useMemo(() => createRepository(), [createRepository]);
  const { value } = useKeyedLoad(
    { owner: repository, key: venueId, read: () => repository.findForVenue(venueId!) },
    { newKey: 'clear' },
  );
  return value && value.venueId === venueId ? value : null;
}
