import { Text } from '@/design/Text';
import { TMDB_SOURCE } from '@/movies/films/film-words';
import { TMDB_NOTICE } from '@/movies/tmdb-notice';

export function TmdbAttribution() {
  return (
    <Text color="textMuted" testID="tmdb-attribution" type="caption">
      {`${TMDB_SOURCE} ${TMDB_NOTICE}`}
    </Text>
  );
}
