/*
 * Carries out profile and friendship operations as calls of database functions and turns their
 * answers into outcomes. Texts and refs are checked before anything is sent; then `call` takes a
 * reader for the body and a table of refusals. Changes of friendships and blocks are registered
 * under keys while they run, and the reads that depend on them wait for those keys, so that a list
 * doesn't show how things stood before a change still under way.
 */
import { readAfterChanges, rememberChange, waitForChange } from '@/common/changes-under-way';
import { type SupabaseConfig, whenConfigured } from '@/data/backend/backend-config';
import {
  type AccessTokenGetter,
  type HttpClient,
  platformHttp,
} from '@/data/backend/backend-request';
import {
  createOutcomeRequests,
  MEMBER_OUTCOMES,
  oneOfWords,
} from '@/data/backend/outcome-requests';
import { CONTRIBUTION_REFUSALS, type Refusal, type RefusalRule } from '@/data/backend/refusals';
import { everyRow, type Row } from '@/data/backend/row-fields';
import {
  BLOCKS,
  FRIENDS,
  type FriendsRepository,
  PROFILE,
  type ProfileSave,
} from '@/data/members/friends-repository-type';
import {
  toBlocked,
  toCard,
  toFoundMember,
  toFriend,
  toLikedEvent,
  toMemberView,
  toProfile,
  toRequest,
} from '@/data/members/member-records';
import { BLOCK_REF_PATTERN, isMemberRef } from '@/data/members/member-refs';
import {
  DAILY_LIMIT,
  NAME_PROFILE_NOT_OPEN,
  PROFILE_REQUIRED,
} from '@/data/members/member-refusals';
import {
  cleanAbout,
  cleanDisplayName,
  displayNameProblem,
  handleAsTyped,
  handleProblem,
  normalizeHandle,
  PROFILE_PROBLEMS,
  profileProblem,
} from '@/data/members/member-text';

const NOT_FOUND = { outcome: 'not-found' } as const;

/**
 * Has no message, so any 404 counts where this rule is listed.
 */
const GONE = { status: 404, word: 'not-found' } as const;
const LOOKUP_REFUSALS = [PROFILE_REQUIRED, DAILY_LIMIT];
/**
 * For asking or blocking a member. `GONE` belongs here and not in `LOOKUP_REFUSALS`, because a
 * lookup tells of nobody found by an empty list, and a 404 there is a failure.
 */
const APPROACH_REFUSALS = [
  { status: 400, message: 'self', word: 'self' },
  GONE,
  ...LOOKUP_REFUSALS,
] as const;
const SAVE_REFUSALS = [
  ...CONTRIBUTION_REFUSALS,
  { status: 409, message: 'handle-taken', word: 'handle-taken' },
] as const;

/** How a save of the profile is answered: with exactly one row, or with the problem of a text. */
function saving<Saved>(toSaved: (row: Row) => Saved | null) {
  type Answer = Extract<ProfileSave<Saved>, { outcome: 'saved' | 'invalid' }>;
  return {
    read(body: unknown): Answer | null {
      // An unreadable row makes `rows` null, so that case, no row and two rows all give null, and
      // the save counts as failed.
      const rows = everyRow(body, toSaved);
      return rows?.length === 1 ? { outcome: 'saved', profile: rows[0]! } : null;
    },
    readRefusal({ status, message }: Refusal): Answer | null {
      // Status and word must both fit: 400 with `nickname-reserved` is `invalid`. A taken handle
      // comes with 409 and is left to `SAVE_REFUSALS`.
      const problem = PROFILE_PROBLEMS.find((word) => word === message);
      return status === 400 && problem ? { outcome: 'invalid', problem } : null;
    },
  };
}

/**
 * One readable row is a find and an empty list is `not-found`. An unreadable row, or more than
 * one, gives null, which ends in `failed` and not in a claim that nobody is there.
 */
