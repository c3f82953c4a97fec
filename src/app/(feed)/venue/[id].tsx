/*
 * Shows the events at one venue, with the directions to it as the screen's actions. `from` carries
 * the event that led here, when there was one.
 */
import { useLocalSearchParams } from 'expo-router';

import { GetThere } from '@/event-page/get-there/GetThere';
import { VenueEventsScreen } from '@/explore/venue/VenueEventsScreen';
import { openEvent } from '@/shell/open-event';
import { useOpenOnce } from '@/shell/open-once';
import { firstParam } from '@/shell/route-params';
import { useGoBack } from '@/shell/useGoBack';
import { useRefocusToken } from '@/shell/useRefocusToken';

export default function VenueRoute() {
  // A key that is repeated in the address arrives as an array, so both types allow for it and
  // `firstParam` brings each down to one value.
  const { id, from } = useLocalSearchParams<{ id?: string | string[]; from?: string | string[] }>();
  const openOnce = useOpenOnce();
  return (
    <VenueEventsScreen
      // Without a time: the way to a place does not end with one of its events.
      actions={({ event }) => <GetThere event={event} />}
      fromEventId={firstParam(from)}
      onBack={useGoBack('/')}
      onExplorePlaces={() => openOnce('/explore')}
      onOpenEvent={openEvent}
      refocusToken={useRefocusToken({ countsAbsence: true })}
      venueId={firstParam(id)}
    />
  );
}
