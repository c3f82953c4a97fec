/*
 * Draws one poster on the shelf, with its badge, trailer button and the dimming it gets away from
 * the centre. Size, stride and scroll offset come from outside; the slide only turns the offset
 * into a scale and a veil. The trailer button lies over the poster button as a sibling, so each
 * handles its own presses.
 */
import { Animated, StyleSheet, View } from 'react-native';

import { type NowPlayingFilm } from '@/data/movies/now-playing-film';
import { ButtonFrame } from '@/design/buttons/ButtonFrame';
import { FittingText } from '@/design/FittingText';
import { hexAlpha } from '@/design/paint/color-alpha';
import { gradient } from '@/design/paint/gradient';
import { SymbolIcon } from '@/design/Symbol';
import { Text } from '@/design/Text';
import { SaltmereRadius, SaltmereType, Spacing } from '@/design/tokens';
import { useSaltmereColors } from '@/design/useSaltmereColors';
import { trailerButtonWords, WATCH_TRAILER_LABEL } from '@/movies/films/film-words';
import { FilmPoster } from '@/movies/films/FilmPoster';
import { MOVIE_ICONS } from '@/movies/movie-icons';
import {
  CONSOLE_FONT_CAP,
  NEIGHBOUR_SCALE,
  NEIGHBOUR_VEIL,
  type PosterSize,
} from '@/movies/stage/stage-layout';

/**
 * Without `onWatchTrailer` no trailer button is drawn; without `onOpenFilm` the poster stays but
 * has no press handler.
 */
export interface PosterActions {
  onOpenFilm?: (filmId: number) => void;
  onWatchTrailer?: (film: NowPlayingFilm) => void;
}

interface PosterSlideProps extends PosterActions {
  film: NowPlayingFilm;
  /**
   * Zero-based place on the shelf. It sets where the slide is centred, and index 0 alone carries
   * the featured badge.
   */
  index: number;
  size: PosterSize;
  /**
   * Both the width of a cell and the scroll distance from one film to the next. The slide is
   * centred when the offset equals index times stride.
   */
  stride: number;
  /** How far the shelf is scrolled; null where nothing is to move with it. */
  offset: Animated.Value | null;
}

export function PosterSlide(props: PosterSlideProps) {
  const { film, index, size, stride, offset, onOpenFilm, onWatchTrailer } = props;
  const colors = useSaltmereColors();
  // For index 2 and a stride of 300, the value is `centred` at offset 600 and `away` at 300 and
  // 900, changing evenly in between. Clamping holds `away` farther out, where it would otherwise
  // run on past its limit. With a null offset the result is undefined.
  const between = (centred: number, away: number) =>
    offset?.interpolate({
      inputRange: [(index - 1) * stride, index * stride, (index + 1) * stride],
      outputRange: [away, centred, away],
      extrapolate: 'clamp',
    });
  // Applied as a transform to the whole box, so badge and trailer button shrink with the poster
  // while the cell keeps its width and the scroll positions stay put.
  const scale = between(1, NEIGHBOUR_SCALE);
  // This is an animated node, not a number, so it is truthy even while its opacity is 0. The veil
  // is left out only when there is no offset. It is drawn after the poster and before the badge
  // and trailer foot, so it darkens the poster alone, and it lets presses through.
  const veil = between(0, NEIGHBOUR_VEIL);

  return (
    <View style={[styles.cell, { width: stride }]}>
      <Animated.View style={[styles.box, size, scale && { transform: [{ scale }] }]}>
        <View style={styles.clip}>
          <ButtonFrame
            accessibilityHint="Opens the film's details"
            accessibilityLabel={film.title}
            onPress={onOpenFilm && (() => onOpenFilm(film.id))}
            pressedStyle={styles.pressed}
            testID={`movies-film-${film.id}`}
          >
            <FilmPoster film={film} size="w780" style={size} />
          </ButtonFrame>
          {veil && (
            <Animated.View
              style={[styles.veil, { backgroundColor: colors.anchor, opacity: veil }]}
              testID={`movies-stage-veil-${film.id}`}
            />
          )}
          {index === 0 && <FeaturedBadge />}
          {onWatchTrailer && film.trailer && (
            <TrailerFoot film={film} onPress={() => onWatchTrailer(film)} />
          )}
        </View>
      </Animated.View>
    </View>
  );
}

