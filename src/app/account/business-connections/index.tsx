import { type Href, router, useLocalSearchParams, useNavigation } from 'expo-router';

import { useFacebookConnectAccess } from '@/auth/useBusinessRelease';
import { businessPageAppPath } from '@/business-connections/connect-links';
import { BusinessConnectionsScreen } from '@/business-connections/connecting/BusinessConnectionsScreen';
import { setupPath } from '@/data/business/business-paths';
import { businessPagesEnabled } from '@/data/business/business-release';
import { singleParam } from '@/shell/route-params';
import { useGoBack } from '@/shell/useGoBack';
import { useGoTo } from '@/shell/useGoTo';

export default function BusinessConnectionsRoute() {
  const { result, reconnect } = useLocalSearchParams();
  const navigation = useNavigation<{ setParams: (params: object) => void }>();
  const goTo = useGoTo();

  return (
    <BusinessConnectionsScreen
      connectAccess={useFacebookConnectAccess()}
      onBack={useGoBack('/account')}
      onOpenPage={(id) => router.push(businessPageAppPath(id) as Href)}
      onReconnectHandled={() => navigation.setParams({ reconnect: undefined })}
      onReturnHandled={() => navigation.setParams({ result: undefined })}
      onSetUpManually={businessPagesEnabled() ? () => router.push(setupPath() as Href) : undefined}
      onSignIn={() => goTo('/account')}
      reconnectPageId={singleParam(reconnect) ?? null}
      returnResult={singleParam(result) ?? null}
    />
  );
}
