/*
 * Shows one weekend and holds the choice between this one and the next. The session's today and
 * the choice give the weekend, its span and the session's area and categories give the query, and
 * the events that come back are sorted by the current time into a plan. The summary, the day list,
 * the Vaduvodu card and the empty notice all read from that plan. Scrolling feeds a window back
 * into the day list, which limits what is drawn.
 */
import { useRef, useState } from 'react';
import { type ScrollView, useWindowDimensions } from 'react-native';

import { EventsFailed } from '@/cards/list/EventsFailed';
import { useListWindow } from '@/cards/list/useListWindow';
import { useCardFavorites } from '@/cards/saved/useCardFavorites';
import { toForecastQuery } from '@/data/events/event-queries';
import { DestinationMasthead } from '@/design/destination/DestinationMasthead';
import { DestinationPage } from '@/design/destination/DestinationPage';
import { LoadingPlaceholder } from '@/design/destination/LoadingPlaceholder';
import { MastheadLine } from '@/design/destination/MastheadLine';
import { MastheadTitle } from '@/design/destination/MastheadTitle';
import { MaxContentWidth, Spacing } from '@/design/tokens';
import { categoriesForSelection } from '@/discovery/categories';
import { useDiscoverySession } from '@/discovery/DiscoverySession';
import { needsLocationRecovery } from '@/discovery/location/location-words';
import { LocationRecovery } from '@/discovery/location/LocationRecovery';
import { MastheadCategories } from '@/discovery/MastheadCategories';
import { toInstantRange } from '@/discovery/ranges/day-ranges';
import { useQueriedEvents } from '@/discovery/useQueriedEvents';
import { type ShareEvent } from '@/event-page/sharing/useEventShare';
import { FEED_DESTINATION_ICONS } from '@/feed/masthead/feed-destinations';
import { EmptyWeekend } from '@/feed/weekend/EmptyWeekend';
import { PlanTheWeekend } from '@/feed/weekend/PlanTheWeekend';
import { weekendArtBox } from '@/feed/weekend/weekend-card-measures';
import { type WeekendChoice, weekendOf } from '@/feed/weekend/weekend-days';
import { isWeekendOver, planWeekend } from '@/feed/weekend/weekend-plan';
import { weekendSummary } from '@/feed/weekend/weekend-words';
import { WeekendCardSkeleton } from '@/feed/weekend/WeekendCardSkeleton';
import { WeekendDays } from '@/feed/weekend/WeekendDays';
import { WeekendToggle } from '@/feed/weekend/WeekendToggle';
import { useNow } from '@/shell/now';

interface WeekendScreenProps {
  onOpenEvent?: (id: string) => void;
  onOpenVaduvodu?: () => void;
  onBack: () => void;
  /**
   * Passed on to the card favorites; nothing else on this screen depends on it.
   */
  refocusToken: number;
  /**
   * Read on the first render only: a later change of this prop leaves the choice as it is.
   */
  initialChoice?: WeekendChoice;
  /** In place of the phone's share sheet. */
  share?: ShareEvent;
}

/** Friday to Sunday, of this weekend or the next. */
export function WeekendScreen({
  onOpenEvent,
  onOpenVaduvodu,
  onBack,
  refocusToken,
  initialChoice = 'this',
  share,
}: WeekendScreenProps) {
  const session = useDiscoverySession();
  const { area, days, repository, selectedCategories } = session;
  const needsLocation = needsLocationRecovery(session);
  // Time enters the plan but not the query, so events drop out as they end without the query
  // changing.
  const now = useNow();
  // The weekend is counted from the session's first day, even while another day is selected there.
  const today = days[0]!;
  const [choice, setChoice] = useState(initialChoice);
  // Derived on each render and not stored, so the weekend moves on with today's key while the
  // choice stays the same.
  const weekend = weekendOf(today.key, choice);
  // The days become instants in the time zone of the session's day, which need not be the phone's.
  const span = toInstantRange(weekend.read, today.timeZone);
  // Without an area there is no query to read. The page then shows its placeholder, unless the
  // session needs its location recovered.
  const { events, loadFailed, refreshing, reload } = useQueriedEvents(
    repository,
    area && toForecastQuery(span, categoriesForSelection(selectedCategories), area),
  );
  // Missing until events arrive, which is not the same as a plan without events: the first shows
  // no notice, the second shows EmptyWeekend.
  const plan = events && planWeekend(events, weekend, today.key, now);

  const saveOf = useCardFavorites(refocusToken);
  const { window, listeners } = useListWindow();
  const { width } = useWindowDimensions();
  // Content stops growing at MaxContentWidth, so on a wider window the art is measured from that
  // limit. Placeholders and cards share this one box.
  const artBox = weekendArtBox(Math.min(width, MaxContentWidth), Spacing.three);
  const scrollRef = useRef<ScrollView>(null);

  // Both the toggle and the empty notice's button come through here. Setting the choice alone
  // would leave the page scrolled to wherever the other weekend was left, perhaps past the end of
  // a shorter list.
  function choose(next: WeekendChoice) {
    setChoice(next);
    scrollRef.current?.scrollTo({ y: 0, animated: false });
  }

  // The parts of the body are separate conditions, not one chain. The placeholder needs events,
  // failure and location trouble all to be absent, while a failure notice leaves any events at
  // hand in place below it. With no plan, the optional length is undefined and not 0, so the empty
  // notice can't appear during loading. PlanTheWeekend is left out when there is no onOpenVaduvodu
  // for its button to call.
  return (
    <DestinationPage
      bodyTestID="weekend-body"
      masthead={
        <DestinationMasthead
          backTestID="weekend-back"
          controls={
            <>
              <WeekendToggle choice={choice} onChoose={choose} todayKey={today.key} />
              <MastheadCategories />
            </>
          }
          onBack={onBack}
        >
          <MastheadTitle icon={FEED_DESTINATION_ICONS.weekend}>
            {choice === 'next' ? 'Next Weekend' : 'This Weekend'}
          </MastheadTitle>
          <MastheadLine testID="weekend-summary">
            {weekendSummary({ needsLocation, failed: loadFailed, plan })}
          </MastheadLine>
        </DestinationMasthead>
      }
      onRefresh={reload}
      refreshing={refreshing}
      scrollProps={{ ...listeners, testID: 'weekend-scroller' }}
      scrollRef={scrollRef}
      testID="weekend-screen"
    >
      {events || loadFailed || needsLocation ? null : (
        <LoadingPlaceholder accessibilityLabel="Loading the weekend" testID="weekend-loading">
          <WeekendCardSkeleton artBox={artBox} />
          <WeekendCardSkeleton artBox={artBox} />
        </LoadingPlaceholder>
      )}
      <LocationRecovery onWorkspace />
      {loadFailed ? (
        <EventsFailed
          onRetry={reload}
          testID="weekend-load-failed"
          title="Couldn't load the weekend"
        />
      ) : null}
      {plan?.eventIds.length === 0 ? (
        <EmptyWeekend choice={choice} isOver={isWeekendOver(plan)} onChoose={choose} />
      ) : null}
      {plan && plan.eventIds.length > 0 ? (
        <>
          {onOpenVaduvodu ? (
            <PlanTheWeekend
              choice={choice}
              eventIds={plan.eventIds}
              onOpenVaduvodu={onOpenVaduvodu}
            />
          ) : null}
          <WeekendDays
            artBox={artBox}
            days={plan.days}
            now={now}
            onOpenEvent={onOpenEvent}
            saveOf={saveOf}
            share={share}
            weekend={weekend}
            window={window}
          />
        </>
      ) : null}
    </DestinationPage>
  );
}
