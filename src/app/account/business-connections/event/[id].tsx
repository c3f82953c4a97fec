/*
 * Shows a preview of an imported event and can lead from it to the public page. The list of
 * connections is the place to go back to.
 */
import { useLocalSearchParams } from 'expo-router';

import { BUSINESS_CONNECTIONS_APP_PATH } from '@/business-connections/connect-links';
import { ImportedEventPreviewScreen } from '@/business-connections/preview/ImportedEventPreviewScreen';
import { openEvent } from '@/shell/open-event';
import { firstParam } from '@/shell/route-params';
import { useGoBack } from '@/shell/useGoBack';
import { useGoTo } from '@/shell/useGoTo';

export default function ImportedEventPreviewRoute() {
  const { id } = useLocalSearchParams();
  // Taken once up here, because both the back button and `onOpenPublic` use it and a hook cannot
  // be called inside a callback.
  const goBack = useGoBack(BUSINESS_CONNECTIONS_APP_PATH);
  const goTo = useGoTo();

  return (
    <ImportedEventPreviewScreen
      eventId={firstParam(id)}
      onBack={goBack}
      // The event page is in another tab: replacing this one would leave it open in its own.
      onOpenPublic={(eventId) => {
        // Has to come first, while the preview is still the page in front. After `openEvent` the
        // step back would concern the event page.
        goBack();
        openEvent(eventId);
      }}
      onSignIn={() => goTo('/account')}
    />
  );
}
