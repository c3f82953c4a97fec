/*
 * Shows one performer and passes on the event that led here, if `from` names one. A `from` of
 * nothing but spaces is trimmed away and becomes undefined, so the screen gets no blank id.
 */
import { useLocalSearchParams } from 'expo-router';

import { PerformerScreen } from '@/performers/page/PerformerScreen';
import { openEvent } from '@/shell/open-event';
import { firstParam } from '@/shell/route-params';
import { useGoBack } from '@/shell/useGoBack';
import { useRefocusToken } from '@/shell/useRefocusToken';

export default function PerformerRoute() {
  const { key, from } = useLocalSearchParams();
  return (
    <PerformerScreen
      fromEventId={firstParam(from)?.trim() || undefined}
      onBack={useGoBack('/')}
      onOpenEvent={openEvent}
      performerKey={firstParam(key)}
      refocusToken={useRefocusToken({ countsAbsence: true })}
    />
  );
}
