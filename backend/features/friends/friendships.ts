/*
 * Keeps the friendships and blocks between members. One row serves as request and friendship:
 * accepted_at is null while the request waits and holds a time once it is accepted, and declining,
 * cancelling or unfriending removes the row. Callers name others by ref while rows hold member
 * ids, so each change to a friendship first finds the other’s profile. Requests and acceptances
 * pass through ask and accept, which also notify the other side.
 */
import { type MemberRelation } from '@/data/members/member-records';

import { type Feature, forMembers, type MemberCall, type State } from '../../feature';
import { ids } from '../../ids';
import { FRIENDSHIPS, PROFILES } from '../../program/profiles';
import { raised } from '../../refusal';
import { notify } from '../notifications';
import {
  blocks,
  cardOf,
  type Friendship,
  friendshipOf,
  friendships,
  needProfile,
  profileByRef,
  profiles,
  relationOf,
  visibleProfile,
} from './member-rows';

/** In all of these functions it holds the other member’s ref. */
const OTHER = { member_handle: 'text' } as const;

/**
 * Thrown where something that must exist is missing. Sending a request and blocking return the
 * text not-found as an ordinary outcome instead.
 */
const notFound = () => raised(404, 'not-found');

/** Those who stand to the member in one of these ways, by name. */
function related(call: MemberCall, ...relations: MemberRelation[]) {
  // Callers ask only for friend, incoming and outgoing, which rest on a friendship row. A relation
  // without such a row would leave friendship undefined despite its type.
  const { id } = call.member;
  return call
    .rows(profiles)
    .map((profile) => ({ profile, relation: relationOf(call, id, profile.member_id) }))
    .filter(({ relation }) => relations.includes(relation))
    .map((each) => ({ ...each, friendship: friendshipOf(call, id, each.profile.member_id)! }))
    .sort((a, b) => a.profile.display_name.localeCompare(b.profile.display_name));
}

/**
 * The relation is part of the search, so a member can’t accept a request they sent themselves, or
 * cancel one that has been accepted.
 */
function needFriendship(call: MemberCall, memberRef: string, relation: MemberRelation) {
  const found = related(call, relation).find(({ profile }) => profile.member_ref === memberRef);
  if (!found) throw notFound();
  return found.friendship;
}

function refuseSelf(call: MemberCall, memberRef: string): void {
  if (needProfile(call).member_ref === memberRef) throw raised(400, 'self');
}

function ask(state: State, request: Friendship) {
  const { asker_id: from, asked_id: to, created_at } = request;
  state.rows(friendships).push(request);
  // A friendship seeded as already accepted is stored without a notification.
  if (request.accepted_at) return;
  // The time is taken from the request, so a seeded one is notified as of its own day and not of
  // the seeding.
  const deed = { to, from, what: `${from} ${created_at}`, at: new Date(created_at) };
  notify(state, deed, { kind: 'friend-request' });
}

function accept(state: State, request: Friendship) {
  // The roles turn round here: the one who asked is now the one to be told.
  const { asker_id: to, asked_id: from, created_at } = request;
  request.accepted_at = state.now().toISOString();
  notify(state, { to, from, what: `${from} ${created_at}` }, { kind: 'friend-accepted' });
  return 'accepted';
}

function end(state: State, friendship: Friendship | undefined): void {
  // Compares by identity, so it needs the stored row and not a copy. Given undefined, it removes
  // nothing.
  state.remove(friendships, (row) => row === friendship);
}

/** Ends whatever there was between the two. */
export function blockMember(call: MemberCall, blockedId: string, shownAs: string): void {
  const { id } = call.member;
  // Derived from both ids in order, so blocking the same member again gives the same ref, while a
  // block the other way has its own.
  const block_ref = ids.ref(`block ${id} ${blockedId}`);
  const profile = call.rows(profiles).find(({ member_id }) => member_id === blockedId);
  end(call, friendshipOf(call, id, blockedId));
  // An earlier block of the same member is replaced, which keeps one row for each pair and
  // refreshes the handle and name kept in it.
  call.remove(blocks, (row) => row.block_ref === block_ref);
  call.rows(blocks).push({
    block_ref,
    member_id: id,
    blocked_id: blockedId,
    handle: profile?.handle ?? null,
    display_name: shownAs,
  });
}

