/*
 * Draws a film's poster in a bordered frame, or a tile with an icon and the title when
 * tmdbImageUrl gives no address. The caller sets the size of the frame through style, and the
 * image or the tile fills it. The whole frame is hidden from screen readers, so whatever holds it
 * has to say the title itself.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import {
  type NowPlayingFilm,
  type TmdbImageSize,
  tmdbImageUrl,
} from '@/data/movies/now-playing-film';
import { SymbolIcon } from '@/design/Symbol';
import { Text } from '@/design/Text';
import { SaltmereRadius, Spacing } from '@/design/tokens';
import { useSaltmereColors } from '@/design/useSaltmereColors';
import { TmdbImage } from '@/movies/films/TmdbImage';
import { MOVIE_ICONS } from '@/movies/movie-icons';

interface FilmPosterProps {
  film: Pick<NowPlayingFilm, 'id' | 'title' | 'posterPath'>;
  size: TmdbImageSize;
  /** Fixes its width and height. */
  style: StyleProp<ViewStyle>;
  /** How much of the title stands in for a missing poster. */
  titleLines?: number;
  /** Begins the test ids. */
  name?: string;
  /**
   * Replaces the image's default id, which is built from name and the film's id; the frame's id
   * stays as it is.
   */
  imageTestID?: string;
}

export function FilmPoster({
  film,
  size,
  style,
  titleLines = 4,
  name = 'film-poster',
  imageTestID,
}: FilmPosterProps) {
  const colors = useSaltmereColors();
  const uri = tmdbImageUrl(film.posterPath, size);
  // The caller's style comes first, so the frame's border, radius and colours win over it. The
  // recycling key joins film and size, as either one changes the picture.
  return (
    <View
      aria-hidden
      style={[style, styles.frame, { backgroundColor: colors.anchor, borderColor: colors.border }]}
      testID={`${name}-${film.id}`}
    >
      {uri ? (
        <TmdbImage
          recyclingKey={`${film.id}-${size}`}
          testID={imageTestID ?? `${name}-image-${film.id}`}
          transition={150}
          uri={uri}
        />
      ) : (
        <View style={styles.tile}>
          <SymbolIcon color={colors.onAnchorMuted} names={MOVIE_ICONS.film} size={22} />
          <Text color="onAnchor" numberOfLines={titleLines} style={styles.title} type="label">
            {film.title}
          </Text>
        </View>
      )}
    </View>
  );
}

/**
 * Clipping is what rounds the poster, since the image inside has square corners of its own.
 */
const styles = StyleSheet.create({
  frame: {
    overflow: 'hidden',
    borderWidth: StyleSheet.hairlineWidth,
    borderRadius: SaltmereRadius.card,
  },
  tile: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: Spacing.two,
    padding: Spacing.two,
  },
  title: { textAlign: 'center' },
});
