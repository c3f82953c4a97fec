/*
 * Tells callers there is no phone calendar; an attempt to add rejects.
 */
import { type CalendarEntry } from '@/platform/outside/calendar';

export const hasPhoneCalendar = false;

export async function addToPhoneCalendar(_entry: CalendarEntry) {
  throw new Error('A browser has no calendar of its own.');
}
