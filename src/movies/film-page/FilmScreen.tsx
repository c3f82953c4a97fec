/*
 * Turns the id from the path into one of four pages: details, loading, failed or missing. The id
 * is parsed and passed to the film hook, whose status decides what is shown. Details bring their
 * own page and hero, while the other three share a plain head, so the way back is there in every
 * state.
 */
import { StyleSheet, View } from 'react-native';

import { DestinationPage } from '@/design/destination/DestinationPage';
import { OFFLINE_ICON } from '@/design/destination/icons';
import { LoadingPlaceholder } from '@/design/destination/LoadingPlaceholder';
import { RowListSkeleton } from '@/design/destination/RowListSkeleton';
import { InlineNotice } from '@/design/notices/InlineNotice';
import { SaltmereRadius } from '@/design/tokens';
import { useSaltmereColors } from '@/design/useSaltmereColors';
import { FilmDetails, type FilmPageActions } from '@/movies/film-page/FilmDetails';
import { PlainHead } from '@/movies/film-page/FilmHead';
import { useNowPlayingFilm } from '@/movies/films/useNowPlaying';
import { MOVIE_ICONS } from '@/movies/movie-icons';
import { parseFilmId } from '@/movies/movie-paths';

interface FilmScreenProps extends FilmPageActions {
  /** As it stands in the path. */
  filmId?: string;
  /**
   * Taken out before the other actions are passed on, since only the missing notice uses it.
   * Without it the notice has no action.
   */
  onOpenMovies?: () => void;
}

export function FilmScreen({ filmId, onOpenMovies, ...actions }: FilmScreenProps) {
  // Needed just for the placeholder, but a hook must run on every render, so it stays above the
  // early return.
  const colors = useSaltmereColors();
  const read = useNowPlayingFilm(parseFilmId(filmId));
  if (read.status === 'found') {
    // The key remounts the details when the film changes. Otherwise an open sheet or an expanded
    // story would carry over to the next film.
    return <FilmDetails film={read.film} key={read.film.id} {...actions} />;
  }
  // What is left after loading and failed is the missing film, which also covers an id that could
  // not be parsed. Only a failure offers a retry, as asking again cannot mend a bad id.
  return (
    <DestinationPage masthead={<PlainHead onBack={actions.onBack} />} testID="film-screen">
      {read.status === 'loading' ? (
        <LoadingPlaceholder accessibilityLabel="Loading the film" testID="film-loading">
          <View style={[styles.picture, { backgroundColor: colors.border }]} />
          <RowListSkeleton rows={2} />
        </LoadingPlaceholder>
      ) : read.status === 'failed' ? (
        <InlineNotice
          action={{ label: 'Try again', onPress: read.retry }}
          announce
          body="Check your connection and try again."
          icon={OFFLINE_ICON}
          onWorkspace
          testID="film-failed"
          title="Couldn't load this film"
        />
      ) : (
        <InlineNotice
          action={onOpenMovies && { label: 'Back to Movies', onPress: onOpenMovies }}
          body="It may have left US theaters. Movies has what's playing now."
          icon={MOVIE_ICONS.film}
          onWorkspace
          testID="film-missing"
          title="This film isn't in TMDB's list"
        />
      )}
    </DestinationPage>
  );
}

/**
 * The placeholder for the picture keeps its shape at any width: 320 wide gives 180 high.
 */
const styles = StyleSheet.create({
  picture: { width: '100%', aspectRatio: 16 / 9, borderRadius: SaltmereRadius.card },
});
