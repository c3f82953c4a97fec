import { useAuth } from '@/auth/AuthProvider';
import { lookAgain } from '@/common/failed-change';
import { useIsShown } from '@/common/hooks/useIsShown';
import { withTimeout } from '@/common/time-limit';
import { notify } from '@/platform/dialogs/dialogs';

/** Without a connection, several changes fail in the same words. */
const told = new Set<string>();

/** An Android phone may never say that a notice was closed. */
const LONGEST_SILENCE_MS = 30_000;

/**
 * Takes the page's own sentence for a change that failed, and says it in a notice if the page has
 * closed meanwhile. Only the member who made the change hears of it, and nobody if `hasArrived`
 * finds that only its answer was lost. `isOpen` is for a sheet that stays mounted while it is closed.
 */
export function useTellOnceClosed(
  isOpen?: boolean,
): (sentence: string, hasArrived?: () => Promise<boolean>) => void {
  const { getAccessToken } = useAuth();
  const isShown = useIsShown(isOpen);

  async function tell(sentence: string, hasArrived: () => Promise<boolean>) {
    if (await lookAgain(hasArrived)) return;
    // Out of reach is not signed out.
    const token = await getAccessToken?.().catch(() => undefined);
    if (token === null || told.has(sentence)) return;
    told.add(sentence);
    await withTimeout(notify({ title: sentence }), LONGEST_SILENCE_MS).catch(() => {});
    told.delete(sentence);
  }

  return (sentence, hasArrived = async () => false) => {
    if (!isShown()) void tell(sentence, hasArrived);
  };
}
