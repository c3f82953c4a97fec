/*
 * Saves a Vaduvodu's name and turns whatever goes wrong into one reason that has a text to show.
 * It reads the Vaduvodu first, because an edit must carry its events too, then sends the edit and
 * translates the outcome.
 */
import { orFoundMade } from '@/common/lost-answer';
import { type VaduvoduRepository } from '@/data/vaduvodus/vaduvodu-repository-type';
import { type VADUVODU_NAME_PROBLEM_TEXT } from '@/vaduvodu/naming/naming-words';

export type VaduvoduNameProblem = keyof typeof VADUVODU_NAME_PROBLEM_TEXT;

export type VaduvoduNameResult =
  | { outcome: 'named' }
  | { outcome: 'refused'; problem: VaduvoduNameProblem; termsRequired: boolean };

export type NamingRepository = Pick<VaduvoduRepository, 'getMyVaduvodu' | 'editVaduvodu'>;

/**
 * Gives null when the name was saved, otherwise the reason it wasn't.
 */
async function problemOfNaming(
  repository: NamingRepository,
  id: string,
  title: string | null,
  sentEventIds: readonly string[],
): Promise<VaduvoduNameProblem | null> {
  const found = await repository.getMyVaduvodu(id);
  if (found.outcome !== 'found') return found.outcome === 'not-found' ? 'gone' : found.outcome;
  const { vaduvodu } = found;
  if (vaduvodu.id !== id) return 'failed';
  if (vaduvodu.revokedAt) return 'gone';
  if (!vaduvodu.editable) return 'not-available';

  // The backend sets the title and the whole list of events together.
  const eventIds =
    vaduvodu.eventIds.length > 0 || vaduvodu.status === 'expired'
      ? vaduvodu.eventIds
      : sentEventIds;
  // An empty list on an active one was already replaced by the sent ids. An expired one keeps its
  // own list, so with no events it ends here as 'gone'.
  if (eventIds.length === 0) return 'gone';

  const { outcome } = await orFoundMade(
    repository.editVaduvodu(id, { title, eventIds }),
    async () => {
      // Reads the Vaduvodu again to see whether the edit took effect: a title equal to the wanted
      // one counts as 'edited'.
      const latest = await repository.getMyVaduvodu(id);
      const isNamed = latest.outcome === 'found' && latest.vaduvodu.title === title;
      return isNamed ? { outcome: 'edited' as const } : null;
    },
  );
  if (outcome === 'edited') return null;
  if (outcome === 'revoked' || outcome === 'not-found') return 'gone';
  return outcome === 'event-unavailable' ? 'failed' : outcome;
}

/** A null title clears the name. Never rejects. */
export async function saveVaduvoduName(
  repository: NamingRepository,
  id: string,
  title: string | null,
  sentEventIds: readonly string[],
): Promise<VaduvoduNameResult> {
  // A request that throws ends as 'failed', which is what keeps this promise from rejecting.
  const problem = await problemOfNaming(repository, id, title, sentEventIds).catch(
    () => 'failed' as const,
  );
  return problem
    ? { outcome: 'refused', problem, termsRequired: problem === 'terms-required' }
    : { outcome: 'named' };
}
