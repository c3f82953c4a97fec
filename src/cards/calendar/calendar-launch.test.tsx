/*
 * Runs the calendar launch from an event to what leaves the app: the address given to openUrl, or
 * the call to addToPhoneCalendar. The entry and the address are built by the real code, so the
 * table checks both along with the hook. Dialogs, links and the phone's calendar are mocked, and
 * the tests decide whether they succeed and what is chosen.
 */
import { act, renderHook, waitFor } from '@testing-library/react-native';

import { offerCalendarChoices, useCalendarLaunch } from '@/cards/calendar/calendar-launch';
import { type Event } from '@/data/events/event';
import { choose } from '@/platform/dialogs/dialogs';
import { addToPhoneCalendar } from '@/platform/outside/calendar';
import { openUrl } from '@/platform/outside/links';
import { sampleEvent } from '@test/event-samples';

// With hasPhoneCalendar true, the second choice is offered, which makes index 1 the other calendar
// app.
jest.mock('@/platform/outside/calendar', () => ({
  hasPhoneCalendar: true,
  addToPhoneCalendar: jest.fn(),
}));
jest.mock('@/platform/dialogs/dialogs');
jest.mock('@/platform/outside/links');

const launchOf = (changes: Partial<Event> = {}) =>
  renderHook(() => useCalendarLaunch(sampleEvent(changes))).result;

// Both ways out succeed unless a test says otherwise. Clearing the calls lets each case read
// calls[0] as its own.
beforeEach(() => {
  jest.clearAllMocks();
  jest.mocked(openUrl).mockResolvedValue();
  jest.mocked(addToPhoneCalendar).mockResolvedValue();
});

/**
 * Midnight here is only a placeholder for the day, since startTimeKnown is false.
 */
const untimed = { startTimeKnown: false, startTime: '2026-03-06T00:00:00-06:00' } as const;

// The sample starts at 19:00 at -06:00, which is 01:00Z on the 7th. An end before the start counts
// as unknown and gives one hour. Whole days end on the day after the last: a festival ending at
// midnight on the 9th steps back six hours to the 8th, so its range closes with 20260309.
it.each<[string, Partial<Event>, Record<string, string>]>([
  [
    'a range in its own zone',
    { timeZone: 'America/New_York', endTime: '2026-03-07T02:00:00-06:00' },
    { dates: '20260307T010000Z/20260307T080000Z', ctz: 'America/New_York' },
  ],
  [
    'a start alone, for an hour',
    { endTime: '2026-03-06T18:00:00-06:00' },
    { dates: '20260307T010000Z/20260307T020000Z', ctz: 'America/Chicago' },
  ],
  [
    'a whole day, without a listed time',
    { startTimeKnown: false, localDate: '2026-03-31' },
    { dates: '20260331/20260401' },
  ],
  [
    'every day of a festival without listed times',
    { ...untimed, endTime: '2026-03-09T00:00:00-05:00' },
    { dates: '20260306/20260309' },
  ],
  [
    'the one day of a night without a listed start',
    { ...untimed, endTime: '2026-03-07T02:00:00-06:00' },
    { dates: '20260306/20260307' },
  ],
  [
    'a start that locals dispute, as no more than a word on the whole day',
    {
      startTimeSource: 'community',
      communityStart: {
        localStart: '19:00',
        supporters: 2,
        disputed: true,
        status: 'disputed',
        against: 1,
      },
    },
    {
      dates: '20260306/20260307',
      details: expect.stringMatching(/^7:00 PM · still confirming\n\n/),
    },
  ],
])('takes %s to Google Calendar', async (_, changes, fields) => {
  // The ampersand and plus sign in the title would break the address if they were not encoded.
  const launch = launchOf({ title: 'Brass & Beer + Más', ...changes });
  await act(async () => launch.current.openGoogle());
  const address = new URL(jest.mocked(openUrl).mock.calls[0]![0]);
  expect(address.origin + address.pathname).toBe('https://calendar.google.com/calendar/render');
  // A case's own fields come last, so its details replace the general expectation. Whole days must
  // have no ctz, as an extra field fails the comparison.
  expect(Object.fromEntries(address.searchParams)).toEqual({
    action: 'TEMPLATE',
    text: 'Brass & Beer + Más',
    location: 'Long Pier Hall, 14 Pier Road, Gulfport, MS',
    details: expect.stringContaining(`/event/${sampleEvent().id}`),
    ...fields,
  });
});

// The message goes when the next try starts, even if that try is for the other calendar.
it('tells of a failure until the next try', async () => {
  jest.mocked(openUrl).mockRejectedValueOnce(new Error('no browser'));
  const launch = launchOf();
  await act(async () => launch.current.openGoogle());
  expect(launch.current.failureMessage).toBe("Couldn't open Google Calendar.");
  await act(async () => launch.current.openOther());
  expect(launch.current.failureMessage).toBeNull();
  expect(addToPhoneCalendar).toHaveBeenCalledTimes(1);
});

it('opens the calendar that is chosen, and none when nothing is', async () => {
  const launch = launchOf();
  jest.mocked(choose).mockResolvedValueOnce(null);
  await act(() => offerCalendarChoices(launch.current));
  expect(openUrl).not.toHaveBeenCalled();
  jest.mocked(choose).mockResolvedValueOnce(1);
  await act(() => offerCalendarChoices(launch.current));
  await waitFor(() => expect(addToPhoneCalendar).toHaveBeenCalled());
  expect(jest.mocked(choose).mock.calls[1]![0].choices.map(({ label }) => label)).toEqual([
    'Google Calendar',
    'Other calendar app',
  ]);
});

// canOpenOther is false although the phone has a calendar, because it needs a day as well.
it('has no calendar for an event without a day', () => {
  expect(launchOf({ startTime: 'soon' }).current).toMatchObject({
    available: false,
    canOpenOther: false,
  });
});
