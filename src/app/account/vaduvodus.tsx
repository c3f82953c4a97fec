/*
 * Lists the member's items. The shared list and single items lie under '/account' and open with
 * `router.navigate`, while browsing and the draft lead out of it and go through `goTo`.
 */
import { router } from 'expo-router';

import { useGoBack } from '@/shell/useGoBack';
import { useGoTo } from '@/shell/useGoTo';
import { useRefocusToken } from '@/shell/useRefocusToken';
import { MyVaduvodusScreen } from '@/vaduvodu/lists/MyVaduvodusScreen';

export default function MyVaduvodusRoute() {
  const goTo = useGoTo();
  return (
    <MyVaduvodusScreen
      onBack={useGoBack('/account')}
      onBrowse={() => goTo('/')}
      onOpenDraft={() => goTo('/vaduvodu')}
      onOpenShared={() => router.navigate('/account/shared-vaduvodus')}
      onOpenVaduvodu={(id) =>
        router.navigate({ pathname: '/account/vaduvodu/[id]', params: { id } })
      }
      reloadToken={useRefocusToken()}
    />
  );
}
