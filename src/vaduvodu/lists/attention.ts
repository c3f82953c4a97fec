import { orFailed } from '@/common/or-failed';
import { type MyVaduvodu, type VaduvoduSummary } from '@/data/vaduvodus/my-vaduvodu';
import { type VaduvoduRepository } from '@/data/vaduvodus/vaduvodu-repository-type';
import { vaduvoduInterestCount, vaduvoduNoticeCounts } from '@/vaduvodu/saved-plan-words';

/** Each costs a request. */
const MOST_READ = 12;

/** What has happened in a Vaduvodu since its owner shared it. */
export interface Attention {
  changes: string | null;
  interest: string | null;
}

function attentionOf({ notices = [], interest = [] }: MyVaduvodu): Attention {
  const cancelled = notices.filter(({ kind }) => kind === 'cancelled').length;
  return {
    changes: vaduvoduNoticeCounts(cancelled, notices.length - cancelled),
    interest: interest.length > 0 ? vaduvoduInterestCount(interest.length) : null,
  };
}

/** Of the first active ones, by id. One that can't be read is left out. */
export async function readAttention(
  repository: VaduvoduRepository,
  vaduvodus: readonly VaduvoduSummary[],
): Promise<ReadonlyMap<string, Attention>> {
  const active = vaduvodus.filter(({ status }) => status === 'active').slice(0, MOST_READ);
  const answers = await Promise.all(active.map(({ id }) => orFailed(repository.getMyVaduvodu(id))));
  return new Map(
    answers
      .filter((answer) => answer.outcome === 'found')
      .map(({ vaduvodu }) => [vaduvodu.id, attentionOf(vaduvodu)]),
  );
}
