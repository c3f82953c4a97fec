/*
 * Shows one search result, with a button to add the member or a word for how the two already
 * stand. `relation` alone chooses between them, and the button goes only with `none`. The display
 * name appears as a second line when `matchedBy` says that the search matched it, which tells the
 * member why this row was found.
 */
import { matchedBy, shownName } from '@/data/members/member-names';
import { type FoundMember } from '@/data/members/member-records';
import { PillButton } from '@/design/buttons/PillButton';
import { Text } from '@/design/Text';
import { memberKey } from '@/friends/kit/member-key';
import { type PhotoKit, ProfileRow } from '@/friends/kit/ProfileRow';
import { pendingKey } from '@/friends/list/friend-actions';
import { type Standing } from '@/friends/list/friends-lists';

/**
 * Partial because `none` gets the button instead. Any other standing without an entry here would
 * leave the label empty.
 */
const RELATION_WORDS: Partial<Record<Standing, string>> = {
  friend: 'Friends',
  outgoing: 'Requested',
  incoming: 'Asked you',
  blocked: 'Blocked',
};

interface FoundMemberRowProps {
  member: FoundMember;
  /** The text that found them. */
  searched: string;
  /** As it stands now, which may be later than the search. */
  relation: Standing;
  /**
   * The key of the friend action under way, or null. Any action disables the button, but only this
   * member's own send makes it look busy: with a request to somebody else running, it is disabled
   * and not busy.
   */
  pending: string | null;
  kit?: PhotoKit;
  /**
   * Reached only from the button, so only while `relation` is `none`.
   */
  onAdd: () => void;
}

export function FoundMemberRow({
  member,
  searched,
  relation,
  pending,
  kit,
  onAdd,
}: FoundMemberRowProps) {
  // Part of each test ID in the row, which keeps the rows of one list apart.
  const key = memberKey(member);
  return (
    <ProfileRow
      actions={
        relation === 'none' ? (
          <PillButton
            accessibilityLabel={`Send ${shownName(member)} a friend request`}
            busy={pending === pendingKey('send', member.memberRef)}
            disabled={pending !== null}
            label="Add friend"
            onPress={onAdd}
            primary
            testID={`friends-result-add-${key}`}
          />
        ) : (
          <Text color="textMuted" testID={`friends-result-state-${key}`} type="label">
            {RELATION_WORDS[relation]}
          </Text>
        )
      }
      kit={kit}
      member={member}
      openTestID={`friends-result-open-${key}`}
      subtitle={
        matchedBy(member, searched) === 'name' ? (
          <Text color="textMuted" lines={1} testID={`friends-result-why-${key}`} type="meta">
            {member.displayName}
          </Text>
        ) : null
      }
      testID={`friends-result-${key}`}
    />
  );
}
