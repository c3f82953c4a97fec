import { createListeners } from '@/common/listeners';
import {
  type AskPolicy,
  type DeviceLocateResult,
  type DeviceLocationSource,
  locateDevice,
  type LocationLimits,
} from '@/discovery/location/device-location';
import {
  type DiscoveryOrigin,
  discoveryRadius,
  type DiscoveryRadius,
  withRadius,
} from '@/discovery/location/discovery-origin';
import { type DiscoveryOriginStore } from '@/discovery/location/origin-store';
import { onAppActiveChange } from '@/platform/app-state';

export type OriginStatus = 'restoring' | 'unset' | 'set';

export type LocationStatus = 'idle' | 'locating' | Exclude<DeviceLocateResult['kind'], 'located'>;

export interface OriginState {
  originStatus: OriginStatus;
  origin: DiscoveryOrigin | null;
  /** The origin's, or the one that the next origin will take. */
  radiusMiles: DiscoveryRadius;
  locationStatus: LocationStatus;
  areaChooserOpen: boolean;
}

interface Options {
  /** Absent: restored from the store. Null: none yet. */
  initialOrigin?: DiscoveryOrigin | null;
  originStore: DiscoveryOriginStore;
  locationSource: DeviceLocationSource;
  locationLimits: LocationLimits;
}

/**
 * Knows where discovery looks from: restores it, finds the phone, and takes what the member
 * chooses, which always wins over a position still being found.
 */
export function createOriginFinder({
  initialOrigin,
  originStore,
  locationSource,
  locationLimits,
}: Options) {
  let state: OriginState = {
    originStatus: initialOrigin ? 'set' : initialOrigin === null ? 'unset' : 'restoring',
    origin: initialOrigin ?? null,
    radiusMiles: discoveryRadius(initialOrigin?.radiusMiles),
    locationStatus: 'idle',
    areaChooserOpen: false,
  };
  const listeners = createListeners();

  /** Only the newest attempt to find the phone counts. */
  let attempts = 0;
  let choices = 0;
  let looksAgainOnReturn = false;
  /** A place that could not be read gives way only to one that the member asks for. */
  let mayStore = initialOrigin !== undefined;

  function change(changes: Partial<OriginState>) {
    state = { ...state, ...changes };
    listeners.notify();
  }

  /** The radius last used goes along from one origin to the next. */
  function commit(given: DiscoveryOrigin, changes?: Partial<OriginState>) {
    const origin = withRadius(given, state.radiusMiles);
    change({ ...changes, originStatus: 'set', origin });
    if (mayStore) originStore.save(origin).catch(() => {});
  }

  function choose(origin: DiscoveryOrigin) {
    mayStore = true;
    commit(origin, { locationStatus: 'idle', areaChooserOpen: false });
  }

  async function locate(policy: AskPolicy, take: (origin: DiscoveryOrigin) => void = commit) {
    attempts += 1;
    const attempt = attempts;
    const result = await locateDevice(locationSource, policy, locationLimits);
    if (attempt !== attempts) return;
    if (result.kind === 'located') take(result.origin);
    else change({ locationStatus: result.kind });
  }

  function locateForMember(policy: AskPolicy) {
    change({ locationStatus: 'locating' });
    locate(policy, choose);
  }

  /** Shows nothing while it looks. Whatever the member did meanwhile comes first. */
  function lookAtStart() {
    if (attempts > 0) return;
    if (!state.origin) locate('if-undetermined');
    else if (state.origin.source === 'device') locate('never');
  }

  return {
    getState: () => state,

    subscribe: listeners.subscribe,

    /** Gives the way to stop. */
    start() {
      let running = true;
      if (state.originStatus === 'restoring') {
        const restore = (origin: DiscoveryOrigin | null) => {
          if (!running) return;
          if (state.originStatus === 'restoring') {
            change(
              origin
                ? { originStatus: 'set', origin, radiusMiles: discoveryRadius(origin.radiusMiles) }
                : { originStatus: 'unset' },
            );
          }
          lookAtStart();
        };
        originStore.load().then(
          (origin) => {
            mayStore = true;
            restore(origin);
          },
          () => restore(null),
        );
      } else {
        lookAtStart();
      }
      const stopListening = onAppActiveChange((active) => {
        if (!active || !looksAgainOnReturn) return;
        looksAgainOnReturn = false;
        locateForMember('never');
      });
      return () => {
        running = false;
        stopListening();
      };
    },

    actions: {
      setOrigin(origin: DiscoveryOrigin) {
        attempts += 1;
        choices += 1;
        looksAgainOnReturn = false;
        choose(origin);
      },

      setRadius(miles: number) {
        const radiusMiles = discoveryRadius(miles);
        const { origin } = state;
        change({ radiusMiles });
        if (origin && origin.radiusMiles !== radiusMiles) commit(origin);
      },

      requestDeviceLocation: () => locateForMember('if-allowed'),

      openLocationSettings() {
        looksAgainOnReturn = true;
        locationSource.openSettings().catch(() => {
          looksAgainOnReturn = false;
        });
      },

      async turnOnLocation() {
        const choice = choices;
        const answer = await locationSource.enableServices().catch(() => false);
        // A place chosen while the system was asking stays.
        if (choice !== choices) return;
        if (answer === 'settings') looksAgainOnReturn = true;
        else if (answer) locateForMember('if-allowed');
      },

      openAreaChooser: () => change({ areaChooserOpen: true }),
      closeAreaChooser() {
        // Whoever keeps their place doesn't want the one that is still being looked for.
        const keeps = state.origin !== null && state.locationStatus === 'locating';
        if (keeps) attempts += 1;
        change({ areaChooserOpen: false, ...(keeps && { locationStatus: 'idle' }) });
      },
    },
  };
}
