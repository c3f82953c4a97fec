/*
 * Shows the editor for the business named in the address, with the dashboard of that business as
 * its way out.
 */
import { useLocalSearchParams } from 'expo-router';

import { BusinessEditScreen } from '@/business/edit/BusinessEditScreen';
import { dashboardPath } from '@/data/business/business-paths';
import { firstParam } from '@/shell/route-params';
import { useGoBack } from '@/shell/useGoBack';

export default function BusinessEditRoute() {
  // May be undefined, which the screen receives as it is.
  const businessId = firstParam(useLocalSearchParams().id);
  return (
    <BusinessEditScreen
      businessId={businessId}
      onDone={useGoBack(dashboardPath(businessId ?? ''))}
    />
  );
}
