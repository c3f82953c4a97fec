/*
 * Holds the wording of the notifications screen and turns a notification into its sentence and its
 * accessibility hint. Both functions work from the notification alone and change nothing.
 */
import { formatBeaconTime } from '@/beacon/when/clock';
import { type Notification } from '@/data/community/notifications-repository';

export const NOTIFICATIONS_TITLE = 'Notifications';
export const NOTIFICATIONS_SUBTITLE =
  'When locals upvote or reply to your notes, or weigh in on a time you gave.';
export const NOTIFICATIONS_EMPTY =
  'Nothing yet. Leave a note or a start time on an event, and what locals make of it shows up here.';
export const NOTIFICATIONS_SIGNED_OUT = 'Sign in to see what locals make of your notes and times.';
export const NOTIFICATIONS_FAILED =
  'Couldn’t load your notifications. Check your connection and try again.';
export const NOTIFICATIONS_MARK_ALL = 'Mark all read';
export const NOTIFICATION_FRIENDS_LINE = 'Friends';

/**
 * The switch has no default: with strict null checks, the string return type makes the compiler
 * object to a kind without a case. The two friend sentences ignore count and time.
 */
export function notificationText({ kind, count, localStart }: Notification): string {
  const clock = formatBeaconTime(localStart);
  // When no clock time comes back, the sentence still works: “A local confirmed the time you
  // gave”.
  const time = clock ? `your ${clock}` : 'the time you gave';
  // A count of 0 is worded like 1, so “0 locals” can’t appear.
  const one = count <= 1;
  switch (kind) {
    case 'comment-helpful':
      return one ? 'A local upvoted your note' : `${count} locals upvoted your note`;
    case 'comment-reply':
      return one ? 'A local replied to your note' : `${count} new replies to your note`;
    case 'time-confirmed':
      return one ? `A local confirmed ${time}` : `${count} locals confirmed ${time}`;
    case 'time-disputed':
      return one ? `A local isn’t sure about ${time}` : `${count} locals disagree with ${time}`;
    case 'friend-request':
      return 'A Saltmere member asked to be your friend';
    case 'friend-accepted':
      return 'A Saltmere member accepted your friend request';
  }
}

/**
 * Has to agree with open in NotificationsScreen, which uses the same null eventId to choose
 * between Friends and the event.
 */
export function notificationHint({ eventId, commentId }: Notification): string {
  if (eventId === null) return 'Opens Friends';
  return commentId === null
    ? "Opens the event's Community section"
    : 'Opens your note in the event’s Community section';
}
