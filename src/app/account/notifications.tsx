import { router, useNavigation } from 'expo-router';

import { NotificationsScreen } from '@/community/notifications/NotificationsScreen';
import { useGoBack } from '@/shell/useGoBack';
import { useRefocusToken } from '@/shell/useRefocusToken';

/** Always a new page: one that is open already has done its scrolling. */
function openAtNote(id: string, comment: string | null): void {
  const params = { id, focus: 'community', ...(comment === null ? {} : { comment }) };
  router.push({ pathname: '/event/[id]', params });
}

export default function NotificationsRoute() {
  const navigation = useNavigation();
  return (
    <NotificationsScreen
      onBack={useGoBack('/account')}
      onOpenEvent={(id, comment) => {
        // The second press of a double one would push a second page.
        if (navigation.isFocused()) openAtNote(id, comment);
      }}
      onOpenFriends={() => router.navigate('/account/friends')}
      reloadToken={useRefocusToken({ countsAbsence: true })}
    />
  );
}
