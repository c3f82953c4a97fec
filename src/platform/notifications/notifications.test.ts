/*
 * Runs the notification service over a fake toolkit: when there is a service at all, how an
 * Android channel overrides a granted permission, and which alarms are scheduled anew. Each case
 * fills the shared mocks before it asks for the service.
 */
import { Platform } from 'react-native';

import { phoneNotifications } from '@/platform/notifications/notifications';

const mockPhone = { module: true, sharedClient: false };
const mockToolkit = {
  SchedulableTriggerInputTypes: { DATE: 'date' },
  AndroidImportance: { NONE: 2, HIGH: 6 },
  getPermissionsAsync: async () => ({ granted: true, canAskAgain: true }),
  getNotificationChannelAsync: jest.fn(),
  getAllScheduledNotificationsAsync: jest.fn(),
  scheduleNotificationAsync: jest.fn(),
};

jest.mock('expo', () => ({
  isRunningInExpoGo: () => mockPhone.sharedClient,
  requireOptionalNativeModule: () => (mockPhone.module ? {} : null),
}));
jest.mock('expo-notifications', () => {
  if (!mockPhone.module) throw new Error('Cannot find native module');
  // Reached through the `require` inside `phoneNotifications`, by when `mockToolkit` has its
  // value.
  return mockToolkit;
});

it.each([
  ['a phone without them', { module: false, sharedClient: false }, false],
  ['a client shared with other apps', { module: true, sharedClient: true }, false],
  ['the app on a phone', { module: true, sharedClient: false }, true],
])('%s', (_, phone, there) => {
  Object.assign(mockPhone, phone);
  expect(phoneNotifications() !== null).toBe(there);
});

// The phone's own permission is granted throughout, so the channel decides: importance 2 equals
// `NONE` and refuses, while a null channel leaves the grant as it is.
it.each([
  ['is turned off', { importance: 2 }, false],
  ['is on', { importance: 6 }, true],
  ['is not made yet', null, true],
])('the permission on Android, where the channel %s', async (_, channel, allowed) => {
  jest.replaceProperty(Platform, 'OS', 'android');
  mockToolkit.getNotificationChannelAsync.mockResolvedValue(channel);
  expect(await phoneNotifications()!.permission('event-reminders')).toEqual({
    granted: allowed,
    canAskAgain: allowed,
  });
});

describe('the alarms of an app that was stopped by force', () => {
  const soon = Date.now() + 60_000;
  const reminder = (identifier: string, value: number) => ({
    identifier,
    content: { title: 'Brass', body: 'Starts at 7:00 PM', data: { eventId: identifier } },
    trigger: { type: 'date', value, channelId: 'event-reminders' },
  });

  it.each([
    ['android', ['a', 'c']],
    ['ios', []],
  ] as const)('are set again, once: %s', async (os, again) => {
    // Must come before the service is made, which settles then whether alarms may be lost.
    jest.replaceProperty(Platform, 'OS', os);
    const schedule = mockToolkit.scheduleNotificationAsync.mockReset();
    // The first call, for `a`, fails: `c` must be scheduled all the same, and the listing must
    // still resolve.
    schedule.mockRejectedValueOnce(new Error('no room')).mockResolvedValue('');
    // `b` was due 1 ms after the epoch, so it stays in the list but is not set again.
    const listed = [reminder('a', soon), reminder('b', 1), reminder('c', soon)];
    mockToolkit.getAllScheduledNotificationsAsync.mockResolvedValue(listed);
    const service = phoneNotifications()!;
    expect(await service.scheduledIds()).toEqual(['a', 'b', 'c']);
    // Asked a second time, the same service schedules nothing more, not even the `a` that failed.
    expect(await service.scheduledIds()).toEqual(['a', 'b', 'c']);
    expect(schedule.mock.calls.map(([{ identifier }]) => identifier)).toEqual(again);
    if (os === 'android') {
      expect(schedule).toHaveBeenLastCalledWith({
        ...reminder('c', soon),
        trigger: { type: 'date', date: soon, channelId: 'event-reminders' },
      });
    }
  });
});
