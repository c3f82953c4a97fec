import { type Href, router } from 'expo-router';

import { AccountScreen } from '@/account/AccountScreen';
import { clearSignInReturn, useSignInReturn } from '@/auth/sign-in-return';
import { useRefocusToken } from '@/shell/useRefocusToken';

/** Also goes back to a screen that is open in another tab, and opens none twice on two presses. */
const goTo = (path: string) => router.navigate(path as Href);

export default function AccountRoute() {
  const reloadToken = useRefocusToken();
  useSignInReturn(goTo);

  return (
    <AccountScreen
      onContinueAnonymously={() => {
        clearSignInReturn();
        goTo('/');
      }}
      onOpen={goTo}
      reloadToken={reloadToken}
    />
  );
}
