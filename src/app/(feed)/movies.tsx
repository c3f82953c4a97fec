/*
 * Shows the landing page for movies and turns what is chosen there into routes. Films, theaters
 * and the local page go through `openOnce`, events through the shared `openEvent`.
 */
import { MoviesScreen } from '@/movies/landing/MoviesScreen';
import { filmRoute, MOVIES_LOCAL_PATH, theaterRoute } from '@/movies/movie-paths';
import { openEvent } from '@/shell/open-event';
import { useOpenOnce } from '@/shell/open-once';
import { useGoBack } from '@/shell/useGoBack';

export default function MoviesRoute() {
  const openOnce = useOpenOnce();
  return (
    <MoviesScreen
      onBack={useGoBack('/')}
      onOpenEvent={openEvent}
      onOpenFilm={(id) => openOnce(filmRoute(id))}
      onOpenLocal={() => openOnce(MOVIES_LOCAL_PATH)}
      onOpenTheater={(id) => openOnce(theaterRoute(id))}
    />
  );
}
