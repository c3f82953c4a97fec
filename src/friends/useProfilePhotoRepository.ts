import { useMemberRepository } from '@/auth/useMemberRepository';
import {
  createDefaultProfilePhotoRepository,
  type ProfilePhotoRepository,
} from '@/data/members/profile-photo-repository';

/** The one that is given, null too; else the signed-in member’s. Visitors see only initials. */
export function useProfilePhotoRepository(
  given?: ProfilePhotoRepository | null,
  create = createDefaultProfilePhotoRepository,
): ProfilePhotoRepository | null {
  const own = useMemberRepository(create) ?? null;
  return given === undefined ? own : given;
}
