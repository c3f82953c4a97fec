/*
 * Shows tonight's events. An event can be opened in two ways from here, as its page or at its
 * community part, and each has its own shared function.
 */
import { TonightScreen } from '@/feed/tonight/TonightScreen';
import { openEvent, openEventCommunity } from '@/shell/open-event';
import { useGoBack } from '@/shell/useGoBack';
import { useRefocusToken } from '@/shell/useRefocusToken';

export default function TonightRoute() {
  const goBack = useGoBack('/');
  const refocusToken = useRefocusToken({ countsAbsence: true });

  return (
    <TonightScreen
      onBack={goBack}
      onOpenEvent={openEvent}
      onOpenEventCommunity={openEventCommunity}
      refocusToken={refocusToken}
    />
  );
}
