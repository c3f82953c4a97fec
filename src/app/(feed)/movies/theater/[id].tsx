/*
 * Shows one theater, along with the film that the address may carry as context. Both its way back
 * and its link to the movies lead to the local page.
 */
import { router, useRoute } from 'expo-router';

import { filmContextFromParams, MOVIES_LOCAL_PATH } from '@/movies/movie-paths';
import { TheaterScreen } from '@/movies/theater-page/TheaterScreen';
import { openEvent } from '@/shell/open-event';
import { firstParam, type RouteParam } from '@/shell/route-params';
import { useGoBack } from '@/shell/useGoBack';
import { useRefocusToken } from '@/shell/useRefocusToken';

/**
 * A route opened without parameters has none at all, hence the empty object to read from. As for
 * titles, `100%25` is decoded once to `100%`, in which a second pass would find a broken escape.
 */
export default function TheaterRoute() {
  // `useLocalSearchParams` would decode a title with a percent sign a second time.
  const { id, film, filmTitle } = (useRoute().params ?? {}) as Record<string, RouteParam>;
  return (
    <TheaterScreen
      film={filmContextFromParams(film, filmTitle)}
      onBack={useGoBack(MOVIES_LOCAL_PATH)}
      onOpenEvent={openEvent}
      onOpenMovies={() => router.dismissTo(MOVIES_LOCAL_PATH)}
      refocusToken={useRefocusToken({ countsAbsence: true })}
      theaterId={firstParam(id)}
    />
  );
}
