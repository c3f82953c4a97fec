import { useAuth } from '@/auth/AuthProvider';
import { useBusinessPagesOpen } from '@/auth/useBusinessRelease';
import { businessEventDestination, CHOOSER_PATH } from '@/business/entry/entry-rules';
import { useBusinessEntry } from '@/business/entry/useBusinessEntry';

/** Where "an event for a business I manage" leads; null while business pages are closed. */
export function useBusinessEventPath(reloadToken: number): string | null {
  const open = useBusinessPagesOpen(reloadToken);
  const { loadState, businesses } = useBusinessEntry(useAuth().user, reloadToken);
  return open ? (businessEventDestination(loadState, businesses).href ?? CHOOSER_PATH) : null;
}
