import { MINUTE } from '@/common/zoned-time';
import { type MyVaduvodu } from '@/data/vaduvodus/my-vaduvodu';
import { type VaduvoduKind } from '@/data/vaduvodus/vaduvodu-records';
import { type VaduvoduRepository } from '@/data/vaduvodus/vaduvodu-repository-type';
import { sameOrder, type VaduvoduReady } from '@/vaduvodu/draft/draft-rules';

export type MyVaduvodus = Pick<
  VaduvoduRepository,
  'listMyVaduvodus' | 'getMyVaduvodu' | 'editVaduvodu'
>;

async function readSaved(repository: MyVaduvodus, id: string): Promise<MyVaduvodu | null> {
  const answer = await repository.getMyVaduvodu(id);
  if (answer.outcome === 'failed') throw new Error('The Vaduvodu can’t be read.');
  return answer.outcome === 'found' && answer.vaduvodu.id === id ? answer.vaduvodu : null;
}

/**
 * Making a link answers only its token: it is the newest Vaduvodu, if that has the same events.
 * Rejects when that can't be read.
 */
async function identify(repository: MyVaduvodus, eventIds: readonly string[]) {
  const list = await repository.listMyVaduvodus();
  if (list.outcome === 'failed') throw new Error('The list can’t be read.');
  const newest = list.outcome === 'listed' ? list.vaduvodus[0] : undefined;
  if (newest?.eventCount !== eventIds.length) return null;
  const saved = await readSaved(repository, newest.id);
  return saved && sameOrder(saved.eventIds, eventIds) ? saved : null;
}

/** The saved Vaduvodu behind a link, or null when it can't be found. */
export function findSavedVaduvodu(
  repository: MyVaduvodus,
  { id, eventIds }: VaduvoduReady,
): Promise<MyVaduvodu | null> {
  return (id ? readSaved(repository, id) : identify(repository, eventIds)).catch(() => null);
}

/** A link that was asked for in vain, though it may have been made. */
export interface LostLink {
  since: string;
  /** Of those made before it, perhaps with the same events. */
  earlierIds: readonly (string | undefined)[];
}

/** The phone's clock and the backend's may differ by so much. */
const CLOCKS_DIFFER_BY = 5 * MINUTE;

/** Its answer, if it was made after all. Rejects when nobody can tell. */
export async function findLostLink(
  repository: VaduvoduRepository,
  eventIds: readonly string[],
  kind: VaduvoduKind | null,
  { since, earlierIds }: LostLink,
) {
  const saved = await identify(repository, eventIds);
  if (!saved || earlierIds.includes(saved.id) || saved.revokedAt) return null;
  // Another one has been chosen since.
  if (kind && saved.kind && saved.kind !== kind) return null;
  if (Date.parse(saved.createdAt) < Date.parse(since) - CLOCKS_DIFFER_BY) return null;
  const link = await repository.reshareVaduvodu(saved.id);
  if (link.outcome === 'failed') throw new Error('The link can’t be read.');
  return link.outcome === 'created' ? link : null;
}
