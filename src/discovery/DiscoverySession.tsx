import {
  createContext,
  type ReactNode,
  use,
  useEffect,
  useMemo,
  useState,
  useSyncExternalStore,
} from 'react';

import { useOptionalAuth } from '@/auth/AuthProvider';
import { type DiscoveryArea } from '@/common/geography';
import { type Instant } from '@/common/zoned-time';
import { builtInSupabaseEnv } from '@/data/backend/backend-config';
import { type AccessTokenGetter } from '@/data/backend/backend-request';
import { type DiscoveryDay } from '@/data/events/day-windows';
import { type Event, type EventCategory } from '@/data/events/event';
import { createDefaultEventRepository } from '@/data/events/event-repository';
import { type EventRepository } from '@/data/events/event-repository-type';
import {
  type CategoryPreferenceRepository,
  createDefaultCategoryPreferenceRepository,
} from '@/data/members/category-preference-repository';
import {
  ALL_CATEGORIES,
  type CategorySelection,
  toggleAllCategories,
  toggleCategory,
} from '@/discovery/categories';
import {
  type DeviceLocationSource,
  LOCATION_LIMITS,
  type LocationLimits,
} from '@/discovery/location/device-location';
import { createDeviceLocationSource } from '@/discovery/location/device-location-source';
import {
  type DiscoveryOrigin,
  type DiscoveryRadius,
  originTimeZone,
  toDiscoveryArea,
} from '@/discovery/location/discovery-origin';
import {
  createOriginFinder,
  type LocationStatus,
  type OriginStatus,
} from '@/discovery/location/origin-finder';
import {
  createAsyncOriginStore,
  type DiscoveryOriginStore,
} from '@/discovery/location/origin-store';
import { DEFAULT_LENS, type DiscoveryLens } from '@/discovery/modes/discovery-modes';
import { useDiscoveryDays } from '@/discovery/useDiscoveryDays';
import { useDiscoveryEvents } from '@/discovery/useDiscoveryEvents';
import { useMemberCategories } from '@/discovery/useMemberCategories';

/** Where, when and what the app looks for, and the events that result. */
export interface DiscoverySession {
  origin: DiscoveryOrigin | null;
  originStatus: OriginStatus;
  area: DiscoveryArea | null;
  timeZone: string;
  setOrigin: (origin: DiscoveryOrigin) => void;
  radiusMiles: DiscoveryRadius;
  setRadius: (miles: number) => void;
  locationStatus: LocationStatus;
  requestDeviceLocation: () => void;
  openLocationSettings: () => void;
  turnOnLocation: () => void;
  areaChooserOpen: boolean;
  openAreaChooser: () => void;
  closeAreaChooser: () => void;
  /** Events of the whole window, in all categories; null until they are known. */
  weekEventCount: number | null;
  /** The first is today in `timeZone`. */
  days: readonly DiscoveryDay[];
  selectedDay: DiscoveryDay;
  selectedCategories: CategorySelection;
  lens: DiscoveryLens;
  selectMode: (lens: DiscoveryLens) => void;
  selectDay: (key: string) => void;
  toggleCategory: (category: EventCategory) => void;
  selectAllCategories: () => void;
  toggleAllCategories: () => void;
  /** The selected day's events; null while they load, after a failure, or without an area. */
  events: readonly Event[] | null;
  loadFailed: boolean;
  /** `events` are those of an earlier load, and `reload` has asked for newer ones. */
  refreshing: boolean;
  reload: () => void;
  /** For a page of these events that comes to the front: has them read again if they are old. */
  refreshIfOld: () => void;
  /** Day keys; null until they are known. */
  daysWithEvents: ReadonlySet<string> | null;
  /** Screens run their own queries through it. */
  repository: EventRepository;
}

export const SessionContext = createContext<DiscoverySession | null>(null);

export function useOptionalDiscoverySession(): DiscoverySession | null {
  return use(SessionContext);
}

export function useDiscoverySession(): DiscoverySession {
  const session = useOptionalDiscoverySession();
  if (!session) {
    throw new Error('useDiscoverySession must be used within a DiscoverySessionProvider.');
  }
  return session;
}

const unanswered = () => new Promise<never>(() => {});

