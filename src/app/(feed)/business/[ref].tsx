/*
 * Shows the public page of the business that the address names by its `ref`. Managing it leads to
 * the dashboard under the id that the screen hands over, not under that `ref`.
 */
import { useLocalSearchParams } from 'expo-router';

import { BusinessPublicScreen } from '@/business/public/BusinessPublicScreen';
import { dashboardPath } from '@/data/business/business-paths';
import { openEvent } from '@/shell/open-event';
import { firstParam } from '@/shell/route-params';
import { useGoBack } from '@/shell/useGoBack';
import { useGoTo } from '@/shell/useGoTo';

export default function BusinessRoute() {
  const { ref } = useLocalSearchParams();
  const goTo = useGoTo();
  return (
    <BusinessPublicScreen
      businessRef={firstParam(ref)}
      onBack={useGoBack('/')}
      onManage={(id) => goTo(dashboardPath(id))}
      onOpenEvent={openEvent}
    />
  );
}
