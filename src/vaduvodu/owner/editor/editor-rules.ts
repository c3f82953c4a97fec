import { compareListedEvents } from '@/data/events/chronology';
import { type Event } from '@/data/events/event';
import { type VaduvoduChanges } from '@/data/vaduvodus/vaduvodu-repository-type';
import { sameOrder } from '@/vaduvodu/draft/draft-rules';

/** What was edited `from` an earlier state of a Vaduvodu, done to the `latest` one. */
export function withEdits(
  latest: VaduvoduChanges,
  from: VaduvoduChanges,
  edited: VaduvoduChanges,
): VaduvoduChanges {
  const isIn = (list: VaduvoduChanges) => (id: string) => list.eventIds.includes(id);
  const remaining = from.eventIds.filter(isIn(edited));
  const added = edited.eventIds.filter((id) => !isIn(from)(id));
  // An order that was chosen here counts, or else the latest one.
  const isArranged = !sameOrder(edited.eventIds, [...remaining, ...added]);
  const lists = isArranged ? [edited, latest] : [latest, edited];
  const eventIds = [...new Set(lists.flatMap((list) => list.eventIds))].filter(
    (id) => !isIn(from)(id) || (isIn(edited)(id) && isIn(latest)(id)),
  );
  return {
    title: edited.title === from.title ? latest.title : edited.title,
    // It can't be saved without any.
    eventIds: eventIds.length > 0 ? eventIds : edited.eventIds,
  };
}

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
