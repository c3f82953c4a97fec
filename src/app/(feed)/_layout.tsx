import { Stack } from 'expo-router';

import { ErrorPage } from '@/shell/ErrorPage';
import { useStayingOpen } from '@/shell/useDetours';

export const unstable_settings = { screenErrorBoundary: ErrorPage };

/** Without a first route of its own: a link into the feed's pages opens that page alone. */
export default function FeedLayout() {
  // A swipe across a card adds its event, so only one from the edge goes back.
  return (
    <Stack
      screenListeners={useStayingOpen()}
      screenOptions={{ headerShown: false, fullScreenGestureEnabled: false }}
    />
  );
}
