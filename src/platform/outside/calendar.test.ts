/*
 * Checks the start and end that the phone's event form is given for an event of whole days.
 */
import { createEventInCalendarAsync } from 'expo-calendar/legacy';
import { Platform } from 'react-native';

import { addToPhoneCalendar } from '@/platform/outside/calendar';

jest.mock('expo-calendar/legacy', () => ({ createEventInCalendarAsync: jest.fn() }));

// For 6 to 8 March, Android's end is midnight UTC on the 9th, iOS's the last second of the 8th by
// the local clock. `Date` counts months from 0, so 2 is March.
it.each([
  ['android', new Date('2026-03-06T00:00:00Z'), new Date('2026-03-09T00:00:00Z')],
  ['ios', new Date(2026, 2, 6), new Date(2026, 2, 8, 23, 59, 59)],
] as const)('gives the phone whole days as it counts them: %s', async (os, startDate, endDate) => {
  jest.replaceProperty(Platform, 'OS', os);
  const firstDay = { year: 2026, month: 3, day: 6 };
  const lastDay = { ...firstDay, day: 8 };
  await addToPhoneCalendar({ title: 'Fair', location: '', notes: '', time: { firstDay, lastDay } });
  expect(createEventInCalendarAsync).toHaveBeenLastCalledWith(
    expect.objectContaining({ allDay: true, startDate, endDate }),
  );
});
