import { createEventInCalendarAsync, requestCalendarPermissionsAsync } from 'expo-calendar/legacy';
import { Platform } from 'react-native';

import { addZonedDays, startOfUtcDay, type ZonedDate } from '@/common/zoned-time';

export interface CalendarEntry {
  title: string;
  /** Whole days, the last one included, or from one instant to another. */
  time:
    { firstDay: ZonedDate; lastDay: ZonedDate } | { start: number; end: number; timeZone: string };
  location: string;
  notes: string;
}

/** The phone's own calendar can take an event. */
export const hasPhoneCalendar = true;

/** Opens the phone's form for a new event, filled in; rejects when there is none to open. */
export async function addToPhoneCalendar({ title, time, location, notes }: CalendarEntry) {
  // Before iOS 17 even the form needs the calendar permission.
  if (Platform.OS === 'ios' && parseInt(Platform.Version, 10) < 17) {
    const { granted } = await requestCalendarPermissionsAsync();
    if (!granted) throw new Error('The calendar may not be used.');
  }
  await createEventInCalendarAsync({ title, location, notes, ...formTimes(time) });
}

function formTimes(time: CalendarEntry['time']) {
  if ('firstDay' in time) {
    const { firstDay, lastDay } = time;
    // Android counts whole days in UTC up to the next midnight, iOS on the phone's own clock.
    return Platform.OS === 'android'
      ? {
          allDay: true,
          startDate: new Date(startOfUtcDay(firstDay)),
          endDate: new Date(startOfUtcDay(addZonedDays(lastDay, 1))),
        }
      : {
          allDay: true,
          startDate: new Date(firstDay.year, firstDay.month - 1, firstDay.day),
          endDate: new Date(lastDay.year, lastDay.month - 1, lastDay.day, 23, 59, 59),
        };
  }
  return {
    startDate: new Date(time.start),
    endDate: new Date(time.end),
    timeZone: time.timeZone,
  };
}
