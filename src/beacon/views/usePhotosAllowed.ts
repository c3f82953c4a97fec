/*
 * Turns the member's standing on the terms into a yes or no; a standing other than the two named
 * means no.
 */
import { useTerms } from '@/auth/terms/terms-context';

export function usePhotosAllowed(): boolean {
  const { standing } = useTerms();
  return standing === 'accepted' || standing === 'not-needed';
}
