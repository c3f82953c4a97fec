import { useLocalSearchParams } from 'expo-router';

import { clearSignInReturn } from '@/auth/sign-in-return';
import { EventDetailScreen } from '@/event-page/EventDetailScreen';
import { useGoBack } from '@/shell/useGoBack';
import { useGoTo } from '@/shell/useGoTo';

export default function EventDetailRoute() {
  const { id } = useLocalSearchParams<{ id?: string | string[] }>();
  const goBack = useGoBack('/');
  const goTo = useGoTo();

  return (
    <EventDetailScreen
      eventId={Array.isArray(id) ? id[0] : id}
      onBack={goBack}
      onSignIn={() => {
        clearSignInReturn();
        goTo('/account');
      }}
    />
  );
}
