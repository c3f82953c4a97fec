/*
 * Shows what the `token` in the address stands for, with no other input. A missing token reaches
 * the screen as an empty string, so it is the screen that answers that case.
 */
import { useLocalSearchParams } from 'expo-router';

import { openEvent } from '@/shell/open-event';
import { singleParam } from '@/shell/route-params';
import { useGoBack } from '@/shell/useGoBack';
import { PublicVaduvoduScreen } from '@/vaduvodu/received/PublicVaduvoduScreen';

export default function PublicVaduvoduRoute() {
  const { token } = useLocalSearchParams();
  return (
    <PublicVaduvoduScreen
      onBack={useGoBack('/')}
      onOpenEvent={openEvent}
      token={singleParam(token) ?? ''}
    />
  );
}
