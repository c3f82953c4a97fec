import { useCallback, useEffect, useMemo, useState } from 'react';

import { onPublishedEvent } from '@/beacon/published-event';
import { daysWithEvents, type DiscoveryDay } from '@/common/day-windows';
import { toEventQuery, toWeekQuery } from '@/common/event-queries';
import { type DiscoveryArea } from '@/common/geography';
import { useKeyedLoad } from '@/common/useKeyedLoad';
import { type Event } from '@/data/event';
import { eventQueryKey } from '@/data/event-query';
import { type EventRepository } from '@/data/event-repository';
import {
  categoriesForSelection,
  type CategorySelection,
  eventMatchesSelection,
} from '@/discovery/categories';

interface Wanted {
  repository: EventRepository;
  area: DiscoveryArea | null;
  days: readonly DiscoveryDay[];
  selectedDay: DiscoveryDay;
  selectedCategories: CategorySelection;
}

interface DayAnswer {
  attempt: number;
  /** Null when they could not be loaded. */
  events: readonly Event[] | null;
}

/** The events of the selected day, and what the whole window holds. */
export function useDiscoveryEvents({
  repository,
  area,
  days,
  selectedDay,
  selectedCategories,
}: Wanted) {
  const [attempt, setAttempt] = useState(0);
  const reload = useCallback(() => setAttempt((count) => count + 1), []);
  useEffect(() => onPublishedEvent(reload), [reload]);
  const refresh = useMemo(() => ({ repository, attempt }), [repository, attempt]);

  const dayQuery =
    area && toEventQuery(selectedDay, categoriesForSelection(selectedCategories), area);
  // A failure is an answer too: it stays while another viewer's repository is asked, and goes when
  // the member tries again.
  const { value: day } = useKeyedLoad<DayAnswer>(
    {
      key: dayQuery && eventQueryKey(dayQuery),
      refresh,
      read: () =>
        repository.listEvents(dayQuery!).then(
          (events) => ({ attempt, events }),
          () => ({ attempt, events: null }),
        ),
    },
    { newKey: 'clear' },
  );

  const weekQuery = area && toWeekQuery(days, area);
  const { value: week } = useKeyedLoad(
    {
      key: weekQuery && eventQueryKey(weekQuery),
      refresh,
      read: () => repository.listEvents(weekQuery!),
    },
    { newKey: 'clear' },
  );

  return useMemo(() => {
    const events = day?.events ?? null;
    const isCurrent = day?.attempt === attempt;
    const matching = week?.filter((event) => eventMatchesSelection(event, selectedCategories));
    return {
      events,
      loadFailed: isCurrent && events === null,
      refreshing: !isCurrent && events !== null,
      weekEventCount: week?.length ?? null,
      daysWithEvents: matching ? daysWithEvents(days, matching) : null,
      reload,
    };
  }, [day, week, days, selectedCategories, attempt, reload]);
}
