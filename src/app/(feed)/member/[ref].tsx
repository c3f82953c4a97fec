/*
 * Shows the profile of the member that the address names, with a way back labelled for the event
 * it is usually opened from. Without a usable `ref` the screen gets an empty string, so it has to
 * cope with that.
 */
import { useLocalSearchParams } from 'expo-router';

import { MemberProfileScreen } from '@/friends/profile/MemberProfileScreen';
import { openEvent } from '@/shell/open-event';
import { singleParam } from '@/shell/route-params';
import { useGoBack } from '@/shell/useGoBack';
import { useGoTo } from '@/shell/useGoTo';
import { useRefocusToken } from '@/shell/useRefocusToken';

export default function FeedMemberProfileRoute() {
  const { ref } = useLocalSearchParams();
  const goTo = useGoTo();
  return (
    <MemberProfileScreen
      backLabel="Event"
      memberRef={singleParam(ref) ?? ''}
      onBack={useGoBack('/')}
      onOpenEvent={openEvent}
      onSignIn={() => goTo('/account')}
      reloadToken={useRefocusToken()}
    />
  );
}
