import { router } from 'expo-router';

import { AccountPage } from '@/design/AccountPage';
import { HarborBadge } from '@/design/brand/HarborBadge';
import { EmptyState } from '@/design/notices/EmptyState';
import { useGoTo } from '@/shell/useGoTo';

/** Where a link ends that leads to no page of the app. */
export function NothingHere() {
  const goTo = useGoTo();
  return (
    <AccountPage
      backLabel=""
      headerAccessory={<HarborBadge size={44} />}
      testID="nothing-here"
      title="Page not found"
    >
      <EmptyState
        body="This link doesn’t lead to a page in Saltmere. It may be mistyped, or what it showed may be gone."
        primary={{
          label: 'See what’s on',
          // A link that opened the app has no feed beneath it to go back to.
          onPress: () => (router.canDismiss() ? goTo('/') : router.replace('/')),
          testID: 'nothing-here-onward',
        }}
        title="There’s nothing here"
      />
    </AccountPage>
  );
}
