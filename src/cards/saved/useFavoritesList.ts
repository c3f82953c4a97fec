/*
 * Keeps the favorites that are not over yet. The entries from useMarkedList are filtered against
 * useNow on each render, so an event drops out as that time moves on, without another read.
 */
import { useMarkedList } from '@/cards/marks/useMarkedList';
import { compareListedEvents } from '@/data/events/chronology';
import { type Event } from '@/data/events/event';
import { type FavoritesRepository } from '@/data/marks/favorites-repository';
import { isUpcomingOrCurrent } from '@/shell/live-state';
import { useNow } from '@/shell/now';

export interface FavoritesListState {
  /** Undefined until it is known. */
  events: Event[] | undefined;
  failed: boolean;
  refresh: () => void;
}

/** What is still ahead or under way, soonest first. */
export function upcomingFavorites(events: readonly Event[], now: Date): Event[] {
  // The filter makes a new array, so sorting in place leaves the caller's events as they were.
  return events.filter((event) => isUpcomingOrCurrent(event, now)).sort(compareListedEvents);
}

export function useFavoritesList(
  repository: FavoritesRepository | undefined,
  reloadToken = 0,
): FavoritesListState {
  const now = useNow();
  const { entries, isGrowing, failed, reload } = useMarkedList('saved', {
    repository,
    refresh: reloadToken,
    read: () => repository!.listFavorites(),
    eventIdOf: ({ id }) => id,
  });
  // All entries may be over while isGrowing is still set. The empty result is then given as
  // undefined, not as a known nothing.
  const events = entries && upcomingFavorites(entries, now);
  return {
    events: isGrowing && events?.length === 0 ? undefined : events,
    failed,
    refresh: reload,
  };
}
