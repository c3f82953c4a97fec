import { useState } from 'react';

import { useKeyedLoad } from '@/common/hooks/useKeyedLoad';
import { useOneAtATime } from '@/common/hooks/useOneAtATime';
import {
  type FindMemberResult,
  type FriendsRepository,
} from '@/data/members/friends-repository-type';
import { type BlockedMember, type FoundMember } from '@/data/members/member-records';
import { normalizeHandle } from '@/data/members/member-text';
import { effectOf, type FriendAction, pendingKey, wasSent } from '@/friends/list/friend-actions';
import { type ListsView, readLists, type Standing, standingIn } from '@/friends/list/friends-lists';
import { orFailed } from '@/friends/or-failed';
import { type ProfileGate, useProfileGate } from '@/friends/useProfileGate';

/** Where on the Friends page a notice stands. */
export type NoticeArea = 'match' | 'requests' | 'friends' | 'blocked';

export interface FriendsNotice {
  area: NoticeArea;
  text: string;
}

export interface FriendsState {
  profile: ProfileGate;
  lists: ListsView;
  notice: FriendsNotice | null;
  /** The key of the one action that is under way. */
  pending: string | null;
  retry: () => void;
  findUsername: (text: string) => Promise<FindMemberResult>;
  /** Follows the lists, whatever a search found before. */
  relationTo: (member: FoundMember) => Standing;
  sendRequest: (memberRef: string) => Promise<void>;
  respond: (memberRef: string, accept: boolean, area: NoticeArea) => Promise<void>;
  cancel: (memberRef: string) => Promise<void>;
  remove: (memberRef: string) => Promise<void>;
  block: (memberRef: string) => Promise<void>;
  unblock: (blocked: BlockedMember) => Promise<void>;
}

export function noticeIn({ notice }: Pick<FriendsState, 'notice'>, area: NoticeArea) {
  return notice?.area === area ? notice.text : null;
}

/** One member’s side of friendship: mount it anew for the next. */
export function useFriends(repository: FriendsRepository, reloadToken: unknown): FriendsState {
  const profile = useProfileGate(repository, reloadToken);
  const lists = useKeyedLoad({
    owner: repository,
    key: profile.gate.state === 'found' ? 'lists' : null,
    refresh: reloadToken,
    read: () => readLists(repository),
  });
  const [notice, setNotice] = useState<FriendsNotice | null>(null);
  const [pending, setPending] = useState<string | null>(null);
  const [requested, setRequested] = useState<Record<string, boolean>>({});
  const acting = useOneAtATime();

  const noteRequest = (ref: string, stands: boolean) =>
    setRequested((before) => ({ ...before, [ref]: stands }));

  function reloadAll() {
    profile.reload();
    lists.reload();
  }

  async function run(
    action: FriendAction,
    ref: string,
    area: NoticeArea,
    ask: () => Promise<{ outcome: string }>,
  ) {
    await acting.run(async () => {
      setPending(pendingKey(action, ref));
      setNotice(null);
      const { outcome } = await orFailed(ask());
      setPending(null);

      const { says, reloads } = effectOf(action, outcome);
      if (says) setNotice({ area, text: says });
      if (reloads === 'profile') reloadAll();
      if (reloads === 'lists') lists.reload();
    });
  }

  const shown = lists.loading && lists.value?.state !== 'listed' ? undefined : lists.value;
  return {
    profile: profile.gate,
    lists: shown ?? { state: 'loading' },
    notice,
    pending,
    retry() {
      setNotice(null);
      reloadAll();
    },
    async findUsername(text) {
      const answer = await orFailed(repository.findMember(normalizeHandle(text)));
      if (answer.outcome === 'profile-required') reloadAll();
      return answer;
    },
    relationTo(member) {
      const listed = shown?.state === 'listed' ? shown.lists : null;
      const standing = listed ? standingIn(listed, member) : member.relation;
      if (standing !== 'none' || !requested[member.memberRef]) return standing;
      const isSending = pending === pendingKey('send', member.memberRef);
      // A new request is in the lists only once they have been read again.
      return isSending || lists.reloading || !listed ? 'outgoing' : standing;
    },
    sendRequest: (ref) =>
      run('send', ref, 'match', async () => {
        noteRequest(ref, true);
        const answer = await orFailed(repository.sendFriendRequest(ref));
        if (!wasSent(answer.outcome)) noteRequest(ref, false);
        return answer;
      }),
    respond: (ref, accept, area) =>
      run(accept ? 'accept' : 'decline', ref, area, () =>
        repository.respondToFriendRequest(ref, accept),
      ),
    cancel: (ref) =>
      run('cancel', ref, 'requests', async () => {
        const answer = await repository.cancelFriendRequest(ref);
        if (['cancelled', 'not-found'].includes(answer.outcome)) noteRequest(ref, false);
        return answer;
      }),
    remove: (ref) => run('remove', ref, 'friends', () => repository.removeFriend(ref)),
    block: (ref) => run('block', ref, 'friends', () => repository.blockMember(ref)),
    unblock: ({ blockRef }) =>
      run('unblock', blockRef, 'blocked', () => repository.unblockMember(blockRef)),
  };
}
