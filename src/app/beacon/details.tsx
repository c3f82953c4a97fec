/*
 * Takes an event that the member types in, then redirects to its posted page. The outer component
 * holds only a count of attempts, and the inner one asks for the capabilities, shows the form and
 * keeps the result in `posted`.
 */
import { Redirect, useIsFocused } from 'expo-router';
import { useState } from 'react';

import { useAuth } from '@/auth/AuthProvider';
import { rememberSignInReturn } from '@/auth/sign-in-return';
import { useContributionCapabilityAnswer } from '@/auth/useContributionCapabilities';
import {
  contributionPostedHref,
  type ContributionPostedParams,
} from '@/beacon/contribution/posted-link';
import { CommunityEventForm } from '@/beacon/typed/CommunityEventForm';
import { useOwnedState } from '@/common/hooks/useOwnedState';
import { openEvent } from '@/shell/open-event';
import { useGoBack } from '@/shell/useGoBack';
import { useGoTo } from '@/shell/useGoTo';

export default function BeaconDetailsRoute() {
  const [attempt, setAttempt] = useState(0);
  // The key ties the inner component to the attempt: going from 0 to 1 unmounts it and mounts a
  // new one, whose hooks start afresh.
  return <BeaconDetails key={attempt} onTryAgain={() => setAttempt(attempt + 1)} />;
}

function BeaconDetails({ onTryAgain }: { onTryAgain: () => void }) {
  const capabilities = useContributionCapabilityAnswer();
  const isFocused = useIsFocused();
  const goBack = useGoBack('/beacon');
  const goTo = useGoTo();
  const { user } = useAuth();
  const [posted, setPosted] = useOwnedState<ContributionPostedParams | null>(user?.id, null);

  // A redirect waits for the focus: a post may end while the member is in another tab.
  if (posted) return <Redirect href={contributionPostedHref(posted)} />;
  // A capability answer that is not there reaches the form as null, which keeps it apart from
  // false.
  return (
    <CommunityEventForm
      available={capabilities?.typedBeacon ?? null}
      isFocused={isFocused}
      onBack={goBack}
      onOpenEvent={openEvent}
      onPosted={setPosted}
      onSignIn={() => {
        // A fixed path is enough, since this page reads no parameters.
        rememberSignInReturn('/beacon/details');
        goTo('/account');
      }}
      onTryAgain={onTryAgain}
      onUsePhoto={() => goTo('/beacon')}
    />
  );
}
