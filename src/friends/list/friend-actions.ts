import {
  ACTION_FAILED,
  ACTION_NEEDS_ACCOUNT,
  ALREADY_ASKED_YOU,
  LOOKUP_LIMIT,
  MEMBER_GONE,
  REQUEST_GONE,
  REQUEST_LIMIT,
} from '@/friends/kit/friends-words';
import { type Standing } from '@/friends/list/friends-lists';

export type FriendAction =
  'send' | 'accept' | 'decline' | 'cancel' | 'remove' | 'block' | 'unblock';

/** Of a member’s ref, or for "unblock" of the block’s. */
export function pendingKey(action: FriendAction, ref: string): string {
  return `${action}:${ref}`;
}

interface Effect {
  says?: string;
  /** The lists follow the profile. */
  reloads?: 'lists' | 'profile';
}

const DONE: Effect = { reloads: 'lists' };
const NO_PROFILE: Effect = { reloads: 'profile' };
const NO_MEMBER: Effect = { ...DONE, says: MEMBER_GONE };
const ANSWERED = { accepted: DONE, declined: DONE, 'not-found': { ...DONE, says: REQUEST_GONE } };

const EFFECTS: Record<FriendAction, Partial<Record<string, Effect>>> = {
  send: {
    sent: DONE,
    'already-sent': DONE,
    'already-friends': DONE,
    accepted: { ...DONE, says: ALREADY_ASKED_YOU },
    'not-found': NO_MEMBER,
    self: {},
    'profile-required': NO_PROFILE,
    limit: { says: REQUEST_LIMIT },
  },
  accept: ANSWERED,
  decline: ANSWERED,
  cancel: { cancelled: DONE, 'not-found': DONE },
  remove: { removed: DONE, 'not-found': DONE },
  block: {
    blocked: DONE,
    'not-found': NO_MEMBER,
    self: NO_MEMBER,
    'profile-required': NO_PROFILE,
    limit: { says: LOOKUP_LIMIT },
  },
  unblock: { unblocked: DONE, 'not-found': DONE },
};

/** Whether a member stands to me as an action wanted, though its answer may have been lost. */
export const IS_DONE = {
  send: (standing: Standing) => standing === 'outgoing' || standing === 'friend',
  accept: (standing: Standing) => standing === 'friend',
  decline: (standing: Standing) => standing !== 'incoming',
  cancel: (standing: Standing) => standing !== 'outgoing',
  remove: (standing: Standing) => standing !== 'friend',
};

/** Whether the answer to a friend request means that it reached them. */
export function wasSent(outcome: string): boolean {
  return ['sent', 'already-sent', 'already-friends', 'accepted'].includes(outcome);
}

export function effectOf(action: FriendAction, outcome: string): Effect {
  if (outcome === 'needs-account') return { says: ACTION_NEEDS_ACCOUNT };
  // The answer may have been lost, and the action done.
  return EFFECTS[action][outcome] ?? { ...DONE, says: ACTION_FAILED };
}
