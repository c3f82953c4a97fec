/*
 * Loads the area's upcoming events and narrows them in a fixed order: still on, then scope, then
 * search, then the rows shown so far. `offered` is returned from before the scope and search steps
 * so that the selection can outlast both.
 */
import { useState } from 'react';

import { useOwnedState } from '@/common/hooks/useOwnedState';
import { buildUpcomingRange } from '@/data/events/day-windows';
import { type Event } from '@/data/events/event';
import { toForecastQuery } from '@/data/events/event-queries';
import { FORECAST_BATCH_CARDS } from '@/discovery/batch-paging';
import { useDiscoverySession } from '@/discovery/DiscoverySession';
import { matchingEvents, searchTerms } from '@/discovery/event-search';
import { useQueriedEvents } from '@/discovery/useQueriedEvents';
import { useOptionalNow } from '@/shell/now';
import { groupItineraryByDay } from '@/vaduvodu/itinerary/itinerary-days';
import {
  eventsOnDays,
  offeredEvents,
  type PickerScope,
  planDaysOf,
} from '@/vaduvodu/picker/picker-rules';

export type PickerEvents = ReturnType<typeof usePickerEvents>;

/** What the picker offers, narrowed by scope and search, a batch at a time. */
export function usePickerEvents(planEvents: readonly Event[]) {
  const { area, days, repository } = useDiscoverySession();
  const [openedAt] = useState(() => new Date());
  // Falls back to the time of opening, which is fixed in state so that it doesn't shift with each
  // render.
  const now = useOptionalNow() ?? openedAt;
  const [planDays] = useState(() => planDaysOf(planEvents));
  // Without plan days the 'plan' scope would match nothing, so the list starts at 'all'.
  const [scope, setScope] = useState<PickerScope>(planDays.size > 0 ? 'plan' : 'all');
  const [text, setText] = useState('');
  const terms = searchTerms(text).join(' ');

  const { events, loadFailed, reload, queryKey } = useQueriedEvents(
    repository,
    area && toForecastQuery(buildUpcomingRange(days), undefined, area),
  );
  // The key ties the row count to the query, scope and terms, so a different list starts again at
  // one batch.
  const [rowCount, setRowCount] = useOwnedState(
    `${queryKey}|${scope}|${terms}`,
    FORECAST_BATCH_CARDS,
  );

  const offered = offeredEvents(events ?? [], now);
  const scoped = scope === 'plan' ? eventsOnDays(offered, planDays) : offered;
  const results = terms ? matchingEvents(scoped, terms) : scoped;
  const more = results.length > rowCount;

  const status = () => {
    // The order matters: a missing area comes before a failure, and a failure before any events at
    // hand.
    if (!area) return 'no-area';
    if (loadFailed) return 'failed';
    return events ? 'ready' : 'loading';
  };

  return {
    status: status(),
    retry: reload,
    now,
    hasPlanDays: planDays.size > 0,
    scope,
    setScope,
    text,
    setText,
    searching: terms !== '',
    offered,
    resultCount: results.length,
    groups: groupItineraryByDay(results.slice(0, rowCount)),
    more,
    grow: () => {
      if (more) setRowCount(rowCount + FORECAST_BATCH_CARDS);
    },
  };
}
