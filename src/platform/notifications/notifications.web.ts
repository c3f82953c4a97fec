import { PAGE_NOTIFICATIONS_ON } from '@/common/settings';
import { type NotificationService } from '@/platform/notifications/notifications';
import { pageNotifications } from '@/platform/notifications/page-notifications';

/** A browser shows none at a later time. */
export function phoneNotifications(): NotificationService | null {
  return PAGE_NOTIFICATIONS_ON ? pageNotifications : null;
}
