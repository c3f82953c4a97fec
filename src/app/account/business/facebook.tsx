/*
 * Wires up the page where Facebook pages are linked to businesses. `linkTo`, taken from the
 * `business` parameter, goes to the screen and on to the connections page, so the business is not
 * lost on the way there. Ordinary steps use `open`; a finished link and an empty list of
 * connections use `giveWayTo`, which replaces this page so that going back does not return to it.
 */
import { router, useLocalSearchParams } from 'expo-router';

import { BusinessFacebookScreen } from '@/business/facebook/BusinessFacebookScreen';
import {
  businessConnectionsAppPath,
  businessPageAppPath,
} from '@/business-connections/connect-links';
import { dashboardPath, editPath, publicPagePath, setupPath } from '@/data/business/business-paths';
import { firstParam } from '@/shell/route-params';
import { useGoBack } from '@/shell/useGoBack';
import { useMoveInFront } from '@/shell/useMoveInFront';
import { useRefocusToken } from '@/shell/useRefocusToken';

const open = (path: string) => router.navigate(path);

export default function BusinessFacebookRoute() {
  const linkTo = firstParam(useLocalSearchParams().business);
  const moveInFront = useMoveInFront();
  // The replace is passed on as a callback, so it runs when `moveInFront` calls it.
  const giveWayTo = (path: string) => moveInFront(() => router.replace(path));

  return (
    <BusinessFacebookScreen
      linkTo={linkTo}
      onBack={useGoBack('/account')}
      onConnectAnother={() => open(businessConnectionsAppPath(linkTo))}
      onEditBusiness={(id) => open(editPath(id))}
      onImports={(id) => open(businessPageAppPath(id))}
      onLinked={(id) => giveWayTo(dashboardPath(id))}
      onNothingConnected={() => giveWayTo(businessConnectionsAppPath(linkTo))}
      onOpenBusiness={(id) => open(dashboardPath(id))}
      onReview={(id) => open(setupPath(id))}
      onSetUpMyself={() => open(setupPath())}
      onViewPage={(slug) => open(publicPagePath(slug))}
      reloadToken={useRefocusToken()}
    />
  );
}
