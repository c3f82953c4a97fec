/*
 * Hands the connections screen its route parameters and its ways out. `result` and `reconnect` go
 * in as values, null when absent, and the matching handled callbacks take each out of the route
 * again. `business` is read once, at the first render, and decides two callbacks: with it,
 * connecting leads to the Facebook pages of that business; without it, setting up by hand may be
 * offered instead.
 */
import { router, useLocalSearchParams, useNavigation } from 'expo-router';
import { useState } from 'react';

import { useFacebookConnectAccess } from '@/auth/useBusinessRelease';
import { businessPageAppPath } from '@/business-connections/connect-links';
import { BusinessConnectionsScreen } from '@/business-connections/connecting/BusinessConnectionsScreen';
import { facebookPagesPath, setupPath } from '@/data/business/business-paths';
import { businessPagesEnabled } from '@/data/business/business-release';
import { singleParam } from '@/shell/route-params';
import { useGoBack } from '@/shell/useGoBack';
import { useGoTo } from '@/shell/useGoTo';
import { useMoveInFront } from '@/shell/useMoveInFront';

export default function BusinessConnectionsRoute() {
  const { result, reconnect, business } = useLocalSearchParams();
  // Kept, since the return from Facebook brings its own parameters in place of these.
  const [linkTo] = useState(singleParam(business));
  // Typed by hand so that `setParams` takes any object; a parameter is cleared by setting it to
  // undefined.
  const navigation = useNavigation<{ setParams: (params: object) => void }>();
  const goTo = useGoTo();
  const moveInFront = useMoveInFront();

  // Two hooks are called inside the JSX, so an early return added above it would change the hook
  // order.
  return (
    <BusinessConnectionsScreen
      connectAccess={useFacebookConnectAccess()}
      onBack={useGoBack('/account')}
      onConnected={
        linkTo ? () => moveInFront(() => router.dismissTo(facebookPagesPath(linkTo))) : undefined
      }
      onOpenPage={(id) => moveInFront(() => router.push(businessPageAppPath(id)))}
      onReconnectHandled={() => navigation.setParams({ reconnect: undefined })}
      onReturnHandled={() => navigation.setParams({ result: undefined })}
      onSetUpManually={
        businessPagesEnabled() && !linkTo ? () => router.push(setupPath()) : undefined
      }
      onSignIn={() => goTo('/account')}
      reconnectPageId={singleParam(reconnect) ?? null}
      returnResult={singleParam(result) ?? null}
    />
  );
}
