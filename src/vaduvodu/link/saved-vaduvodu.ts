import { type MyVaduvodu } from '@/data/vaduvodus/my-vaduvodu';
import { type VaduvoduRepository } from '@/data/vaduvodus/vaduvodu-repository-type';
import { type VaduvoduReady } from '@/vaduvodu/draft/draft-rules';

export type MyVaduvodus = Pick<
  VaduvoduRepository,
  'listMyVaduvodus' | 'getMyVaduvodu' | 'editVaduvodu'
>;

async function readSaved(repository: MyVaduvodus, id: string): Promise<MyVaduvodu | null> {
  const answer = await repository.getMyVaduvodu(id);
  return answer.outcome === 'found' && answer.vaduvodu.id === id ? answer.vaduvodu : null;
}

/** Making a link answers only its token: it is the newest Vaduvodu, if that has the same events. */
async function identify(repository: MyVaduvodus, eventIds: readonly string[]) {
  const list = await repository.listMyVaduvodus();
  const newest = list.outcome === 'listed' ? list.vaduvodus[0] : undefined;
  if (newest?.eventCount !== eventIds.length) return null;
  const saved = await readSaved(repository, newest.id);
  const sameOrder =
    saved?.eventIds.length === eventIds.length &&
    saved.eventIds.every((id, place) => id === eventIds[place]);
  return sameOrder ? saved : null;
}

/** The saved Vaduvodu behind a link, or null when it can't be found. */
export function findSavedVaduvodu(
  repository: MyVaduvodus,
  { id, eventIds }: VaduvoduReady,
): Promise<MyVaduvodu | null> {
  return (id ? readSaved(repository, id) : identify(repository, eventIds)).catch(() => null);
}
