/*
 * Sets up a business, with the profile of a connected page when the address names a `connection`.
 * The screen fetches that profile through `loadProfile` and reports the new business through
 * `onFinished`, which keeps its id in `made`. The next render then redirects to what
 * `pathAfterSetup` returns.
 */
import { Redirect, useIsFocused, useLocalSearchParams } from 'expo-router';

import { useAuth } from '@/auth/AuthProvider';
import { useConnectionsRepository } from '@/auth/useConnectionsRepository';
import { BusinessSetupScreen } from '@/business/setup/BusinessSetupScreen';
import { businessPageAppPath } from '@/business-connections/connect-links';
import { useOwnedState } from '@/common/hooks/useOwnedState';
import { dashboardPath } from '@/data/business/business-paths';
import { firstParam } from '@/shell/route-params';
import { useGoBack } from '@/shell/useGoBack';

/**
 * Without a connection this is the dashboard. With one, a business id of `b 1` adds
 * `?firstImport=1&business=b%201` to the page's path.
 */
function pathAfterSetup(businessId: string, connection: string | null): string {
  if (!connection) return dashboardPath(businessId);
  return `${businessPageAppPath(connection)}?firstImport=1&business=${encodeURIComponent(businessId)}`;
}

export default function BusinessSetupRoute() {
  // `||` rather than `??`, so that an empty parameter counts as no connection too.
  const connection = firstParam(useLocalSearchParams().connection) || null;
  const pages = useConnectionsRepository();
  const isFocused = useIsFocused();
  const goBack = useGoBack('/account');
  const [made, setMade] = useOwnedState<string | null>(useAuth().user?.id, null);

  async function loadProfile(connectionId: string) {
    // No repository and an answer that is not ok both end as null; a rejected call is passed on to
    // the screen.
    const profile = await pages?.pageProfile(connectionId);
    return profile?.ok ? profile.value : null;
  }

  // A redirect waits for the focus: the photos may arrive while the member is in another tab.
  if (made) return <Redirect href={pathAfterSetup(made, connection)} />;
  return (
    <BusinessSetupScreen
      connectionId={connection}
      isFocused={isFocused}
      loadProfile={loadProfile}
      onBack={goBack}
      onFinished={({ id }) => setMade(id)}
    />
  );
}
