/*
 * Checks that the service is null when the native module is missing or the app runs in Expo Go,
 * and is there otherwise.
 */
import { phoneNotifications } from '@/platform/notifications';

const mockPhone = { module: true, sharedClient: false };

jest.mock('expo', () => ({
  isRunningInExpoGo: () => mockPhone.sharedClient,
  requireOptionalNativeModule: () => (mockPhone.module ? {} : null),
}));
jest.mock('expo-notifications', () => {
  // Loading the package before looking for the native module would throw here and fail the first
  // case.
  if (!mockPhone.module) throw new Error('Cannot find native module');
  return {};
});

it.each([
  ['a phone without them', { module: false, sharedClient: false }, false],
  ['a client shared with other apps', { module: true, sharedClient: true }, false],
  ['the app on a phone', { module: true, sharedClient: false }, true],
])('%s', (_, phone, there) => {
  Object.assign(mockPhone, phone);
  expect(phoneNotifications() !== null).toBe(there);
});
