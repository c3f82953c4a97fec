import { useKeyedLoad } from '@/common/hooks/useKeyedLoad';
import { type PhotoSource } from '@/data/backend/photo-source';
import { type ProfilePhotoRepository } from '@/data/members/profile-photo-repository';

/** The same object while the path stays: in the browser a new one is fetched again. */
export function usePhotoSource(
  photos: ProfilePhotoRepository | null,
  path: string | null | undefined,
): PhotoSource | null {
  const key = photos && path ? path : null;
  const read = () => photos!.source(path!);
  return useKeyedLoad({ owner: photos, key, read }, { newKey: 'clear' }).value ?? null;
}
