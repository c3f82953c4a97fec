/*
 * Shows the saved events; the route itself adds only the way back, the opening of events and a
 * reload token.
 */
import { SavedEventsScreen } from '@/cards/saved/SavedEventsScreen';
import { openEvent } from '@/shell/open-event';
import { useGoBack } from '@/shell/useGoBack';
import { useRefocusToken } from '@/shell/useRefocusToken';

export default function SavedEventsRoute() {
  return (
    <SavedEventsScreen
      onBack={useGoBack('/account')}
      onOpenEvent={openEvent}
      reloadToken={useRefocusToken()}
    />
  );
}
