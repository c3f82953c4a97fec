/*
 * Joins events with their thumbs-up counts by event id and puts the popular ones in a stable
 * order.
 */
import { type Instant } from '@/common/zoned-time';
import { compareEventChronology } from '@/data/events/chronology';
import { type Event } from '@/data/events/event';
import { isDefinitivelyEnded } from '@/shell/live-state';

export interface RankedEvent {
  event: Event;
  count: number;
}

/** What has a thumbs-up and is not over, the most first; then the soonest. */
export function rankTideWatch(
  events: readonly Event[],
  counts: ReadonlyMap<string, { count: number }>,
  now: Instant,
): RankedEvent[] {
  // An event without a tally counts as 0 and drops out. For ids a 3, b 5, c 3, b leads; a and c
  // are then told apart by time.
  return events
    .map((event) => ({ event, count: counts.get(event.id)?.count ?? 0 }))
    .filter(({ event, count }) => count > 0 && !isDefinitivelyEnded(event, now))
    .sort(
      (a, b) =>
        b.count - a.count ||
        compareEventChronology(a.event, b.event) ||
        (a.event.id < b.event.id ? -1 : 1),
    );
}
