import { ErrorPage } from '@/shell/ErrorPage';
import { TabStack } from '@/shell/TabStack';

export const unstable_settings = { screenErrorBoundary: ErrorPage };

/** Without a first route of its own: a link into the feed's pages opens that page alone. */
export default function FeedLayout() {
  // A swipe across a card adds its event, so only one from the edge goes back.
  return <TabStack fullScreenGestureEnabled={false} />;
}
