/*
 * Defines what a place is for discovery, which kinds it may have and how it is labelled.
 */
import { SALTMERE_TIME_ZONE } from '@/common/zoned-time';

/** The kinds of the census gazetteer, as the app names them. */
const KIND_LABELS = {
  city: 'City',
  town: 'Town',
  village: 'Village',
  borough: 'Borough',
  municipality: 'Municipality',
  township: 'Township',
  community: 'Community',
} as const;

export type UsPlaceKind = keyof typeof KIND_LABELS;

/** A place to look for events from. */
export interface DiscoveryPlace {
  name: string;
  kind: UsPlaceKind;
  latitude: number;
  longitude: number;
  label: string;
  timeZone: string | null;
}

/** The default area, offered by its title. */
export const GULF_COAST: DiscoveryPlace & { title: string } = {
  title: 'Mississippi Gulf Coast',
  name: 'Gulfport',
  kind: 'city',
  latitude: 30.3674,
  longitude: -89.0928,
  label: 'Gulfport, MS',
  timeZone: SALTMERE_TIME_ZONE,
};

export function isUsPlaceKind(value: unknown): value is UsPlaceKind {
  // `hasOwn` keeps out names that objects inherit, such as "toString", which `in` would accept.
  return typeof value === 'string' && Object.hasOwn(KIND_LABELS, value);
}

export function placeKindLabel(kind: UsPlaceKind): string {
  return KIND_LABELS[kind];
}

/**
 * Search relies on this to sort communities behind the other kinds within a class of matches.
 */
export function isIncorporated(kind: UsPlaceKind): boolean {
  return kind !== 'community';
}

export function usPlaceLabel({ name, state }: { name: string; state: string }): string {
  return `${name}, ${state}`;
}

/**
 * Picks the fields one by one, so the state lives on only inside the label and extras such as an
 * `id` are dropped: Franklin with state TN becomes "Franklin, TN".
 */
export function placeFromUsPlace(
  place: Omit<DiscoveryPlace, 'label'> & { state: string },
): DiscoveryPlace {
  const { name, kind, latitude, longitude, timeZone } = place;
  return { name, kind, latitude, longitude, label: usPlaceLabel(place), timeZone };
}
