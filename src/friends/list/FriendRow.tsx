/*
 * Shows a friend with a button that opens or closes the options to remove or block them. The row
 * keeps no state: the parent says whether it is open and which action is pending, and the
 * callbacks report the presses back. The options and the about line share one place under the row,
 * so one replaces the other.
 */
import { StyleSheet, View } from 'react-native';

import { shownName } from '@/data/members/member-names';
import { type Friend } from '@/data/members/member-records';
import { PillButton } from '@/design/buttons/PillButton';
import { partStyles } from '@/design/parts/part-styles';
import { Text } from '@/design/Text';
import { useVeryLargeText } from '@/design/useLargeText';
import { memberKey } from '@/friends/kit/member-key';
import { type PhotoKit, ProfileRow } from '@/friends/kit/ProfileRow';
import { pendingKey } from '@/friends/list/friend-actions';

interface FriendRowProps {
  friend: Friend;
  /**
   * Left out or empty, it leaves no line under the row.
   */
  about?: string;
  first: boolean;
  /** Its options show, in the place of the about line. */
  open: boolean;
  /**
   * The key of the action under way, or null when there is none.
   */
  pending: string | null;
  kit: PhotoKit;
  onToggle: () => void;
  onRemove: () => void;
  onBlock: () => void;
}

export function FriendRow({
  friend,
  about,
  first,
  open,
  pending,
  kit,
  onToggle,
  onRemove,
  onBlock,
}: FriendRowProps) {
  // The same measure by which the row moves its actions to a line of their own. The options align
  // right only while the menu button still stands at the right.
  const stacked = useVeryLargeText();
  const key = memberKey(friend);
  const name = shownName(friend);
  const disabled = pending !== null;
  // Compared with this friend's own keys, so the menu button looks busy only in the row concerned,
  // while `disabled` holds for an action on anyone.
  const isLeaving =
    pending === pendingKey('remove', friend.memberRef) ||
    pending === pendingKey('block', friend.memberRef);

  const options = (
    <View
      style={[partStyles.buttonRow, !stacked && styles.options]}
      testID={`friend-options-${key}`}
    >
      <PillButton
        accessibilityLabel={`Remove ${name} as a friend`}
        disabled={disabled}
        label="Remove friend"
        onPress={onRemove}
        testID={`friend-remove-${key}`}
      />
      <PillButton
        accessibilityLabel={`Block ${name}`}
        disabled={disabled}
        label="Block"
        onPress={onBlock}
        testID={`friend-block-${key}`}
      />
    </View>
  );
  const aboutLine = about ? (
    <Text color="textMuted" testID={`friend-bio-${key}`} type="meta">
      {about}
    </Text>
  ) : null;

  return (
    <ProfileRow
      actions={
        <PillButton
          accessibilityLabel={open ? `Close options for ${name}` : `Options for ${name}`}
          busy={isLeaving}
          disabled={disabled}
          label={open ? 'Close' : 'More'}
          onPress={onToggle}
          testID={`friend-menu-${key}`}
        />
      }
      below={open ? options : aboutLine}
      first={first}
      kit={kit}
      member={friend}
      testID={`friend-${key}`}
    />
  );
}

const styles = StyleSheet.create({
  options: { justifyContent: 'flex-end' },
});
