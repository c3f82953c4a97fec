import { type DiscoveryOrigin, parseDiscoveryOrigin } from '@/discovery/location/discovery-origin';
import { phoneStorage } from '@/platform/storage/storage';

export const DISCOVERY_ORIGIN_STORAGE_KEY = 'saltmere.discovery-origin.v2';
/** An older form: never read, removed wherever it is found. */
export const LEGACY_DISCOVERY_ORIGIN_STORAGE_KEY = 'saltmere.discovery-origin.v1';

/** Keeps the origin across launches. */
export interface DiscoveryOriginStore {
  /** Null when nothing usable is there. A failed read rejects: a chosen place may well be there. */
  load(): Promise<DiscoveryOrigin | null>;
  save(origin: DiscoveryOrigin): Promise<void>;
}

export function createAsyncOriginStore(): DiscoveryOriginStore {
  return {
    async load() {
      phoneStorage.removeItem(LEGACY_DISCOVERY_ORIGIN_STORAGE_KEY).catch(() => {});
      return parseDiscoveryOrigin(await phoneStorage.getItem(DISCOVERY_ORIGIN_STORAGE_KEY));
    },
    save: (origin) => phoneStorage.setItem(DISCOVERY_ORIGIN_STORAGE_KEY, JSON.stringify(origin)),
  };
}

export function createMemoryOriginStore(
  saved: DiscoveryOrigin | null = null,
): DiscoveryOriginStore & { saved: DiscoveryOrigin | null } {
  return {
    saved,
    async load() {
      return this.saved;
    },
    async save(origin) {
      this.saved = origin;
    },
  };
}
