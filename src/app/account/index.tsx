import { type Href, router } from 'expo-router';

import { AccountScreen } from '@/account/AccountScreen';
import { clearSignInReturn, useSignInReturn } from '@/auth/sign-in-return';
import { useGoTo } from '@/shell/useGoTo';
import { useRefocusToken } from '@/shell/useRefocusToken';

export default function AccountRoute() {
  const reloadToken = useRefocusToken();
  const goTo = useGoTo();
  useSignInReturn(goTo);

  return (
    <AccountScreen
      onContinueAnonymously={() => {
        clearSignInReturn();
        goTo('/');
      }}
      // Two quick presses open one page.
      onOpen={(path) => router.navigate(path as Href)}
      reloadToken={reloadToken}
    />
  );
}
