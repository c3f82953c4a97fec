/*
 * Lists friends, each with a row that opens to offer removing or blocking. Both choices go through
 * closeAndConfirm, which shuts the row and asks first; the state acts only from the callback given
 * to confirm. What came of it returns through the props: a new friends list, the pending key, and
 * a notice that also shows when no friends are left.
 */
import { useState } from 'react';

import { type Friend } from '@/data/members/member-records';
import { Text } from '@/design/Text';
import { blockMemberCopy, removeFriendCopy } from '@/friends/kit/friends-words';
import { FriendsGroup } from '@/friends/kit/FriendsGroup';
import { FriendsNote } from '@/friends/kit/FriendsNote';
import { FriendsSection } from '@/friends/kit/FriendsSection';
import { type PhotoKit } from '@/friends/kit/ProfileRow';
import { FriendRow } from '@/friends/list/FriendRow';
import { type FriendsState, noticeIn } from '@/friends/list/useFriends';
import { type Confirm } from '@/platform/dialogs/confirm-with-alert';

const NO_FRIENDS =
  'No friends yet. Find people above by name or username. Requests people send you show up on this page.';

interface YourFriendsSectionProps {
  friends: Friend[];
  bios: ReadonlyMap<string, string>;
  state: FriendsState;
  kit: PhotoKit;
  confirm: Confirm;
}

export function YourFriendsSection({
  friends,
  bios,
  state,
  kit,
  confirm,
}: YourFriendsSectionProps) {
  // One ref for the whole list keeps at most one row open: with m1 open, toggling m2 replaces it,
  // and toggling m2 again gives null. A ref whose friend has gone matches no row.
  const [openRef, setOpenRef] = useState<string | null>(null);
  // Closes before asking, so the row stays shut even if the answer is no.
  const closeAndConfirm: Confirm = (copy, action) => {
    setOpenRef(null);
    confirm(copy, action);
  };

  return (
    <FriendsSection testID="friends-list" title="Your friends">
      {friends.length === 0 ? (
        <Text color="textMuted" testID="friends-empty" type="body">
          {NO_FRIENDS}
        </Text>
      ) : (
        <FriendsGroup>
          {friends.map((friend, index) => {
            const ref = friend.memberRef;
            return (
              <FriendRow
                key={ref}
                about={bios.get(ref)}
                first={index === 0}
                friend={friend}
                kit={kit}
                onBlock={() => closeAndConfirm(blockMemberCopy(friend), () => state.block(friend))}
                onRemove={() => closeAndConfirm(removeFriendCopy(friend), () => state.remove(ref))}
                onToggle={() => setOpenRef(openRef === ref ? null : ref)}
                open={openRef === ref}
                pending={state.pending}
              />
            );
          })}
        </FriendsGroup>
      )}
      <FriendsNote testID="friends-list-note" text={noticeIn(state, 'friends')} />
    </FriendsSection>
  );
}
