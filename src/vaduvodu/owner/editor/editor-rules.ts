import { compareListedEvents } from '@/data/events/chronology';
import { type Event } from '@/data/events/event';

/** Ids without an event come last, in the order they have. */
export function sortedByTime(
  eventIds: readonly string[],
  events: ReadonlyMap<string, Event>,
): string[] {
  const known = eventIds.flatMap((id) => events.get(id) ?? []).sort(compareListedEvents);
  return [...known.map(({ id }) => id), ...eventIds.filter((id) => !events.has(id))];
}

/** The id at `place` changes places with the one after it. */
export function withSwapped(eventIds: readonly string[], place: number): string[] {
  return [
    ...eventIds.slice(0, place),
    ...eventIds.slice(place, place + 2).reverse(),
    ...eventIds.slice(place + 2),
  ];
}
