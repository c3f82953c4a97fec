import { parseEventTime } from '@/data/events/chronology';
import { type MyVaduvodu, type VaduvoduStatus } from '@/data/vaduvodus/my-vaduvodu';
import { type VaduvoduKind } from '@/data/vaduvodus/vaduvodu-records';

export type VaduvoduStanding = VaduvoduStatus | 'stopped' | 'changed';

/** Several events are ideas to choose from until the person says otherwise. */
export function kindToSend(
  hasKinds: boolean,
  chosen: VaduvoduKind | null | undefined,
  count: number,
): VaduvoduKind | null {
  if (!hasKinds) return null;
  return chosen ?? (count > 1 ? 'options' : null);
}

/** Some may have been called off since. */
function stillHolds(
  { eventIds, notices = [], unavailableCount = 0 }: MyVaduvodu,
  made: readonly string[],
): boolean {
  const known = [...eventIds, ...notices.map(({ eventId }) => eventId)];
  return known.length + unavailableCount === made.length && known.every((id) => made.includes(id));
}

/**
 * How the link stands that was `made` of those events. Null when its time has run out since it was
 * read: it can't be said to work still.
 */
export function standingOf(
  saved: MyVaduvodu,
  made: readonly string[],
  now: Date | null,
): VaduvoduStanding | null {
  const { revokedAt, status, expiresAt } = saved;
  if (revokedAt) return 'stopped';
  if (status !== 'active') return status;
  if (expiresAt && now && (parseEventTime(expiresAt) ?? 0) <= now.getTime()) return null;
  return stillHolds(saved, made) ? status : 'changed';
}
