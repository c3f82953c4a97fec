import { useEffect } from 'react';

import { useAuth } from '@/auth/AuthProvider';
import { useVaduvoduDraft } from '@/vaduvodu/draft/VaduvoduDraftProvider';

/** Takes back to their Vaduvodu whoever it sent to sign in, once they have. */
export function useVaduvoduSignInReturn(onReturn: () => void): void {
  const draft = useVaduvoduDraft();
  const { status } = useAuth();

  useEffect(() => {
    if (!draft?.awaitingSignIn || draft.signInRefused || status !== 'signed-in') return;
    draft.setAwaitingSignIn(false);
    onReturn();
  }, [draft, status, onReturn]);
}
