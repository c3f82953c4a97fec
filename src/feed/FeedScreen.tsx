/*
 * Lays out the feed as one refreshable scroll view, with the masthead and filters above the chosen
 * day's content, and draws a compact header after it while `header.shown` is true. `FeedScreen`
 * deals with scrolling, insets and layout measuring. `FeedDay` reads the discovery session itself
 * and picks what the day shows: placeholders, location recovery, a load failure, the deck and
 * cards, or an empty state. The list window made in `FeedScreen` goes down through `FeedDay` to
 * `FeedCards`. `DayDeck` stands apart so that a clock tick renders the deck again and not the
 * whole day.
 */
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { type ListWindow } from '@/cards/list/list-layout';
import { joinListeners } from '@/cards/list/scroll-listeners';
import { useListWindow } from '@/cards/list/useListWindow';
import { type Event } from '@/data/events/event';
import { OverscrollBand } from '@/design/scrolling/OverscrollBand';
import { RefreshableScrollView } from '@/design/scrolling/RefreshableScrollView';
import { BottomTabInset, ContentColumn, Spacing } from '@/design/tokens';
import { useSaltmereColors } from '@/design/useSaltmereColors';
import { useDiscoverySession } from '@/discovery/DiscoverySession';
import { AreaEmptyState } from '@/discovery/location/AreaEmptyState';
import { needsLocationRecovery } from '@/discovery/location/location-words';
import { LocationRecovery } from '@/discovery/location/LocationRecovery';
import { DiscoveryModeRow } from '@/discovery/modes/DiscoveryModeRow';
import { FeedDayWeather } from '@/discovery/weather/FeedDayWeather';
import { DiscoveryDeck } from '@/feed/deck/DiscoveryDeck';
import { EmptyDay } from '@/feed/EmptyDay';
import { EverythingHeading } from '@/feed/EverythingHeading';
import { FeedCards } from '@/feed/FeedCards';
import { FeedMessage } from '@/feed/FeedMessage';
import { FeedMoviesLink } from '@/feed/FeedMoviesLink';
import { FeedSkeleton } from '@/feed/FeedSkeleton';
import { FeedCompactHeader } from '@/feed/masthead/FeedCompactHeader';
import { FeedMasthead } from '@/feed/masthead/FeedMasthead';
import { useCompactHeader } from '@/feed/masthead/useCompactHeader';
import { useNow } from '@/shell/now';

/**
 * Every prop is optional and is handed on as it comes. `onOpenVaduvodu` and `onSignIn` each go to
 * two places, the full top of the page and the compact header, so both must get the same handler.
 */
interface FeedScreenProps {
  onOpenEvent?: (id: string) => void;
  onOpenEventCommunity?: (id: string) => void;
  onOpenForecast?: () => void;
  onOpenTideWatch?: () => void;
  onOpenVaduvodu?: () => void;
  onOpenSearch?: () => void;
  /**
   * Without this handler there is no movies link at all, neither beside the deck title nor in a
   * row of its own.
   */
  onOpenMovies?: () => void;
  /** Rises when the person comes back to the feed: the marks on its cards are read again. */
  refocusToken?: number;
  /**
   * Reaches only the state for an area with nothing on all week; a single empty day does not offer
   * it.
   */
  onSpotEvent?: () => void;
  onSignIn?: () => void;
}

