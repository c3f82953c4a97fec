import { orFailed } from '@/common/or-failed';
import { type FriendsRepository } from '@/data/members/friends-repository-type';
import {
  type BlockedMember,
  type Friend,
  type FriendRequest,
  type MemberCard,
  type MemberRelation,
} from '@/data/members/member-records';
import { sameHandle } from '@/data/members/member-text';

export interface FriendsLists {
  friends: Friend[];
  incoming: FriendRequest[];
  outgoing: FriendRequest[];
  blocked: BlockedMember[];
}

export type ListsView =
  { state: 'listed'; lists: FriendsLists } | { state: 'loading' | 'needs-account' | 'failed' };

/** All or none, so that nobody stands in two of them. */
export async function readLists(repository: FriendsRepository): Promise<ListsView> {
  const answers = await Promise.all([
    orFailed(repository.listFriends()),
    orFailed(repository.listFriendRequests()),
    orFailed(repository.listBlockedMembers()),
  ]);
  if (answers.some(({ outcome }) => outcome === 'needs-account')) return { state: 'needs-account' };
  const [friends, asked, blocked] = answers;
  if (friends.outcome !== 'listed' || asked.outcome !== 'listed' || blocked.outcome !== 'listed') {
    return { state: 'failed' };
  }
  return {
    state: 'listed',
    lists: {
      friends: friends.friends,
      incoming: asked.requests.filter(({ direction }) => direction === 'incoming'),
      outgoing: asked.requests.filter(({ direction }) => direction === 'outgoing'),
      blocked: blocked.members,
    },
  };
}

/** How another member stands to me on the Friends page. */
export type Standing = MemberRelation | 'blocked';

export function standingIn(
  lists: FriendsLists,
  member: Pick<MemberCard, 'memberRef' | 'handle'>,
): Standing {
  const isIn = (list: MemberCard[]) => list.some((each) => each.memberRef === member.memberRef);
  if (isIn(lists.friends)) return 'friend';
  if (isIn(lists.outgoing)) return 'outgoing';
  if (isIn(lists.incoming)) return 'incoming';
  // A block tells only their names, and others may share the displayed one.
  const isBlocked = lists.blocked.some(({ handle }) => sameHandle(handle, member.handle));
  return isBlocked ? 'blocked' : 'none';
}

/** Whether a friend is blocked by now. Without a handle only their name can tell. */
export function isBlockedIn(lists: FriendsLists, member: MemberCard): boolean {
  const standing = standingIn(lists, member);
  if (standing !== 'none' || member.handle) return standing === 'blocked';
  return lists.blocked.some((each) => !each.handle && each.displayName === member.displayName);
}
