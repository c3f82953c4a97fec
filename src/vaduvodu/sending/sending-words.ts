/*
 * Holds the lines shown while a Vaduvodu is sent to a friend, and turns the outcome of a send into
 * one of them. The lines that name the friend are functions, the others fixed texts. Outcomes are
 * looked up by name, so a new one works at once with the general failure line until it gets an
 * entry.
 */
import { type Friend } from '@/data/members/member-records';

export const SEND_TO_FRIEND = 'Send to a friend';
export const SEND_TO_FRIEND_NOTE =
  "It goes to their Shared with me list in Account. Saltmere doesn't notify them.";
export const SEND_NO_FRIENDS =
  "You haven't added any friends yet. Find people by name on the Friends page.";
export const SEND_FRIENDS_FAILED =
  "Couldn't load your friends. Check your connection and try again.";
export const SEND_FRIENDS_NEEDS_ACCOUNT = 'Sign in again on Account to see your friends.';
export const SEND_NEEDS_ACCOUNT = 'Sign in again on Account to send this Vaduvodu.';
export const SEND_LIMIT = "You've sent a lot today. Try again later.";
export const SEND_FAILED = "Couldn't send it right now. Try again.";
export const SEND_GONE = "This Vaduvodu isn't available.";

export const sentTo = ({ displayName }: Friend) => `Sent to ${displayName}.`;
export const alreadySentTo = ({ displayName }: Friend) => `Already sent to ${displayName}.`;
export const noLongerFriend = ({ displayName }: Friend) =>
  `${displayName} isn't on your friends list anymore.`;

export function sendNotice(outcome: string, friend: Friend): string {
  const notices: Record<string, string> = {
    shared: sentTo(friend),
    'already-shared': alreadySentTo(friend),
    'not-a-friend': noLongerFriend(friend),
    'not-found': SEND_GONE,
    limit: SEND_LIMIT,
    'needs-account': SEND_NEEDS_ACCOUNT,
  };
  // An outcome without an entry falls through to the general line: 'failed' gives SEND_FAILED.
  return notices[outcome] ?? SEND_FAILED;
}
