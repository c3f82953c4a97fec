import { ErrorPage } from '@/shell/ErrorPage';
import { TabStack } from '@/shell/TabStack';

/** A link to a deeper page has the account screen beneath it to go back to. */
export const unstable_settings = { initialRouteName: 'index', screenErrorBoundary: ErrorPage };

export default function AccountLayout() {
  // A swipe across a card adds its event, so only one from the edge goes back.
  return <TabStack fullScreenGestureEnabled={false} />;
}
