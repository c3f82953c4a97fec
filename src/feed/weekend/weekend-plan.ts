/*
 * Sorts a list of events into the days of a weekend that are still to come or under way. For each
 * shown day `placeOn` decides whether an event starts there, is still on from an earlier day, has
 * ended or does not belong; `planWeekend` collects the answers into day entries and one list of
 * distinct ids. `isWeekendOver` then reads both to tell a weekend that has run out from one that
 * never had anything.
 */
import { type Instant } from '@/common/zoned-time';
import { eventDayKey, parseEventTime } from '@/data/events/chronology';
import { type Event } from '@/data/events/event';
import { type WeekendWindow } from '@/feed/weekend/weekend-days';
import {
  lastDayOf,
  multiDayThrough,
  TIME_OF_DAY_ORDER,
  type TimeOfDay,
  timeOfDayOf,
  untilLabel,
} from '@/feed/weekend/weekend-times';
import { getEventLiveState, isActive, isUpcomingOrCurrent } from '@/shell/live-state';

export interface TimeOfDayGroup {
  timeOfDay: TimeOfDay;
  events: Event[];
}

export interface StillOnEntry {
  event: Event;
  fromKey: string;
  until: string;
}

export interface WeekendDay {
  key: string;
  isToday: boolean;
  groups: TimeOfDayGroup[];
  /** The events in its groups. */
  count: number;
  /** Begun on an earlier day of the weekend. */
  stillOn: StillOnEntry[];
  /** What today would list, had it not ended; 0 on other days. */
  endedCount: number;
}

export interface WeekendPlan {
  days: WeekendDay[];
  /** Every event placed anywhere, once. */
  eventIds: string[];
}

type Placement = 'starts' | 'still-on' | 'ended' | null;

function placeOn(
  day: string,
  isToday: boolean,
  event: Event,
  friday: string,
  now: Instant,
): Placement {
  const first = eventDayKey(event);
  // An event that began before Friday is left out of every day, even if it runs into the weekend.
  if (!first || first < friday || first > day) return null;
  if (first === day) return isUpcomingOrCurrent(event, now) ? 'starts' : 'ended';

  const through = multiDayThrough(event);
  if (through && through >= day && isUpcomingOrCurrent(event, now)) return 'still-on';
  // An event that merely runs past midnight counts as still on only for today and only while it is
  // live. A party from Friday 22:00 to 02:00 is on Saturday's list at 01:00, but not when Saturday
  // is seen from Friday.
  if (isToday && isActive(getEventLiveState(event, now))) return 'still-on';
  const last = lastDayOf(event);
  return last && last >= day && parseEventTime(event.endTime)! <= Number(now) ? 'ended' : null;
}

export function planWeekend(
  events: readonly Event[],
  weekend: WeekendWindow,
  todayKey: string,
  now: Instant,
): WeekendPlan {
  // A fair that runs over three days is placed three times but counted once. Ended events stay
  // out, so an empty set means that nothing is left.
  const eventIds = new Set<string>();
  const days = weekend.shown.map((key): WeekendDay => {
    const isToday = key === todayKey;
    const placed = { starts: [] as Event[], 'still-on': [] as Event[], ended: [] as Event[] };
    for (const event of events) {
      const placement = placeOn(key, isToday, event, weekend.friday, now);
      if (placement) placed[placement].push(event);
      if (placement && placement !== 'ended') eventIds.add(event.id);
    }
    return {
      key,
      isToday,
      groups: TIME_OF_DAY_ORDER.map((timeOfDay) => ({
        timeOfDay,
        events: placed.starts.filter((event) => timeOfDayOf(event) === timeOfDay),
      })).filter((group) => group.events.length > 0),
      count: placed.starts.length,
      stillOn: placed['still-on'].map((event) => ({
        event,
        fromKey: eventDayKey(event)!,
        until: untilLabel(event, lastDayOf(event)!, key, weekend),
      })),
      endedCount: isToday ? placed.ended.length : 0,
    };
  });
  return { days, eventIds: [...eventIds] };
}

/** There was something on today, and nothing is left. */
export function isWeekendOver({ days, eventIds }: WeekendPlan): boolean {
  // Only today's entry can have an `endedCount` above 0, so before Friday, and for next weekend,
  // this is false even for an empty plan.
  return eventIds.length === 0 && days.some(({ endedCount }) => endedCount > 0);
}
