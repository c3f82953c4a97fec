/*
 * Reads a member's liked events through useKeyedLoad and folds every other answer into an empty
 * list, so callers need only tell waiting from a list.
 */
import { useKeyedLoad } from '@/common/hooks/useKeyedLoad';
import { orFailed } from '@/common/or-failed';
import { type FriendsRepository } from '@/data/members/friends-repository-type';
import { type LikedEvent } from '@/data/members/member-records';

/** Null until the first answer. A failure reads as nothing liked. */
export function useLikedEvents(
  repository: Pick<FriendsRepository, 'readLikedEvents'>,
  memberRef: string | null,
  reloadKey: unknown,
): LikedEvent[] | null {
  const { value } = useKeyedLoad({
    owner: repository,
    key: memberRef,
    refresh: reloadKey,
    async read() {
      // The assertion holds only as long as no read starts while the key is null.
      const answer = await orFailed(repository.readLikedEvents(memberRef!));
      return answer.outcome === 'listed' ? answer.events : [];
    },
  });
  return value ?? null;
}
