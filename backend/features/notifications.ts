/*
 * Gathers what members do to each other into notifications and hands them out to the member they
 * are for. Other features call notify, which either adds a cause to an unread row on the same
 * subject or starts a new row. my_notifications counts the causes of each row, leaves out those
 * from blocked members, drops rows with none left and puts the latest first. Marking a row as read
 * closes it to further causes, so the next deed opens a new one.
 */
import { randomUUID } from 'node:crypto';

import { type NotificationKind } from '@/data/community/notifications-repository';

import { type Feature, forMembers, type State, type Table } from '../feature';
import { findEvent } from './events';
import { areBlocked } from './friends/member-rows';

interface Subject {
  kind: NotificationKind;
  event_id?: string;
  comment_id?: string;
  local_start?: string;
}

interface NotificationRow extends Subject {
  id: string;
  member_id: string;
  /** Who caused it: once for each thing that they did. */
  causes: { member_id: string; what: string }[];
  /**
   * The time of the latest cause, as toISOString writes it. Such strings sort in the order of
   * time, which my_notifications uses to compare them as text.
   */
  updated_at: string;
  is_read: boolean;
}

export const notificationRows: Table<NotificationRow> = {
  name: 'notifications',
  columns: { id: 'uuid', member_id: 'uuid', kind: 'text', is_read: 'boolean' },
  key: ['id'],
};

/**
 * Two notifications are alike when all of these agree; a field that is absent in both agrees as
 * well. A new field in Subject has to be added here, or notifications that differ only in it would
 * be merged.
 */
const SUBJECT_COLUMNS = ['kind', 'event_id', 'comment_id', 'local_start'] as const;

/**
 * Tells a member what another did. Like things are gathered in one notification until it is read,
 * and the same deed (`what`, else who did it) is told only once.
 */
export function notify(
  state: State,
  {
    to,
    from,
    what = from,
    at = state.now(),
  }: { to: string; from: string; what?: string; at?: Date },
  subject: Subject,
): void {
  // A member hears nothing of their own deeds, such as a reply to their own note.
  if (to === from) return;
  const rows = state.rows(notificationRows);
  const alike = rows.filter(
    (row) =>
      row.member_id === to && SUBJECT_COLUMNS.every((column) => row[column] === subject[column]),
  );
  // Read rows are searched too, so a deed once told isn't told again. A helpful vote that is
  // withdrawn and cast anew stays silent: its `what` is the voter, who is already among the
  // causes.
  if (alike.some(({ causes }) => causes.some((cause) => cause.what === what))) return;
  const causes = [{ member_id: from, what }];
  const updated_at = at.toISOString();
  const unread = alike.find(({ is_read }) => !is_read);
  // The row keeps its id and takes the new time, so it moves up in the list. Three members who
  // find one note helpful make one unread row with three causes.
  if (unread) Object.assign(unread, { causes: [...unread.causes, ...causes], updated_at });
  else
    rows.push({ ...subject, id: randomUUID(), member_id: to, causes, updated_at, is_read: false });
}

export const notifications: Feature = {
  tables: [notificationRows],
  functions: {
    my_notifications: forMembers({}, (_given, call) =>
      call
        .rows(notificationRows)
        .filter(({ member_id }) => member_id === call.member.id)
        .map(({ id, member_id, causes, ...row }) => ({
          ...row,
          notification_id: id,
          event_title: row.event_id && findEvent(call, row.event_id)?.title,
          count: causes.filter((cause) => !areBlocked(call, member_id, cause.member_id)).length,
        }))
        .filter(({ count }) => count > 0)
        .sort((a, b) => b.updated_at.localeCompare(a.updated_at)),
    ),

    mark_notifications_read: forMembers({ ids: 'uuids?' }, ({ ids }, call) => {
      for (const row of call.rows(notificationRows)) {
        // Without ids, all of the caller's notifications are marked. The id of another member's
        // row is passed over without an error.
        if (row.member_id === call.member.id && (!ids || ids.includes(row.id))) row.is_read = true;
      }
    }),
  },
};
