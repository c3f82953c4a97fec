import { orFoundMade } from '@/common/lost-answer';
import { compareListedEvents, parseEventTime } from '@/data/events/chronology';
import { type Event } from '@/data/events/event';
import { type MyVaduvodu, type VaduvoduStatus } from '@/data/vaduvodus/my-vaduvodu';
import { type VaduvoduKind } from '@/data/vaduvodus/vaduvodu-records';
import { type VaduvoduRepository } from '@/data/vaduvodus/vaduvodu-repository-type';
import { VADUVODU_MOST_EVENTS } from '@/vaduvodu/draft/draft-rules';
import { type VaduvoduSendProblem } from '@/vaduvodu/link/link-words';
import { findLostLink, type LostLink } from '@/vaduvodu/link/saved-vaduvodu';
import { vaduvoduUrl } from '@/vaduvodu/vaduvodu-links';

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

interface Asked {
  kind: VaduvoduKind | null;
  /** If it has to be looked for after a lost answer. */
  lost: LostLink;
  /** An answer was lost before. */
  again: boolean;
}

/** Saves the events in time order, those that are over too. Rejects when it may be made already. */
export async function createLink(
  repository: VaduvoduRepository,
  events: readonly Event[],
  { kind, lost, again }: Asked,
): Promise<{ url: string; eventIds: string[] } | VaduvoduSendProblem> {
  const eventIds = [...events].sort(compareListedEvents).map(({ id }) => id);
  if (eventIds.length === 0) return 'nothing';
  if (eventIds.length > VADUVODU_MOST_EVENTS) return 'too-many';
  const look = () => findLostLink(repository, eventIds, kind, lost);
  const answer =
    (again && (await look())) ||
    (await orFoundMade(repository.createVaduvodu(eventIds, kind ?? undefined), look));
  if (answer.outcome === 'created') return { url: vaduvoduUrl(answer.token), eventIds };
  return answer.outcome === 'needs-account' ? 'sign-in' : answer.outcome;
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
