/*
 * Keeps the forecast's date range in the address instead of in state: the screen is given `start`
 * and `end` from there, and a new choice is written back.
 */
import { router, useLocalSearchParams } from 'expo-router';

import { ForecastScreen } from '@/explore/forecast/ForecastScreen';
import { openEvent, openEventCommunity } from '@/shell/open-event';
import { useGoBack } from '@/shell/useGoBack';
import { useRefocusToken } from '@/shell/useRefocusToken';

/**
 * Names both keys because `setParams` merges: a key left out would keep its old day.
 */
const NO_RANGE = { start: '', end: '' };

export default function ForecastRoute() {
  const { start, end } = useLocalSearchParams();
  const goBack = useGoBack('/');
  const refocusToken = useRefocusToken({ countsAbsence: true });

  // A range needs both ends as single strings. With only `start`, it is null.
  return (
    <ForecastScreen
      onBack={goBack}
      onChangeRange={(range) => router.setParams({ ...(range ?? NO_RANGE) })}
      onOpenEvent={openEvent}
      onOpenEventCommunity={openEventCommunity}
      range={typeof start === 'string' && typeof end === 'string' ? { start, end } : null}
      refocusToken={refocusToken}
    />
  );
}
