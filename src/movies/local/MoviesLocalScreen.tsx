/*
 * Builds the page of local film screenings and theaters. The screenings read, the user's choice,
 * today's key and the clock go into localView, which returns the tonight and weekend sections, the
 * date strip and the list for the choice in force. A choice made in the strip or the empty state
 * is stored here and comes back through localView on the next render. When the session needs
 * location recovery the screening sections are left out, but the theaters remain.
 */
import { useRef, useState } from 'react';
import { type ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { TextLink } from '@/design/buttons/TextLink';
import { DestinationMasthead } from '@/design/destination/DestinationMasthead';
import { DestinationPage } from '@/design/destination/DestinationPage';
import { MastheadLine } from '@/design/destination/MastheadLine';
import { MastheadTitle } from '@/design/destination/MastheadTitle';
import { SectionHeading } from '@/design/destination/SectionHeading';
import { findOnPage } from '@/design/scrolling/find-on-page';
import { Text } from '@/design/Text';
import { Spacing } from '@/design/tokens';
import { useDiscoverySession } from '@/discovery/DiscoverySession';
import { originPlaceName } from '@/discovery/location/discovery-origin';
import { needsLocationRecovery } from '@/discovery/location/location-words';
import { LocationRecovery } from '@/discovery/location/LocationRecovery';
import { FEED_DESTINATION_ICONS } from '@/feed/masthead/feed-destinations';
import { localView } from '@/movies/local/local-view';
import {
  AROUND_HERE_HEADING,
  MOVIES_PROVENANCE,
  THEATERS_HEADING,
  THEATERS_NOTE,
  TONIGHT_SCREENINGS_HEADING,
  WEEKEND_SCREENINGS_HEADING,
} from '@/movies/local/local-words';
import { Screenings } from '@/movies/local/Screenings';
import { Theaters } from '@/movies/local/Theaters';
import { LOCAL_TITLE } from '@/movies/movie-paths';
import { ALL_UPCOMING_LABEL, MovieDateStrip } from '@/movies/screenings/MovieDateStrip';
import { dayHeading, type ScreeningChoice } from '@/movies/screenings/screening-days';
import { ScreeningGroups, ScreeningList } from '@/movies/screenings/ScreeningList';
import { useMovieScreenings } from '@/movies/screenings/useScreenings';
import { useReduceMotion } from '@/platform/accessibility/reduce-motion';
import { useNow } from '@/shell/now';

interface MoviesLocalScreenProps {
  onOpenEvent: (eventId: string) => void;
  onOpenTheater: (theaterId: string) => void;
  onBack: () => void;
  /**
   * Used by the link at the foot of the page, which falls back to onBack without it.
   */
  onOpenFeed?: () => void;
  refocusToken?: number;
}

/** All that is local about films. The national list has no part in it. */
export function MoviesLocalScreen(props: MoviesLocalScreenProps) {
  const { onOpenEvent, onOpenTheater, onBack, onOpenFeed, refocusToken } = props;
  const session = useDiscoverySession();
  const now = useNow();
  const read = useMovieScreenings({ refocusToken });
  // What the user last picked, or null before any pick. It may name a day that has left the strip,
  // so what is drawn uses the choice from localView instead. Being non-null also lets the empty
  // state announce itself, which keeps the page quiet when it first opens.
  const [chosen, setChosen] = useState<ScreeningChoice | null>(null);
  const insets = useSafeAreaInsets();
  const reduceMotion = useReduceMotion();
  const page = useRef<ScrollView>(null);
  const screenings = useRef<View>(null);

  // The session must hold at least one day, with today first; an empty list would throw here.
  const todayKey = session.days[0]!.key;
  const recovery = needsLocationRecovery(session);
  // An origin without a name becomes "you", giving "Around you". With no origin this stays empty,
  // and the texts below pick their own fallback.
  const place = session.origin && (originPlaceName(session.origin) ?? 'you');
  // Loading and failed reads count as an empty list here, which hides the strip and both upper
  // sections. Screenings gets the read itself and so can still tell these cases apart.
  const listed = read.status === 'listed' ? read.screenings : [];
  // The rest object keeps the strip days, the days that have screenings and the chosen screenings
  // under view.
  const { tonight, weekend, choice, ...view } = localView(listed, chosen, todayKey, now);
  const choiceLabel = choice.kind === 'all' ? ALL_UPCOMING_LABEL : dayHeading(choice.key, todayKey);

  // Stores the choice and then brings the screenings section to the top of the page. The "see all"
  // action sets the state directly, so it changes the list without scrolling.
  function choose(next: ScreeningChoice) {
    setChosen(next);
    // With neither upper section on the page there is little above the list, so the scroll
    // position is left alone.
    if (tonight.length + weekend.length === 0) return;
    // The inset and a small gap come off the target so the heading clears the status bar. The
    // floor of 0 matters near the top: a target of 30 under an inset of 47 would otherwise be
    // negative. With reduced motion the page jumps instead of gliding.
    findOnPage(page.current, screenings.current, (top) =>
      page.current?.scrollTo({
        y: Math.max(0, top - insets.top - Spacing.two),
        animated: !reduceMotion,
      }),
    );
  }

  return (
    <DestinationPage
      bodyStyle={styles.body}
      bodyTestID="movies-body"
      masthead={
        <DestinationMasthead onBack={onBack} testID="movies-local-masthead">
          <MastheadTitle icon={FEED_DESTINATION_ICONS.movies}>{LOCAL_TITLE}</MastheadTitle>
          <MastheadLine testID="movies-place">
            {recovery ? 'No location yet' : `Around ${place ?? 'you'}`}
          </MastheadLine>
        </DestinationMasthead>
      }
      onRefresh={read.retry}
      refreshing={read.status === 'listed' && read.refreshing}
      scrollRef={page}
      testID="movies-screen"
    >
      <LocationRecovery onWorkspace />
      {!recovery && (
        <>
          {tonight.length > 0 && (
            <View style={styles.section} testID="movies-tonight">
              <SectionHeading title={TONIGHT_SCREENINGS_HEADING} />
              <ScreeningList
                events={tonight}
                onOpenEvent={onOpenEvent}
                testIDPrefix="movies-tonight-"
                tonight
              />
            </View>
          )}
          {weekend.length > 0 && (
            <View style={styles.section} testID="movies-weekend">
              <SectionHeading title={WEEKEND_SCREENINGS_HEADING} />
              <ScreeningGroups
                groups={weekend}
                name="movies-weekend-day"
                onOpenEvent={onOpenEvent}
                testIDPrefix="movies-weekend-"
                todayKey={todayKey}
              />
            </View>
          )}
          <View ref={screenings} style={styles.section} testID="movies-screenings">
            <SectionHeading
              subtitle={listed.length > 0 ? choiceLabel : undefined}
              subtitleTestID="movies-screenings-day"
              title={AROUND_HERE_HEADING}
            />
            {listed.length > 0 && (
              <MovieDateStrip
                choice={choice}
                days={view.stripDays}
                daysWithScreenings={view.daysWithScreenings}
                onChoose={choose}
                tone="onLight"
              />
            )}
            <Screenings
              announce={chosen !== null}
              choice={choice}
              events={view.chosenScreenings}
              onOpenEvent={onOpenEvent}
              onSeeAll={() => setChosen({ kind: 'all' })}
              place={place}
              read={read}
              todayKey={todayKey}
            />
          </View>
        </>
      )}
      <View style={styles.section} testID="movies-theaters">
        <SectionHeading subtitle={THEATERS_NOTE} title={THEATERS_HEADING} />
        <Theaters onOpenTheater={onOpenTheater} />
      </View>
      <Text color="textMuted" testID="movies-provenance" type="caption">
        {MOVIES_PROVENANCE}
      </Text>
      <TextLink
        label="Back to events"
        onPress={onOpenFeed ?? onBack}
        onWorkspace
        testID="movies-back-to-events"
      />
    </DestinationPage>
  );
}

const styles = StyleSheet.create({
  body: { gap: Spacing.four },
  section: { gap: Spacing.three - Spacing.one },
});
