import { createContext, use } from 'react';

/**
 * Where the member stands with the Terms of Use. "not-needed" is everybody's who is not signed in,
 * and everybody's without a backend.
 */
export type TermsStanding = 'not-needed' | 'checking' | 'failed' | 'accepted' | 'needed';

export interface TermsContextValue {
  standing: TermsStanding;
  /** The standing is being read; the earlier one is shown until the answer. */
  reading?: boolean;
  /** The member is asked to accept, and has neither done so nor said "Not Now". */
  asking?: boolean;
  accepting: boolean;
  acceptProblem?: string;
  accept: () => void;
  reload: () => void;
  /** The check before a contribution. False opens the sheet: send nothing now. */
  ensureAccepted: () => boolean;
  /**
   * For a contribution that the backend refused with "terms-required". The standing reads
   * "accepted" until it has been read anew: to send again by itself, wait until it has left
   * "accepted" and come back.
   */
  requireAcceptance: () => void;
  openTerms: () => void;
}

/** Without a provider every contribution passes. */
export const TermsContext = createContext<TermsContextValue>({
  standing: 'accepted',
  accepting: false,
  accept: () => {},
  reload: () => {},
  ensureAccepted: () => true,
  requireAcceptance: () => {},
  openTerms: () => {},
});

export function useTerms(): TermsContextValue {
  return use(TermsContext);
}
