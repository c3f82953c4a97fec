/*
 * Works out the order of a plan's event ids when events are added, by merging two sorted lists or
 * by appending.
 */
import { compareEventChronology, compareListedEvents } from '@/data/events/chronology';
import { type Event } from '@/data/events/event';

export function isChronological(events: readonly Event[]): boolean {
  return events.every(
    (event, place) => place === 0 || compareEventChronology(events[place - 1]!, event) <= 0,
  );
}

/** A plan in time order stays so; one that was arranged by hand gets the new events at its end. */
export function withAddedEvents(
  presentIds: readonly string[],
  eventsById: ReadonlyMap<string, Event>,
  added: readonly Event[],
): string[] {
  // Skips events the plan already has and repeats within `added`. The filter makes a new array, so
  // sorting leaves the caller's alone.
  const waiting = added
    .filter(
      ({ id }, place) =>
        !presentIds.includes(id) && added.findIndex((other) => other.id === id) === place,
    )
    .sort(compareListedEvents);
  const present = presentIds.flatMap((id) => eventsById.get(id) ?? []);
  // An id without a known event makes `present` shorter, so places would no longer match; the new
  // ids then go last.
  const merges = present.length === presentIds.length && isChronological(present);

  const ids: string[] = [];
  presentIds.forEach((id, place) => {
    // On a tie the event already in the plan stays first.
    while (merges && waiting[0] && compareEventChronology(waiting[0], present[place]!) < 0)
      ids.push(waiting.shift()!.id);
    ids.push(id);
  });
  return [...ids, ...waiting.map(({ id }) => id)];
}
