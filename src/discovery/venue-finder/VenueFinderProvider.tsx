/*
 * Gives the components below it one venue finder, either the one passed in or one built from the
 * device's location and the default repository. It is kept until `finder` changes, so a render
 * alone does not build another.
 */
import { createContext, type ReactNode, use, useMemo } from 'react';

import { createDefaultVenueFinderRepository } from '@/data/venues/venue-finder-repository';
import { createDeviceLocationSource } from '@/discovery/location/device-location-source';
import { createVenueFinder, type VenueFinder } from '@/discovery/venue-finder/venue-finder';

/**
 * Null stands for no provider above, so callers of the hook have to handle it.
 */
const VenueFinderContext = createContext<VenueFinder | null>(null);

export function useVenueFinder(): VenueFinder | null {
  return use(VenueFinderContext);
}

interface VenueFinderProviderProps {
  children: ReactNode;
  finder?: VenueFinder;
}

export function VenueFinderProvider({ children, finder }: VenueFinderProviderProps) {
  const value = useMemo(
    () =>
      finder ??
      createVenueFinder(createDeviceLocationSource(), createDefaultVenueFinderRepository()),
    [finder],
  );
  return <VenueFinderContext value={value}>{children}</VenueFinderContext>;
}
