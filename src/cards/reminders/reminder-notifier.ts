import {
  eventIdOfReminder,
  eventIdOfReminderData,
  REMINDER_KIND,
  reminderIdentifier,
} from '@/cards/reminders/reminder-rules';
import {
  type NotificationPermission,
  type NotificationService,
  type NotificationTap,
  phoneNotifications,
} from '@/platform/notifications/notifications';
import { openSystemSettings } from '@/platform/outside/system-settings';

export const REMINDER_CHANNEL_ID = 'event-reminders';
export const REMINDER_CHANNEL_NAME = 'Event reminders';

/** Reminders as the phone keeps them: one per event at most. */
export interface ReminderNotifier {
  permission: () => Promise<NotificationPermission>;
  requestPermission: () => Promise<NotificationPermission>;
  /** In place of the one that the event had. */
  schedule: (reminder: {
    eventId: string;
    title: string;
    body: string;
    fireAt: number;
  }) => Promise<void>;
  cancel: (eventId: string) => Promise<void>;
  scheduledEventIds: () => Promise<string[]>;
  /** The event of the reminder whose tap opened the app: given once. */
  takeLaunchEventId: () => string | null;
  /** Gives the way to stop listening. */
  onTap: (open: (eventId: string) => void) => () => void;
  openSettings: () => Promise<void>;
}

export function createReminderNotifier(service: NotificationService): ReminderNotifier {
  service.showWhileOpen();
  const taken = new Set<string>();
  let channel: Promise<void> | undefined;

  /** Without its channel a reminder still comes: the next one tries again to make it. */
  function ensureChannel(): Promise<void> {
    channel ??= service
      .createChannel(REMINDER_CHANNEL_ID, REMINDER_CHANNEL_NAME)
      .catch(() => (channel = undefined));
    return channel;
  }

  function takeEventId(tap: NotificationTap | null): string | null {
    const eventId = eventIdOfReminderData(tap?.data);
    if (!tap || !eventId || taken.has(tap.notification)) return null;
    service.forgetLaunchTap();
    taken.add(tap.notification);
    return eventId;
  }

  return {
    permission: () => service.permission(REMINDER_CHANNEL_ID),
    async requestPermission() {
      await ensureChannel();
      return service.requestPermission(REMINDER_CHANNEL_ID);
    },
    async schedule({ eventId, title, body, fireAt }) {
      await ensureChannel();
      await service.schedule({
        id: reminderIdentifier(eventId),
        title,
        body,
        data: { kind: REMINDER_KIND, eventId },
        at: fireAt,
        channelId: REMINDER_CHANNEL_ID,
      });
    },
    cancel: (eventId) => service.cancel(reminderIdentifier(eventId)),
    async scheduledEventIds() {
      return (await service.scheduledIds()).flatMap((id) => eventIdOfReminder(id) ?? []);
    },
    takeLaunchEventId() {
      try {
        return takeEventId(service.launchTap());
      } catch {
        return null;
      }
    },
    onTap(open) {
      try {
        return service.onTap((tap) => {
          const eventId = takeEventId(tap);
          if (eventId) open(eventId);
        });
      } catch {
        return () => {};
      }
    },
    openSettings: openSystemSettings,
  };
}

let appNotifier: ReminderNotifier | null | undefined;

/** The app's one notifier, or nothing where the phone gives no notifications. */
export function defaultReminderNotifier(): ReminderNotifier | null {
  if (appNotifier === undefined) {
    try {
      const service = phoneNotifications();
      appNotifier = service && createReminderNotifier(service);
    } catch {
      appNotifier = null;
    }
  }
  return appNotifier;
}
