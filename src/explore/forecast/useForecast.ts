/*
 * Turns the asked dates and the session's area, days and categories into one event query, then
 * groups the result by day and reveals it in batches. The batch is a budget of cards, but it is
 * spent on whole days.
 */
import { groupEventsByDay, monthsOfGroups } from '@/cards/list/day-groups';
import { useOwnedState } from '@/common/hooks/useOwnedState';
import { buildForecastRange, type DayRange } from '@/data/events/day-windows';
import { toForecastQuery } from '@/data/events/event-queries';
import { cardsIn, FORECAST_BATCH_CARDS, groupsWithin } from '@/discovery/batch-paging';
import { categoriesForSelection } from '@/discovery/categories';
import { useDiscoverySession } from '@/discovery/DiscoverySession';
import { clampRange, forecastDayBounds, toInstantRange } from '@/discovery/ranges/day-ranges';
import { useQueriedEvents } from '@/discovery/useQueriedEvents';

/** The events of the days asked for, or of all that come after this week, in batches of days. */
export function useForecast(asked: DayRange | null | undefined) {
  const { area, days, repository, selectedCategories } = useDiscoverySession();
  const range = clampRange(asked, forecastDayBounds(days));
  // Without a usable range the query covers what comes after this week.
  const span = range ? toInstantRange(range, days[0]!.timeZone) : buildForecastRange(days);
  const { events, loadFailed, refreshing, reload, queryKey } = useQueriedEvents(
    repository,
    area && toForecastQuery(span, categoriesForSelection(selectedCategories), area),
  );

  const groups = groupEventsByDay(events ?? []);
  const months = monthsOfGroups(groups);
  // The budget belongs to the query, so other dates or categories begin again with one batch.
  const [budget, setBudget] = useOwnedState(queryKey, FORECAST_BATCH_CARDS);
  const shownCount = groupsWithin(groups, budget);
  // Counts the cards of the first `count` days and adds a batch: with days of 20, 10 and 24 cards,
  // two days give 30 plus one batch.
  const showBeyond = (count: number) => setBudget(cardsIn(groups, count) + FORECAST_BATCH_CARDS);

  return {
    range,
    events,
    loadFailed,
    refreshing,
    reload,
    queryKey,
    months,
    shown: groups.slice(0, shownCount),
    /** There while days remain beyond those shown. */
    showMore: shownCount < groups.length ? () => showBeyond(shownCount) : undefined,
    showThrough: (groupKey: string) => {
      // An unknown key gives -1 + 1 = 0, which is never more than the days shown, so nothing
      // happens.
      const count = groups.findIndex(({ key }) => key === groupKey) + 1;
      // Jumping back to a day already shown must not shrink the list.
      if (count > shownCount) showBeyond(count);
    },
  };
}
