/*
 * Shows the list of businesses and turns its choices into moves: adding leads to the start page,
 * and opening leads to the dashboard of the chosen id.
 */
import { router } from 'expo-router';

import { BusinessListScreen } from '@/business/entry/BusinessListScreen';
import { dashboardPath } from '@/data/business/business-paths';
import { useGoBack } from '@/shell/useGoBack';
import { useRefocusToken } from '@/shell/useRefocusToken';

export default function BusinessListRoute() {
  return (
    <BusinessListScreen
      onAdd={() => router.navigate('/account/business/start')}
      onBack={useGoBack('/account')}
      onOpen={(id) => router.navigate(dashboardPath(id))}
      reloadToken={useRefocusToken()}
    />
  );
}