/** What is on, on the chosen day, around the chosen place. */
export function FeedScreen({
  onOpenEvent,
  onOpenEventCommunity,
  onOpenForecast,
  onOpenTideWatch,
  onOpenVaduvodu,
  onOpenSearch,
  onOpenMovies,
  refocusToken,
  onSpotEvent,
  onSignIn,
}: FeedScreenProps) {
  const colors = useSaltmereColors();
  const { top, bottom } = useSafeAreaInsets();
  const session = useDiscoverySession();
  const { origin, refreshing, reload } = session;
  // Joined into a string so that it compares by value: a new origin object with the same four
  // fields gives the same key. A source `a` at 54.5, -1 with a radius of 10 gives `a|54.5|-1|10`.
  // A change in any one of them, the radius included, makes a new key, and no origin gives null.
  const originKey = origin
    ? [origin.source, origin.latitude, origin.longitude, origin.radiusMiles].join('|')
    : null;
  const header = useCompactHeader(top, originKey);
  // Two parties listen to the one scroll view, the compact header and this window, which is why
  // their listeners are joined below.
  const { window, listeners } = useListWindow();

  // The joined listeners are spread after `header.scrollView`, so they win wherever both hold the
  // same prop. The other way round, the header's own handlers would replace them and the list
  // window would no longer hear the scrolling. While the compact header is shown, the masthead and
  // filters stay mounted but are hidden from screen readers, with one prop for each way the
  // platforms ask for it. The bottom padding adds the tab inset to the safe area, so the last card
  // can scroll clear of the tab bar.
  return (
    <View style={[styles.screen, { backgroundColor: colors.canvas }]} testID="feed-canvas">
      <RefreshableScrollView
        {...header.scrollView}
        {...joinListeners(header.scrollView, listeners)}
        contentContainerStyle={{
          minHeight: header.minContentHeight,
          paddingBottom: bottom + BottomTabInset + Spacing.four,
        }}
        onRefresh={reload}
        refreshTint={colors.onAnchor}
        refreshing={refreshing}
        testID="feed-scroll"
      >
        <OverscrollBand />
        <View
          aria-hidden={header.shown}
          importantForAccessibility={header.shown ? 'no-hide-descendants' : 'auto'}
        >
          <FeedMasthead
            onLayout={header.onMastheadLayout}
            onOpenForecast={onOpenForecast}
            onOpenSearch={onOpenSearch}
            onOpenTideWatch={onOpenTideWatch}
            onOpenVaduvodu={onOpenVaduvodu}
            onWeekLayout={header.onWeekLayout}
          />
          <View style={styles.column} testID="feed-filters">
            <DiscoveryModeRow onSignIn={onSignIn} />
          </View>
        </View>
        <View style={[styles.column, styles.list]}>
          <FeedDay
            window={window}
            onOpenEvent={onOpenEvent}
            onOpenEventCommunity={onOpenEventCommunity}
            onOpenMovies={onOpenMovies}
            onSpotEvent={onSpotEvent}
            refocusToken={refocusToken}
          />
        </View>
      </RefreshableScrollView>
      {/* Last: an iPhone takes a page to its top again only when the list comes first. */}
      {header.shown ? (
        <FeedCompactHeader
          onOpenVaduvodu={onOpenVaduvodu}
          onSelect={header.pin}
          onSignIn={onSignIn}
        />
      ) : null}
    </View>
  );
}

/**
 * The handlers are picked from the screen's props, so their types cannot drift apart from what
 * `FeedScreen` passes on.
 */
interface FeedDayProps extends Pick<
  FeedScreenProps,
  'onOpenEvent' | 'onOpenEventCommunity' | 'onOpenMovies' | 'onSpotEvent' | 'refocusToken'
> {
  window: ListWindow;
}

/**
 * One array shared by every render without events. Writing `?? []` in place would make a new array
 * each time, which looks like a changed list to anything that compares by reference.
 */
const NO_EVENTS: readonly Event[] = [];

