/*
 * Puts the forecast page together from its data, its list and its date picker. useForecast turns
 * the asked dates and the session into groups of days; the groups shown become list sections,
 * while months and counts go to the masthead. Scrolling, the button at the end and month jumps can
 * each reveal further days. Chosen dates go out through `onChangeRange` and come back as the
 * `range` prop; the only thing kept directly here is whether the picker is open.
 */
import { useState } from 'react';

import { type DayGroup } from '@/cards/list/day-groups';
import { EventsFailed } from '@/cards/list/EventsFailed';
import { ESTIMATED_CARD_HEIGHT, ListCard } from '@/cards/list/ListCard';
import { joinListeners } from '@/cards/list/scroll-listeners';
import { useListJump } from '@/cards/list/useListJump';
import { useListWindow } from '@/cards/list/useListWindow';
import { WindowedList } from '@/cards/list/WindowedList';
import { useCardViews } from '@/cards/useCardViews';
import { type DayRange } from '@/data/events/day-windows';
import { DestinationPage } from '@/design/destination/DestinationPage';
import { GroupHeading } from '@/design/destination/GroupHeading';
import { useDiscoverySession } from '@/discovery/DiscoverySession';
import { needsLocationRecovery } from '@/discovery/location/location-words';
import { LocationRecovery } from '@/discovery/location/LocationRecovery';
import { dayCountLabel } from '@/discovery/ranges/range-words';
import { EmptyForecast } from '@/explore/forecast/EmptyForecast';
import { forecastSummary } from '@/explore/forecast/forecast-words';
import { ForecastHighTides } from '@/explore/forecast/ForecastHighTides';
import { ForecastListEnd } from '@/explore/forecast/ForecastListEnd';
import { ForecastMasthead } from '@/explore/forecast/ForecastMasthead';
import { ForecastRangePicker } from '@/explore/forecast/ForecastRangePicker';
import { useForecast } from '@/explore/forecast/useForecast';
import { FeedSkeleton } from '@/feed/FeedSkeleton';

interface ForecastScreenProps {
  onOpenEvent?: (id: string) => void;
  onOpenEventCommunity?: (id: string) => void;
  onBack: () => void;
  refocusToken: number;
  /** As a link gave it: it may be malformed, or out of bounds. */
  range?: DayRange | null;
  /**
   * Gets null when the reader goes back to everything upcoming. Without this callback the picker
   * is not rendered, and neither the masthead nor the empty state is given a way to choose dates.
   */
  onChangeRange?: (range: DayRange | null) => void;
}

/**
 * The group's key becomes the section's key, and month jumps name their target by that same key.
 */
const toSection = ({ key, label, events }: DayGroup) => ({
  key,
  items: events,
  header: <GroupHeading aside={dayCountLabel(events.length)} label={label} />,
  testID: `forecast-day-${key}`,
});

/** What is on beyond this week, day by day. */
export function ForecastScreen({
  onOpenEvent,
  onOpenEventCommunity,
  onBack,
  refocusToken,
  range: asked,
  onChangeRange,
}: ForecastScreenProps) {
  const needsLocation = needsLocationRecovery(useDiscoverySession());
  const forecast = useForecast(asked);
  // This `range` is the asked one after clamping, so it is the one to use below; `asked` may hold
  // days that cannot be shown.
  const { range, events, loadFailed, reload, queryKey, shown, showMore } = forecast;
  const { viewsOf } = useCardViews(events, refocusToken, {
    onOpen: onOpenEventCommunity,
    events: shown.flatMap((group) => group.events),
  });
  // The list window and the button at the end share this one `showMore`, which is undefined once
  // no days remain.
  const { window, listeners } = useListWindow(showMore);
  const { scrollRef, jump, jumpTo, onScroll, onScrollBeginDrag } = useListJump(queryKey);
  // The picker does not close itself, so each of its callbacks has to end in setting this to
  // false.
  const [picking, setPicking] = useState(false);
  // Stays undefined when the range cannot be changed, which is how the children learn to offer no
  // date choice.
  const chooseDates = onChangeRange && (() => setPicking(true));
  const hasRange = range !== null;

  // Serves both "Show events" with a range and "Browse all upcoming" with null. It closes the
  // picker and reports the choice; the list changes once the new `range` prop arrives.
  function changeRange(next: DayRange | null) {
    setPicking(false);
    onChangeRange?.(next);
  }

  // The first day of a later month may lie beyond the days shown so far. Revealing through it
  // comes first, so that the jump has a section to land on.
  function jumpToDay(key: string) {
    forecast.showThrough(key);
    jumpTo(key);
  }

  // Null `events` and an empty array mean different things here. Null brings the skeleton, unless
  // a failure or a missing location already explains the gap; an empty array brings EmptyForecast.
  // The deck gets all events of the range, not just those of the days shown, so it does not depend
  // on how far the list has grown.
  return (
    <DestinationPage
      footer={
        onChangeRange && (
          <ForecastRangePicker
            onBrowseAll={() => changeRange(null)}
            onClose={() => setPicking(false)}
            onShow={changeRange}
            range={range}
            visible={picking}
          />
        )
      }
      masthead={
        <ForecastMasthead
          months={forecast.months}
          onBack={onBack}
          onChooseDates={chooseDates}
          onJump={jumpToDay}
          range={range}
          summary={forecastSummary({
            needsLocation,
            failed: loadFailed,
            hasRange,
            count: events?.length ?? null,
          })}
        />
      }
      onRefresh={reload}
      refreshing={forecast.refreshing}
      scrollProps={{
        ...joinListeners(listeners, { onScroll }),
        onScrollBeginDrag,
        testID: 'forecast-scroller',
      }}
      scrollRef={scrollRef}
      testID="forecast-screen"
    >
      {events || loadFailed || needsLocation ? null : <FeedSkeleton />}
      <LocationRecovery onWorkspace />
      {loadFailed ? <EventsFailed onRetry={reload} testID="forecast-load-failed" /> : null}
      {range ? <ForecastHighTides events={events} onOpenEvent={onOpenEvent} range={range} /> : null}
      <WindowedList
        estimatedRowHeight={ESTIMATED_CARD_HEIGHT}
        jump={jump}
        renderItem={(event) => (
          <ListCard event={event} onOpenEvent={onOpenEvent} {...viewsOf(event.id)} />
        )}
        sections={shown.map(toSection)}
        window={window}
      />
      {shown.length > 0 ? (
        <ForecastListEnd onBackToTop={() => jumpTo(null)} onShowMore={showMore} />
      ) : null}
      {events?.length === 0 ? (
        <EmptyForecast hasRange={hasRange} onChooseDates={chooseDates} />
      ) : null}
    </DestinationPage>
  );
}
