/*
 * Builds the dark top of a loaded film page: the backdrop with the back button, then the poster
 * beside the title, the genres and the action buttons. The poster row is pulled up over the
 * backdrop by a negative margin, so the sizes in POSTER drive the overlap as well as the picture.
 * Nothing is stored here; presses go up through the callbacks, and the parent opens the sheet or
 * the trailer. The body comes after the backdrop in the tree, which is what draws the poster on
 * top of it.
 */
import { StyleSheet, View } from 'react-native';

import { type NowPlayingFilm } from '@/data/movies/now-playing-film';
import { ButtonContent } from '@/design/buttons/ButtonContent';
import { ButtonFrame } from '@/design/buttons/ButtonFrame';
import { Text } from '@/design/Text';
import { SaltmereRadius, Spacing } from '@/design/tokens';
import { useSaltmereColors } from '@/design/useSaltmereColors';
import { FIND_SHOWTIMES_LABEL } from '@/movies/film-page/film-page-words';
import { BackdropHead, HEAD_COLUMN, HEAD_CORNERS } from '@/movies/film-page/FilmHead';
import {
  filmYear,
  runtimeLabel,
  trailerButtonWords,
  WATCH_TRAILER_LABEL,
} from '@/movies/films/film-words';
import { FilmPoster } from '@/movies/films/FilmPoster';
import { OutlinedTag } from '@/movies/films/OutlinedTag';
import { MOVIE_ICONS } from '@/movies/movie-icons';

/**
 * Two to three, width to height. The height also sets two margins in the styles: half of it, 87,
 * for the overlap and a third, 58, for the words.
 */
const POSTER = { width: 116, height: 174 };
/** Beside the poster, a longer title would fill the screen in the large type. */
const LONG_TITLE = 40;

/**
 * The film is taken as loaded; its genres, trailer, certification, year and runtime may each be
 * lacking, and their parts then disappear.
 */
interface FilmHeroProps {
  film: NowPlayingFilm;
  onBack: () => void;
  onFindShowtimes: () => void;
  onWatchTrailer: () => void;
}

/**
 * The outer view carries the rounded lower corners and clips to them, so backdrop and body read as
 * one block. Genres are keyed by position, which keeps a repeated name from clashing. The trailer
 * button appears only for a film with a trailer, and its `outlined` style must follow `action` in
 * the list, as it lowers the minimum height from 48 to 44.
 */
export function FilmHero({ film, onBack, onFindShowtimes, onWatchTrailer }: FilmHeroProps) {
  const colors = useSaltmereColors();
  return (
    <View style={[styles.hero, { backgroundColor: colors.anchor }]}>
      <BackdropHead onBack={onBack} path={film.backdropPath} />
      <View style={styles.body}>
        <View style={styles.lead}>
          <View style={styles.lifted}>
            <FilmPoster film={film} size="w500" style={POSTER} />
          </View>
          <TitleColumn film={film} />
        </View>
        {film.genres.length > 0 && (
          <View style={styles.wrapping} testID="film-genres">
            {film.genres.map((genre, turn) => (
              <View key={turn} style={[styles.genre, { backgroundColor: colors.anchorSurface }]}>
                <Text color="onAnchor" type="meta">
                  {genre}
                </Text>
              </View>
            ))}
          </View>
        )}
        <View style={styles.actions}>
          <ButtonFrame
            accessibilityHint="Shows theater showtimes pages and a ticket search"
            accessibilityLabel={FIND_SHOWTIMES_LABEL}
            onPress={onFindShowtimes}
            pressedStyle={styles.pressed}
            style={[styles.action, { backgroundColor: colors.accentStrong }]}
            testID="film-find-showtimes"
          >
            <ButtonContent
              busy={false}
              icon={MOVIE_ICONS.ticket}
              ink={colors.onAccentStrong}
              label={FIND_SHOWTIMES_LABEL}
            />
          </ButtonFrame>
          {film.trailer && (
            <ButtonFrame
              {...trailerButtonWords(film)}
              onPress={onWatchTrailer}
              pressedStyle={styles.pressed}
              style={[styles.action, styles.outlined, { borderColor: colors.onAnchorMuted }]}
              testID="film-watch-trailer"
            >
              <ButtonContent
                busy={false}
                icon={MOVIE_ICONS.play}
                ink={colors.onAnchor}
                label={WATCH_TRAILER_LABEL}
              />
            </ButtonFrame>
          )}
        </View>
      </View>
    </View>
  );
}

/**
 * Gives the title, then a line of certification, year and runtime that wraps when narrow. The
 * title's length is compared in characters: 40 still gets the 24 point size, 41 gets 18. It
 * remains the page's header for screen readers in both sizes.
 */
function TitleColumn({ film }: { film: NowPlayingFilm }) {
  // Year and runtime are worked out before the markup because an empty result must leave out the
  // whole Text; an empty one would still take up a gap in the row.
  const year = filmYear(film);
  const runtime = runtimeLabel(film.runtimeMinutes);
  return (
    <View style={styles.words}>
      <Text
        accessibilityRole="header"
        color="onAnchor"
        style={film.title.length > LONG_TITLE ? styles.longTitle : styles.title}
        testID="film-title"
        type="title"
      >
        {film.title}
      </Text>
      {film.developmentFixture && (
        <OutlinedTag color="onAnchorMuted">Development fixture</OutlinedTag>
      )}
      <View style={styles.wrapping}>
        {film.certification ? (
          <OutlinedTag testID="film-certification">{film.certification}</OutlinedTag>
        ) : null}
        {year ? (
          <Text color="onAnchorMuted" type="meta">
            {year}
          </Text>
        ) : null}
        {runtime ? (
          <Text color="onAnchorMuted" testID="film-runtime" type="meta">
            {runtime}
          </Text>
        ) : null}
      </View>
    </View>
  );
}

/**
 * The lead row starts 87 points above the backdrop's lower edge and aligns its items to the
 * bottom. The words keep a top margin of 58, so they reach at most 87 - 58 = 29 points into the
 * picture, however long the title. Once they are taller than 174 - 58 = 116 points, the row grows
 * downwards, and `alignSelf` on `lifted` holds the poster at the top instead of letting it sink.
 */
const styles = StyleSheet.create({
  hero: { ...HEAD_CORNERS, overflow: 'hidden' },
  body: { ...HEAD_COLUMN, gap: Spacing.three, paddingBottom: Spacing.four - Spacing.one },
  lead: {
    flexDirection: 'row',
    alignItems: 'flex-end',
    gap: Spacing.three,
    marginTop: -POSTER.height / 2,
  },
  lifted: {
    alignSelf: 'flex-start',
    borderRadius: SaltmereRadius.card,
    boxShadow: '0 6px 16px rgba(0, 0, 0, 0.45)',
  },
  // Words keep off all but the darkest of the backdrop.
  words: { flex: 1, alignItems: 'flex-start', gap: Spacing.two, marginTop: POSTER.height / 3 },
  title: { maxWidth: '100%', fontSize: 24, lineHeight: 28 },
  longTitle: { maxWidth: '100%', fontSize: 18, lineHeight: 22 },
  wrapping: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: Spacing.two },
  genre: {
    paddingHorizontal: Spacing.three - Spacing.one,
    paddingVertical: Spacing.one,
    borderRadius: SaltmereRadius.pill,
  },
  actions: { gap: Spacing.two },
  action: {
    minHeight: 48,
    justifyContent: 'center',
    paddingHorizontal: Spacing.three,
    borderRadius: SaltmereRadius.pill,
  },
  outlined: { minHeight: 44, borderWidth: 1 },
  pressed: { opacity: 0.75 },
});
