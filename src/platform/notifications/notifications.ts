import { isRunningInExpoGo, requireOptionalNativeModule } from 'expo';
import type * as ExpoNotifications from 'expo-notifications';
import { Platform } from 'react-native';

export interface PhoneNotification {
  /** Another one of the same id replaces it. */
  id: string;
  title: string;
  body: string;
  /** Comes back with a tap. */
  data: Record<string, unknown>;
  /** In milliseconds since the epoch. */
  at: number;
  channelId: string;
}

export interface NotificationTap {
  /** Tells the notification from every other, a later one of the same id too. */
  notification: string;
  data: unknown;
}

export interface NotificationPermission {
  granted: boolean;
  canAskAgain: boolean;
}

/** Notifications that the phone itself shows at a given time, whether or not the app runs. */
export interface NotificationService {
  /** Shows those that arrive while the app is open, too. */
  showWhileOpen: () => void;
  createChannel: (id: string, name: string) => Promise<void>;
  /** With the channel alone turned off it is refused, and only the phone's settings help. */
  permission: (channelId: string) => Promise<NotificationPermission>;
  requestPermission: (channelId: string) => Promise<NotificationPermission>;
  schedule: (notification: PhoneNotification) => Promise<void>;
  cancel: (id: string) => Promise<void>;
  scheduledIds: () => Promise<string[]>;
  /** The tap that opened the app. Some phones tell the listener of it as well. */
  launchTap: () => NotificationTap | null;
  forgetLaunchTap: () => void;
  onTap: (listener: (tap: NotificationTap) => void) => () => void;
}

/** Null without the native module, where importing expo-notifications would throw. */
export function phoneNotifications(): NotificationService | null {
  const needed = ['ExpoNotificationScheduler'];
  if (Platform.OS === 'android') needed.push('ExpoTopicSubscriptionModule');
  if (isRunningInExpoGo() || !needed.every((name) => requireOptionalNativeModule(name))) {
    return null;
  }
  // eslint-disable-next-line @typescript-eslint/no-require-imports -- loaded only here
  return overExpoNotifications(require('expo-notifications'));
}

function overExpoNotifications(toolkit: typeof ExpoNotifications): NotificationService {
  async function permission({ granted, canAskAgain }: NotificationPermission, channelId: string) {
    if (!granted || Platform.OS !== 'android') return { granted, canAskAgain };
    const channel = await toolkit.getNotificationChannelAsync(channelId).catch(() => null);
    return channel?.importance === toolkit.AndroidImportance.NONE
      ? { granted: false, canAskAgain: false }
      : { granted, canAskAgain };
  }
  const tap = ({ notification }: ExpoNotifications.NotificationResponse): NotificationTap => ({
    notification: `${notification.request.identifier} ${notification.date}`,
    data: notification.request.content.data,
  });

  /**
   * Android drops the alarms of an app that was stopped by force, as some phones stop each app that
   * is swiped away, and yet goes on listing its notifications.
   */
  let alarmsMayBeLost = Platform.OS === 'android';
  async function setAgain({ identifier, content, trigger }: ExpoNotifications.NotificationRequest) {
    // As Android lists it; the types of expo-notifications leave `value` out.
    const { value: date = 0, channelId } = trigger as { value?: number; channelId?: string };
    if (date <= Date.now()) return;
    await toolkit.scheduleNotificationAsync({
      identifier,
      content: { title: content.title, body: content.body, data: content.data },
      trigger: { type: toolkit.SchedulableTriggerInputTypes.DATE, date, channelId },
    });
  }

  return {
    showWhileOpen: () =>
      toolkit.setNotificationHandler({
        handleNotification: async () => ({
          shouldShowBanner: true,
          shouldShowList: true,
          shouldPlaySound: true,
          shouldSetBadge: false,
        }),
      }),
    createChannel: async (id, name) => {
      await toolkit.setNotificationChannelAsync(id, {
        name,
        importance: toolkit.AndroidImportance.HIGH,
      });
    },
    permission: async (channelId) => permission(await toolkit.getPermissionsAsync(), channelId),
    requestPermission: async (channelId) =>
      permission(await toolkit.requestPermissionsAsync(), channelId),
    schedule: async ({ id, title, body, data, at, channelId }) => {
      await toolkit.scheduleNotificationAsync({
        identifier: id,
        content: { title, body, data },
        trigger: { type: toolkit.SchedulableTriggerInputTypes.DATE, date: at, channelId },
      });
    },
    cancel: (id) => toolkit.cancelScheduledNotificationAsync(id),
    scheduledIds: async () => {
      const scheduled = await toolkit.getAllScheduledNotificationsAsync();
      if (alarmsMayBeLost) {
        await Promise.all(scheduled.map((each) => setAgain(each).catch(() => {})));
      }
      alarmsMayBeLost = false;
      return scheduled.map(({ identifier }) => identifier);
    },
    launchTap: () => {
      const response = toolkit.getLastNotificationResponse();
      return response && tap(response);
    },
    forgetLaunchTap: () => toolkit.clearLastNotificationResponse(),
    onTap: (listener) => {
      const subscription = toolkit.addNotificationResponseReceivedListener((response) =>
        listener(tap(response)),
      );
      return () => subscription.remove();
    },
  };
}
