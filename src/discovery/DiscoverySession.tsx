import { createContext, useContext } from 'react';

import { type DiscoveryDay } from '@/common/day-windows';
import { type DiscoveryArea } from '@/common/geography';
import { type Event, type EventCategory } from '@/data/event';
import { type EventRepository } from '@/data/event-repository';
import { type CategorySelection } from '@/discovery/categories';
import { type DiscoveryLens } from '@/discovery/discovery-modes';
import { type DiscoveryOrigin, type DiscoveryRadius } from '@/discovery/discovery-origin';

export type OriginStatus = 'restoring' | 'unset' | 'set';

export type LocationStatus =
  'idle' | 'locating' | 'denied' | 'blocked' | 'services-off' | 'unavailable';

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
  /** `events` are those of an earlier load, and a newer one is under way. */
  refreshing: boolean;
  reload: () => void;
  daysWithEvents: ReadonlySet<string> | null;
  /** Screens run their own queries through it. */
  repository: EventRepository;
}

const SessionContext = createContext<DiscoverySession | null>(null);

export function useOptionalDiscoverySession(): DiscoverySession | null {
  return useContext(SessionContext);
}

export function useDiscoverySession(): DiscoverySession {
  const session = useContext(SessionContext);
  if (!session) {
    throw new Error('useDiscoverySession must be used within a DiscoverySessionProvider.');
  }
  return session;
}
