import { renderHook } from '@testing-library/react-native';

import { type TermsStanding, useTerms } from '@/auth/terms/terms-context';
import { useTermsRetry } from '@/auth/terms/useTermsRetry';

jest.mock('@/auth/terms/terms-context');

type Step = TermsStanding | 'run' | 'refused' | 'cancel' | 'not now';

test.each<[string, Step[], number]>([
  ['sends once the Terms are accepted', ['needed', 'run', 'accepted', 'needed', 'accepted'], 1],
  ['waits after a refusal', ['accepted', 'refused'], 0],
  ['sends again after new Terms', ['accepted', 'refused', 'needed', 'accepted'], 1],
  ['forgets what was cancelled', ['needed', 'run', 'cancel', 'accepted'], 0],
  ['drops what waited at "Not Now"', ['needed', 'run', 'not now', 'accepted'], 0],
  ['also after a refusal', ['accepted', 'refused', 'needed', 'not now', 'accepted'], 0],
  ['sends nothing for the next member', ['needed', 'run', 'not-needed', 'accepted'], 0],
])('%s', (_, steps, times) => {
  const sent = jest.fn();
  let refuse = false;
  const terms = {
    standing: 'checking' as TermsStanding,
    asking: false,
    ensureAccepted() {
      if (terms.standing !== 'accepted') terms.asking = true;
      return !terms.asking;
    },
    requireAcceptance: () => void (terms.asking = true),
  };
  (useTerms as jest.Mock).mockImplementation(() => ({ ...terms }));
  function stand(standing: TermsStanding) {
    terms.standing = standing;
    if (standing === 'accepted' || standing === 'not-needed') terms.asking = false;
  }
  const { result, rerender } = renderHook(() =>
    useTermsRetry((terms) => terms.passes() && (refuse ? terms.refused() : sent())),
  );
  for (const step of steps) {
    refuse = step === 'refused';
    if (step === 'run' || step === 'refused') result.current.run();
    else if (step === 'cancel') result.current.cancel();
    else if (step === 'not now') terms.asking = false;
    else stand(step);
    rerender({});
  }
  expect(sent).toHaveBeenCalledTimes(times);
});
