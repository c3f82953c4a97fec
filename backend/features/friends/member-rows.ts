import { type MemberRelation } from '@/data/members/member-records';

import { type MemberCall, type State, type Table } from '../../feature';
import { raised } from '../../refusal';

export interface ProfileRow {
  member_id: string;
  member_ref: string;
  handle: string | null;
  display_name: string;
  first_name: string;
  last_name: string | null;
  /** False where first and last name were only split from the one name of the older form. */
  name_confirmed: boolean;
  nickname: string | null;
  bio: string | null;
  photo: string | null;
  discoverable: boolean;
  shows_liked_events: boolean;
}

/** A request, until it is accepted. */
export interface Friendship {
  asker_id: string;
  asked_id: string;
  created_at: string;
  accepted_at: string | null;
}

/** Keeps the names of the day it was made: the blocked member’s profile is closed from then on. */
export interface Block {
  block_ref: string;
  member_id: string;
  blocked_id: string;
  handle: string | null;
  display_name: string;
}

export const profiles: Table<ProfileRow> = {
  name: 'profiles',
  columns: {
    member_id: 'uuid',
    member_ref: 'text',
    handle: 'text',
    display_name: 'text',
    first_name: 'text',
    last_name: 'text',
    name_confirmed: 'boolean',
    nickname: 'text',
    bio: 'text',
    photo: 'text',
    discoverable: 'boolean',
    shows_liked_events: 'boolean',
  },
  key: ['member_id'],
};

export const friendships: Table<Friendship> = {
  name: 'friendships',
  columns: { asker_id: 'uuid', asked_id: 'uuid', created_at: 'time', accepted_at: 'time' },
  key: ['asker_id', 'asked_id'],
};

export const blocks: Table<Block> = {
  name: 'member_blocks',
  columns: { block_ref: 'text', member_id: 'uuid', blocked_id: 'uuid' },
  key: ['member_id', 'blocked_id'],
};

export function profileOf(state: State, memberId: string): ProfileRow | undefined {
  return state.rows(profiles).find(({ member_id }) => member_id === memberId);
}

export function profileByRef(state: State, memberRef: string): ProfileRow | undefined {
  return state.rows(profiles).find(({ member_ref }) => member_ref === memberRef);
}

export function needProfile(call: MemberCall): ProfileRow {
  const profile = profileOf(call, call.member.id);
  if (!profile) throw raised(409, 'profile-required');
  return profile;
}

export function friendshipOf(state: State, one: string, other: string): Friendship | undefined {
  return state
    .rows(friendships)
    .find(
      ({ asker_id, asked_id }) =>
        (asker_id === one && asked_id === other) || (asker_id === other && asked_id === one),
    );
}

/** How the other stands to the member. */
export function relationOf(state: State, memberId: string, otherId: string): MemberRelation {
  if (memberId === otherId) return 'self';
  const friendship = friendshipOf(state, memberId, otherId);
  if (!friendship) return 'none';
  if (friendship.accepted_at) return 'friend';
  return friendship.asker_id === memberId ? 'outgoing' : 'incoming';
}

/** Whichever of the two blocked the other. */
export function areBlocked(state: State, one: string, other: string): boolean {
  return state
    .rows(blocks)
    .some(
      ({ member_id, blocked_id }) =>
        (member_id === one && blocked_id === other) || (member_id === other && blocked_id === one),
    );
}

/** Friends see a profile, both sides of a request, and everybody when it may be found. */
export function seesProfile(call: MemberCall, other: ProfileRow): boolean {
  if (areBlocked(call, call.member.id, other.member_id)) return false;
  return other.discoverable || relationOf(call, call.member.id, other.member_id) !== 'none';
}

export function visibleProfile(call: MemberCall, memberRef: string): ProfileRow | undefined {
  const profile = profileByRef(call, memberRef);
  return profile && seesProfile(call, profile) ? profile : undefined;
}

/** What other members read in place of the real name. */
export function shownNameOf({ nickname, display_name }: ProfileRow): string {
  return nickname ?? display_name;
}

/** A member as every list shows them. */
export function cardOf({ member_ref, handle, display_name, nickname, photo }: ProfileRow) {
  return { member_ref, handle, display_name, nickname, photo };
}
