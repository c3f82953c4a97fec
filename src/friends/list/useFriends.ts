/*
 * Holds one member's side of the Friends page: the profile gate, the lists read behind it, and the
 * actions that change them. An action goes through run, which marks it pending, asks the
 * repository, turns the outcome into words and a reload through effectOf, and leaves the lists to
 * show the result; no list is edited in place. A failure is kept with a check, isMadeIn, so that
 * later lists can prove the action done after all. Requests just sent are also noted in requested,
 * which bridges the time until the lists hold them.
 */
import { useState } from 'react';

import { useTellOnceClosed } from '@/auth/useTellOnceClosed';
import { type FailedChange, failureToSay } from '@/common/failed-change';
import { useKeyedLoad } from '@/common/hooks/useKeyedLoad';
import { useOneAtATime } from '@/common/hooks/useOneAtATime';
import { orFailed } from '@/common/or-failed';
import {
  type FindMemberResult,
  type FriendsRepository,
} from '@/data/members/friends-repository-type';
import { type BlockedMember, type FoundMember, type Friend } from '@/data/members/member-records';
import { normalizeHandle } from '@/data/members/member-text';
import { ACTION_FAILED } from '@/friends/kit/friends-words';
import {
  effectOf,
  type FriendAction,
  IS_DONE,
  pendingKey,
  wasSent,
} from '@/friends/list/friend-actions';
import {
  type FriendsLists,
  isBlockedIn,
  type ListsView,
  readLists,
  type Standing,
  standingIn,
} from '@/friends/list/friends-lists';
import { type ProfileGate, readAnyProfile, useProfileGate } from '@/friends/useProfileGate';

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
  /** The key of the one action that is under way, until the lists tell what came of it. */
  pending: string | null;
  retry: () => void;
  findUsername: (text: string) => Promise<FindMemberResult>;
  /** Follows the lists, whatever a search found before. */
  relationTo: (member: FoundMember) => Standing;
  /** What a search found may be newer than the lists. */
  compare: (found: FoundMember[]) => void;
  sendRequest: (memberRef: string) => Promise<void>;
  respond: (memberRef: string, accept: boolean, area: NoticeArea) => Promise<void>;
  cancel: (memberRef: string) => Promise<void>;
  remove: (memberRef: string) => Promise<void>;
  block: (friend: Friend) => Promise<void>;
  unblock: (blocked: BlockedMember) => Promise<void>;
}

export function noticeIn({ notice }: Pick<FriendsState, 'notice'>, area: NoticeArea) {
  return notice?.area === area ? notice.text : null;
}

/** Whether the lists show an action done, though it was said to have failed. */
const shows = (action: keyof typeof IS_DONE, memberRef: string) => (lists: FriendsLists) =>
  IS_DONE[action](standingIn(lists, { memberRef, handle: null }));

