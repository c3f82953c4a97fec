/*
 * Chooses what to show about a member's list from the session first, then the load, then its
 * outcome. The first case that fits wins, so the order of the checks matters.
 */
import { useAuth } from '@/auth/AuthProvider';
import { Loading } from '@/design/Loading';
import { PageNote } from '@/design/notices/PageNote';
import { LoadProblem } from '@/vaduvodu/LoadProblem';

interface ListStandingProps {
  /** Begins the test ids. */
  name: string;
  load: { answer?: { outcome: string }; loading: boolean; reload: () => void };
  words: { signedOut: string; unavailable: string; failed: string; needsAccount: string };
}

/** Why a member's list is not there, or not yet. */
export function ListStanding({ name, load, words }: ListStandingProps) {
  const { status } = useAuth();
  if (status === 'restoring') return <Loading />;
  if (status === 'signed-out') {
    return <PageNote testID={`${name}-signed-out`} text={words.signedOut} />;
  }
  // Comes before the check for an answer, or a first read would be announced as unavailable.
  if (load.loading) return <Loading testID={`${name}-loading`} />;
  if (!load.answer) return <PageNote text={words.unavailable} />;
  // A successful outcome gets here too, since MyVaduvodusScreen renders this above its list.
  // LoadProblem has to tell the outcomes apart.
  return (
    <LoadProblem
      failed={words.failed}
      name={name}
      needsAccount={words.needsAccount}
      onRetry={load.reload}
      outcome={load.answer.outcome}
    />
  );
}
