import { createSupabaseNotificationsRepository } from '@/data/community/notifications-repository';
import { itReadsAfterChanges } from '@test/changes-first';

itReadsAfterChanges(createSupabaseNotificationsRepository, [
  ['mark_notifications_read', (to) => to.markRead(), (to) => to.list()],
]);
