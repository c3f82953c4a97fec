/*
 * Loads the member's own profile and derives the photo from it. The load belongs to the repository
 * and is refreshed by `reloadToken`; the photo hook gets undefined until a profile is there.
 */
import { useKeyedLoad } from '@/common/hooks/useKeyedLoad';
import { type PhotoSource } from '@/data/backend/photo-source';
import { type FriendsRepository } from '@/data/members/friends-repository-type';
import { type Profile } from '@/data/members/member-records';
import { type ProfilePhotoRepository } from '@/data/members/profile-photo-repository';
import { usePhotoSource } from '@/friends/usePhotoSource';

export interface AccountProfile {
  profile: Profile | null;
  photo: PhotoSource | null;
}

/** Rejects where nothing was learned, so that the profile read before stays. */
async function readProfile(friends: FriendsRepository): Promise<Profile | null> {
  const answer = await friends.readMyProfile();
  // `none` is a real answer and clears the profile, unlike the outcomes that throw.
  if (answer.outcome === 'found') return answer.profile;
  if (answer.outcome === 'none') return null;
  throw new Error(answer.outcome);
}

export function useAccountProfile(
  friends: FriendsRepository | null,
  photos: ProfilePhotoRepository | null,
  reloadToken: number,
): AccountProfile {
  const { value: profile = null } = useKeyedLoad({
    owner: friends,
    key: friends && 'profile',
    refresh: reloadToken,
    // The `!` rests on `key`, which is null whenever `friends` is.
    read: () => readProfile(friends!),
  });
  return { profile, photo: usePhotoSource(photos, profile?.photo) };
}