function readAtMostOne<Item, const Found>(
  body: unknown,
  toItem: (row: Row) => Item | null,
  found: (item: Item) => Found,
) {
  const rows = everyRow(body, toItem);
  if (!rows || rows.length > 1) return null;
  return rows[0] ? found(rows[0]) : NOT_FOUND;
}

export const createDefaultFriendsRepository = whenConfigured(createSupabaseFriendsRepository);

export function createSupabaseFriendsRepository(
  config: SupabaseConfig,
  getAccessToken: AccessTokenGetter,
  http: HttpClient = platformHttp,
): FriendsRepository {
  const { call } = createOutcomeRequests(config, getAccessToken, http, MEMBER_OUTCOMES);

  function list<Item, Data>(
    name: string,
    toItem: (row: Row) => Item | null,
    named: (items: Item[]) => Data,
    body = {},
  ) {
    return call(name, body, {
      read(answer) {
        // One unreadable row makes this null and fails the list. An empty array is truthy, so no
        // rows still end in `listed`.
        const items = everyRow(answer, toItem);
        return items && { outcome: 'listed' as const, ...named(items) };
      },
    });
  }

  // `typeof list` keeps the generic signature, so each caller gets its own item type. The blocked
  // list waits for FRIENDS too, which works because blocking and unblocking both register under
  // that key.
  const listFriendships: typeof list = (...asked) =>
    readAfterChanges(FRIENDS, () => list(...asked));

  // The shared path of changes addressed by a member ref. A ref of the wrong form is `not-found`
  // without a request, and `more` carries further parameters such as `accept`.
  async function act<const Done extends { outcome: string }, const Word extends string>(
    name: string,
    memberRef: string,
    read: (body: unknown) => Done | undefined,
    refusals: readonly RefusalRule<Word>[],
    more = {},
  ) {
    if (!isMemberRef(memberRef)) return NOT_FOUND;
    // The parameter kept its name from the time when members were addressed by handle.
    const body = { member_handle: memberRef, ...more };
    // Lists wait for FRIENDS, a profile only for its own ref and BLOCKS, so a request to one
    // member doesn't hold up the profile of another. Nothing is awaited between starting the call
    // and registering it, which leaves no gap for a read to slip through.
    return rememberChange([FRIENDS, memberRef], call(name, body, { read, refusals }));
  }

  return {
    async readMyProfile(patienceMs) {
      // `list` hands over an array, of which only the first profile is kept. With no rows it is
      // undefined, which becomes `none` below.
      const read = () => list('my_profile', toProfile, ([profile]) => ({ profile }));
      const answer = await readAfterChanges(PROFILE, read, patienceMs);
      if (answer.outcome !== 'listed') return answer;
      return answer.profile ? { outcome: 'found', profile: answer.profile } : { outcome: 'none' };
    },

    async saveMyProfile(handle, displayName) {
      // One problem is reported at a time, that of the handle first.
      const problem = handleProblem(handle) ?? displayNameProblem(displayName);
      if (problem) return { outcome: 'invalid', problem };
      // Not registered as a change here: `readMyProfile` waits only if the caller registers the
      // save under PROFILE.
      return call(
        'set_my_profile',
        { new_handle: handleAsTyped(handle), new_display_name: cleanDisplayName(displayName) },
        { ...saving(toCard), refusals: SAVE_REFUSALS },
      );
    },

    async readNameProfileStatus() {
      // A reader has to give an outcome, so the bare boolean is wrapped in one. Anything else, a
      // missing account included, ends in `unknown`.
      const read = (open: unknown) =>
        typeof open === 'boolean' ? ({ outcome: open ? 'open' : 'closed' } as const) : null;
      const { outcome } = await call('friends_c2_status', {}, { read });
      return outcome === 'open' || outcome === 'closed' ? outcome : 'unknown';
    },

    async saveNameProfile(fields) {
      const problem = profileProblem(fields);
      if (problem) return { outcome: 'invalid', problem };
      // Optional texts that are left out or blank after cleaning go as null, never as an empty
      // text. The first name has no such fallback.
      return call(
        'save_my_profile',
        {
          new_first_name: cleanDisplayName(fields.firstName),
          new_last_name: cleanDisplayName(fields.lastName ?? '') || null,
          new_nickname: cleanDisplayName(fields.nickname ?? '') || null,
          new_handle: handleAsTyped(fields.handle ?? '') || null,
          new_discoverable: fields.discoverable,
          new_bio: cleanAbout(fields.bio ?? '') || null,
          new_shows_liked_events: fields.showsLikedEvents,
        },
        { ...saving(toProfile), refusals: [NAME_PROFILE_NOT_OPEN, ...SAVE_REFUSALS] },
      );
    },

    async findMember(handle) {
      // A handle that breaks the rules is answered at once, without a request that could meet the
      // daily limit.
      if (handleProblem(handle)) return NOT_FOUND;
      const read = (body: unknown) =>
        readAtMostOne(body, toFoundMember, (member) => ({ outcome: 'found', member }));
      const body = { member_handle: normalizeHandle(handle) };
      return call('find_member', body, { read, refusals: LOOKUP_REFUSALS });
    },

    async readMemberProfile(member) {
      if (!isMemberRef(member)) return NOT_FOUND;
      const read = (body: unknown) =>
        readAtMostOne(body, toMemberView, (profile) => ({ outcome: 'found', profile }));
      // Looking at profiles is limited by the day: never a second time for what begins meanwhile.
      await Promise.all([waitForChange(member), waitForChange(BLOCKS)]);
      return call('member_profile', { member }, { read, refusals: LOOKUP_REFUSALS });
    },

    async readLikedEvents(member) {
      // The result type has no `not-found`, so a bad ref gives an empty list.
      if (!isMemberRef(member)) return { outcome: 'listed', events: [] };
      return list('member_liked_events', toLikedEvent, (events) => ({ events }), { member });
    },

    sendFriendRequest(memberRef) {
      // `not-found` may come as a word in a successful answer or as a 404, and both end alike. A
      // word not listed here, such as 'removed', ends in `failed`.
      const read = oneOfWords('sent', 'already-sent', 'already-friends', 'accepted', 'not-found');
      return act('send_friend_request', memberRef, read, APPROACH_REFUSALS);
    },

    respondToFriendRequest(memberRef, accept) {
      const read = oneOfWords('accepted', 'declined');
      return act('respond_friend_request', memberRef, read, [GONE], { accept });
    },

    cancelFriendRequest: (memberRef) =>
      act('cancel_friend_request', memberRef, oneOfWords('cancelled'), [GONE]),

    removeFriend: (memberRef) => act('remove_friend', memberRef, oneOfWords('removed'), [GONE]),

    // `act` registers this under FRIENDS and the ref; BLOCKS is added for profile reads, which
    // wait for that key whichever member they show.
    blockMember: (memberRef) =>
      rememberChange(
        BLOCKS,
        act('block_member', memberRef, oneOfWords('blocked', 'not-found'), APPROACH_REFUSALS),
      ),

    async unblockMember(blockRef) {
      if (!BLOCK_REF_PATTERN.test(blockRef)) return NOT_FOUND;
      const read = oneOfWords('unblocked');
      // Only a block ref is at hand, with no member ref to register under. BLOCKS makes profile
      // reads wait all the same, and FRIENDS does so for the lists.
      return rememberChange(
        [FRIENDS, BLOCKS],
        call('unblock_member', { block_ref: blockRef }, { read, refusals: [GONE] }),
      );
    },

    listFriends: () => listFriendships('my_friends', toFriend, (friends) => ({ friends })),
    listFriendRequests: () =>
      listFriendships('my_friend_requests', toRequest, (requests) => ({ requests })),
    listBlockedMembers: () =>
      listFriendships('my_blocked_members', toBlocked, (members) => ({ members })),
  };
}
