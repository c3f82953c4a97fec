import { useEffect, useEffectEvent, useState } from 'react';

import {
  createDefaultVaduvoduPlanRepository,
  type PlanAnswer,
  type VaduvoduPlanRepository,
} from '@/data/vaduvodus/vaduvodu-plan-repository';
import { useKeptAnswer } from '@/vaduvodu/useKeptAnswer';
import { useTokenRepository } from '@/vaduvodu/useTokenRepository';

export function useVaduvoduPlanRepository(given?: VaduvoduPlanRepository | null) {
  return useTokenRepository(createDefaultVaduvoduPlanRepository, given);
}

export interface PlanReading {
  vaduvoduId: string;
  /** A change reads the plan again. */
  refreshKey?: number;
  /** Whether the member is in the plan, other than as its owner. */
  onJoinedChange?: (joined: boolean) => void;
  /** Null while no plan is shown. */
  onCommentsChange?: (count: number | null) => void;
}

const isFailure = (answer: PlanAnswer) =>
  answer.outcome === 'failed' || answer.outcome === 'needs-account';

/** A failed read says nothing about it: taken for leaving, it would clear the member's marks. */
function hasJoined(answer: PlanAnswer | undefined): boolean | undefined {
  if (!answer || isFailure(answer)) return undefined;
  return answer.outcome === 'found' && answer.participants.some((one) => one.isMe && !one.isOwner);
}

export function usePlan(repository: VaduvoduPlanRepository, reading: PlanReading) {
  const { vaduvoduId, refreshKey, onJoinedChange, onCommentsChange } = reading;
  const { value, loading, reload } = useKeptAnswer<PlanAnswer>({
    owner: repository,
    key: vaduvoduId,
    refresh: refreshKey,
    read: () => repository.getPlan(vaduvoduId),
  });
  const current = loading ? undefined : value;
  const shown = value?.outcome === 'found' ? value : current;

  const [seen, setSeen] = useState(false);
  const isThere = shown?.outcome === 'found' || shown?.outcome === 'not-joined';
  if (isThere && !seen) setSeen(true);

  const joined = hasJoined(current);
  const tellJoined = useEffectEvent((flag: boolean) => onJoinedChange?.(flag));
  useEffect(() => {
    if (joined !== undefined) tellJoined(joined);
  }, [joined]);

  const count = shown?.outcome === 'found' ? shown.comments.length : null;
  const tellCount = useEffectEvent((comments: number | null) => onCommentsChange?.(comments));
  useEffect(() => tellCount(count), [count]);

  // Loading and failing show only once there has been a plan to speak of.
  return { shown, isVisible: isThere || (seen && (!shown || isFailure(shown))), reload };
}