function FeedDay({
  onOpenEvent,
  onOpenEventCommunity,
  onOpenMovies,
  onSpotEvent,
  refocusToken,
  window,
}: FeedDayProps) {
  const session = useDiscoverySession();
  // `events` has three states that the conditions below tell apart: null or undefined while there
  // is no list, an empty array for a day with nothing on, and a filled array.
  const { events, loadFailed, origin, reload, selectedDay, weekEventCount } = session;
  // Built once here and placed in one of two spots: in the deck's head when there are events,
  // otherwise in `MoviesRow`. Undefined means no link, and both spots then leave no room for it.
  const moviesLink =
    origin && onOpenMovies ? <FeedMoviesLink onOpenMovies={onOpenMovies} /> : undefined;

  // A fragment, so that each part is a direct child of the screen's list view and gets its gap.
  // The skeleton needs all three to be absent: a list, a failure and a location problem. A failure
  // does not hide a list that is still held: deck, message and cards then stand together, and only
  // the weather goes. The empty state compares the length with 0 strictly, so a missing list,
  // whose length is undefined, does not count as an empty day.
  return (
    <>
      {events || loadFailed || needsLocationRecovery(session) ? null : <FeedSkeleton />}
      <LocationRecovery onCanvas />
      {loadFailed ? null : <FeedDayWeather />}
      {events && events.length > 0 ? (
        <>
          <DayDeck aside={moviesLink} onOpenEvent={onOpenEvent} />
          <EverythingHeading />
        </>
      ) : (
        <MoviesRow link={moviesLink} />
      )}
      {loadFailed ? <LoadFailed onTryAgain={reload} /> : null}
      <FeedCards
        day={selectedDay.key}
        events={events ?? NO_EVENTS}
        isToday={selectedDay.isToday}
        window={window}
        onOpenEvent={onOpenEvent}
        onOpenEventCommunity={onOpenEventCommunity}
        refocusToken={refocusToken}
      />
      {events?.length === 0 ? (
        <NothingOn areaIsEmpty={weekEventCount === 0} onSpotEvent={onSpotEvent} />
      ) : null}
    </>
  );
}

/** Hears the minute clock, so that nothing else of the day has to. */
function DayDeck({
  aside,
  onOpenEvent,
}: {
  aside?: React.ReactNode;
  onOpenEvent?: (id: string) => void;
}) {
  const now = useNow();
  // Read from the session, not taken as a prop, so the deck gets the very array that the session
  // holds. The deck compares it by reference to tell whether its picks still belong to it.
  const { events } = useDiscoverySession();
  return <DiscoveryDeck aside={aside} events={events} now={now} onOpenEvent={onOpenEvent} />;
}

/**
 * Trying again calls the same `reload` as pulling the page down.
 */
function LoadFailed({ onTryAgain }: { onTryAgain: () => void }) {
  return (
    <FeedMessage
      action={{ label: 'Try again', onPress: onTryAgain, testID: 'feed-try-again' }}
      announce
      body="Check your connection and try again. Nothing here has gone anywhere."
      testID="feed-load-failed"
      title="Couldn't load events"
    />
  );
}

interface NothingOnProps {
  /** On no day of the week, in no category. */
  areaIsEmpty: boolean;
  onSpotEvent?: () => void;
}

/**
 * The week's count decides: no events today but 5 in the week gives `EmptyDay`, while 0 in the
 * week gives `AreaEmptyState`.
 */
function NothingOn({ areaIsEmpty, onSpotEvent }: NothingOnProps) {
  return areaIsEmpty ? <AreaEmptyState onCanvas onSpotEvent={onSpotEvent} /> : <EmptyDay />;
}

/**
 * Gives null, not an empty view, when there is no link: an empty view would still take up one gap
 * in the list.
 */
function MoviesRow({ link }: { link: React.ReactNode }) {
  return link ? <View style={styles.moviesRow}>{link}</View> : null;
}

/**
 * The side padding of `list` is undone by the deck's negative margin of the same `Spacing.three`,
 * which lets the deck reach the column's edges. Change one and the other has to follow.
 */
const styles = StyleSheet.create({
  screen: { flex: 1 },
  column: ContentColumn,
  list: { paddingHorizontal: Spacing.three, paddingTop: Spacing.two, gap: Spacing.three },
  moviesRow: { alignItems: 'flex-end' },
});
