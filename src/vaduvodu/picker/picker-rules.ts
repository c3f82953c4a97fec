import { compareListedEvents, eventDayKey } from '@/data/events/chronology';
import { type Event } from '@/data/events/event';
import { isUpcomingOrCurrent } from '@/shell/live-state';

/** The phone's draft changes with each tap; for a saved Vaduvodu, taps only choose. */
export type VaduvoduPickerTarget =
  | { kind: 'draft' }
  | {
      kind: 'saved';
      /** Those that are in it already. */
      eventIds: readonly string[];
      /** An add is being saved: the picker is locked. */
      busy: boolean;
      problem: string | null;
      onConfirm: (events: Event[]) => void;
    };

export type PickerScope = 'plan' | 'all';

export interface PickerRowState {
  /** Part of the saved Vaduvodu already. */
  included: boolean;
  checked: boolean;
  disabled: boolean;
}

export function planDaysOf(events: readonly Event[]): ReadonlySet<string | null> {
  return new Set(events.flatMap((event) => eventDayKey(event) ?? []));
}

export function offeredEvents(events: readonly Event[], now: Date): Event[] {
  return events.filter((event) => isUpcomingOrCurrent(event, now)).sort(compareListedEvents);
}

export function eventsOnDays(events: readonly Event[], days: ReadonlySet<string | null>): Event[] {
  return events.filter((event) => days.has(eventDayKey(event)));
}
