/*
 * Reads the signed-in member's notifications from the backend and marks them as read. Both
 * requests go through one call function bound to the configuration and the access token. Returned
 * rows pass through toNotification, which makes a typed notification of a row or drops it. Reading
 * and marking use the same key for changes under way, so that a list is read after markings that
 * are still being sent.
 */
import { readAfterChanges, rememberChange } from '@/common/changes-under-way';
import { type SupabaseConfig, whenConfigured } from '@/data/backend/backend-config';
import {
  type AccessTokenGetter,
  createPlainCalls,
  type HttpClient,
  platformHttp,
} from '@/data/backend/backend-request';
import { readableRows, type Row } from '@/data/backend/row-fields';

const NOTIFICATIONS = 'notifications';

const NEEDS_ACCOUNT = 'Notifications need a signed-in member.';

const NOTIFICATION_KINDS = [
  'comment-helpful',
  'comment-reply',
  'time-confirmed',
  'time-disputed',
  'friend-request',
  'friend-accepted',
] as const;

export type NotificationKind = (typeof NOTIFICATION_KINDS)[number];

export interface Notification {
  id: string;
  kind: NotificationKind;
  /** Null, like the title, for the kinds about friends. */
  eventId: string | null;
  eventTitle: string | null;
  commentId: string | null;
  /** "19:30" */
  localStart: string | null;
  /** How many like things it stands for. */
  count: number;
  updatedAt: string;
  read: boolean;
}

/** Rejects on every failure. */
export interface NotificationsRepository {
  list(): Promise<Notification[]>;
  /** Without ids: all of them. */
  markRead(ids?: Iterable<string>): Promise<void>;
}

export function isFriendNotificationKind(kind: string): boolean {
  return kind === 'friend-request' || kind === 'friend-accepted';
}

/**
 * Has three outcomes: two nulls for a friend kind, id and title together for the others, and null
 * when either of them is no string, which makes toNotification drop the row.
 */
function eventOf(kind: NotificationKind, { event_id: eventId, event_title: eventTitle }: Row) {
  if (isFriendNotificationKind(kind)) return { eventId: null, eventTitle: null };
  const isNamed = typeof eventId === 'string' && typeof eventTitle === 'string';
  return isNamed ? { eventId, eventTitle } : null;
}

function toNotification(row: Row): Notification | null {
  const { notification_id: id, updated_at: updatedAt, comment_id, local_start, count } = row;
  // An unknown kind gives undefined here, then no event, and so costs the row.
  const kind = NOTIFICATION_KINDS.find((known) => known === row.kind);
  const event = kind && eventOf(kind, row);
  if (!event || typeof id !== 'string' || typeof updatedAt !== 'string') return null;
  // The remaining fields fall back instead of costing the row: a count of 0 or "3" becomes 1, a
  // start of "19:30:00" becomes null, and an is_read other than true means unread.
  return {
    id,
    kind,
    ...event,
    commentId: typeof comment_id === 'string' ? comment_id : null,
    localStart:
      typeof local_start === 'string' && /^\d\d:\d\d$/.test(local_start) ? local_start : null,
    count: typeof count === 'number' && count >= 1 ? count : 1,
    updatedAt,
    read: row.is_read === true,
  };
}

export function createSupabaseNotificationsRepository(
  config: SupabaseConfig,
  getAccessToken: AccessTokenGetter,
  http: HttpClient = platformHttp,
): NotificationsRepository {
  const call = createPlainCalls(config, getAccessToken, http, NEEDS_ACCOUNT);

  return {
    async list() {
      // A function, so that the request goes out when readAfterChanges calls it and not before.
      const read = async () => (await call('my_notifications', {})).json();
      const rows: unknown = await readAfterChanges(NOTIFICATIONS, read);
      return Array.isArray(rows) ? readableRows(rows, toNotification) : [];
    },

    async markRead(ids) {
      // Null stands for all of them, while an empty iterable stays an empty array. The spread is
      // needed because a Set would turn into {} in JSON.
      await rememberChange(
        NOTIFICATIONS,
        call('mark_notifications_read', { ids: ids ? [...ids] : null }),
      );
    },
  };
}

export const createDefaultNotificationsRepository = whenConfigured(
  createSupabaseNotificationsRepository,
);
