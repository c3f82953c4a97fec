/*
 * Shows the local movies page, with the movies landing page as the place to go back to. The feed
 * is reached with `dismissTo`, which closes the pages above it. Theaters open without a film,
 * unlike from a film's page.
 */
import { router } from 'expo-router';

import { MoviesLocalScreen } from '@/movies/local/MoviesLocalScreen';
import { MOVIES_PATH, theaterRoute } from '@/movies/movie-paths';
import { openEvent } from '@/shell/open-event';
import { useOpenOnce } from '@/shell/open-once';
import { useGoBack } from '@/shell/useGoBack';
import { useRefocusToken } from '@/shell/useRefocusToken';

export default function MoviesLocalRoute() {
  const openOnce = useOpenOnce();
  return (
    <MoviesLocalScreen
      onBack={useGoBack(MOVIES_PATH)}
      onOpenEvent={openEvent}
      onOpenFeed={() => router.dismissTo('/')}
      onOpenTheater={(id) => openOnce(theaterRoute(id))}
      refocusToken={useRefocusToken({ countsAbsence: true })}
    />
  );
}
