/*
 * Signs two planned members in to one running backend and follows what each can see of the other
 * and do to them. The steps build on one another without a reset: strangers first, then a request,
 * then a block. The block has to come last, as it closes what the earlier steps read.
 */
import { createSupabaseFriendsRepository } from '@/data/members/friends-repository';
import { createSupabaseProfilePhotoRepository } from '@/data/members/profile-photo-repository';
import { accessTokenAt } from '@test/backend-token';

import { PROFILES } from '../../program/profiles';
import { type Backend, startBackend } from '../../server';

jest.mock('@/common/settings', () => ({}));
jest.mock('@/platform/crypto/secure-random', () => ({}));

let backend: Backend;
beforeAll(async () => {
  backend = await startBackend({ quiet: true });
});
afterAll(() => backend.stop());

/**
 * Joins both repositories and the member’s own profile in one object, so a test can act as the
 * member and read their memberRef from the same value.
 */
async function signIn({ email }: { email: string }) {
  const token = await accessTokenAt(backend.url, email);
  const config = { url: backend.url, anonKey: 'key' };
  const friends = createSupabaseFriendsRepository(config, async () => token);
  const photos = createSupabaseProfilePhotoRepository(config, async () => token);
  const own = await friends.readMyProfile();
  if (own.outcome !== 'found') throw new Error(own.outcome);
  return { ...friends, ...photos, ...own.profile };
}

test('a photo is its owner’s to change, and seen by those who see the profile', async () => {
  const [june, otis] = [await signIn(PROFILES.june), await signIn(PROFILES.otis)];
  // Asks for the photo’s source afresh each time, as Otis, so the answer reflects what he may see
  // at that moment.
  const seen = async () => {
    const { uri, headers } = (await otis.source(june.photo!))!;
    return (await fetch(uri, { headers })).ok;
  };
  expect(await otis.remove(june.photo!)).toBe(false);
  expect(await otis.setPhoto(june.photo!)).toEqual({ outcome: 'invalid' });
  expect(await seen()).toBe(true);
  expect(await otis.readMemberProfile(june.memberRef)).toMatchObject({ profile: { bio: null } });

  // Otis can’t be found until he asks.
  expect(await june.findMember('otis')).toEqual({ outcome: 'not-found' });
  await otis.sendFriendRequest(june.memberRef);
  expect(await june.findMember('otis')).toMatchObject({ member: { relation: 'incoming' } });

  await june.blockMember(otis.memberRef);
  expect(await seen()).toBe(false);
  expect(await otis.readLikedEvents(june.memberRef)).toMatchObject({ events: [] });
  // A blocked member gets the same answer as for somebody who doesn’t exist.
  expect(await otis.sendFriendRequest(june.memberRef)).toEqual({ outcome: 'not-found' });
});
