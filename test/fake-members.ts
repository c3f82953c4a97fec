/*
 * Provides sample members and mocked repositories for friends, profile photos and discovery. Each
 * factory writes its default answers as plain functions, and `mocked` turns them into Jest mocks
 * that a test can override or inspect. The fakes remember nothing: saving, blocking or removing
 * leaves later answers as they were.
 */
import { type FriendDiscoveryRepository } from '@/data/members/friend-discovery-repository';
import { type FriendsRepository } from '@/data/members/friends-repository-type';
import { type MemberCard, type Profile } from '@/data/members/member-records';
import { type ProfilePhotoRepository } from '@/data/members/profile-photo-repository';

export const ANA: Profile = {
  memberRef: 'a'.repeat(32),
  handle: 'ana',
  displayName: 'Ana Reyes',
  firstName: 'Ana',
  lastName: 'Reyes',
  nameConfirmed: true,
  discoverable: true,
};
export const BO: MemberCard = { memberRef: 'b'.repeat(32), handle: 'bob', displayName: 'Bo Kerr' };
export const CY: MemberCard = { memberRef: 'c'.repeat(32), handle: 'cyd', displayName: 'Cy Kerr' };

/**
 * For example, `photoOf(ANA, '1')` is 32 times "a", a slash and 32 times "1". Another digit gives
 * the same member a different photo.
 */
export const photoOf = ({ memberRef }: MemberCard, digit = '0') =>
  `${memberRef}/${digit.repeat(32)}`;

/**
 * Wraps each function in `jest.fn` and keeps it as the default behaviour. `Object.entries` sees
 * only an object's own properties, so this needs a plain object and would miss the methods of a
 * class instance.
 */
function mocked<Repository extends object>(repository: Repository) {
  const entries = Object.entries(repository).map(([name, run]) => [name, jest.fn(run)]);
  return Object.fromEntries(entries) as jest.Mocked<Repository>;
}

/** Of a member who knows nobody, and whose every action succeeds. */
export function fakeFriends(profile: Profile | null = ANA) {
  return mocked<FriendsRepository>({
    // The given profile shapes this answer alone; passing null makes a member who has no profile
    // yet. Both saves below answer with `ANA`, whatever was sent.
    readMyProfile: async () => (profile ? { outcome: 'found', profile } : { outcome: 'none' }),
    saveMyProfile: async () => ({ outcome: 'saved', profile: ANA }),
    readNameProfileStatus: async () => 'open',
    saveNameProfile: async () => ({ outcome: 'saved', profile: ANA }),
    findMember: async () => ({ outcome: 'not-found' }),
    readMemberProfile: async () => ({ outcome: 'not-found' }),
    readLikedEvents: async () => ({ outcome: 'listed', events: [] }),
    sendFriendRequest: async () => ({ outcome: 'sent' }),
    // Echoes the choice, so that a test can tell accepting from declining by the outcome.
    respondToFriendRequest: async (_, accept) => ({ outcome: accept ? 'accepted' : 'declined' }),
    cancelFriendRequest: async () => ({ outcome: 'cancelled' }),
    removeFriend: async () => ({ outcome: 'removed' }),
    blockMember: async () => ({ outcome: 'blocked' }),
    unblockMember: async () => ({ outcome: 'unblocked' }),
    listFriends: async () => ({ outcome: 'listed', friends: [] }),
    listFriendRequests: async () => ({ outcome: 'listed', requests: [] }),
    listBlockedMembers: async () => ({ outcome: 'listed', members: [] }),
  });
}

/** A photo’s address is its path. */
export function fakePhotos() {
  return mocked<ProfilePhotoRepository>({
    // The digit "1" sets the uploaded photo apart from `photoOf(ANA)`, which uses "0".
    upload: async () => ({ outcome: 'uploaded', path: photoOf(ANA, '1') }),
    setPhoto: async () => ({ outcome: 'saved', previous: null }),
    remove: async () => true,
    source: async (uri) => ({ uri }),
  });
}

export function fakeDiscovery() {
  // Made anew for each fake, so that a test which alters the options does not affect another fake.
  const options = { bio: null, discoverable: false, open: true };
  return mocked<FriendDiscoveryRepository>({
    readOptions: async () => ({ outcome: 'found', options }),
    saveOptions: async () => ({ outcome: 'saved' }),
    searchMembers: async () => ({ outcome: 'found', members: [] }),
    friendBios: async () => new Map(),
  });
}
