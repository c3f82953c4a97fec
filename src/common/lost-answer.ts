import { lookAgain } from '@/common/failed-change';
import { orFailed } from '@/common/or-failed';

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
  return (await lookAgain(look)) ?? answer;
}
