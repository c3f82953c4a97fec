/*
 * Shows one connected page and the ways from it to its items, its business and the list of
 * connections. A lookup tells which business belongs to the connection, and that decides which of
 * these ways the screen offers.
 */
import { router, useLocalSearchParams } from 'expo-router';

import { useFacebookConnectAccess } from '@/auth/useBusinessRelease';
import {
  BUSINESS_CONNECTIONS_APP_PATH,
  businessDetailAppPath,
  businessReconnectAppPath,
} from '@/business-connections/connect-links';
import { openImportedEvent } from '@/business-connections/open-connections';
import { BusinessPageScreen } from '@/business-connections/page/BusinessPageScreen';
import { useConnectionBusiness } from '@/business-connections/page/useConnectionBusiness';
import { dashboardPath, setupPath } from '@/data/business/business-paths';
import { firstParam } from '@/shell/route-params';
import { useGoBack } from '@/shell/useGoBack';
import { useGoTo } from '@/shell/useGoTo';
import { useMoveInFront } from '@/shell/useMoveInFront';
import { useRefocusToken } from '@/shell/useRefocusToken';

export default function BusinessPageRoute() {
  const params = useLocalSearchParams();
  const connectionId = firstParam(params.connectionId);
  // One token serves the access check, the business lookup and the screen, so they reload
  // together.
  const reloadToken = useRefocusToken();
  const goTo = useGoTo();
  const moveInFront = useMoveInFront();
  // Until the lookup has an answer, neither a dashboard nor the creation of a business is offered,
  // since each callback stays undefined without its value.
  const { ownId, hasNone } = useConnectionBusiness(
    connectionId,
    firstParam(params.business),
    reloadToken,
  );

  // Only `firstImport=1` counts as a first import, so `firstImport=true` does not. The dashboard
  // replaces this page, and going back from it does not return here. Items open only with a
  // connection id, because their path contains it.
  return (
    <BusinessPageScreen
      connectAccess={useFacebookConnectAccess(reloadToken)}
      connectionId={connectionId}
      firstImport={params.firstImport === '1'}
      onBack={useGoBack(BUSINESS_CONNECTIONS_APP_PATH)}
      onCreateBusiness={hasNone ? (id) => moveInFront(() => router.push(setupPath(id))) : undefined}
      onDashboard={ownId ? () => router.replace(dashboardPath(ownId)) : undefined}
      onOpenEvent={openImportedEvent}
      onOpenItem={(id) => connectionId && router.push(businessDetailAppPath(connectionId, id))}
      onOpenPages={() => goTo(BUSINESS_CONNECTIONS_APP_PATH)}
      // Unlike `goTo`, this hands the parameter to a list that is open already.
      onReconnect={(pageId) => router.dismissTo(businessReconnectAppPath(pageId))}
      onSignIn={() => goTo('/account')}
      reloadToken={reloadToken}
    />
  );
}
