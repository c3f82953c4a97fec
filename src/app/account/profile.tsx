/*
 * Shows the member's own profile. The editor and the friends list open with `router.navigate`,
 * events open through `openEvent`, and signing in goes to the account page through `goTo`.
 */
import { router } from 'expo-router';

import { MyProfileScreen } from '@/friends/profile/MyProfileScreen';
import { openEvent } from '@/shell/open-event';
import { useGoBack } from '@/shell/useGoBack';
import { useGoTo } from '@/shell/useGoTo';
import { useRefocusToken } from '@/shell/useRefocusToken';

export default function MyProfileRoute() {
  const goTo = useGoTo();
  return (
    <MyProfileScreen
      onBack={useGoBack('/account')}
      onEdit={() => router.navigate('/account/profile-edit')}
      onOpenEvent={openEvent}
      onOpenFriends={() => router.navigate('/account/friends')}
      onSignIn={() => goTo('/account')}
      reloadToken={useRefocusToken()}
    />
  );
}
