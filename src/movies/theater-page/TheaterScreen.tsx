/*
 * Draws the page of one theater, found by its id, or a "not found" notice when the lookup gives
 * nothing. The screenings are read here rather than in the section that lists them, because
 * pulling down the page refreshes that same read. A film passed in adds a reminder card and a
 * Fandango search, and changes the wording of the links and the note below them.
 */
import { StyleSheet, View } from 'react-native';

import { TextLink } from '@/design/buttons/TextLink';
import { DestinationMasthead } from '@/design/destination/DestinationMasthead';
import { DestinationPage } from '@/design/destination/DestinationPage';
import { MastheadLine } from '@/design/destination/MastheadLine';
import { MastheadTitle } from '@/design/destination/MastheadTitle';
import { SectionHeading } from '@/design/destination/SectionHeading';
import { EmptyState } from '@/design/notices/EmptyState';
import { Text } from '@/design/Text';
import { Spacing } from '@/design/tokens';
import { type FilmContext } from '@/movies/movie-paths';
import { useTheaterScreenings } from '@/movies/screenings/useScreenings';
import { FilmContextCard } from '@/movies/theater-page/FilmContextCard';
import {
  filmContextLine,
  NO_SHOWTIMES_HERE,
  theaterReviewedLine,
} from '@/movies/theater-page/theater-page-words';
import { TheaterLinks } from '@/movies/theater-page/TheaterLinks';
import { TheaterScreenings } from '@/movies/theater-page/TheaterScreenings';
import { type MovieTheater } from '@/movies/theaters/movie-theater';
import { theaterById } from '@/movies/theaters/theater-lookup';
import { theaterAddressLine, theaterWhereLine } from '@/movies/theaters/theater-words';
import { useTheaters } from '@/movies/theaters/useTheaters';

interface TheaterScreenProps {
  /**
   * May be missing or unknown, for instance from an old link; the page then shows the notice with
   * a way back.
   */
  theaterId?: string;
  /** What the person came looking for. */
  film?: FilmContext | null;
  onOpenEvent: (eventId: string) => void;
  onBack: () => void;
  /**
   * Where "Back to Movies" leads. Without it that link does the same as the masthead's back
   * button.
   */
  onOpenMovies?: () => void;
  /**
   * Passed on untouched to the screenings hook.
   */
  refocusToken?: number;
}

export function TheaterScreen(props: TheaterScreenProps) {
  const { theaterId, film = null, onOpenEvent, onBack, onOpenMovies, refocusToken } = props;
  // The lookup's result decides between the two page bodies, and the masthead stays without a name
  // when there is no theater.
  const theater = theaterById(theaterId);
  // Hooks must run on every render, so this is called even for an unknown theater, with null as
  // the venue. A known theater may have a null venue too; its page then leaves out the whole
  // screenings section, heading included.
  const read = useTheaterScreenings(theater?.venueId ?? null, { refocusToken });
  // One object for both bodies: spread onto the link at the foot of a theater's page, or given to
  // the notice as its action.
  const backToMovies = { label: 'Back to Movies', onPress: onOpenMovies ?? onBack };

  return (
    <DestinationPage
      ground="background"
      masthead={
        <DestinationMasthead onBack={onBack}>
          {theater && <TheaterIdentity theater={theater} />}
        </DestinationMasthead>
      }
      onRefresh={read.retry}
      refreshing={read.status === 'listed' && read.refreshing}
      testID="movies-theater-screen"
    >
      {theater ? (
        <>
          {film && <FilmContextCard film={film} theater={theater} />}
          <TheaterLinks film={film} theater={theater} />
          <Text color="textMuted" testID="movies-theater-no-showtimes" type="meta">
            {film ? filmContextLine(film, theater) : NO_SHOWTIMES_HERE}
          </Text>
          {theater.venueId !== null && (
            <View style={styles.screenings} testID="movies-theater-screenings">
              <SectionHeading title="Screenings at this theater" />
              <TheaterScreenings onOpenEvent={onOpenEvent} read={read} />
            </View>
          )}
          <Text color="textMuted" testID="movies-theater-reviewed" type="caption">
            {theaterReviewedLine(theater)}
          </Text>
          <TextLink {...backToMovies} testID="movies-theater-back-to-movies" />
        </>
      ) : (
        <EmptyState
          actions={[backToMovies]}
          body="Saltmere doesn't list this theater. The link may be out of date."
          testID="movies-theater-unknown"
          title="Theater not found"
        />
      )}
    </DestinationPage>
  );
}

/**
 * Stands apart from the screen so that useTheaters runs just when there is a theater to name.
 */
function TheaterIdentity({ theater }: { theater: MovieTheater }) {
  const { ordered, from } = useTheaters();
  // Matches by object identity, not by id. The theater from the lookup must be the very object
  // held in the ordered list; for a copy nothing would be found, and the distance line would
  // silently be missing.
  const entry = ordered.find((each) => each.theater === theater);
  // Undefined without an entry, and possibly null with one. The ternary below turns these and an
  // empty string into null, since a bare string directly inside a View is an error on phones.
  const where = entry && theaterWhereLine(entry, from);
  return (
    <View style={styles.identity} testID="movies-theater-identity">
      <MastheadTitle testID="movies-theater-name">{theater.name}</MastheadTitle>
      <MastheadLine>{theater.operator}</MastheadLine>
      <MastheadLine>{theaterAddressLine(theater)}</MastheadLine>
      {where ? <MastheadLine testID="movies-theater-distance">{where}</MastheadLine> : null}
    </View>
  );
}

const styles = StyleSheet.create({
  identity: { gap: Spacing.one },
  screenings: { gap: Spacing.three - Spacing.one, marginTop: Spacing.two },
});
