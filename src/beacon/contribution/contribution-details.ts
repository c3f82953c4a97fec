import { formatBeaconTime } from '@/beacon/when/clock';
import { TIME_NOT_LISTED_LABEL } from '@/cards/event-words';

/** An event as somebody posts it. */
export interface ContributionDetails {
  title: string;
  /** A day key, or empty while none is chosen. */
  date: string;
  startTime: string | null;
  endTime: string | null;
  place: string;
}

/** "7:30 PM – 10 PM". An end is never shown alone. */
export function formatContributionTime(startTime: string | null, endTime: string | null): string {
  const start = formatBeaconTime(startTime);
  const end = formatBeaconTime(endTime);
  if (start === null) return TIME_NOT_LISTED_LABEL;
  return end === null ? start : `${start} – ${end}`;
}
