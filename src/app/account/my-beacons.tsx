import { router } from 'expo-router';

import { MyBeaconsScreen } from '@/beacon/mine/MyBeaconsScreen';
import { useGoBack } from '@/shell/useGoBack';
import { useGoTo } from '@/shell/useGoTo';
import { useRefocusToken } from '@/shell/useRefocusToken';

export default function MyBeaconsRoute() {
  const goTo = useGoTo();
  return (
    <MyBeaconsScreen
      onBack={useGoBack('/account')}
      onOpenBeacon={(open, options) => {
        // Over a form or a result left open in that tab, a second Vedude screen would be pushed.
        goTo('/beacon');
        router.navigate({
          pathname: '/beacon',
          // The time makes a second tap on the same Vedude a new request.
          params: { open, at: String(Date.now()), typed: options?.typed ? '1' : '0' },
        });
      }}
      reloadToken={useRefocusToken()}
    />
  );
}
