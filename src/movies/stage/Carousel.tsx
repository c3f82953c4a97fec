/*
 * Shows the films now playing as a shelf of posters, with a blurred backdrop behind and a caption
 * below. The shelf reports which poster is nearest the centre, and that index picks the film for
 * both backdrop and caption. In fill mode the shelf's space is measured and passed down so that
 * posters can be sized to it.
 */
import { useState } from 'react';
import { type LayoutChangeEvent, StyleSheet, useWindowDimensions, View } from 'react-native';

import { type NowPlayingFilm, tmdbImageUrl } from '@/data/movies/now-playing-film';
import { hexAlpha } from '@/design/paint/color-alpha';
import { gradient } from '@/design/paint/gradient';
import { Spacing } from '@/design/tokens';
import { useSaltmereColors } from '@/design/useSaltmereColors';
import { TmdbImage } from '@/movies/films/TmdbImage';
import { type PosterActions } from '@/movies/stage/PosterSlide';
import { Shelf } from '@/movies/stage/Shelf';
import { StageCaption } from '@/movies/stage/StageCaption';
import { motionDuration, useReduceMotion } from '@/platform/accessibility/reduce-motion';

interface CarouselProps extends PosterActions {
  /** At least one. */
  films: readonly NowPlayingFilm[];
  fill: boolean;
}

export function Carousel({ films, fill, onOpenFilm, onWatchTrailer }: CarouselProps) {
  const windowWidth = useWindowDimensions().width;
  // Null until the first layout in fill mode; meanwhile the shelf gets the window's width and no
  // height.
  const [room, setRoom] = useState<{ width: number; height: number } | null>(null);
  const [nearest, setNearest] = useState(0);
  // The list can shrink after a scroll: with 7 stored and five films left, this gives 4. An empty
  // list would give -1 and no film, hence the need for at least one.
  const index = Math.min(nearest, films.length - 1);
  const film = films[index]!;

  function measure({ nativeEvent: { layout } }: LayoutChangeEvent) {
    // In the browser a page beneath another measures nothing.
    if (layout.width === 0) return;
    // Rounding keeps fractions of a pixel out of the shelf's sizes.
    setRoom({ width: Math.round(layout.width), height: Math.round(layout.height) });
  }

  return (
    <View style={[styles.carousel, fill && styles.fill]} testID="movies-now-playing-carousel">
      <Backdrop posterPath={film.posterPath} />
      <View onLayout={fill ? measure : undefined} style={fill && styles.room}>
        <Shelf
          fill={fill}
          films={films}
          onNearest={setNearest}
          onOpenFilm={onOpenFilm}
          onWatchTrailer={onWatchTrailer}
          roomHeight={room?.height ?? null}
          roomWidth={room?.width ?? windowWidth}
        />
      </View>
      <StageCaption count={films.length} film={film} index={index} />
    </View>
  );
}

/** The poster's colours, as light on the wall behind it. */
function Backdrop({ posterPath }: { posterPath: string | null }) {
  const { anchor } = useSaltmereColors();
  const reduceMotion = useReduceMotion();
  const uri = tmdbImageUrl(posterPath, 'w342');
  if (!uri) return null;
  // The same colour at zero opacity, so the fade brings in no other tint.
  const clear = hexAlpha(anchor, 0);
  // Solid at the top edge, clear from 18% to 52%, and solid again from 84% down, where the image
  // blends into the stage.
  const fade = `linear-gradient(180deg, ${anchor} 0%, ${clear} 18%, ${clear} 52%, ${anchor} 84%)`;
  return (
    <View aria-hidden style={[StyleSheet.absoluteFill, styles.backdrop]}>
      <TmdbImage
        blurRadius={40}
        style={styles.ambient}
        testID="movies-stage-ambient"
        transition={motionDuration(450, reduceMotion)}
        uri={uri}
      />
      <View style={[StyleSheet.absoluteFill, gradient(fade)]} />
    </View>
  );
}

const styles = StyleSheet.create({
  carousel: { paddingBottom: Spacing.one },
  fill: { flex: 1 },
  room: { flex: 1, justifyContent: 'center', overflow: 'hidden' },
  backdrop: { overflow: 'hidden', pointerEvents: 'none' },
  ambient: { opacity: 0.55, transform: [{ scale: 1.2 }] },
});
