import { type BusinessSummary } from '@/data/business/business-records';
import { type BusinessRepository } from '@/data/business/business-repository';

/** Rejects when the member’s businesses can’t be had. */
export async function listMine(repository: BusinessRepository | null): Promise<BusinessSummary[]> {
  const mine = await repository?.mine();
  if (!mine?.ok) throw new Error(mine?.reason);
  return mine.value;
}
