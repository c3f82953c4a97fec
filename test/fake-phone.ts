/*
 * Imitates a phone's notification service in memory. The app works through `service`, while the
 * test reads what is scheduled and plays the taps; both sides share the same map, listeners and
 * launch tap.
 */
import {
  type NotificationTap,
  type PhoneNotification,
} from '@/platform/notifications/notifications';

/** A phone's notifications for tests, with what they would show. */
export function fakePhone() {
  const scheduled = new Map<string, PhoneNotification>();
  const listeners = new Set<(tap: NotificationTap) => void>();
  let launch: NotificationTap | null = null;
  const allowed = async () => ({ granted: true, canAskAgain: true });
  return {
    service: {
      showWhileOpen: jest.fn(),
      createChannel: jest.fn(async (_id: string, _name: string) => {}),
      permission: jest.fn(allowed),
      requestPermission: jest.fn(allowed),
      schedule: jest.fn(async (notification: PhoneNotification) => {
        // Keyed by id: scheduling an id again replaces its notification instead of adding a
        // second.
        scheduled.set(notification.id, notification);
      }),
      cancel: jest.fn(async (id: string) => {
        scheduled.delete(id);
      }),
      scheduledIds: async () => [...scheduled.keys()],
      // Stays the same on every reading until `forgetLaunchTap` clears it.
      launchTap: () => launch,
      forgetLaunchTap: () => {
        launch = null;
      },
      onTap: (listener: (tap: NotificationTap) => void) => {
        listeners.add(listener);
        return () => listeners.delete(listener);
      },
    },
    /** The time and the text of each notification to come. */
    notifications: () =>
      [...scheduled.values()].map(({ at, body }) => `${new Date(at).toISOString()} ${body}`),
    launchBy: (tap: NotificationTap) => {
      launch = tap;
    },
    // Reaches only those listening now, and leaves the launch tap alone.
    tap: (tap: NotificationTap) => listeners.forEach((listener) => listener(tap)),
  };
}
