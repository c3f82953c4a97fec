/*
 * Loads two things for an area: the events of the selected day in the chosen categories, and those
 * of the whole window, whose query is given no categories. The first comes from useQueriedEvents,
 * the second from a keyed load of its own, and one memoised result joins them. Without an area
 * both queries are null.
 */
import { useCallback, useMemo } from 'react';

import { type DiscoveryArea } from '@/common/geography';
import { useKeyedLoad } from '@/common/hooks/useKeyedLoad';
import { daysWithEvents, type DiscoveryDay } from '@/data/events/day-windows';
import { toEventQuery, toWeekQuery } from '@/data/events/event-queries';
import { eventQueryKey } from '@/data/events/event-query';
import { type EventRepository } from '@/data/events/event-repository-type';
import {
  categoriesForSelection,
  type CategorySelection,
  eventMatchesSelection,
} from '@/discovery/categories';
import { useQueriedEvents } from '@/discovery/useQueriedEvents';

interface Wanted {
  repository: EventRepository;
  area: DiscoveryArea | null;
  days: readonly DiscoveryDay[];
  selectedDay: DiscoveryDay;
  selectedCategories: CategorySelection;
}

/** The events of the selected day, and what the whole window holds. */
export function useDiscoveryEvents({
  repository,
  area,
  days,
  selectedDay,
  selectedCategories,
}: Wanted) {
  const day = useQueriedEvents(
    repository,
    area && toEventQuery(selectedDay, categoriesForSelection(selectedCategories), area),
  );
  const { events, loadFailed, refreshing, refreshIfOld, refresh, reload: reloadDay } = day;

  const weekQuery = area && toWeekQuery(days, area);
  const { value: week, reload: reloadWeek } = useKeyedLoad(
    {
      key: weekQuery && eventQueryKey(weekQuery),
      refresh,
      // The assertion relies on a null key starting no read, for the key is null when the query
      // is.
      read: () => repository.listEvents(weekQuery!),
    },
    { newKey: 'clear' },
  );

  const reload = useCallback(() => {
    reloadDay();
    reloadWeek();
  }, [reloadDay, reloadWeek]);

  return useMemo(() => {
    // The week is filtered here, so a change of categories leaves its key as it is. The count
    // below still takes in all of the week's events, and null there means not loaded, unlike 0.
    const matching = week?.filter((event) => eventMatchesSelection(event, selectedCategories));
    return {
      events,
      loadFailed,
      refreshing,
      weekEventCount: week?.length ?? null,
      daysWithEvents: matching ? daysWithEvents(days, matching) : null,
      reload,
      refreshIfOld,
    };
  }, [events, loadFailed, refreshing, week, days, selectedCategories, reload, refreshIfOld]);
}
