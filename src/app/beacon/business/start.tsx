/*
 * Offers two ways to begin a business. Setting up by hand stays among the beacon pages with
 * `router.navigate`, while connecting Facebook leaves through `goTo`.
 */
import { router } from 'expo-router';

import { BusinessStartScreen } from '@/business/entry/BusinessStartScreen';
import { facebookPagesPath } from '@/data/business/business-paths';
import { useGoBack } from '@/shell/useGoBack';
import { useGoTo } from '@/shell/useGoTo';

export default function BeaconBusinessStartRoute() {
  const goTo = useGoTo();
  return (
    <BusinessStartScreen
      backLabel="Diru Durevi"
      onBack={useGoBack('/beacon')}
      onConnectFacebook={() => goTo(facebookPagesPath())}
      onSetUpMyself={() => router.navigate('/beacon/business/setup')}
    />
  );
}
