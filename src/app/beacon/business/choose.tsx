/*
 * Finds out where a business event should begin. `businessEventDestination` judges the load state
 * and the list, and an answer of 'start' or 'composer' redirects at once. Otherwise the chooser is
 * shown, and its pick opens the composer with `from: 'choose'`.
 */
import { Redirect, router } from 'expo-router';

import { useAuth } from '@/auth/AuthProvider';
import { rememberSignInReturn } from '@/auth/sign-in-return';
import { BusinessChooseScreen } from '@/business/entry/BusinessChooseScreen';
import { businessEventDestination, CHOOSER_PATH } from '@/business/entry/entry-rules';
import { useBusinessEntry } from '@/business/entry/useBusinessEntry';
import { useGoBack } from '@/shell/useGoBack';
import { useGoTo } from '@/shell/useGoTo';

export default function BeaconBusinessChooseRoute() {
  const { status, user } = useAuth();
  const { loadState, businesses, retry } = useBusinessEntry(user);
  const goBack = useGoBack('/beacon');
  const goTo = useGoTo();
  const { kind, href } = businessEventDestination(loadState, businesses);

  if (kind === 'start' || kind === 'composer') return <Redirect href={href} />;
  // While the session is being restored the screen is told 'loading', whatever `loadState` says,
  // since it is not yet known who the member is.
  return (
    <BusinessChooseScreen
      businesses={businesses}
      needsSignIn={status === 'signed-out'}
      onBack={goBack}
      onChoose={({ id }) =>
        router.navigate({ pathname: '/beacon/business/[id]/event', params: { id, from: 'choose' } })
      }
      onRetry={retry}
      onSignIn={() => {
        rememberSignInReturn(CHOOSER_PATH);
        goTo('/account');
      }}
      state={status === 'restoring' ? 'loading' : loadState}
    />
  );
}
