/*
 * Holds what the owner's page says: confirmations, notes and the texts for changes that failed.
 * The problem tables are keyed by outcome, so the actions can look up a text with the answer they
 * got, after handling the outcomes that have none here. The keys of SHARE_PROBLEM_TEXT and
 * EDIT_NOTE_TEXT also type the fields of the owner's state, so renaming one reaches beyond the
 * wording.
 */
import { type ConfirmCopy } from '@/platform/dialogs/dialogs';

/**
 * Also a value of `running` in the owner's state, and the key of the work to be done.
 */
export type EndingAction = 'stop-sharing' | 'delete';

export const VADUVODU_OWNER_CONFIRMATIONS: Record<EndingAction, ConfirmCopy> = {
  'stop-sharing': {
    title: 'Stop sharing this Vaduvodu?',
    message: "Its links will stop working for everyone who has them. You'll still see it here.",
    confirmLabel: 'Stop sharing',
  },
  delete: {
    title: 'Delete this Vaduvodu?',
    message:
      "Its links will stop working and it will be removed from My Vaduvodus. This can't be undone.",
    confirmLabel: 'Delete',
  },
};

/**
 * Stands for a failed share as well as for a Vaduvodu that turned out to be gone.
 */
export const OWNER_NOT_FOUND = "This Vaduvodu isn't available.";
export const OWNER_DELETED = 'This Vaduvodu was deleted.';
export const OWNER_LOAD_FAILED =
  "Couldn't load this Vaduvodu. Check your connection and try again.";
export const OWNER_NEEDS_ACCOUNT = 'Sign in again on Account to see this Vaduvodu.';
export const OWNER_REVOKED_NOTE =
  "No longer shared. Its links don't open anymore. It stays here for you to look back on.";
export const OWNER_EXPIRED_NOTE =
  'This Vaduvodu has expired. It stays here for you to look back on.';

const MANY_CHANGES = "You've made a lot of changes today. Try again later.";

/**
 * 'failed' is also used when a link was made but the share sheet did not open.
 */
export const SHARE_PROBLEM_TEXT = {
  expired: 'This Vaduvodu has expired, so it can no longer be shared.',
  unavailable: 'Nothing in this Vaduvodu can be shared anymore.',
  'not-found': OWNER_NOT_FOUND,
  limit: "You've shared a lot today. Try again later.",
  'needs-account': 'Sign in again on Account to share this Vaduvodu.',
  failed: "Couldn't share it right now. Try again.",
};

/**
 * Keyed by action, then by outcome. 'not-found' has no text, because it ends the page's actions
 * instead.
 */
export const OWNER_PROBLEM_TEXT = {
  'stop-sharing': {
    'needs-account': 'Sign in again on Account to stop sharing this Vaduvodu.',
    'rate-limited': MANY_CHANGES,
    failed: "Couldn't stop sharing it right now. Try again.",
  },
  delete: {
    'needs-account': 'Sign in again on Account to delete this Vaduvodu.',
    'rate-limited': "You've deleted a lot of Vaduvodus today. Try again later.",
    failed: "Couldn't delete it right now. Try again.",
  },
};

/**
 * These leave the form open, so that it can be corrected or saved again.
 */
export const EDIT_PROBLEM_TEXT = {
  'event-unavailable':
    "An event you added can't go in a Vaduvodu anymore. Remove it and try again.",
  'invalid-title': "Saltmere can't use that name. Try another.",
  'terms-required': 'Accept the Terms of Use to name your Vaduvodu, then save again.',
  restricted: "This account can't name Vaduvodus right now. You can still change its events.",
  'needs-account': 'Sign in again on Account to edit this Vaduvodu.',
  'rate-limited': MANY_CHANGES,
  failed: "Couldn't save your changes right now. Try again.",
};

/**
 * These come with the form closed. 'saved' is the one key that failureIn does not count as a
 * failure.
 */
export const EDIT_NOTE_TEXT = {
  saved: 'Saved. Its links and the friends you sent it to show the change now.',
  'not-available': "Editing this Vaduvodu isn't available yet.",
  revoked: "You stopped sharing this Vaduvodu, so it can't be changed.",
};

export const SENDER_PROBLEM_TEXT = {
  'not-available': "Showing your name on a Vaduvodu isn't available yet.",
  'terms-required': 'Accept the Terms of Use to show your name, then try again.',
  restricted: "This account can't show its name on Vaduvodus right now.",
  'needs-account': 'Sign in again on Account to change this.',
  'rate-limited': MANY_CHANGES,
  failed: "Couldn't change it right now. Try again.",
};

/**
 * While the Vaduvodu is not open, the first line is given whatever senderName is.
 */
export function senderPreview(open: boolean, senderName: string | null): string {
  if (!open) return 'Its link page shows a name only while the Vaduvodu is open.';
  return senderName === null
    ? 'Its link page shows no name right now.'
    : `Its link page says “From ${senderName}”.`;
}
