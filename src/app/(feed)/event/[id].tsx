/*
 * Shows one event and connects the screen's links with the other routes. The event id follows the
 * address, while the part to scroll to is kept from the first render. Most links go through
 * `openOnce`; events and members have ways of their own.
 */
import { router, useLocalSearchParams } from 'expo-router';
import { useState } from 'react';

import { clearSignInReturn } from '@/auth/sign-in-return';
import { focusedCommentParam } from '@/community/notes/threads';
import { EventDetailScreen } from '@/event-page/EventDetailScreen';
import { venueRoute } from '@/event-page/venue-route';
import { performerRoute } from '@/performers/performer-route';
import { openEvent } from '@/shell/open-event';
import { useOpenOnce } from '@/shell/open-once';
import { firstParam } from '@/shell/route-params';
import { useGoBack } from '@/shell/useGoBack';
import { useGoTo } from '@/shell/useGoTo';
import { useRefocusToken } from '@/shell/useRefocusToken';

export default function EventDetailRoute() {
  const params = useLocalSearchParams();
  // A page scrolls once, when it opens. For a moment the router hands it what the next one is for.
  const [{ focus, comment }] = useState(params);
  const goBack = useGoBack('/');
  const goTo = useGoTo();
  const reloadToken = useRefocusToken({ countsAbsence: true });
  const openOnce = useOpenOnce();
  // Handed on to the performer and venue routes as well, so those pages can tell which event led
  // to them.
  const eventId = firstParam(params.id);

  // Only `community` is a focus the screen knows. Another value, such as `focus=map`, becomes
  // undefined and is treated like none.
  return (
    <EventDetailScreen
      eventId={eventId}
      focus={firstParam(focus) === 'community' ? 'community' : undefined}
      focusCommentId={focusedCommentParam(comment) ?? undefined}
      onBack={goBack}
      onOpenEvent={openEvent}
      onOpenMovies={() => openOnce('/movies/local')}
      onOpenMember={(ref) => router.navigate(`/member/${ref}`)}
      onOpenPerformer={(key) => openOnce(performerRoute(key, eventId))}
      // Goes back to it where the event was opened from there.
      onOpenVaduvodu={() => openOnce('/vaduvodu')}
      onOpenVenue={(venueId) => openOnce(venueRoute(venueId, eventId))}
      onSignIn={() => {
        // Comes before the move, so that no return kept from earlier is left when the account page
        // opens.
        clearSignInReturn();
        goTo('/account');
      }}
      reloadToken={reloadToken}
    />
  );
}