function FeaturedBadge() {
  const colors = useSaltmereColors();
  return (
    <View
      style={[styles.badge, { backgroundColor: hexAlpha(colors.anchor, 0.88) }]}
      testID="movies-stage-featured"
    >
      <SymbolIcon color={colors.lantern} names={MOVIE_ICONS.sparkles} size={12} />
      <Text color="onAnchor" maxFontSizeMultiplier={CONSOLE_FONT_CAP} style={styles.badgeLabel}>
        Featured film
      </Text>
    </View>
  );
}

/**
 * The gradient behind the button darkens the poster's lower edge, so the label stays readable over
 * bright artwork.
 */
function TrailerFoot({ film, onPress }: { film: NowPlayingFilm; onPress: () => void }) {
  const colors = useSaltmereColors();
  // One colour at several opacities, for both the gradient and the button's background.
  const shade = (opacity: number) => hexAlpha(colors.anchor, opacity);
  return (
    <View style={[styles.foot, gradient(`linear-gradient(180deg, ${shade(0)}, ${shade(0.8)})`)]}>
      <ButtonFrame
        {...trailerButtonWords(film)}
        hitSlop={Spacing.one}
        onPress={onPress}
        pressedStyle={styles.pressed}
        style={[
          styles.trailer,
          { backgroundColor: shade(0.88), borderColor: hexAlpha(colors.onAnchor, 0.3) },
        ]}
        testID={`movies-film-${film.id}-trailer`}
      >
        <View style={[styles.disc, { backgroundColor: colors.accentStrong }]}>
          <SymbolIcon
            color={colors.onAccentStrong}
            names={MOVIE_ICONS.play}
            size={18}
            weight="semibold"
          />
        </View>
        <FittingText
          maxFontSizeMultiplier={CONSOLE_FONT_CAP}
          minimumFontScale={0.6}
          numberOfLines={1}
          style={[styles.trailerLabel, { color: colors.onAnchor }]}
        >
          {WATCH_TRAILER_LABEL}
        </FittingText>
      </ButtonFrame>
    </View>
  );
}

/**
 * The outer box carries the shadow and the inner clip rounds off everything drawn on the poster.
 * The foot covers 34% of the height, but `box-none` passes presses outside its button on to the
 * poster. In the trailer pill, a height of 44 less two borders of 1 and the disc of 30 leaves 6
 * above and below, the same as its left padding.
 */
const styles = StyleSheet.create({
  cell: { alignItems: 'center' },
  box: { borderRadius: SaltmereRadius.card, boxShadow: '0 6px 16px rgba(0, 0, 0, 0.45)' },
  clip: { flex: 1, overflow: 'hidden', borderRadius: SaltmereRadius.card },
  pressed: { opacity: 0.8 },
  veil: { position: 'absolute', top: 0, right: 0, bottom: 0, left: 0, pointerEvents: 'none' },
  badge: {
    position: 'absolute',
    top: 10,
    left: 10,
    flexDirection: 'row',
    alignItems: 'center',
    gap: Spacing.one,
    paddingHorizontal: Spacing.two,
    paddingVertical: Spacing.one,
    borderRadius: SaltmereRadius.pill,
    pointerEvents: 'none',
  },
  badgeLabel: { fontSize: 11, lineHeight: 14, fontWeight: '800', letterSpacing: 0.3 },
  foot: {
    position: 'absolute',
    right: 0,
    bottom: 0,
    left: 0,
    height: '34%',
    alignItems: 'center',
    justifyContent: 'flex-end',
    paddingBottom: Spacing.three,
    pointerEvents: 'box-none',
  },
  trailer: {
    maxWidth: '92%',
    minHeight: 44,
    flexDirection: 'row',
    alignItems: 'center',
    gap: Spacing.two,
    paddingLeft: 6,
    paddingRight: Spacing.three,
    borderWidth: 1,
    borderRadius: SaltmereRadius.pill,
  },
  disc: { width: 30, height: 30, alignItems: 'center', justifyContent: 'center', borderRadius: 15 },
  trailerLabel: { ...SaltmereType.body, flexShrink: 1, fontWeight: '800' },
});
