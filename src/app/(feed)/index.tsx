import { clearSignInReturn } from '@/auth/sign-in-return';
import { FeedScreen } from '@/feed/FeedScreen';
import { useGoTo } from '@/shell/useGoTo';
import { useRefocusToken } from '@/shell/useRefocusToken';

export default function FeedRoute() {
  const refocusToken = useRefocusToken();
  const goTo = useGoTo();

  return (
    <FeedScreen
      onSignIn={() => {
        clearSignInReturn();
        goTo('/account');
      }}
      refocusToken={refocusToken}
    />
  );
}
