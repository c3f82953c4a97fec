import { matching, type Row } from '@/data/backend/row-fields';

/** The backend's answers about Beacons are loosely typed: what fails its rule reads as null. */

export const asLooseId = (value: unknown) => matching(value, /^[\da-f-]{36}$/i);
const asClock = (value: unknown) => matching(value, /^([01]\d|2[0-3]):[0-5]\d$/);

/** "HH:MM" on 24 hours. There is no end without a start. */
export interface TimeSpan {
  startTime: string | null;
  endTime: string | null;
}

export function toTimeSpan(row: Row): TimeSpan {
  const startTime = asClock(row.start_time);
  return { startTime, endTime: startTime && asClock(row.end_time) };
}
