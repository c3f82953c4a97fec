import { useMemberRepository } from '@/auth/useMemberRepository';
import { createDefaultFriendsRepository } from '@/data/members/friends-repository';
import { type FriendsRepository } from '@/data/members/friends-repository-type';

/** The one that is given, null too; else the signed-in member’s. */
export function useFriendsRepository(given?: FriendsRepository | null): FriendsRepository | null {
  const own = useMemberRepository(createDefaultFriendsRepository) ?? null;
  return given === undefined ? own : given;
}
