import { useEffect } from 'react';

import { useOwnedState } from '@/common/hooks/useOwnedState';
import { buildUpcomingRange } from '@/data/events/day-windows';
import { type Event } from '@/data/events/event';
import { toForecastQuery } from '@/data/events/event-queries';
import { FORECAST_BATCH_CARDS } from '@/discovery/batch-paging';
import { useDiscoverySession } from '@/discovery/DiscoverySession';
import { prepareSearch, searchEvents, searchTerms } from '@/discovery/event-search';
import { useQueriedEvents } from '@/discovery/useQueriedEvents';

const EVENTS_PER_TURN = 200;

/** Indexes the events in short turns, so that the first keystroke need not. */
function prepareInTurns(events: readonly Event[]): () => void {
  let timer: ReturnType<typeof setTimeout>;
  const turn = (from: number) => {
    prepareSearch(events.slice(from, from + EVENTS_PER_TURN));
    if (from < events.length) timer = setTimeout(() => turn(from + EVENTS_PER_TURN));
  };
  turn(0);
  return () => clearTimeout(timer);
}

/** Reads all that is ahead in the area once, and matches the text against it on the phone. */
export function useEventSearch(text: string) {
  const { area, days, repository } = useDiscoverySession();
  const { events, loadFailed, reload, queryKey } = useQueriedEvents(
    repository,
    area && toForecastQuery(buildUpcomingRange(days), undefined, area),
  );
  useEffect(() => (events ? prepareInTurns(events) : undefined), [events]);

  const terms = searchTerms(text);
  const results = events && searchEvents(events, text);
  const batchKey = `${queryKey ?? ''}|${terms.join(' ')}`;
  const [budget, setBudget] = useOwnedState(batchKey, FORECAST_BATCH_CARDS);
  const found = results?.length ?? null;

  return {
    events,
    loadFailed,
    reload,
    hasTerms: terms.length > 0,
    /** Null while the events load. */
    found,
    batchKey,
    shown: results?.slice(0, budget) ?? [],
    /** There while results remain beyond those shown. */
    showMore: (found ?? 0) > budget ? () => setBudget(budget + FORECAST_BATCH_CARDS) : undefined,
  };
}
