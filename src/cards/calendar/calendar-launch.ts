import { useState } from 'react';

import { calendarEntry, googleCalendarUrl } from '@/cards/calendar/calendar-entry';
import { useOneAtATime } from '@/common/hooks/useOneAtATime';
import { eventLocalDate } from '@/data/events/chronology';
import { type Event } from '@/data/events/event';
import { choose } from '@/platform/dialogs/dialogs';
import {
  addToPhoneCalendar,
  type CalendarEntry,
  hasPhoneCalendar,
} from '@/platform/outside/calendar';
import { openUrl } from '@/platform/outside/links';

export interface CalendarLaunch {
  /** The event can go into a calendar. */
  available: boolean;
  /** A calendar app on this phone can take it. */
  canOpenOther: boolean;
  openGoogle: () => void;
  openOther: () => void;
  /** What to tell after the last try failed. */
  failureMessage: string | null;
}

/** Hands an event to a calendar, filled in. */
export function useCalendarLaunch(event: Event): CalendarLaunch {
  const [failureMessage, setFailureMessage] = useState<string | null>(null);
  const opening = useOneAtATime();
  const available = eventLocalDate(event) !== null;

  async function open(hand: (entry: CalendarEntry) => Promise<void>, failure: string) {
    const entry = calendarEntry(event);
    if (!entry) return;
    await opening.run(async () => {
      setFailureMessage(null);
      try {
        await hand(entry);
      } catch {
        setFailureMessage(failure);
      }
    });
  }

  return {
    available,
    canOpenOther: available && hasPhoneCalendar,
    openGoogle: () =>
      void open((entry) => openUrl(googleCalendarUrl(entry)), "Couldn't open Google Calendar."),
    openOther: () => void open(addToPhoneCalendar, "Couldn't open a calendar app."),
    failureMessage,
  };
}

/** Asks which calendar the event goes to, and opens it. */
export async function offerCalendarChoices(launch: CalendarLaunch): Promise<void> {
  const calendars = [
    { label: 'Google Calendar', testID: 'calendar-choice-google', open: launch.openGoogle },
    ...(launch.canOpenOther
      ? [{ label: 'Other calendar app', testID: 'calendar-choice-other', open: launch.openOther }]
      : []),
  ];
  const chosen = await choose({ title: 'Add to Calendar', choices: calendars });
  if (chosen !== null) calendars[chosen]?.open();
}
