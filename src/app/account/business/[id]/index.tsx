/*
 * Connects the business dashboard to the pages around it, turning the ids and slugs the screen
 * hands out into paths. Most of them are opened through `open`, while going back uses `goTo` and
 * discussions use `openEvent`. The composer's path serves three callbacks: bare for a new event,
 * with `event` to edit one, and with `draft` to go on with one.
 */
import { router, useIsFocused, useLocalSearchParams } from 'expo-router';

import { BusinessDashboardScreen } from '@/business/dashboard/BusinessDashboardScreen';
import { businessDetailAppPath, businessPageAppPath } from '@/business-connections/connect-links';
import {
  composerPath,
  editPath,
  facebookPagesPath,
  publicPagePath,
} from '@/data/business/business-paths';
import { openEvent } from '@/shell/open-event';
import { firstParam } from '@/shell/route-params';
import { useGoTo } from '@/shell/useGoTo';
import { useRefocusToken } from '@/shell/useRefocusToken';

const open = (path: string) => router.navigate(path);

export default function BusinessDashboardRoute() {
  // May be undefined. The screen and `facebookPagesPath` get it as it is, while the composer and
  // edit callbacks use the id that the screen passes back.
  const businessId = firstParam(useLocalSearchParams().id);
  const goTo = useGoTo();
  return (
    <BusinessDashboardScreen
      businessId={businessId}
      isFocused={useIsFocused()}
      onAddAnother={() => open('/account/business/start')}
      onBack={() => goTo('/account')}
      onConnectFacebook={() => open(facebookPagesPath(businessId))}
      onCreateEvent={(id) => open(composerPath('account', id))}
      onEdit={(id) => open(editPath(id))}
      onEditEvent={(id, event) => open(composerPath('account', id, { event }))}
      onFacebook={(connection) => open(businessPageAppPath(connection))}
      onFixItem={(connection, item) => open(businessDetailAppPath(connection, item))}
      onOpenDiscussion={openEvent}
      onOpenDraft={(id, draft) => open(composerPath('account', id, { draft }))}
      onViewPage={(slug) => open(publicPagePath(slug))}
      reloadToken={useRefocusToken()}
    />
  );
}
