import { useAuth } from '@/auth/AuthProvider';
import { useCardViews } from '@/cards/useCardViews';
import { useOwnedState } from '@/common/hooks/useOwnedState';
import { buildUpcomingRange } from '@/data/events/day-windows';
import { toForecastQuery } from '@/data/events/event-queries';
import { categoriesForSelection } from '@/discovery/categories';
import { useDiscoverySession } from '@/discovery/DiscoverySession';
import { useQueriedEvents } from '@/discovery/useQueriedEvents';
import { rankTideWatch } from '@/feed/tide-watch/tide-watch-rules';
import { useNow } from '@/shell/now';

/** Ranks by the counts as they were read last, so that a press moves no card. */
export function useTideWatch(refocusToken: number) {
  const { area, days, repository, selectedCategories } = useDiscoverySession();
  const { status } = useAuth();
  const now = useNow();
  const { events, loadFailed, refreshing, reload, queryKey } = useQueriedEvents(
    repository,
    area &&
      toForecastQuery(buildUpcomingRange(days), categoriesForSelection(selectedCategories), area),
  );
  const { viewsOf, thumbsUp } = useCardViews(events, refocusToken);
  const { counts, available } = thumbsUp;
  // Events that are read again may be others: until those have been counted, the list stays.
  const [listed, keep] = useOwnedState<typeof counts.listed>(queryKey, null);
  if (events && counts.listed && counts.listed !== listed) keep(counts.listed);
  const countsFailed =
    events !== null && ((counts.failed && !listed) || (!available && status !== 'restoring'));
  const ranking = events && listed && rankTideWatch(events, listed, now);

  return {
    /** Null while the events or their counts are missing. */
    ranked: ranking && !countsFailed ? ranking.map(({ event }) => event) : null,
    loadFailed,
    countsFailed,
    refreshing,
    viewsOf,
    reloadCounts: counts.reload,
    reload: () => {
      reload();
      counts.reload();
    },
  };
}
