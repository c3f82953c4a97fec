import { useEffect, useState, useSyncExternalStore } from 'react';

import { createListeners } from '@/common/listeners';
import {
  addRecentPlace,
  type RecentPlace,
  type RecentPlacesStore,
  withoutRepeats,
} from '@/discovery/area-chooser/recent-places';
import { type UsPlace } from '@/discovery/places/us-places';

export interface RecentPlaces {
  places: readonly RecentPlace[];
  remember: (place: UsPlace | RecentPlace, twin?: boolean) => void;
  clear: () => void;
}

/**
 * Holds the list of one chooser. What is stored is only written over once it has been read, so
 * that a phone that fails to read it once does not lose it.
 */
function createHolder(store: RecentPlacesStore) {
  let places: readonly RecentPlace[] = [];
  let stored: 'unread' | 'reading' | 'known' = 'unread';
  const listeners = createListeners();

  function show(next: readonly RecentPlace[]) {
    places = next;
    listeners.notify();
  }

  function save() {
    store.save(places).catch(() => {});
  }

  async function read() {
    if (stored !== 'unread') return;
    stored = 'reading';
    const found = await store.load().catch(() => null);
    // Cleared meanwhile: what was found is gone.
    if (stored !== 'reading') return;
    stored = found ? 'known' : 'unread';
    if (!found) return;
    const hasNew = places.length > 0;
    show(withoutRepeats([...places, ...found]));
    if (hasNew) save();
  }

  return {
    getPlaces: () => places,
    subscribe: listeners.subscribe,
    read,
    remember(place: UsPlace | RecentPlace, twin?: boolean) {
      show(addRecentPlace(places, place, twin));
      if (stored === 'known') save();
      else read();
    },
    clear() {
      stored = 'known';
      show([]);
      store.clear().catch(() => {});
    },
  };
}

/** The recent places of one chooser, read when it first becomes active. */
export function useRecentPlaces(store: RecentPlacesStore, active: boolean): RecentPlaces {
  const [holder] = useState(() => createHolder(store));
  const places = useSyncExternalStore(holder.subscribe, holder.getPlaces, holder.getPlaces);
  useEffect(() => {
    if (active) holder.read();
  }, [active, holder]);
  return { places, remember: holder.remember, clear: holder.clear };
}
