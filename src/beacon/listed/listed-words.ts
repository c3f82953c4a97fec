/*
 * Words the texts about events already listed at a place; a count of 1 takes "this", any other
 * "these".
 */
import { formatBeaconDay } from '@/beacon/when/beacon-days';

export function listedSentence(count: number, place: string, date: string): string {
  const these = count === 1 ? 'this' : 'these';
  return `Saltmere already has ${these} at ${place} on ${formatBeaconDay(date)}.`;
}

export const SAME_NAME =
  'Saltmere can’t add this one, because it has the same name as an event at this place that day.';
