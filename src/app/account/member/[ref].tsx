/*
 * Shows one member's profile, with the friends list as the place to go back to.
 */
import { useLocalSearchParams } from 'expo-router';

import { MemberProfileScreen } from '@/friends/profile/MemberProfileScreen';
import { openEvent } from '@/shell/open-event';
import { singleParam } from '@/shell/route-params';
import { useGoBack } from '@/shell/useGoBack';
import { useGoTo } from '@/shell/useGoTo';
import { useRefocusToken } from '@/shell/useRefocusToken';

export default function MemberProfileRoute() {
  // When `singleParam` finds no value, the screen gets an empty string, so `memberRef` is a string
  // in either case.
  const { ref } = useLocalSearchParams();
  const goTo = useGoTo();
  return (
    <MemberProfileScreen
      memberRef={singleParam(ref) ?? ''}
      onBack={useGoBack('/account/friends')}
      onOpenEvent={openEvent}
      onSignIn={() => goTo('/account')}
      reloadToken={useRefocusToken()}
    />
  );
}
