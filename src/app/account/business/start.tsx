import { type Href, router } from 'expo-router';

import { BusinessStartScreen } from '@/business/entry/BusinessStartScreen';
import { facebookPagesPath, setupPath } from '@/data/business/business-paths';
import { useGoBack } from '@/shell/useGoBack';

export default function BusinessStartRoute() {
  return (
    <BusinessStartScreen
      onBack={useGoBack('/account')}
      onConnectFacebook={() => router.navigate(facebookPagesPath() as Href)}
      onSetUpMyself={() => router.navigate(setupPath() as Href)}
    />
  );
}
