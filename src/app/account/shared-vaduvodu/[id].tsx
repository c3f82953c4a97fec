/*
 * Shows one shared item by the id in the address, or by an empty string without one. Removing it
 * leaves through the same `goBack` as the back button.
 */
import { router, useLocalSearchParams } from 'expo-router';

import { openEvent } from '@/shell/open-event';
import { singleParam } from '@/shell/route-params';
import { useGoBack } from '@/shell/useGoBack';
import { SharedVaduvoduScreen } from '@/vaduvodu/received/SharedVaduvoduScreen';

export default function SharedVaduvoduRoute() {
  const { id } = useLocalSearchParams();
  const goBack = useGoBack('/account/shared-vaduvodus');
  return (
    <SharedVaduvoduScreen
      id={singleParam(id) ?? ''}
      onBack={goBack}
      onOpenEvent={openEvent}
      onOpenFriends={() => router.navigate('/account/friends')}
      onRemoved={goBack}
    />
  );
}
