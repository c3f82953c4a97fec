/*
 * Holds the wording for the two lists of Vaduvodus, the user's own and those shared with them.
 * Fixed sentences are constants, and the functions build the lines that depend on a summary.
 * sharedSummaryLine takes its status word from sharedStatusLabel, and both line functions leave it
 * to lineOf to put their parts together.
 */
import { lineOf } from '@/common/line-of';
import { type VaduvoduStatus } from '@/data/vaduvodus/my-vaduvodu';
import { type SharedVaduvoduSummary } from '@/data/vaduvodus/received-vaduvodu';
import { vaduvoduEventCount } from '@/vaduvodu/draft/draft-words';
import { shortDate } from '@/vaduvodu/short-dates';
import { NOTHING_LEFT } from '@/vaduvodu/vaduvodu-words';

export const MY_VADUVODUS_SUBTITLE =
  "The Vaduvodus you've made links for. Only you can see this list.";
export const MY_VADUVODUS_SIGNED_OUT =
  "Sign in on Account to see the Vaduvodus you've made links for.";
export const MY_VADUVODUS_UNAVAILABLE = "My Vaduvodus isn't available in this build.";
export const MY_VADUVODUS_LOAD_FAILED =
  "Couldn't load your Vaduvodus. Check your connection and try again.";
export const MY_VADUVODUS_NEEDS_ACCOUNT = 'Sign in again on Account to see your Vaduvodus.';
export const MY_VADUVODUS_EMPTY_BODY =
  'Collect things you might do while you browse, then create a share link. Every Vaduvodu you make a link for is kept here.';

export const yourVaduvoduLinkLabel = (count: number) => `Your Vaduvodu (${count})`;

export const SHARED_TITLE = 'Shared with me';
export const SHARED_HINT = 'Opens the Vaduvodus your friends sent you';
export const SHARED_SUBTITLE = 'Vaduvodus your friends sent you. Only you can see this list.';
export const SHARED_SIGNED_OUT = 'Sign in on Account to see Vaduvodus your friends sent you.';
export const SHARED_UNAVAILABLE = "Shared with me isn't available in this build.";
export const SHARED_LOAD_FAILED =
  "Couldn't load what your friends sent you. Check your connection and try again.";
export const SHARED_NEEDS_ACCOUNT =
  'Sign in again on Account to see Vaduvodus your friends sent you.';
export const SHARED_EMPTY_TITLE = 'Nothing shared with you yet';
export const SHARED_EMPTY_BODY =
  'When a friend sends you a Vaduvodu in Saltmere, it shows up here. You can take it off your list at any time.';

/**
 * The lookup needs an entry for each VaduvoduStatus, so a new status has to be given a word here
 * too.
 */
export function sharedStatusLabel(status: VaduvoduStatus): string {
  return { active: 'Active', expired: 'Expired', unavailable: NOTHING_LEFT }[status];
}

/**
 * The event count is passed only for an active one. With 3 events and the status 'active' the
 * parts are the sender, the count and 'Active'; with 'expired' the middle part is false and the
 * line tells the sender and 'Expired'.
 */
export function sharedSummaryLine({ from, status, eventCount }: SharedVaduvoduSummary): string {
  return lineOf(
    `From ${from.displayName}`,
    status === 'active' && vaduvoduEventCount(eventCount),
    sharedStatusLabel(status),
  );
}

/**
 * Either part may be missing: a sender without a handle gives no @ part, and a date that shortDate
 * gives nothing for yields no 'Sent' part.
 */
export function sharedDetailLine({ from, sharedAt }: SharedVaduvoduSummary): string {
  const day = shortDate(sharedAt);
  return lineOf(from.handle && `@${from.handle}`, day && `Sent ${day}`);
}
