/*
 * Shows the map once its tab has had focus, with ways to the list, to venues and to the beacon
 * tab.
 */
import { router, useFocusEffect } from 'expo-router';

import { useDiscoverySession } from '@/discovery/DiscoverySession';
import { venueRoute } from '@/event-page/venue-route';
import { MapScreen } from '@/explore/map/MapScreen';
import { ErrorPage } from '@/shell/ErrorPage';
import { openEvent } from '@/shell/open-event';
import { TabPages } from '@/shell/TabPages';
import { useGoTo } from '@/shell/useGoTo';
import { useHasHadFocus } from '@/shell/useHasHadFocus';

/**
 * expo-router looks for a route's error page under this export name.
 */
export const ErrorBoundary = ErrorPage;

export default function MapRoute() {
  const goTo = useGoTo();
  // Runs at each focus, and again if the function's identity changes meanwhile. It stands before
  // the early return to keep the hook order.
  useFocusEffect(useDiscoverySession().refreshIfOld);
  if (!useHasHadFocus()) return null;
  return (
    <TabPages>
      <MapScreen
        onOpenEvent={openEvent}
        onOpenList={() => goTo('/')}
        onOpenVenue={(id) => router.navigate(venueRoute(id))}
        onSpotEvent={() => goTo('/beacon')}
      />
    </TabPages>
  );
}
