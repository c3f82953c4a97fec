/*
 * Puts together the page of a film that has loaded: hero on top, then story, places to watch,
 * cast, release facts and attribution. It owns the open state of the showtimes sheet and the
 * trailer, which the hero's buttons set and the footer shows. Parts the film has no data for are
 * left out here, so the sections themselves need not check. Going to a theater runs through one
 * wrapper, shared by the page and the sheet, that closes the sheet first.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { type NowPlayingFilm } from '@/data/movies/now-playing-film';
import { DestinationPage } from '@/design/destination/DestinationPage';
import { RowList, useRowRule } from '@/design/RowList';
import { Text } from '@/design/Text';
import { Spacing } from '@/design/tokens';
import {
  FILM_FIND_THEATERS,
  FILM_LOCAL_NOTE,
  type ReleaseFact,
  releaseFacts,
} from '@/movies/film-page/film-page-words';
import { FilmCast } from '@/movies/film-page/FilmCast';
import { FilmHero } from '@/movies/film-page/FilmHero';
import { FilmStory } from '@/movies/film-page/FilmStory';
import { ShowtimesSheet } from '@/movies/film-page/ShowtimesSheet';
import { WhereToWatch } from '@/movies/film-page/WhereToWatch';
import { TmdbAttribution } from '@/movies/films/TmdbAttribution';
import { useTrailer } from '@/movies/films/useTrailer';
import { type FilmContext } from '@/movies/movie-paths';

/**
 * The two optional actions depend on where the page is shown; without onOpenTheater, the sheet
 * leaves out its theater details buttons.
 */
export interface FilmPageActions {
  onBack: () => void;
  onOpenLocal?: () => void;
  onOpenTheater?: (theaterId: string, film: FilmContext) => void;
}

export function FilmDetails({
  film,
  onBack,
  onOpenLocal,
  onOpenTheater,
}: FilmPageActions & { film: NowPlayingFilm }) {
  const trailer = useTrailer();
  const [sheetOpen, setSheetOpen] = useState(false);
  const facts = releaseFacts(film);
  // Stays undefined when the caller gave no handler, because the sheet tests for the function
  // itself. Wrapping it unconditionally would show buttons that lead nowhere.
  const openTheater =
    onOpenTheater &&
    ((theaterId: string) => {
      // Closed before leaving, or the sheet would still be open over this page if it stays mounted
      // while the theater is shown.
      setSheetOpen(false);
      // The film goes along as id and title, so the receiver knows which film the visitor came
      // from.
      onOpenTheater(theaterId, { id: film.id, title: film.title });
    });

  return (
    <DestinationPage
      bodyStyle={styles.body}
      footer={
        <>
          {trailer.modal}
          <ShowtimesSheet
            filmTitle={film.title}
            onClose={() => setSheetOpen(false)}
            onOpenTheater={openTheater}
            visible={sheetOpen}
          />
        </>
      }
      masthead={
        <FilmHero
          film={film}
          onBack={onBack}
          onFindShowtimes={() => setSheetOpen(true)}
          onWatchTrailer={() => trailer.watch(film)}
        />
      }
      testID="film-screen"
    >
      {film.overview !== null && <FilmStory overview={film.overview} />}
      <WhereToWatch
        allLabel={FILM_FIND_THEATERS}
        note={FILM_LOCAL_NOTE}
        onOpenLocal={onOpenLocal}
        onOpenTheater={openTheater}
      />
      {film.cast.length > 0 && <FilmCast cast={film.cast} />}
      {facts.length > 0 && (
        <RowList testID="film-release">
          {facts.map((fact, turn) => (
            <Fact {...fact} first={turn === 0} key={fact.label} />
          ))}
        </RowList>
      )}
      <TmdbAttribution />
    </DestinationPage>
  );
}

/**
 * A component of its own because it calls useRowRule: called inside the map, the number of hooks
 * would change with the number of facts. `first` tells the rule which row opens the list.
 */
function Fact({ label, value, testID, first }: ReleaseFact & { first: boolean }) {
  return (
    <View accessible style={[styles.fact, useRowRule(first)]} testID={testID}>
      <Text color="textMuted" type="meta">
        {label}
      </Text>
      <Text style={styles.value} type="label">
        {value}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  body: { paddingTop: Spacing.four, gap: Spacing.four },
  fact: {
    minHeight: 44,
    flexDirection: 'row',
    alignItems: 'center',
    gap: Spacing.three,
    paddingHorizontal: Spacing.three,
  },
  value: { flex: 1, textAlign: 'right' },
});
