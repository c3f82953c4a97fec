import { compareListedEvents } from '@/data/events/chronology';
import { type Event } from '@/data/events/event';
import { isUpcomingOrCurrent } from '@/shell/live-state';

/** The events asked for that are not over, each once, soonest first. */
export function upcomingAppearances(
  ids: readonly string[],
  events: readonly Event[],
  now: Date,
): Event[] {
  const awaited = new Set(ids);
  return events
    .filter((event) => awaited.delete(event.id) && isUpcomingOrCurrent(event, now))
    .sort(compareListedEvents);
}
