/*
 * Shows the events a member is going to, adding the way back, the opening of events and a reload
 * token.
 */
import { GoingEventsScreen } from '@/cards/going/GoingEventsScreen';
import { openEvent } from '@/shell/open-event';
import { useGoBack } from '@/shell/useGoBack';
import { useRefocusToken } from '@/shell/useRefocusToken';

export default function GoingEventsRoute() {
  return (
    <GoingEventsScreen
      onBack={useGoBack('/account')}
      onOpenEvent={openEvent}
      reloadToken={useRefocusToken()}
    />
  );
}
