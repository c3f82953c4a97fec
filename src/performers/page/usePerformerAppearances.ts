/*
 * Joins a performer's catalog entry with events read from the session's repository. The key gives
 * the entry, the entry gives the event ids, and the loaded events are filtered against the clock
 * on each render.
 */
import { usePageLoad } from '@/common/hooks/usePageLoad';
import { type Event } from '@/data/events/event';
import { useDiscoverySession } from '@/discovery/DiscoverySession';
import { appearanceIds, performerByKey } from '@/performers/catalog/performer-catalog';
import { type PerformerMediaEntry } from '@/performers/catalog/performer-entry';
import { upcomingAppearances } from '@/performers/upcoming-appearances';
import { useNow } from '@/shell/now';

/**
 * Check `status` before reading `performer` or `events`. `retry` comes with every status, so a
 * page can wire it up once.
 */
export type PerformerAppearances = { retry: () => void } & (
  | { status: 'unknown' }
  | { status: 'loading' | 'failed'; performer: PerformerMediaEntry }
  | { status: 'listed'; performer: PerformerMediaEntry; events: Event[]; refreshing: boolean }
);

/** A performer's dates, which drop out as they end. */
export function usePerformerAppearances(
  key: unknown,
  { refocusToken }: { refocusToken?: number } = {},
): PerformerAppearances {
  const { repository } = useDiscoverySession();
  const now = useNow();
  const performer = performerByKey(key);
  const ids = performer ? appearanceIds(performer) : [];
  // A null key stands for an unknown performer and keeps `read` from being called. The hook still
  // has to run before the early returns below, as React needs the same hooks on each render.
  const load = usePageLoad({
    owner: repository,
    key: performer?.key ?? null,
    refresh: refocusToken,
    read: () => repository.getEvents(ids),
  });

  const { retry } = load;
  if (!performer) return { status: 'unknown', retry };
  if (load.status !== 'listed') return { status: load.status, performer, retry };
  // Worked out from the loaded value on each render, so a date that ends goes away without another
  // read.
  const events = upcomingAppearances(ids, load.value, now);
  return { status: 'listed', performer, events, refreshing: load.refreshing, retry };
}
