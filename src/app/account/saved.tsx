import { router } from 'expo-router';

import { SavedEventsScreen } from '@/cards/saved/SavedEventsScreen';
import { eventAppPath } from '@/common/event-links';
import { useGoBack } from '@/shell/useGoBack';
import { useRefocusToken } from '@/shell/useRefocusToken';

export default function SavedEventsRoute() {
  return (
    <SavedEventsScreen
      onBack={useGoBack('/account')}
      onOpenEvent={(id) => router.push(eventAppPath(id))}
      reloadToken={useRefocusToken()}
    />
  );
}
