import { router, useFocusEffect, useRoute } from 'expo-router';

import { useMemberHasLeft } from '@/auth/useMemberHasLeft';
import { ContributionPosted } from '@/beacon/contribution/ContributionPosted';
import { managePath, parseContributionPosted } from '@/beacon/contribution/posted-link';
import { openEvent } from '@/shell/open-event';
import { useGoTo } from '@/shell/useGoTo';

export default function ContributionPostedRoute() {
  // Not `useLocalSearchParams`, which decodes a second time and so changes a title like "50%25".
  const posted = parseContributionPosted({ ...useRoute().params });
  const posterHasLeft = useMemberHasLeft();
  const goTo = useGoTo();

  if (!posted || posterHasLeft) return <BackToTab />;
  return (
    <ContributionPosted
      {...posted}
      onBack={() => goTo('/beacon')}
      onManage={() => goTo(managePath(posted))}
      onOpenEvent={openEvent}
      onShareAnother={() => goTo('/beacon')}
    />
  );
}

/** A `Redirect` would put a second Vedude screen on top of the first. */
function BackToTab() {
  useFocusEffect(() => router.dismissTo('/beacon'));
  return null;
}
