/*
 * Draws one film in the browsing grid: its poster with the rating laid over a corner, then the
 * title, a line of year and runtime, and the leading genres. The wording comes from the shared
 * film words, and lines with nothing to say are left out. The whole card is one button that
 * reports the film's id.
 */
import { StyleSheet, View } from 'react-native';

import { lineOf } from '@/common/line-of';
import { type NowPlayingFilm } from '@/data/movies/now-playing-film';
import { ButtonFrame } from '@/design/buttons/ButtonFrame';
import { hexAlpha } from '@/design/paint/color-alpha';
import { Text } from '@/design/Text';
import { Spacing } from '@/design/tokens';
import { useSaltmereColors } from '@/design/useSaltmereColors';
import { filmYear, leadingGenres, runtimeLabel } from '@/movies/films/film-words';
import { FilmPoster } from '@/movies/films/FilmPoster';
import { OutlinedTag } from '@/movies/films/OutlinedTag';
import { LANDING_PRESSED } from '@/movies/landing/landing-layout';

interface FilmGridCardProps {
  film: NowPlayingFilm;
  onOpenFilm?: (filmId: number) => void;
}

export function FilmGridCard({ film, onOpenFilm }: FilmGridCardProps) {
  const colors = useSaltmereColors();
  // Kept in a variable because both the spoken label and the line under the title use it.
  const runtime = runtimeLabel(film.runtimeMinutes);
  const meta = lineOf(filmYear(film), runtime);
  // At most two genres, or null when the film has none, which drops the line.
  const genres = leadingGenres(film);
  // The poster is hidden from screen readers, so the button's label carries the title. The poster
  // and the rating share a plain View, which makes the rating's corner that of the poster and not
  // of the card.
  return (
    <ButtonFrame
      accessibilityHint="Opens film details and nearby theaters"
      accessibilityLabel={[film.title, film.certification, runtime].join(', ')}
      onPress={onOpenFilm && (() => onOpenFilm(film.id))}
      pressedStyle={LANDING_PRESSED}
      style={styles.card}
      testID={`movies-grid-card-${film.id}`}
    >
      <View>
        <FilmPoster
          film={film}
          imageTestID={`movies-grid-poster-${film.id}`}
          name="movies-grid-frame"
          size="w500"
          style={styles.poster}
          titleLines={2}
        />
        {film.certification ? (
          <OutlinedTag style={[styles.rating, { backgroundColor: hexAlpha(colors.anchor, 0.88) }]}>
            {film.certification}
          </OutlinedTag>
        ) : null}
      </View>
      <View style={styles.words}>
        <Text color="onAnchor" lines={2} style={styles.bold} type="body">
          {film.title}
        </Text>
        {meta ? (
          <Text color="onAnchorMuted" type="caption">
            {meta}
          </Text>
        ) : null}
        {genres ? (
          <Text color="accentStrong" lines={1} style={styles.bold} type="caption">
            {genres}
          </Text>
        ) : null}
      </View>
    </ButtonFrame>
  );
}

/**
 * The poster's height follows from its width: at 2 / 3, a card 180 wide gets a poster 270 high.
 * The rating is positioned absolutely, so it takes no room from the words below.
 */
const styles = StyleSheet.create({
  card: { width: '48%', gap: Spacing.two },
  poster: { width: '100%', aspectRatio: 2 / 3 },
  rating: { position: 'absolute', top: Spacing.two, right: Spacing.two },
  words: { gap: Spacing.half },
  bold: { fontWeight: '700' },
});
