import { type Event } from '@/data/events/event';
import { isDefinitivelyEnded } from '@/shell/live-state';

/** Heads what is still to come, below the events that have ended. */
export const TODAY_BOUNDARY_LABEL = 'Still on today';

export interface TodayOrder {
  events: readonly Event[];
  /** How many of them, at the front, have ended. */
  endedCount: number;
}

export function orderToday(events: readonly Event[], now: Date): TodayOrder {
  const ended: Event[] = [];
  const others: Event[] = [];
  for (const event of events) (isDefinitivelyEnded(event, now) ? ended : others).push(event);
  return { events: [...ended, ...others], endedCount: ended.length };
}

export function hasTodayBoundary({ events, endedCount }: TodayOrder): boolean {
  return endedCount > 0 && endedCount < events.length;
}
