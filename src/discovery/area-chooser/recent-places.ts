import { isValidPoint } from '@/common/geography';
import { isTimeZoneName } from '@/common/zoned-time';
import { isUsPlaceKind } from '@/discovery/places/discovery-place';
import { type UsPlace } from '@/discovery/places/us-places';
import { isUsStateCode } from '@/discovery/places/us-states';
import { phoneStorage } from '@/platform/storage/storage';

export const RECENT_PLACES_LIMIT = 5;
export const RECENT_PLACES_STORAGE_KEY = 'saltmere.recent-places.v1';

/** A place picked before. It keeps its mark as a twin, which its short list could not tell. */
export interface RecentPlace extends UsPlace {
  twin: boolean;
}

/** Keeps the list across launches, newest first. It belongs to the phone, not to a member. */
export interface RecentPlacesStore {
  /** Rejects when the phone could not read, which is not the same as finding nothing. */
  load(): Promise<RecentPlace[]>;
  save(places: readonly RecentPlace[]): Promise<void>;
  clear(): Promise<void>;
}

export function readRecentPlace(value: unknown): RecentPlace | null {
  if (!isValidPoint(value)) return null;
  const { latitude, longitude } = value;
  const { id, name, kind, state, timeZone, twin }: Partial<Record<keyof RecentPlace, unknown>> =
    value;
  const isPlace =
    typeof id === 'string' &&
    /^\d{7}$/.test(id) &&
    typeof name === 'string' &&
    name.trim() !== '' &&
    isUsPlaceKind(kind) &&
    isUsStateCode(state) &&
    (timeZone === null || isTimeZoneName(timeZone));
  if (!isPlace) return null;
  return { id, name, kind, state, latitude, longitude, timeZone, twin: twin === true };
}

const readAll = (values: readonly unknown[]) =>
  values.map(readRecentPlace).filter((place) => place !== null);

/** The first of each place, and no more than are kept. */
export function withoutRepeats(places: readonly RecentPlace[]): RecentPlace[] {
  return places
    .filter(({ id }, position) => places.findIndex((place) => place.id === id) === position)
    .slice(0, RECENT_PLACES_LIMIT);
}

export function parseRecentPlaces(text: string | null): RecentPlace[] {
  try {
    const value: unknown = JSON.parse(text ?? '[]');
    return Array.isArray(value) ? withoutRepeats(readAll(value)) : [];
  } catch {
    return [];
  }
}

export function addRecentPlace(
  places: readonly RecentPlace[],
  place: UsPlace | RecentPlace,
  twin?: boolean,
): RecentPlace[] {
  const added = readRecentPlace(twin === undefined ? place : { ...place, twin });
  return added ? withoutRepeats([added, ...places]) : [...places];
}

export function createAsyncRecentPlacesStore(): RecentPlacesStore {
  return {
    load: async () => parseRecentPlaces(await phoneStorage.getItem(RECENT_PLACES_STORAGE_KEY)),
    save: (places) =>
      phoneStorage.setItem(RECENT_PLACES_STORAGE_KEY, JSON.stringify(readAll(places))),
    clear: () => phoneStorage.removeItem(RECENT_PLACES_STORAGE_KEY),
  };
}

export function createMemoryRecentPlacesStore(
  initial: readonly RecentPlace[] = [],
): RecentPlacesStore & { saved: RecentPlace[] } {
  return {
    saved: [...initial],
    async load() {
      return [...this.saved];
    },
    async save(places) {
      this.saved = [...places];
    },
    async clear() {
      this.saved = [];
    },
  };
}
