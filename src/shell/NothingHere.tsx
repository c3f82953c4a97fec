import { router } from 'expo-router';

import { Signpost } from '@/shell/Signpost';
import { useGoTo } from '@/shell/useGoTo';

/** Where a link ends that leads to no page of the app. */
export function NothingHere() {
  const goTo = useGoTo();
  return (
    <Signpost
      body="This link doesn’t lead to a page in Saltmere. It may be mistyped, or what it showed may be gone."
      heading="There’s nothing here"
      // A link that opened the app has no feed beneath it to go back to.
      onGoOn={() => (router.canDismiss() ? goTo('/') : router.replace('/'))}
      onwardLabel="See what’s on"
      testID="nothing-here"
      title="Page not found"
    />
  );
}
