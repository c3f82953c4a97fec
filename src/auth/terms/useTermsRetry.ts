import { useEffect, useEffectEvent, useRef } from 'react';

import { useTerms } from '@/auth/terms/terms-context';

/** What a contribution is handed to deal with the Terms of Use. */
export interface TermsCheck {
  /** Asked before it is sent. False has opened the sheet: send nothing now. */
  passes: () => boolean;
  /** The backend answered "terms-required". */
  refused: () => void;
}

/**
 * Runs a contribution, and runs it again by itself once the Terms that stopped it are accepted,
 * unless it has been cancelled by then, or the member has said "Not Now".
 */
export function useTermsRetry(
  contribute: (terms: TermsCheck) => unknown,
  onNotNow?: () => void,
): {
  run: () => void;
  cancel: () => void;
} {
  const { standing, asking, ensureAccepted, requireAcceptance } = useTerms();
  // After a refusal the standing still reads "accepted": it has to leave that before it counts.
  const mark = useRef<'refused' | 'armed'>(undefined);

  // A contribution may ask after a request of its own, when the standing is a newer one.
  const gate = useRef(ensureAccepted);
  useEffect(() => {
    gate.current = ensureAccepted;
  });

  const run = () =>
    void contribute({
      passes() {
        const accepted = gate.current();
        mark.current = accepted ? undefined : 'armed';
        return accepted;
      },
      refused() {
        mark.current = 'refused';
        requireAcceptance();
      },
    });
  const runAgain = useEffectEvent(run);

  useEffect(() => {
    if (standing === 'not-needed') {
      // The member has left, and the next one's acceptance must not post for them.
      mark.current = undefined;
    } else if (standing !== 'accepted') {
      if (mark.current) mark.current = 'armed';
    } else if (mark.current === 'armed') {
      mark.current = undefined;
      runAgain();
    }
  }, [standing]);

  const drop = useEffectEvent(() => {
    if (mark.current === 'armed') onNotNow?.();
    mark.current = undefined;
  });

  // After the effect above: acceptance ends the asking too, and what waited has run by now.
  useEffect(() => {
    if (!asking) drop();
  }, [asking]);

  return {
    run,
    cancel() {
      mark.current = undefined;
    },
  };
}
