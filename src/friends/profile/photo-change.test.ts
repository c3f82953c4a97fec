/*
 * Checks what changePhoto reports and which stored files it removes, using fake repositories. The
 * cases turn on the answer of setPhoto. When that answer is lost, the profile is read again, and
 * the photo it names decides whether the old file, the new one or neither is removed.
 */
import { type MyProfileResult } from '@/data/members/friends-repository-type';
import { type PhotoSetting } from '@/data/members/profile-photo-repository';
import { ANA, fakeFriends, fakePhotos, photoOf } from '@test/fake-members';

import { changePhoto } from './photo-change';

/**
 * OLD is the photo that the profile starts with. NEW has to equal the path that the fake upload
 * gives, or the expected removals would not match.
 */
const [OLD, NEW] = [photoOf(ANA, '0'), photoOf(ANA, '1')];
const naming = (photo: string): MyProfileResult => ({
  outcome: 'found',
  profile: { ...ANA, photo },
});
const LOST = { outcome: 'failed' } as const;

// The columns are the name, the answer of setPhoto, the profile read afterwards (null where no
// read may happen), the outcome and the removed paths.
test.each<[string, PhotoSetting, MyProfileResult | null, string, string[]]>([
  ['is set', { outcome: 'saved', previous: OLD }, null, 'saved', [OLD]],
  ['is refused', { outcome: 'posting-restricted' }, null, 'refused', [NEW]],
  ['is invalid', { outcome: 'invalid' }, null, 'failed', [NEW]],
  ['was set, though the answer was lost', LOST, naming(NEW), 'saved', [OLD]],
  ['was not set, and the answer lost', LOST, naming(OLD), 'failed', [NEW]],
  ['may or may not have been set', LOST, LOST, 'failed', []],
])('a new photo that %s', async (_what, set, read, outcome, deleted) => {
  const [photos, friends] = [fakePhotos(), fakeFriends()];
  photos.setPhoto.mockResolvedValue(set);
  if (read) friends.readMyProfile.mockResolvedValue(read);
  const change = { kind: 'new', file: { uri: 'file:///photo' } } as const;

  const step = await changePhoto(photos, friends, { ...ANA, photo: OLD }, change);
  expect([step.outcome, photos.remove.mock.calls.flat()]).toEqual([outcome, deleted]);
  // A clear refusal such as 'invalid' settles the matter, so only a lost answer may cost another
  // read.
  expect(friends.readMyProfile).toHaveBeenCalledTimes(read ? 1 : 0);
});

test('a photo that is taken away is gone, even when its file stays behind', async () => {
  const photos = fakePhotos();
  photos.setPhoto.mockResolvedValue({ outcome: 'saved', previous: OLD });
  // The removal fails here, yet the result must still be 'saved', because changePhoto does not
  // wait for it.
  photos.remove.mockRejectedValue(new Error('lost'));
  const step = await changePhoto(photos, fakeFriends(), ANA, { kind: 'remove' });
  expect(step).toEqual({ outcome: 'saved', photo: null });
  // The path comes from previous in the answer, not from the profile passed in.
  expect(photos.remove).toHaveBeenCalledWith(OLD);
});

// With no new file in play, only the old one can go, and only once a read shows a profile without
// a photo.
test.each<[string, MyProfileResult, string, string[]]>([
  ['is gone', { outcome: 'found', profile: { ...ANA, photo: null } }, 'saved', [OLD]],
  ['is still there', naming(OLD), 'failed', []],
  ['may be there', LOST, 'failed', []],
])('a photo taken away without an answer %s', async (_what, read, outcome, deleted) => {
  const [photos, friends] = [fakePhotos(), fakeFriends()];
  photos.setPhoto.mockResolvedValue(LOST);
  friends.readMyProfile.mockResolvedValue(read);
  const step = await changePhoto(photos, friends, { ...ANA, photo: OLD }, { kind: 'remove' });
  expect([step.outcome, photos.remove.mock.calls.flat()]).toEqual([outcome, deleted]);
});