/** Keeps every list waiting while it is not known yet for whom, or for which categories, to load. */
const WAITING_REPOSITORY: EventRepository = {
  listEvents: unanswered,
  getEvent: unanswered,
  getEvents: unanswered,
};

const visitorRepository = createDefaultEventRepository();

function createViewerRepository(getAccessToken?: AccessTokenGetter): EventRepository {
  return getAccessToken
    ? createDefaultEventRepository(builtInSupabaseEnv(), getAccessToken)
    : visitorRepository;
}

const phoneOriginStore = createAsyncOriginStore();
const phoneLocationSource = createDeviceLocationSource();

interface DiscoverySessionProviderProps {
  children: ReactNode;
  /** Used always, whoever is signed in. */
  repository?: EventRepository;
  createRepository?: (getAccessToken?: AccessTokenGetter) => EventRepository;
  /** The moment from which the first window of days is made. */
  reference?: Instant;
  originStore?: DiscoveryOriginStore;
  /** Absent: restored from the store. Null: none yet. */
  initialOrigin?: DiscoveryOrigin | null;
  locationSource?: DeviceLocationSource;
  locationLimits?: LocationLimits;
  createPreferenceRepository?: (
    getAccessToken: AccessTokenGetter,
  ) => CategoryPreferenceRepository | null | undefined;
  preferenceHoldMs?: number;
}

export function DiscoverySessionProvider({
  children,
  repository: givenRepository,
  createRepository = createViewerRepository,
  reference,
  originStore = phoneOriginStore,
  initialOrigin,
  locationSource = phoneLocationSource,
  locationLimits = LOCATION_LIMITS,
  createPreferenceRepository = createDefaultCategoryPreferenceRepository,
  preferenceHoldMs,
}: DiscoverySessionProviderProps) {
  const auth = useOptionalAuth();
  const memberId = auth?.status === 'signed-in' ? (auth.user?.id ?? null) : null;
  const getAccessToken = memberId === null ? undefined : auth?.getAccessToken;

  const [finder] = useState(() =>
    createOriginFinder({ initialOrigin, originStore, locationSource, locationLimits }),
  );
  useEffect(() => finder.start(), [finder]);
  const place = useSyncExternalStore(finder.subscribe, finder.getState, finder.getState);
  const { origin } = place;
  const area = useMemo(() => origin && toDiscoveryArea(origin), [origin]);
  const timeZone = originTimeZone(origin);

  const [lens, selectMode] = useState(DEFAULT_LENS);
  const preferenceRepository = useMemo(
    () => (getAccessToken && createPreferenceRepository(getAccessToken)) ?? null,
    [getAccessToken, createPreferenceRepository],
  );
  const {
    selected,
    update: selectCategories,
    settled,
  } = useMemberCategories(memberId, preferenceRepository, preferenceHoldMs);
  const selectedCategories = lens === 'categories' ? selected : ALL_CATEGORIES;

  const viewerRepository = useMemo(
    () => createRepository(getAccessToken),
    [getAccessToken, createRepository],
  );
  const isWaiting = auth?.status === 'restoring' || (lens === 'categories' && !settled);
  const repository = givenRepository ?? (isWaiting ? WAITING_REPOSITORY : viewerRepository);

  const dayChoice = useDiscoveryDays(timeZone, reference);
  const { days, selectedDay } = dayChoice;
  const found = useDiscoveryEvents({ repository, area, days, selectedDay, selectedCategories });

  // Every screen reads this, so it changes only when something in it does.
  const session = useMemo<DiscoverySession>(() => {
    const chosen = lens === 'categories';
    return {
      ...place,
      ...finder.actions,
      area,
      timeZone,
      ...dayChoice,
      lens,
      selectMode,
      selectedCategories,
      toggleCategory(category) {
        selectCategories((current) => (chosen ? toggleCategory(current, category) : [category]));
        selectMode('categories');
      },
      selectAllCategories: () => selectCategories(ALL_CATEGORIES),
      toggleAllCategories() {
        selectCategories((current) => (chosen ? toggleAllCategories(current) : ALL_CATEGORIES));
        selectMode('categories');
      },
      ...found,
      repository,
    };
  }, [
    place,
    finder,
    area,
    timeZone,
    dayChoice,
    lens,
    selectedCategories,
    selectCategories,
    found,
    repository,
  ]);

  return <SessionContext value={session}>{children}</SessionContext>;
}
