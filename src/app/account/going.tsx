import { router } from 'expo-router';

import { GoingEventsScreen } from '@/cards/going/GoingEventsScreen';
import { eventAppPath } from '@/common/event-links';
import { useGoBack } from '@/shell/useGoBack';
import { useRefocusToken } from '@/shell/useRefocusToken';

export default function GoingEventsRoute() {
  return (
    <GoingEventsScreen
      onBack={useGoBack('/account')}
      onOpenEvent={(id) => router.push(eventAppPath(id))}
      reloadToken={useRefocusToken()}
    />
  );
}
