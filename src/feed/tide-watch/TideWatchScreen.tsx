/*
 * Shows events in ranked order under a masthead that sums up how many there are. The session
 * supplies the place and the categories, and useTideWatch supplies the ranking and its failures;
 * this screen only decides which of skeleton, notices, list or empty state to draw. A null ranking
 * means not known yet and an empty one means nothing found, and the two must stay distinct.
 */
import { DatedCard, ESTIMATED_DATED_CARD_HEIGHT } from '@/cards/list/DatedCard';
import { EventsFailed } from '@/cards/list/EventsFailed';
import { useListWindow } from '@/cards/list/useListWindow';
import { WindowedList } from '@/cards/list/WindowedList';
import { DestinationMasthead } from '@/design/destination/DestinationMasthead';
import { DestinationPage } from '@/design/destination/DestinationPage';
import { MastheadLine } from '@/design/destination/MastheadLine';
import { MastheadTitle } from '@/design/destination/MastheadTitle';
import { EmptyState } from '@/design/notices/EmptyState';
import { isAllCategories } from '@/discovery/categories';
import { useDiscoverySession } from '@/discovery/DiscoverySession';
import { needsLocationRecovery } from '@/discovery/location/location-words';
import { LocationRecovery } from '@/discovery/location/LocationRecovery';
import { MastheadCategories } from '@/discovery/MastheadCategories';
import { FeedSkeleton } from '@/feed/FeedSkeleton';
import {
  COUNTS_FAILED_BODY,
  emptyTideWatchWords,
  TIDE_WATCH_FAILED,
  tideWatchSummary,
} from '@/feed/tide-watch/tide-watch-words';
import { useTideWatch } from '@/feed/tide-watch/useTideWatch';

interface TideWatchScreenProps {
  /**
   * Passed to each card as it is, undefined included.
   */
  onOpenEvent?: (id: string) => void;
  onBack: () => void;
  /**
   * Goes to useTideWatch and is used for nothing else here.
   */
  refocusToken: number;
}

/** What people around here give a thumbs-up. */
export function TideWatchScreen({ onOpenEvent, onBack, refocusToken }: TideWatchScreenProps) {
  const session = useDiscoverySession();
  // Steers both the summary and the skeleton, so the screen doesn't look busy while it waits for
  // the user to set a place.
  const needsLocation = needsLocationRecovery(session);
  // The two failures are kept apart because each has its own notice and its own retry: reload for
  // the events, reloadCounts for the counts.
  const { ranked, loadFailed, countsFailed, refreshing, viewsOf, reload, reloadCounts } =
    useTideWatch(refocusToken);
  // Two halves of one thing: the listeners go on the page's scroller and the window goes to the
  // list, so both must come from the same call.
  const { window, listeners } = useListWindow();
  // For the summary and the skeleton it makes no difference which of the two failed.
  const failed = loadFailed || countsFailed;

  // The skeleton stands in only while there is no ranking, no failure and no need for a place. The
  // list is mounted even then, with no items. The empty state asks for a length of exactly 0, so a
  // ranking that is still null doesn't bring it up.
  return (
    <DestinationPage
      masthead={
        <DestinationMasthead
          backTestID="tide-watch-back"
          controls={<MastheadCategories />}
          onBack={onBack}
        >
          <MastheadTitle>Tide Watch</MastheadTitle>
          <MastheadLine testID="tide-watch-summary">
            {tideWatchSummary({
              needsLocation,
              failed,
              origin: session.origin,
              count: ranked?.length ?? null,
            })}
          </MastheadLine>
        </DestinationMasthead>
      }
      onRefresh={reload}
      refreshing={refreshing}
      scrollProps={{ ...listeners, testID: 'tide-watch-scroller' }}
      testID="tide-watch-screen"
    >
      {ranked || failed || needsLocation ? null : <FeedSkeleton />}
      <LocationRecovery onWorkspace />
      {loadFailed ? <EventsFailed onRetry={reload} testID="tide-watch-load-failed" /> : null}
      {countsFailed ? (
        <EventsFailed
          body={COUNTS_FAILED_BODY}
          onRetry={reloadCounts}
          testID="tide-watch-counts-failed"
          title={TIDE_WATCH_FAILED}
        />
      ) : null}
      <WindowedList
        estimatedRowHeight={ESTIMATED_DATED_CARD_HEIGHT}
        renderItem={(event) => (
          <DatedCard
            event={event}
            onOpenEvent={onOpenEvent}
            testID={`tide-watch-entry-${event.id}`}
            {...viewsOf(event.id)}
          />
        )}
        sections={[{ key: 'ranking', items: ranked ?? [] }]}
        window={window}
      />
      {ranked?.length === 0 ? <EmptyTideWatch onBack={onBack} /> : null}
    </DestinationPage>
  );
}

/**
 * What to show when the ranking came back with nothing in it.
 */
function EmptyTideWatch({ onBack }: { onBack: () => void }) {
  const { origin, selectedCategories, selectAllCategories } = useDiscoverySession();
  // The words below need a place to speak of, so without one nothing is drawn.
  if (!origin) return null;
  // The action is the button's label, split off so that the rest can be spread onto EmptyState.
  const { action, ...words } = emptyTideWatchWords(selectedCategories, origin);
  // With all categories selected there is nothing left to widen, so the button goes back;
  // otherwise it selects them all. The label is chosen from the same categories in
  // emptyTideWatchWords, so a change to this condition has to be matched there.
  const onPress = isAllCategories(selectedCategories) ? onBack : selectAllCategories;
  return (
    <EmptyState
      {...words}
      actions={[{ label: action, onPress, testID: 'tide-watch-empty-action' }]}
      onWorkspace
      testID="tide-watch-empty"
    />
  );
}
