/*
 * Sets up a business without a connection, on the way to posting an event. `onFinished` keeps the
 * new id in `made`, and the next render hands over to `compose`.
 */
import { router, useIsFocused } from 'expo-router';

import { useAuth } from '@/auth/AuthProvider';
import { HandOff } from '@/business/kit/HandOff';
import { BusinessSetupScreen } from '@/business/setup/BusinessSetupScreen';
import { useOwnedState } from '@/common/hooks/useOwnedState';
import { composerPath } from '@/data/business/business-paths';
import { useGoBack } from '@/shell/useGoBack';

export default function BeaconBusinessSetupRoute() {
  const isFocused = useIsFocused();
  const goBack = useGoBack('/beacon');
  const [made, setMade] = useOwnedState<string | null>(useAuth().user?.id, null);

  /** The member came to post an event, and goes on with it. */
  function compose(businessId: string) {
    // Back to the first page before the push, so that going back from the composer does not reach
    // the finished set-up.
    router.dismissTo('/beacon');
    router.push(composerPath('beacon', businessId));
  }

  if (made) return <HandOff move={() => compose(made)} />;
  return (
    <BusinessSetupScreen
      connectionId={null}
      isFocused={isFocused}
      onBack={goBack}
      onFinished={({ id }) => setMade(id)}
    />
  );
}
