/*
 * Words the short texts shown about a vaduvodu: its name, its date lines, its contents and its
 * status. Imported helpers word the dates and counts; the functions here choose which pieces apply
 * and mostly join them with `lineOf`. They keep no state.
 */
import { lineOf } from '@/common/line-of';
import { type VaduvoduStatus, type VaduvoduSummary } from '@/data/vaduvodus/my-vaduvodu';
import { vaduvoduEventCount } from '@/vaduvodu/draft/draft-words';
import { endDate, shortDate, spanLabel } from '@/vaduvodu/short-dates';

export const NOTHING_LEFT = 'Nothing left in it';

export function sentLabel(createdAt: string | null | undefined): string {
  return lineOf('Vaduvodu', shortDate(createdAt));
}

export function vaduvoduName(
  title: string | null | undefined,
  createdAt: string | null | undefined,
): string {
  // Only null and undefined give way to the dated label: an empty title is returned as it is.
  return title ?? sentLabel(createdAt);
}

export function sentOnLabel(createdAt: string | null | undefined): string | null {
  const day = shortDate(createdAt);
  // Without a day there is no label: the empty result itself is returned.
  return day && `Link made ${day}`;
}

/** "3 events · Open until Mar 29". */
export function openLine(vaduvodu: { eventIds: readonly string[]; expiresAt: string | null }) {
  const lastDay = endDate(vaduvodu.expiresAt);
  return lineOf(vaduvoduEventCount(vaduvodu.eventIds.length), lastDay && `Open until ${lastDay}`);
}

export function summaryLine({ eventCount, firstStartsAt, lastEndsAt }: VaduvoduSummary): string {
  // Comes first, so that a count of 0 gives this text whatever the dates say.
  if (eventCount === 0) return NOTHING_LEFT;
  return lineOf(vaduvoduEventCount(eventCount), spanLabel(firstStartsAt, lastEndsAt));
}

/** `shared`: this phone has sent it to a friend. */
export function statusLabel(status: VaduvoduStatus, stopped = false, shared = false): string {
  if (status === 'active') return shared ? 'Shared' : 'Link ready';
  if (status === 'expired') return 'Expired';
  // `stopped` matters only here, as `shared` matters only while the status is active.
  return stopped ? 'Stopped' : 'Nothing to share';
}
