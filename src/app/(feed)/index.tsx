/*
 * Shows the feed and opens the other pages from it. A date picker can lie over the feed, and the
 * range chosen there travels to the forecast as parameters of its address.
 */
import { router, useFocusEffect } from 'expo-router';
import { useState } from 'react';

import { clearSignInReturn } from '@/auth/sign-in-return';
import { useOnceTrue } from '@/common/hooks/useOnceTrue';
import { type DayRange } from '@/data/events/day-windows';
import { useDiscoverySession } from '@/discovery/DiscoverySession';
import { ForecastRangePicker } from '@/explore/forecast/ForecastRangePicker';
import { FeedScreen } from '@/feed/FeedScreen';
import { openEvent, openEventCommunity } from '@/shell/open-event';
import { useGoTo } from '@/shell/useGoTo';
import { useHasHadFocus } from '@/shell/useHasHadFocus';
import { useRefocusToken } from '@/shell/useRefocusToken';

export default function FeedRoute() {
  const refocusToken = useRefocusToken({ countsAbsence: true });
  // The callback has to stay the same between renders, since `useFocusEffect` runs again for each
  // new one while the page has focus.
  useFocusEffect(useDiscoverySession().refreshIfOld);
  const goTo = useGoTo();
  const [pickingDates, setPickingDates] = useState(false);
  // Whether the picker is mounted is kept apart from whether it is visible, which `pickingDates`
  // decides.
  const pickerNeeded = useOnceTrue(pickingDates);
  // Stands after the other hooks: returning before one of them would change their number between
  // renders, which React does not allow.
  if (!useHasHadFocus()) return null;

  function openForecast(range?: DayRange) {
    // The feed stays mounted beneath the forecast, so a picker left open would still be there on
    // the way back.
    setPickingDates(false);
    router.navigate({ pathname: '/forecast', params: { ...range } });
  }

  return (
    <>
      <FeedScreen
        onOpenEvent={openEvent}
        onOpenEventCommunity={openEventCommunity}
        onOpenForecast={() => setPickingDates(true)}
        onOpenMovies={() => router.navigate('/movies')}
        onOpenSearch={() => router.navigate('/search')}
        onOpenTideWatch={() => router.navigate('/tide-watch')}
        onOpenVaduvodu={() => router.navigate('/vaduvodu')}
        onSignIn={() => {
          clearSignInReturn();
          goTo('/account');
        }}
        onSpotEvent={() => goTo('/beacon')}
        refocusToken={refocusToken}
      />
      {pickerNeeded && (
        <ForecastRangePicker
          onBrowseAll={() => openForecast()}
          onClose={() => setPickingDates(false)}
          onShow={openForecast}
          visible={pickingDates}
        />
      )}
    </>
  );
}
