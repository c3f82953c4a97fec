/*
 * Shows the account page, and takes up a move that was waiting for a sign-in. Both sign-in hooks
 * stand before the focus check, because a hook must not follow an early return.
 */
import { AccountScreen } from '@/account/AccountScreen';
import { clearSignInReturn, useSignInReturn } from '@/auth/sign-in-return';
import { useGoTo } from '@/shell/useGoTo';
import { useHasHadFocus } from '@/shell/useHasHadFocus';
import { useRefocusToken } from '@/shell/useRefocusToken';
import { useVaduvoduSignInReturn } from '@/vaduvodu/entrances/useVaduvoduSignInReturn';

export default function AccountRoute() {
  const reloadToken = useRefocusToken();
  const goTo = useGoTo();
  const returnTo = useGoTo({ returning: true });
  // First, so that a remembered path wins.
  useVaduvoduSignInReturn(() => returnTo('/vaduvodu'));
  useSignInReturn(returnTo);
  if (!useHasHadFocus()) return null;

  return (
    <AccountScreen
      onContinueAnonymously={() => {
        // Dropped before leaving, so that a later sign-in does not follow it.
        clearSignInReturn();
        goTo('/');
      }}
      onOpen={goTo}
      reloadToken={reloadToken}
    />
  );
}
