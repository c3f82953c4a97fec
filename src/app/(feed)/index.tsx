import { router } from 'expo-router';

import { clearSignInReturn } from '@/auth/sign-in-return';
import { FeedScreen } from '@/feed/FeedScreen';
import { useGoTo } from '@/shell/useGoTo';
import { useRefocusToken } from '@/shell/useRefocusToken';

export default function FeedRoute() {
  const refocusToken = useRefocusToken();
  const goTo = useGoTo();

  return (
    <FeedScreen
      // Unlike a push, opens no second page on a second press.
      onOpenEvent={(id) => router.navigate({ pathname: '/event/[id]', params: { id } })}
      onSignIn={() => {
        clearSignInReturn();
        goTo('/account');
      }}
      refocusToken={refocusToken}
    />
  );
}
