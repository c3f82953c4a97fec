import { useAuth } from '@/auth/AuthProvider';
import { useIsShown } from '@/common/hooks/useIsShown';
import { notify } from '@/platform/dialogs/dialogs';

/** Without a connection, several changes fail in the same words. */
const told = new Set<string>();

/**
 * Takes the page's own sentence for a change that failed, and says it in a notice if the page has
 * closed meanwhile. Only the member who made the change hears of it.
 */
export function useTellOnceClosed(): (sentence: string) => void {
  const { getAccessToken } = useAuth();
  const isShown = useIsShown();

  async function tell(sentence: string) {
    // Out of reach is not signed out.
    const token = await getAccessToken?.().catch(() => undefined);
    if (token === null || told.has(sentence)) return;
    told.add(sentence);
    await notify({ title: sentence });
    told.delete(sentence);
  }

  return (sentence) => {
    if (!isShown()) void tell(sentence);
  };
}
