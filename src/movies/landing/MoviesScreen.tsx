/*
 * Lays out the movies landing page: a stage of now-playing posters, a film browser, nearby
 * cinemas, community screenings and a closing dock. One read from useNowPlaying goes whole to the
 * stage and is reduced here to a film array and two flags for the other parts; the cinema and
 * screening sections take nothing from it. The dock's bottom space settles in two passes: the
 * first render has no measured edge, then onLayout measures the root and the space is worked out
 * again.
 */
import { useRef, useState } from 'react';
import { Dimensions, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { type NowPlayingFilm } from '@/data/movies/now-playing-film';
import { DestinationPage } from '@/design/destination/DestinationPage';
import { Spacing } from '@/design/tokens';
import { useNowPlaying } from '@/movies/films/useNowPlaying';
import { useTrailer } from '@/movies/films/useTrailer';
import { CommunityScreenings } from '@/movies/landing/CommunityScreenings';
import { Dock } from '@/movies/landing/Dock';
import { FilmBrowser } from '@/movies/landing/FilmBrowser';
import { consoleBottomSpace, consoleHeightFor } from '@/movies/landing/landing-layout';
import { FixtureBadge, MoviesMasthead } from '@/movies/landing/MoviesMasthead';
import { NearbyCinemas } from '@/movies/landing/NearbyCinemas';
import { PosterStage } from '@/movies/stage/PosterStage';

/**
 * One shared array, so that while no films are listed the browser gets the same reference on each
 * render and not a fresh empty list.
 */
const NO_FILMS: NowPlayingFilm[] = [];

const SCROLL_PROPS = {
  automaticallyAdjustKeyboardInsets: true,
  contentContainerStyle: { flexGrow: 1 },
  showsVerticalScrollIndicator: false,
};

interface MoviesScreenProps {
  onOpenFilm?: (filmId: number) => void;
  onOpenLocal?: () => void;
  onOpenTheater?: (theaterId: string) => void;
  onOpenEvent?: (eventId: string) => void;
  onBack: () => void;
}

/** The nation's films, the area's cinemas and its screenings: side by side, and never joined. */
export function MoviesScreen(props: MoviesScreenProps) {
  const { onOpenFilm, onOpenLocal, onOpenTheater, onOpenEvent, onBack } = props;
  const insets = useSafeAreaInsets();
  const { height } = useWindowDimensions();
  const read = useNowPlaying();
  const trailer = useTrailer();
  const root = useRef<View>(null);
  // Bottom edge of the root in window coordinates. It is null until the first usable measurement,
  // and until then the dock leaves no room for a tab bar.
  const [bottom, setBottom] = useState<number | null>(null);

  // Loading counts as configured, so showScope and the TMDB credit go off only when the read says
  // unavailable.
  const configured = read.status !== 'unavailable';
  const films = read.status === 'listed' ? read.list.films : NO_FILMS;
  const fixtures = read.status === 'listed' && read.list.developmentFixture === true;
  // A message needs no more than its own height, and leaves the cinemas in sight.
  const showsPosters = read.status === 'loading' || films.length > 0;
  // Both insets come off first, as consoleHeightFor expects. The result stays between 380 and 760
  // and is applied only while showsPosters holds.
  const stageHeight = consoleHeightFor(height - insets.top - insets.bottom);

  function measure() {
    root.current?.measureInWindow((_x, top, _width, tall) => {
      // A non-finite or zero-height measurement is dropped, which keeps the last good edge. A root
      // at top 0 and 844 tall stores 844.
      if (Number.isFinite(top + tall) && tall > 0) setBottom(top + tall);
    });
  }

  return (
    <View onLayout={measure} ref={root} style={styles.root} testID="movies-screen">
      <DestinationPage
        bodyStyle={styles.body}
        bottomSpace={Spacing.four}
        ground="anchor"
        masthead={<MoviesMasthead onBack={onBack} showScope={configured} />}
        scrollProps={SCROLL_PROPS}
      >
        <View style={styles.stage}>
          {fixtures && <FixtureBadge />}
          <View style={showsPosters && { height: stageHeight }} testID="movies-console">
            <PosterStage fill onOpenFilm={onOpenFilm} onWatchTrailer={trailer.watch} read={read} />
          </View>
        </View>
        <FilmBrowser films={films} onOpenFilm={onOpenFilm} />
        <NearbyCinemas onOpenTheater={onOpenTheater} />
        <CommunityScreenings onOpenEvent={onOpenEvent} />
        <Dock
          bottomSpace={consoleBottomSpace(bottom, Dimensions.get('screen').height, insets.bottom)}
          creditsTmdb={configured}
          fixtures={fixtures}
          onOpenLocal={onOpenLocal}
        />
      </DestinationPage>
      {trailer.modal}
    </View>
  );
}

const styles = StyleSheet.create({
  root: { flex: 1 },
  body: { paddingTop: Spacing.two, gap: Spacing.four },
  stage: { marginHorizontal: -Spacing.three, gap: Spacing.two },
});
