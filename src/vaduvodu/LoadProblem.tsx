/*
 * Turns the outcome of a load into the notice that fits it, with a retry offered after a failure
 * but not where an account is needed.
 */
import { ListFailed } from '@/design/notices/ListFailed';

interface LoadProblemProps {
  /** Begins the test ids. */
  name: string;
  /** Only "failed" and "needs-account" show anything. */
  outcome: string | undefined;
  failed: string;
  needsAccount: string;
  onRetry: () => void;
}

export function LoadProblem({ name, outcome, failed, needsAccount, onRetry }: LoadProblemProps) {
  if (outcome === 'needs-account') return <ListFailed name={name} text={needsAccount} />;
  return outcome === 'failed' ? <ListFailed name={name} onRetry={onRetry} text={failed} /> : null;
}
