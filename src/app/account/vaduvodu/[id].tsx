/*
 * Shows one item by its id and leaves for `list` in two ways. Going back and deleting have
 * separate `useGoBack` calls, because only the second passes `forGood`, for an item that no longer
 * exists.
 */
import { router, useLocalSearchParams } from 'expo-router';

import { openEvent } from '@/shell/open-event';
import { singleParam } from '@/shell/route-params';
import { useGoBack } from '@/shell/useGoBack';
import { useRefocusToken } from '@/shell/useRefocusToken';
import { MyVaduvoduScreen } from '@/vaduvodu/owner/MyVaduvoduScreen';

export default function MyVaduvoduRoute() {
  const { id } = useLocalSearchParams();
  const list = '/account/vaduvodus';
  return (
    <MyVaduvoduScreen
      id={singleParam(id) ?? ''}
      onBack={useGoBack(list)}
      onOpenEvent={openEvent}
      onOpenFriends={() => router.navigate('/account/friends')}
      onDeleted={useGoBack(list, { forGood: true })}
      reloadToken={useRefocusToken()}
    />
  );
}
