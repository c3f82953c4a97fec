/*
 * Connects the `VaduvoduScreen` with the feed, the account pages and signing in. How it ends
 * depends on whether there are pages beneath it.
 */
import { router } from 'expo-router';

import { clearSignInReturn } from '@/auth/sign-in-return';
import { openEvent } from '@/shell/open-event';
import { useGoBack } from '@/shell/useGoBack';
import { useGoTo } from '@/shell/useGoTo';
import { useRefocusToken } from '@/shell/useRefocusToken';
import { VaduvoduScreen } from '@/vaduvodu/collecting/VaduvoduScreen';

export default function VaduvoduRoute() {
  const goBack = useGoBack('/');
  const goTo = useGoTo();
  const refocusToken = useRefocusToken();

  // Opened from a link, this page may have nothing beneath it to return to. The feed then takes
  // its place, so that going back does not lead to the finished page.
  return (
    <VaduvoduScreen
      onBack={goBack}
      onDone={() => (router.canDismiss() ? goTo('/') : router.replace('/'))}
      onOpenEvent={openEvent}
      onOpenFriends={() => goTo('/account/friends')}
      onOpenMyVaduvodus={() => goTo('/account/vaduvodus')}
      onOpenVaduvodu={(id) => goTo(`/account/vaduvodu/${id}`)}
      onSignIn={() => {
        clearSignInReturn();
        goTo('/account');
      }}
      refocusToken={refocusToken}
    />
  );
}
