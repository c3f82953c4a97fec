import { withTimeout } from '@/common/time-limit';
import { orFailed } from '@/friends/or-failed';

/** It comes on top of a request that may have waited long already. */
const LONGEST_LOOK_MS = 10_000;

/**
 * A change that failed may have arrived, and only its answer be lost. Then `look` reads what it was
 * to alter, and gives the answer of a change that it finds made, else null.
 */
export async function orFoundMade<Answer extends { outcome: string }>(
  asked: Promise<Answer>,
  look: () => Promise<NoInfer<Answer> | null>,
): Promise<Answer | { outcome: 'failed' }> {
  const answer = await orFailed(asked);
  if (answer.outcome !== 'failed') return answer;
  const found = await withTimeout(look(), LONGEST_LOOK_MS).catch(() => null);
  return found ?? answer;
}