export const friends: Feature = {
  tables: [friendships, blocks],
  functions: {
    my_friends: forMembers({}, (_given, call) =>
      related(call, 'friend').map(({ profile, friendship }) => ({
        ...cardOf(profile),
        since: friendship.accepted_at,
      })),
    ),

    my_friend_bios: forMembers({}, (_given, call) =>
      related(call, 'friend').map(({ profile: { member_ref, bio } }) => ({ member_ref, bio })),
    ),

    my_friend_requests: forMembers({}, (_given, call) =>
      related(call, 'incoming', 'outgoing').map(({ profile, relation, friendship }) => ({
        ...cardOf(profile),
        direction: relation,
        created_at: friendship.created_at,
      })),
    ),

    my_blocked_members: forMembers({}, (_given, call) =>
      call
        .rows(blocks)
        .filter(({ member_id }) => member_id === call.member.id)
        .map(({ block_ref, handle, display_name }) => ({ block_ref, handle, display_name })),
    ),

    send_friend_request: forMembers(OTHER, ({ member_handle }, call) => {
      refuseSelf(call, member_handle);
      const other = visibleProfile(call, member_handle);
      if (!other) return 'not-found';
      const known = friendshipOf(call, call.member.id, other.member_id);
      if (known?.accepted_at) return 'already-friends';
      // If the other member has already asked, sending a request accepts theirs. Two members who
      // ask each other become friends, and no second row is made.
      if (known) return known.asker_id === call.member.id ? 'already-sent' : accept(call, known);
      ask(call, {
        asker_id: call.member.id,
        asked_id: other.member_id,
        created_at: call.now().toISOString(),
        accepted_at: null,
      });
      return 'sent';
    }),

    respond_friend_request: forMembers({ ...OTHER, accept: 'boolean' }, (given, call) => {
      const request = needFriendship(call, given.member_handle, 'incoming');
      if (given.accept) return accept(call, request);
      // Declining leaves no trace in the table, so a later request starts afresh.
      end(call, request);
      return 'declined';
    }),

    cancel_friend_request: forMembers(OTHER, ({ member_handle }, call) => {
      end(call, needFriendship(call, member_handle, 'outgoing'));
      return 'cancelled';
    }),

    remove_friend: forMembers(OTHER, ({ member_handle }, call) => {
      end(call, needFriendship(call, member_handle, 'friend'));
      return 'removed';
    }),

    block_member: forMembers(OTHER, ({ member_handle }, call) => {
      refuseSelf(call, member_handle);
      // Looked up by ref alone, without the visibleProfile test that sending a request has to
      // pass.
      const other = profileByRef(call, member_handle);
      if (!other) return 'not-found';
      blockMember(call, other.member_id, other.display_name);
      return 'blocked';
    }),

    unblock_member: forMembers({ block_ref: 'text' }, ({ block_ref }, call) => {
      const { id } = call.member;
      // The owner is part of the condition, so another member’s block_ref removes nothing and ends
      // in a 404.
      if (!call.remove(blocks, (row) => row.block_ref === block_ref && row.member_id === id)) {
        throw notFound();
      }
      return 'unblocked';
    }),
  },
  seed(state) {
    for (const { asker, asked, daysAgo, waits } of FRIENDSHIPS) {
      // Counted back from the state’s clock in whole days of 86,400,000 milliseconds, so 3 days
      // ago is 259,200,000 before now. A friendship that doesn’t wait is accepted at the same
      // moment it was asked for.
      const then = new Date(state.now().getTime() - daysAgo * 86_400_000).toISOString();
      ask(state, {
        asker_id: ids.member(PROFILES[asker].email),
        asked_id: ids.member(PROFILES[asked].email),
        created_at: then,
        accepted_at: waits ? null : then,
      });
    }
  },
};
