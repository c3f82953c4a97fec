/*
 * Runs the sending of one Vaduvodu to friends: whether the list is open, who is being sent to, who
 * has been sent to and the latest notice. The friends are asked for under a key that is null while
 * the list is closed. A send goes through useOneAtATime and then either closes the list and
 * reports the Vaduvodu as overtaken, or sets a notice; a success is also kept by member and marked
 * on the phone.
 */
import { useState } from 'react';

import { useTellOnceClosed } from '@/auth/useTellOnceClosed';
import { useOneAtATime } from '@/common/hooks/useOneAtATime';
import { orFailed } from '@/common/or-failed';
import { type FriendsRepository } from '@/data/members/friends-repository-type';
import { type Friend } from '@/data/members/member-records';
import { type SharedVaduvodusRepository } from '@/data/vaduvodus/shared-vaduvodus-repository';
import { sendNotice } from '@/vaduvodu/sending/sending-words';
import { markVaduvoduShared } from '@/vaduvodu/sending/shared-marks';
import { useKeptAnswer } from '@/vaduvodu/useKeptAnswer';

export interface Sending {
  vaduvoduId: string;
  sharing: SharedVaduvodusRepository;
  friends: FriendsRepository;
  /** A change reads an open list again: friends may have been added on another page. */
  reloadToken?: number;
  /** The Vaduvodu itself can't be sent any more. */
  onOvertaken?: (word: 'expired' | 'unavailable') => void;
}

export function useSendToFriend(sending: Sending) {
  const { vaduvoduId, sharing, friends, reloadToken, onOvertaken } = sending;
  const [isOpen, setOpen] = useState(false);
  const [sendingTo, setSendingTo] = useState<string | null>(null);
  const [sent, setSent] = useState<readonly string[]>([]);
  const [notice, setNotice] = useState<{ says: string; hasFailed: boolean } | null>(null);
  const { run } = useOneAtATime();
  const tellOnceClosed = useTellOnceClosed();
  const { value, reloading, reload } = useKeptAnswer({
    owner: friends,
    key: isOpen ? 'friends' : null,
    refresh: reloadToken,
    read: () => friends.listFriends(),
  });

  async function send(friend: Friend) {
    setSendingTo(friend.memberRef);
    setNotice(null);
    const { outcome } = await orFailed(
      sharing.shareVaduvoduWithFriend(vaduvoduId, friend.memberRef),
    );
    setSendingTo(null);
    // These two concern the Vaduvodu and not the friend, so choosing someone else would not help:
    // the list closes without a notice and the caller gets the outcome.
    if (outcome === 'expired' || outcome === 'unavailable') {
      setOpen(false);
      onOvertaken?.(outcome);
      return;
    }
    const says = sendNotice(outcome, friend);
    // A repeat counts as a success: 'already-shared' adds the friend to sent and marks the
    // Vaduvodu just as 'shared' does.
    const hasFailed = outcome !== 'shared' && outcome !== 'already-shared';
    setNotice({ says, hasFailed });
    // The list on screen still shows someone who is no friend any more, so it is read again.
    if (outcome === 'not-a-friend') reload();
    if (hasFailed) return tellOnceClosed(says);
    setSent((before) => [...before, friend.memberRef]);
    void markVaduvoduShared(vaduvoduId);
  }

  return {
    isOpen,
    notice,
    sendingTo,
    sent,
    /** A good list stays while it is read again; a failure gives way to the spinner. */
    answer: reloading && value?.outcome !== 'listed' ? undefined : value,
    reload,
    open() {
      setNotice(null);
      setOpen(true);
    },
    close: () => setOpen(false),
    send: (friend: Friend) => run(() => send(friend)),
  };
}
