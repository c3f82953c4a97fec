/*
 * Connects the tide watch screen with the router: a way back, the opening of events and a token
 * that reports a return to the page.
 */
import { TideWatchScreen } from '@/feed/tide-watch/TideWatchScreen';
import { openEvent } from '@/shell/open-event';
import { useGoBack } from '@/shell/useGoBack';
import { useRefocusToken } from '@/shell/useRefocusToken';

export default function TideWatchRoute() {
  const goBack = useGoBack('/');
  const refocusToken = useRefocusToken({ countsAbsence: true });

  return <TideWatchScreen onBack={goBack} onOpenEvent={openEvent} refocusToken={refocusToken} />;
}
