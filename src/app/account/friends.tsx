import { type Href, router } from 'expo-router';

import { FriendsScreen } from '@/friends/list/FriendsScreen';
import { useGoBack } from '@/shell/useGoBack';
import { useGoTo } from '@/shell/useGoTo';
import { useRefocusToken } from '@/shell/useRefocusToken';

export default function FriendsRoute() {
  const goTo = useGoTo();
  return (
    <FriendsScreen
      onBack={useGoBack('/account')}
      onOpenMember={(ref) => router.navigate(`/account/member/${ref}` as Href)}
      onOpenProfileEdit={() => router.navigate('/account/profile-edit' as Href)}
      onSignIn={() => goTo('/account')}
      reloadToken={useRefocusToken()}
    />
  );
}
