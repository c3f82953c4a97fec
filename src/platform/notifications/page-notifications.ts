import {
  type NotificationService,
  type PhoneNotification,
} from '@/platform/notifications/notifications';

/**
 * Stands in for a phone's notifications in a browser, for tests. What is scheduled lies in the
 * page's storage under "page-notifications", to be read there; nothing is ever shown. A notification
 * is tapped by an event of the window called "page-notification-tap", with its id as the detail; one
 * whose id is stored under that name has opened the page.
 */
const SCHEDULED = 'page-notifications';
const TAP = 'page-notification-tap';

type Scheduled = Record<string, PhoneNotification>;

const read = (): Scheduled => JSON.parse(localStorage.getItem(SCHEDULED) ?? '{}');
const write = (scheduled: Scheduled) => localStorage.setItem(SCHEDULED, JSON.stringify(scheduled));
const allowed = async () => ({ granted: true, canAskAgain: true });

function tapOn(id: string) {
  const { at, data } = read()[id] ?? {};
  return { notification: `${id} ${at}`, data };
}

export const pageNotifications: NotificationService = {
  showWhileOpen: () => {},
  createChannel: async () => {},
  permission: allowed,
  requestPermission: allowed,
  schedule: async (notification) => write({ ...read(), [notification.id]: notification }),
  cancel: async (id) => {
    const { [id]: _cancelled, ...others } = read();
    write(others);
  },
  scheduledIds: async () => Object.keys(read()),
  launchTap: () => {
    const id = localStorage.getItem(TAP);
    return id === null ? null : tapOn(id);
  },
  forgetLaunchTap: () => localStorage.removeItem(TAP),
  onTap: (listener) => {
    const hear = (event: Event) => listener(tapOn((event as CustomEvent<string>).detail));
    window.addEventListener(TAP, hear);
    return () => window.removeEventListener(TAP, hear);
  },
};
