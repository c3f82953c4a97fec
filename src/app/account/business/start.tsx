/*
 * Offers two ways to begin, connecting Facebook or setting up by hand; both paths are built
 * without an argument, so neither is tied to a business.
 */
import { router } from 'expo-router';

import { BusinessStartScreen } from '@/business/entry/BusinessStartScreen';
import { facebookPagesPath, setupPath } from '@/data/business/business-paths';
import { useGoBack } from '@/shell/useGoBack';

export default function BusinessStartRoute() {
  return (
    <BusinessStartScreen
      onBack={useGoBack('/account')}
      onConnectFacebook={() => router.navigate(facebookPagesPath())}
      onSetUpMyself={() => router.navigate(setupPath())}
    />
  );
}
