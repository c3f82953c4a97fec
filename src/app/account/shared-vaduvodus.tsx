/*
 * Lists shared items and opens one by passing `id` as a parameter, which the router fills into the
 * `[id]` part of the path.
 */
import { router } from 'expo-router';

import { useGoBack } from '@/shell/useGoBack';
import { useRefocusToken } from '@/shell/useRefocusToken';
import { SharedVaduvodusScreen } from '@/vaduvodu/lists/SharedVaduvodusScreen';

export default function SharedVaduvodusRoute() {
  return (
    <SharedVaduvodusScreen
      onBack={useGoBack('/account')}
      onOpenVaduvodu={(id) =>
        router.navigate({ pathname: '/account/shared-vaduvodu/[id]', params: { id } })
      }
      reloadToken={useRefocusToken()}
    />
  );
}
