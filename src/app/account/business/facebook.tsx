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

const push = (path: string) => router.push(path);

export default function BusinessFacebookRoute() {
  const linkTo = firstParam(useLocalSearchParams().business);
  const moveInFront = useMoveInFront();
  const giveWayTo = (path: string) => moveInFront(() => router.replace(path));

  return (
    <BusinessFacebookScreen
      linkTo={linkTo}
      onBack={useGoBack('/account')}
      onConnectAnother={() => push(businessConnectionsAppPath(linkTo))}
      onEditBusiness={(id) => push(editPath(id))}
      onImports={(id) => push(businessPageAppPath(id))}
      onLinked={(id) => giveWayTo(dashboardPath(id))}
      onNothingConnected={() => giveWayTo(businessConnectionsAppPath(linkTo))}
      onOpenBusiness={(id) => push(dashboardPath(id))}
      onReview={(id) => push(setupPath(id))}
      onSetUpMyself={() => push(setupPath())}
      onViewPage={(slug) => push(publicPagePath(slug))}
      reloadToken={useRefocusToken()}
    />
  );
}
