import {
  ACTION_FAILED,
  ACTION_NEEDS_ACCOUNT,
  ALREADY_ASKED_YOU,
  LOOKUP_LIMIT,
  MEMBER_GONE,
  REQUEST_GONE,
  REQUEST_LIMIT,
} from '@/friends/kit/friends-words';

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

/** Whether the answer to a friend request means that it reached them. */
export function wasSent(outcome: string): boolean {
  return ['sent', 'already-sent', 'already-friends', 'accepted'].includes(outcome);
}

export function effectOf(action: FriendAction, outcome: string): Effect {
  const failure = outcome === 'needs-account' ? ACTION_NEEDS_ACCOUNT : ACTION_FAILED;
  return EFFECTS[action][outcome] ?? { says: failure };
}
