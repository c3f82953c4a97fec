/*
 * Connects the friends list to profiles, the profile editor and sign-in. A member's `ref` goes
 * into the path unencoded, so it has to be fit for a path segment.
 */
import { router } from 'expo-router';

import { FriendsScreen } from '@/friends/list/FriendsScreen';
import { useGoBack } from '@/shell/useGoBack';
import { useGoTo } from '@/shell/useGoTo';
import { useRefocusToken } from '@/shell/useRefocusToken';

export default function FriendsRoute() {
  const goTo = useGoTo();
  return (
    <FriendsScreen
      onBack={useGoBack('/account')}
      onOpenMember={(ref) => router.navigate(`/account/member/${ref}`)}
      onOpenProfileEdit={() => router.navigate('/account/profile-edit')}
      onSignIn={() => goTo('/account')}
      reloadToken={useRefocusToken()}
    />
  );
}
