/*
 * Lists the ways out of a theater's page: its showtimes, a Fandango search, its website and
 * directions. Showtimes are offered in any case, while the other three depend on the film or on
 * what is known of the theater. Each link helper returns props that are spread first, so the props
 * written after the spread win.
 */
import { StyleSheet, View } from 'react-native';

import { SEARCH_ICON } from '@/design/form/SearchField';
import { Spacing } from '@/design/tokens';
import { MOVIE_ICONS } from '@/movies/movie-icons';
import { type FilmContext } from '@/movies/movie-paths';
import { OutboundLink } from '@/movies/OutboundLink';
import { filmShowtimesLabel } from '@/movies/theater-page/theater-page-words';
import { type MovieTheater } from '@/movies/theaters/movie-theater';
import { directionsLink, fandangoLink, showtimesLink } from '@/movies/theaters/theater-links';

interface TheaterLinksProps {
  theater: MovieTheater;
  film: FilmContext | null;
}

export function TheaterLinks({ theater, film }: TheaterLinksProps) {
  const showtimes = showtimesLink(theater);
  // Null without a film, as there is no title to search for, and the Fandango link is then left
  // out.
  const search = film && fandangoLink(film.title);
  // Checked before drawing, so a theater without a directions link gets no button for it. The
  // website link above it appears when the official address differs from the showtimes address as
  // a string; it reuses the showtimes props but replaces the address, icon and labels.
  const directions = directionsLink(theater);
  return (
    <View style={styles.links} testID="movies-theater-links">
      <OutboundLink
        {...showtimes}
        label={film ? filmShowtimesLabel(film) : showtimes.label}
        testID="movies-theater-showtimes"
      />
      {search && (
        <OutboundLink
          {...search}
          failureNote="Couldn't open Fandango."
          icon={SEARCH_ICON}
          testID="movies-theater-fandango"
          tone="secondary"
        />
      )}
      {theater.officialUrl !== theater.showtimesUrl && (
        <OutboundLink
          {...showtimes}
          accessibilityLabel={`${theater.name} website`}
          icon={MOVIE_ICONS.website}
          label="Theater website"
          testID="movies-theater-website"
          tone="secondary"
          url={theater.officialUrl}
        />
      )}
      {directions && (
        <OutboundLink
          {...directions}
          accessibilityLabel={`Get directions to ${theater.name}`}
          label="Get Directions"
          testID="movies-theater-directions"
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({ links: { gap: Spacing.two } });
