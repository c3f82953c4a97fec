/*
 * Shows the places to explore and leads on to search or to a venue. The venue route gets no event
 * id here, since no event led to it.
 */
import { venueRoute } from '@/event-page/venue-route';
import { ExploreScreen } from '@/explore/places/ExploreScreen';
import { useOpenOnce } from '@/shell/open-once';
import { useGoBack } from '@/shell/useGoBack';
import { useRefocusToken } from '@/shell/useRefocusToken';

export default function ExploreRoute() {
  const openOnce = useOpenOnce();
  return (
    <ExploreScreen
      onBack={useGoBack('/')}
      onOpenSearch={() => openOnce('/search')}
      onOpenVenue={(id) => openOnce(venueRoute(id))}
      refocusToken={useRefocusToken({ countsAbsence: true })}
    />
  );
}
