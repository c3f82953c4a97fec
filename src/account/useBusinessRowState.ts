/*
 * Works out what an account row says about a member's businesses by reading their dashboards side
 * by side. It reads only when the list is loaded and short enough. The answer is kept as state
 * that belongs to the repository.
 */
import { useEffect, useEffectEvent } from 'react';
import { type AccountRowState } from '@/account/AccountRow';
import { businessRowState, ROW_STATE_MOST_BUSINESSES } from '@/account/row-states';
import { useBusinessRepository } from '@/auth/useBusinessRepository';
import { type BusinessLoadState } from '@/business/entry/entry-rules';
import { useOwnedState } from '@/common/hooks/useOwnedState';
import { type BusinessSummary } from '@/data/business/business-records';
import { type BusinessRepository } from '@/data/business/business-repository';

async function readRowState(repository: BusinessRepository, ids: readonly string[]) {
  const answers = await Promise.all(ids.map((id) => repository.dashboard(id)));
  const dashboards = answers.flatMap((answer) => (answer.ok ? [answer.value] : []));
  // All or nothing: if two of three dashboards can be read, the result is null rather than a line
  // that leaves one out.
  return dashboards.length === ids.length ? businessRowState(dashboards, new Date()) : null;
}

/** What waits on the member’s businesses. The line stays while they are loaded again. */
export function useBusinessRowState(
  loadState: BusinessLoadState,
  businesses: readonly BusinessSummary[],
): AccountRowState | null {
  const repository = useBusinessRepository();
  const [state, setState] = useOwnedState<AccountRowState | null>(repository, null);
  const keep = useEffectEvent(setState);
  const qualifies = loadState === 'loaded' && businesses.length <= ROW_STATE_MOST_BUSINESSES;
  // A string compares by value, so a new array with the same ids starts no new read. The ids `a`
  // and `b` become `a,b` and are split again in the effect.
  const ids = qualifies ? businesses.map(({ id }) => id).join(',') : '';

  useEffect(() => {
    if (!repository || !ids) return;
    let current = true;
    void readRowState(repository, ids.split(',')).then((next) => current && keep(next));
    return () => {
      // Drops an answer that arrives after the ids or the repository have changed, or after
      // unmounting.
      current = false;
    };
  }, [repository, ids]);

  return ids || loadState === 'loading' ? state : null;
}
