/*
 * Puts the known parts of a place into one line, so that a missing part leaves no stray comma.
 */
import { type ImportsPlace } from '@/data/business/imports-records';

type Place = Pick<ImportsPlace, 'name' | 'address' | 'city'>;

/**
 * With neither part known, the empty string becomes null.
 */
export function placeDetail({ address, city }: Omit<Place, 'name'>): string | null {
  return [address, city].filter(Boolean).join(', ') || null;
}

export function placeInFull(place: Place): string {
  return [place.name, placeDetail(place)].filter(Boolean).join(', ');
}