/** One member’s side of friendship: mount it anew for the next. */
export function useFriends(repository: FriendsRepository, reloadToken: unknown): FriendsState {
  const profile = useProfileGate(repository, reloadToken, readAnyProfile);
  const tellOnceClosed = useTellOnceClosed();
  const [said, setSaid] = useState<(FailedChange<FriendsLists> & { area: NoticeArea }) | null>(
    null,
  );
  const lists = useKeyedLoad({
    owner: repository,
    key: profile.gate.state === 'found' ? 'lists' : null,
    refresh: reloadToken,
    async read() {
      const view = await readLists(repository);
      // What is said of a failed action stands among the lists, so it keeps those from before.
      const hasFailed = said?.isMadeIn && failureToSay(said, null) !== null;
      if (view.state === 'failed' && hasFailed)
        throw new Error('The lists could not be read again.');
      return view;
    },
  });
  /** The last action. */
  const [action, setAction] = useState<{ key: string; isAnswered: boolean } | null>(null);
  const [requested, setRequested] = useState<Record<string, boolean>>({});
  const acting = useOneAtATime();

  const noteRequest = (ref: string, stands: boolean) =>
    setRequested((before) => ({ ...before, [ref]: stands }));

  function reloadAll() {
    profile.reload();
    lists.reload();
  }

  async function run(
    name: FriendAction,
    ref: string,
    area: NoticeArea,
    ask: () => Promise<{ outcome: string }>,
    isMadeIn: (lists: FriendsLists) => boolean,
  ) {
    await acting.run(async () => {
      const key = pendingKey(name, ref);
      setAction({ key, isAnswered: false });
      setSaid(null);
      const { outcome } = await orFailed(ask());
      setAction({ key, isAnswered: true });

      const { says, reloads } = effectOf(name, outcome);
      const hasFailed = says === ACTION_FAILED;
      // Only ACTION_FAILED leaves it open whether the change arrived, so only that notice carries
      // isMadeIn. A reached limit, say, is a definite answer that needs no such check.
      if (says) setSaid({ area, says, ...(hasFailed && { isMadeIn }) });
      // A send answered 'accepted' found that they had asked already, so its words are good news
      // and go to the notice alone.
      if (says && outcome !== 'accepted') {
        // The callback gives true only when a failed action is found made in freshly read lists; a
        // definite refusal, or lists that cannot be read, give false.
        tellOnceClosed(says, async () => {
          const now = hasFailed && (await readLists(repository));
          return now && now.state === 'listed' && isMadeIn(now.lists);
        });
      }
      if (reloads === 'profile') reloadAll();
      if (reloads === 'lists') lists.reload();
    });
  }

  // While loading, an earlier view stays only if it is listed. A retry after 'failed' therefore
  // shows 'loading', but a reload after an action leaves the lists on the page.
  const shown = lists.loading && lists.value?.state !== 'listed' ? undefined : lists.value;
  const listed = shown?.state === 'listed' ? shown.lists : null;
  const text = failureToSay(said, listed);
  // An answered action stays pending while the lists reload, so its button does not come free over
  // old rows. Declining m1 gives 'decline:m1' during the request and the reload, then null. An
  // outcome without a reload, such as a limit, ends it with the answer.
  const pending = action && (!action.isAnswered || lists.reloading) ? action.key : null;
  return {
    profile: profile.gate,
    lists: shown ?? { state: lists.failed ? 'failed' : 'loading' },
    notice: said && text ? { area: said.area, text } : null,
    pending,
    retry() {
      setSaid(null);
      setAction(null);
      reloadAll();
    },
    async findUsername(username) {
      const answer = await orFailed(repository.findMember(normalizeHandle(username)));
      if (answer.outcome === 'profile-required') reloadAll();
      return answer;
    },
    relationTo(member) {
      // Say the lists have 'none' for m1. sendRequest notes it, so it reads 'outgoing' while
      // 'send:m1' is pending and while the lists reload; then their own answer counts, even if it
      // is still 'none'. Any other standing wins over the note at once.
      const standing = listed ? standingIn(listed, member) : member.relation;
      if (standing !== 'none' || !requested[member.memberRef]) return standing;
      const isSending = pending === pendingKey('send', member.memberRef);
      // A new request is in the lists only once they have been read again.
      return isSending || lists.reloading || !listed ? 'outgoing' : standing;
    },
    compare(found) {
      if (!listed) return;
      if (found.every((member) => standingIn(listed, member) === member.relation)) return;
      // An answered action would count as pending again during this reload and disable the buttons
      // without cause. One not yet answered is kept.
      setAction((last) => (last?.isAnswered ? null : last));
      lists.reload();
    },
    sendRequest: (ref) =>
      run(
        'send',
        ref,
        'match',
        async () => {
          noteRequest(ref, true);
          // Caught here although run does so too: a rejection would otherwise skip the next line
          // and leave the request noted as sent.
          const answer = await orFailed(repository.sendFriendRequest(ref));
          if (!wasSent(answer.outcome)) noteRequest(ref, false);
          return answer;
        },
        shows('send', ref),
      ),
    respond(ref, accept, area) {
      const name = accept ? 'accept' : 'decline';
      const ask = () => repository.respondToFriendRequest(ref, accept);
      return run(name, ref, area, ask, shows(name, ref));
    },
    cancel: (ref) =>
      run(
        'cancel',
        ref,
        'requests',
        async () => {
          const answer = await repository.cancelFriendRequest(ref);
          // 'not-found' counts too, as no request is left. A note still true would let relationTo
          // say 'outgoing' again during later reloads.
          if (['cancelled', 'not-found'].includes(answer.outcome)) noteRequest(ref, false);
          return answer;
        },
        shows('cancel', ref),
      ),
    remove: (ref) =>
      run('remove', ref, 'friends', () => repository.removeFriend(ref), shows('remove', ref)),
    // IS_DONE has no entry for a block, so the check is isBlockedIn, which can also tell for a
    // friend without a handle.
    block: (friend) =>
      run(
        'block',
        friend.memberRef,
        'friends',
        () => repository.blockMember(friend.memberRef),
        (now) => isBlockedIn(now, friend),
      ),
    unblock: ({ blockRef }) =>
      run(
        'unblock',
        blockRef,
        'blocked',
        () => repository.unblockMember(blockRef),
        ({ blocked }) => !blocked.some((each) => each.blockRef === blockRef),
      ),
  };
}
