import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { type Event } from '@/data/event';
import { OverscrollBand } from '@/design/OverscrollBand';
import { BottomTabInset, MaxContentWidth, Spacing } from '@/design/tokens';
import { useSaltmereColors } from '@/design/useSaltmereColors';
import { useDiscoverySession } from '@/discovery/DiscoverySession';
import { AreaEmptyState } from '@/discovery/location/AreaEmptyState';
import { needsLocationRecovery } from '@/discovery/location/location-words';
import { LocationRecovery } from '@/discovery/location/LocationRecovery';
import { DiscoveryModeRow } from '@/discovery/modes/DiscoveryModeRow';
import { DiscoveryDeck } from '@/feed/DiscoveryDeck';
import { EmptyDay } from '@/feed/EmptyDay';
import { EverythingHeading } from '@/feed/EverythingHeading';
import { FeedCards } from '@/feed/FeedCards';
import { FeedCompactHeader } from '@/feed/FeedCompactHeader';
import { FeedMasthead } from '@/feed/FeedMasthead';
import { FeedMessage } from '@/feed/FeedMessage';
import { FeedMoviesLink } from '@/feed/FeedMoviesLink';
import { FeedSkeleton } from '@/feed/FeedSkeleton';
import { useCompactHeader } from '@/feed/useCompactHeader';
import { type ListWindow, useListWindow } from '@/feed/useListWindow';
import { FeedDayWeather } from '@/feed/weather/FeedDayWeather';
import { RefreshableScrollView } from '@/platform/RefreshableScrollView';
import { useNow } from '@/shell/now';

const LIST_GAP = Spacing.three;

interface FeedScreenProps {
  onOpenEvent?: (id: string) => void;
  onOpenForecast?: () => void;
  onOpenTideWatch?: () => void;
  onOpenSearch?: () => void;
  onOpenMovies?: () => void;
  /** Rises when the person comes back to the feed: the marks on its cards are read again. */
  refocusToken?: number;
  onSpotEvent?: () => void;
  onSignIn?: () => void;
}

type ScrollListeners = ReturnType<typeof useListWindow>['listeners'];

function bothHear(one: ScrollListeners, other: ScrollListeners): ScrollListeners {
  return {
    onScroll: (event) => {
      one.onScroll(event);
      other.onScroll(event);
    },
    onContentSizeChange: (width, height) => {
      one.onContentSizeChange(width, height);
      other.onContentSizeChange(width, height);
    },
    onLayout: (event) => {
      one.onLayout(event);
      other.onLayout(event);
    },
  };
}

/** What is on, on the chosen day, around the chosen place. */
export function FeedScreen({
  onOpenEvent,
  onOpenForecast,
  onOpenTideWatch,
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
  const originKey = origin
    ? [origin.source, origin.latitude, origin.longitude, origin.radiusMiles].join('|')
    : null;
  const header = useCompactHeader(top, originKey);
  const { near, listeners } = useListWindow();

  return (
    <View style={[styles.screen, { backgroundColor: colors.canvas }]} testID="feed-canvas">
      <RefreshableScrollView
        {...header.scrollView}
        {...bothHear(header.scrollView, listeners)}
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
            onWeekLayout={header.onWeekLayout}
          />
          <View style={styles.column} testID="feed-filters">
            <DiscoveryModeRow onSignIn={onSignIn} />
          </View>
        </View>
        <View style={[styles.column, styles.list]}>
          <FeedDay
            near={near}
            onOpenEvent={onOpenEvent}
            onOpenMovies={onOpenMovies}
            onSpotEvent={onSpotEvent}
            refocusToken={refocusToken}
          />
        </View>
      </RefreshableScrollView>
      {/* Last: an iPhone takes a page to its top again only when the list comes first. */}
      {header.shown ? <FeedCompactHeader onSelect={header.pin} onSignIn={onSignIn} /> : null}
    </View>
  );
}

interface FeedDayProps extends Pick<
  FeedScreenProps,
  'onOpenEvent' | 'onOpenMovies' | 'onSpotEvent' | 'refocusToken'
> {
  near: ListWindow;
}

const NO_EVENTS: readonly Event[] = [];

function FeedDay({ onOpenEvent, onOpenMovies, onSpotEvent, refocusToken, near }: FeedDayProps) {
  const session = useDiscoverySession();
  const { events, loadFailed, origin, reload, selectedDay, weekEventCount } = session;
  const moviesLink =
    origin && onOpenMovies ? <FeedMoviesLink onOpenMovies={onOpenMovies} /> : undefined;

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
        gap={LIST_GAP}
        isToday={selectedDay.isToday}
        near={near}
        onOpenEvent={onOpenEvent}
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
  const { events } = useDiscoverySession();
  return <DiscoveryDeck aside={aside} events={events} now={now} onOpenEvent={onOpenEvent} />;
}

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

function NothingOn({ areaIsEmpty, onSpotEvent }: NothingOnProps) {
  return areaIsEmpty ? <AreaEmptyState onCanvas onSpotEvent={onSpotEvent} /> : <EmptyDay />;
}

function MoviesRow({ link }: { link: React.ReactNode }) {
  return link ? <View style={styles.moviesRow}>{link}</View> : null;
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  column: { width: '100%', maxWidth: MaxContentWidth, alignSelf: 'center' },
  list: { paddingHorizontal: Spacing.three, paddingTop: Spacing.two, gap: LIST_GAP },
  moviesRow: { alignItems: 'flex-end' },
});
