import { isBackendsWord } from '@/data/business/reason-words';

/**
 * Whether a request that failed for this reason may have been carried out all the same. Only the
 * backend's own refusals rule that out: a gateway gives up on a request and has a message too.
 */
export function mayHaveArrived(reason: string): boolean {
  return !isBackendsWord(reason);
}
