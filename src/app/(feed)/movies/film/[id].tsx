/*
 * Shows one film and leads on to the theaters. A theater's route also carries the film, so its
 * page can keep it as context. The movies page is reached by closing what lies above it, not by
 * stacking another one.
 */
import { router, useLocalSearchParams } from 'expo-router';

import { FilmScreen } from '@/movies/film-page/FilmScreen';
import { MOVIES_LOCAL_PATH, MOVIES_PATH, theaterRoute } from '@/movies/movie-paths';
import { useOpenOnce } from '@/shell/open-once';
import { firstParam } from '@/shell/route-params';
import { useGoBack } from '@/shell/useGoBack';

export default function FilmRoute() {
  const { id } = useLocalSearchParams();
  const openOnce = useOpenOnce();
  return (
    <FilmScreen
      filmId={firstParam(id)}
      onBack={useGoBack(MOVIES_PATH)}
      onOpenLocal={() => openOnce(MOVIES_LOCAL_PATH)}
      onOpenMovies={() => router.dismissTo(MOVIES_PATH)}
      onOpenTheater={(theaterId, film) => openOnce(theaterRoute(theaterId, film))}
    />
  );
}
