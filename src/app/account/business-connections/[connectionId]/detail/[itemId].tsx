/*
 * Shows one imported item that still needs details, found by the connection and the item in the
 * address. Signing in leads to the account page.
 */
import { useLocalSearchParams } from 'expo-router';

import {
  BUSINESS_CONNECTIONS_APP_PATH,
  businessPageAppPath,
} from '@/business-connections/connect-links';
import { NeedsDetailScreen } from '@/business-connections/detail/NeedsDetailScreen';
import { openImportedEvent } from '@/business-connections/open-connections';
import { firstParam } from '@/shell/route-params';
import { useGoBack } from '@/shell/useGoBack';
import { useGoTo } from '@/shell/useGoTo';

export default function NeedsDetailRoute() {
  const params = useLocalSearchParams();
  // May be missing from the address. The way back then names the list of connections instead of
  // the page of this one, whose path could not be built without an id.
  const connectionId = firstParam(params.connectionId);
  const goTo = useGoTo();

  return (
    <NeedsDetailScreen
      connectionId={connectionId}
      itemId={firstParam(params.itemId)}
      onBack={useGoBack(
        connectionId ? businessPageAppPath(connectionId) : BUSINESS_CONNECTIONS_APP_PATH,
      )}
      onOpenEvent={openImportedEvent}
      onSignIn={() => goTo('/account')}
    />
  );
}
