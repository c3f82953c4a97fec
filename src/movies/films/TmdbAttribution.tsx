/*
 * Shows the TMDB source line and the required notice together as one caption.
 */
import { Text } from '@/design/Text';
import { TMDB_NOTICE, TMDB_SOURCE } from '@/movies/films/film-words';

export function TmdbAttribution() {
  return (
    <Text color="textMuted" testID="tmdb-attribution" type="caption">
      {`${TMDB_SOURCE} ${TMDB_NOTICE}`}
    </Text>
  );
}
