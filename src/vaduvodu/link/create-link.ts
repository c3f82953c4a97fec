import { orFoundMade } from '@/common/lost-answer';
import { compareListedEvents } from '@/data/events/chronology';
import { type Event } from '@/data/events/event';
import { type VaduvoduKind } from '@/data/vaduvodus/vaduvodu-records';
import { type VaduvoduRepository } from '@/data/vaduvodus/vaduvodu-repository-type';
import { VADUVODU_MOST_EVENTS } from '@/vaduvodu/draft/draft-rules';
import { type VaduvoduSendProblem } from '@/vaduvodu/link/link-words';
import { findLostLink, type LostLink } from '@/vaduvodu/link/saved-vaduvodu';
import { vaduvoduUrl } from '@/vaduvodu/vaduvodu-links';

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
