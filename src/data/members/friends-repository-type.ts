import { type OutcomeResult } from '@/data/backend/outcome-requests';
import { type ContributionRefusal } from '@/data/backend/refusals';
import {
  type BlockedMember,
  type FoundMember,
  type Friend,
  type FriendRequest,
  type LikedEvent,
  type MemberCard,
  type MemberView,
  type Profile,
} from '@/data/members/member-records';
import { type ProfileProblem, type ProfileTexts } from '@/data/members/member-text';

/**
 * What whoever reads waits for: changes of the member's friendships, of whom they have blocked, and
 * of their own profile.
 */
export const FRIENDS = 'friends';
export const BLOCKS = 'blocks';
export const PROFILE = 'profile';

/** Whether the backend takes the fuller profile of `saveNameProfile` yet. */
export type NameProfileStatus = 'open' | 'closed' | 'unknown';

export interface NameProfileFields extends ProfileTexts {
  discoverable: boolean;
  showsLikedEvents: boolean;
}

/** These words, or one of the two that every operation can end in. */
type Or<Word extends string = never> = OutcomeResult<Word | 'needs-account' | 'failed'>;

type Listed<Data> = OutcomeResult<'listed', Data> | Or;

type LookupRefusal = 'not-found' | 'profile-required' | 'limit';

export type MyProfileResult = OutcomeResult<'found', { profile: Profile }> | Or<'none'>;

export type ProfileSave<Saved = MemberCard> =
  | OutcomeResult<'saved', { profile: Saved }>
  | OutcomeResult<'invalid', { problem: ProfileProblem }>
  | Or<ContributionRefusal | 'handle-taken'>;

export type NameProfileSave = ProfileSave<Profile> | OutcomeResult<'not-open'>;

export type FindMemberResult = OutcomeResult<'found', { member: FoundMember }> | Or<LookupRefusal>;

export type MemberProfileResult =
  OutcomeResult<'found', { profile: MemberView }> | Or<LookupRefusal>;

/** Profiles and friendships, as the signed-in member sees them. Nothing here rejects. */
export interface FriendsRepository {
  readMyProfile(patienceMs?: number): Promise<MyProfileResult>;
  /** The older profile: a handle and one name. */
  saveMyProfile(handle: string, displayName: string): Promise<ProfileSave>;
  readNameProfileStatus(): Promise<NameProfileStatus>;
  saveNameProfile(fields: NameProfileFields): Promise<NameProfileSave>;
  findMember(handle: string): Promise<FindMemberResult>;
  readMemberProfile(memberRef: string): Promise<MemberProfileResult>;
  readLikedEvents(memberRef: string): Promise<Listed<{ events: LikedEvent[] }>>;
  /** "accepted" when they had asked first. */
  sendFriendRequest(
    memberRef: string,
  ): Promise<Or<'sent' | 'already-sent' | 'already-friends' | 'accepted' | 'self' | LookupRefusal>>;
  respondToFriendRequest(
    memberRef: string,
    accept: boolean,
  ): Promise<Or<'accepted' | 'declined' | 'not-found'>>;
  cancelFriendRequest(memberRef: string): Promise<Or<'cancelled' | 'not-found'>>;
  removeFriend(memberRef: string): Promise<Or<'removed' | 'not-found'>>;
  blockMember(memberRef: string): Promise<Or<'blocked' | 'self' | LookupRefusal>>;
  unblockMember(blockRef: string): Promise<Or<'unblocked' | 'not-found'>>;
  listFriends(): Promise<Listed<{ friends: Friend[] }>>;
  listFriendRequests(): Promise<Listed<{ requests: FriendRequest[] }>>;
  listBlockedMembers(): Promise<Listed<{ members: BlockedMember[] }>>;
}
