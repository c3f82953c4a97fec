/*
 * Turns answers about a member into the sentences that a page shows: the facts of the relation,
 * the reason why a profile is missing, and the note after an action. Everything is worked out from
 * the values passed in, and nothing is kept between calls.
 */
import { monthName } from '@/common/zoned-time';
import { parseEventTime } from '@/data/events/chronology';
import { type MemberView } from '@/data/members/member-records';
import {
  ACTION_FAILED,
  ACTION_NEEDS_ACCOUNT,
  MEMBER_GONE,
  REQUEST_GONE,
  REQUEST_LIMIT,
} from '@/friends/kit/friends-words';
import { type FriendAction, wasSent } from '@/friends/list/friend-actions';
import {
  MEMBER_ASKED_YOU,
  MEMBER_FRIENDS_SINCE,
  MEMBER_LIMIT,
  MEMBER_LOAD_FAILED,
  MEMBER_NOT_FOUND,
  MEMBER_SELF,
  PROFILE_NEEDS_ACCOUNT,
} from '@/friends/profile/profile-words';

export function memberFacts({ relation, since }: MemberView): string[] {
  if (relation === 'incoming') return [MEMBER_ASKED_YOU];
  if (relation === 'self') return [MEMBER_SELF];
  // Only a friend's date is parsed, so any other relation that gets this far ends with no facts,
  // as does a date that gives null.
  const start = relation === 'friend' ? parseEventTime(since) : null;
  if (start === null) return [];
  // A friendship has no place, so its month is that of the phone’s own zone.
  const day = new Date(start);
  // getMonth counts from 0, so a day in February gives 1 and monthName is passed 2.
  return [MEMBER_FRIENDS_SINCE(`${monthName(day.getMonth() + 1)} ${day.getFullYear()}`)];
}

export const WHY_NO_PROFILE = {
  limit: MEMBER_LIMIT,
  failed: MEMBER_LOAD_FAILED,
  'needs-account': PROFILE_NEEDS_ACCOUNT,
  'not-found': MEMBER_NOT_FOUND,
  'profile-required': MEMBER_NOT_FOUND,
};

/** What this page offers to do with a member. */
export type MemberAction = Extract<FriendAction, 'send' | 'accept' | 'decline'>;

/**
 * An outcome that is not listed here becomes ACTION_FAILED in actionNote.
 */
const REFUSED: Partial<Record<string, string>> = {
  limit: REQUEST_LIMIT,
  'needs-account': ACTION_NEEDS_ACCOUNT,
};

export function actionNote(action: MemberAction, outcome: string): string | null {
  if (wasSent(outcome) || outcome === 'declined') return null;
  // When sending, it is the member who is missing; when answering, it is the request.
  if (outcome === 'not-found') return action === 'send' ? MEMBER_GONE : REQUEST_GONE;
  return REFUSED[outcome] ?? ACTION_FAILED;
}
