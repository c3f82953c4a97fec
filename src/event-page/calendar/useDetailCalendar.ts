/*
 * Adds to an event's calendar launch whether the choices are showing, which they are not at first.
 */
import { useState } from 'react';

import { type CalendarLaunch, useCalendarLaunch } from '@/cards/calendar/calendar-launch';
import { type Event } from '@/data/events/event';

export interface DetailCalendar extends CalendarLaunch {
  /** The calendars to choose from are showing. */
  open: boolean;
  toggle: () => void;
}

export function useDetailCalendar(event: Event): DetailCalendar {
  const launch = useCalendarLaunch(event);
  const [open, setOpen] = useState(false);
  // The updater flips the latest value, so two calls before a render cancel out.
  return { ...launch, open, toggle: () => setOpen((shown) => !shown) };
}
