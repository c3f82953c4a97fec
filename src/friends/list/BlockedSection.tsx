/*
 * Lists the blocked members with a button to unblock each, and tells how the last such action
 * ended. The tap guard is given the joined block refs, which change when a row comes or goes, so
 * that a second tap doesn't land on the row that moved up. While any action is pending all the
 * buttons are disabled, but only the one it belongs to looks busy.
 */
import { type BlockedMember } from '@/data/members/member-records';
import { PillButton } from '@/design/buttons/PillButton';
import { SecondTapGuard } from '@/design/buttons/SecondTapGuard';
import { Text } from '@/design/Text';
import { FriendsGroup } from '@/friends/kit/FriendsGroup';
import { FriendsNote } from '@/friends/kit/FriendsNote';
import { FriendsSection } from '@/friends/kit/FriendsSection';
import { MemberRow } from '@/friends/kit/MemberRow';
import { pendingKey } from '@/friends/list/friend-actions';
import { type FriendsState, noticeIn } from '@/friends/list/useFriends';

const ABOUT_BLOCKING =
  "They can't find you or ask to be friends, and they aren't told. Each shows the name and handle they had when you blocked them. Unblocking doesn't make you friends again.";

interface BlockedSectionProps {
  blocked: BlockedMember[];
  state: FriendsState;
}

export function BlockedSection({ blocked, state }: BlockedSectionProps) {
  // Made before the check for an empty list, because unblocking the last member removes the
  // section while its note must still be shown.
  const note = <FriendsNote testID="friends-blocked-note" text={noticeIn(state, 'blocked')} />;
  if (blocked.length === 0) return note;
  return (
    <FriendsSection testID="friends-blocked" title="Blocked">
      <Text color="textMuted" type="meta">
        {ABOUT_BLOCKING}
      </Text>
      <SecondTapGuard fromStart={false} since={blocked.map(({ blockRef }) => blockRef).join()}>
        <FriendsGroup>
          {blocked.map((member, index) => {
            // For test ids only. A missing or empty handle gives way to the block ref, which is
            // also the React key.
            const key = member.handle || member.blockRef;
            return (
              <MemberRow
                key={member.blockRef}
                actions={
                  <PillButton
                    accessibilityLabel={`Unblock ${member.displayName}`}
                    busy={state.pending === pendingKey('unblock', member.blockRef)}
                    disabled={state.pending !== null}
                    label="Unblock"
                    onPress={() => void state.unblock(member)}
                    testID={`blocked-unblock-${key}`}
                  />
                }
                first={index === 0}
                member={member}
                testID={`blocked-${key}`}
              />
            );
          })}
        </FriendsGroup>
      </SecondTapGuard>
      {note}
    </FriendsSection>
  );
}
