import { useTermsRetry } from '@/auth/terms/useTermsRetry';
import { useBusyWork } from '@/common/hooks/useBusyWork';

interface Steps {
  /** Whether there is something sound to send. Asked before the Terms are. */
  check: () => boolean;
  /** The Terms sheet has opened instead. */
  onWaiting: () => void;
  /** The member has closed it without accepting: another press is needed now. */
  onNotNow: () => void;
  /** Never rejects. */
  send: () => Promise<void>;
}

/**
 * One save at a time, behind the Terms gate. One that the gate stopped runs by itself once they
 * are accepted, unless an edit has called `stopWaiting` by then, or the member said "Not Now".
 */
export function useSaveAfterTerms({ check, onWaiting, onNotNow, send }: Steps) {
  const sending = useBusyWork();

  const { run, cancel } = useTermsRetry((terms) => {
    if (sending.isRunning() || !check()) return;
    if (!terms.passes()) return onWaiting();
    return sending.run(send);
  }, onNotNow);

  return { save: run, busy: sending.busy, stopWaiting: cancel };
}
