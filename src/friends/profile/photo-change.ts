import { orFailed } from '@/common/or-failed';
import { type ProfilePhotoFile } from '@/common/profile-photo';
import { type FriendsRepository } from '@/data/members/friends-repository-type';
import { type Profile } from '@/data/members/member-records';
import { type ProfilePhotoRepository } from '@/data/members/profile-photo-repository';
import { readProfileNow } from '@/friends/useProfileGate';

/** A suggested photo, which nobody has chosen, takes no other's place. */
export type PhotoChange =
  | { kind: 'keep' }
  | { kind: 'remove' }
  | { kind: 'new'; file: ProfilePhotoFile; suggested?: boolean };

type PhotoFailure = 'failed' | 'refused' | 'unsupported' | 'too-large';

export type PhotoOutcome = 'kept' | 'saved' | PhotoFailure;

type PhotoStep = { outcome: 'saved'; photo: string | null } | { outcome: 'kept' | PhotoFailure };

type ProfileReader = Pick<FriendsRepository, 'readMyProfile'>;

const REFUSALS = ['not-open', 'terms-required', 'posting-restricted'];

/** Carries out the change for a profile that is saved, and tidies up the storage behind it. */
export async function changePhoto(
  photos: ProfilePhotoRepository | null,
  friends: ProfileReader,
  profile: Profile,
  change: PhotoChange,
): Promise<PhotoStep> {
  if (change.kind === 'keep') return { outcome: 'kept' };
  if (!photos) return { outcome: 'failed' };
  if (change.kind === 'new') {
    if (change.suggested && profile.photo) return { outcome: 'kept' };
    return replacePhoto(photos, friends, profile, change.file);
  }

  const set = await orFailed(photos.setPhoto(null));
  if (set.outcome !== 'saved') {
    // A lost answer may hide a success.
    const now = set.outcome === 'failed' && (await readProfileNow(friends));
    if (!now || now.outcome !== 'found' || now.profile.photo !== null) return { outcome: 'failed' };
  }
  discard(photos, set.outcome === 'saved' ? set.previous : profile.photo);
  return { outcome: 'saved', photo: null };
}

async function replacePhoto(
  photos: ProfilePhotoRepository,
  friends: ProfileReader,
  profile: Profile,
  file: ProfilePhotoFile,
): Promise<PhotoStep> {
  const upload = await orFailed(photos.upload(profile.memberRef, file));
  if (upload.outcome === 'needs-account') return { outcome: 'failed' };
  if (upload.outcome !== 'uploaded') return upload;
  const { path } = upload;

  const saved = (previous: string | null | undefined): PhotoStep => {
    if (previous !== path) discard(photos, previous);
    return { outcome: 'saved', photo: path };
  };

  const set = await orFailed(photos.setPhoto(path));
  if (set.outcome === 'saved') return saved(set.previous);
  if (set.outcome === 'failed') {
    // A lost answer may hide a success. A spare file does less harm than a profile without its own.
    const now = await readProfileNow(friends);
    if (now.outcome === 'found' && now.profile.photo === path) return saved(profile.photo);
    if (now.outcome !== 'found' && now.outcome !== 'none') return { outcome: 'failed' };
  }
  discard(photos, path);
  return { outcome: REFUSALS.includes(set.outcome) ? 'refused' : 'failed' };
}

/** Nobody waits for it, and a file that stays behind changes nothing for the member. */
function discard(photos: ProfilePhotoRepository, path: string | null | undefined): void {
  if (path) photos.remove(path).catch(() => {});
}
