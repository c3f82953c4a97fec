/*
 * Lets a member send a saved Vaduvodu to a friend from a panel that opens in place.
 * useSendToFriend holds the state, SendPanel draws either the opening button or the picker from
 * it, and FriendList turns the friends answer into a loading sign, a problem, an empty message or
 * rows. The notice is drawn outside the picker, so the result of a send can still be read after
 * Done.
 */
import { StyleSheet, View } from 'react-native';

import { Button } from '@/design/buttons/Button';
import { PillButton } from '@/design/buttons/PillButton';
import { Loading } from '@/design/Loading';
import { partStyles } from '@/design/parts/part-styles';
import { useNewsInSight } from '@/design/scrolling/NewsInSight';
import { icon } from '@/design/symbol-names';
import { Text } from '@/design/Text';
import { Spacing } from '@/design/tokens';
import { FriendsGroup } from '@/friends/kit/FriendsGroup';
import { memberKey } from '@/friends/kit/member-key';
import { MemberRow } from '@/friends/kit/MemberRow';
import { PageMessage } from '@/friends/kit/PageMessage';
import { StateTag } from '@/friends/kit/StateTag';
import { LoadProblem } from '@/vaduvodu/LoadProblem';
import {
  SEND_FRIENDS_FAILED,
  SEND_FRIENDS_NEEDS_ACCOUNT,
  SEND_NO_FRIENDS,
  SEND_TO_FRIEND,
  SEND_TO_FRIEND_NOTE,
} from '@/vaduvodu/sending/sending-words';
import { type Sending, useSendToFriend } from '@/vaduvodu/sending/useSendToFriend';

const FRIENDS_ICON = icon('person.2', 'group');

/**
 * Adds the way to Friends to what the hook takes. SendPanel splits it off again and passes the
 * rest to useSendToFriend.
 */
interface SendToFriendProps extends Sending {
  onOpenFriends?: () => void;
}

/** Puts a saved Vaduvodu on a friend's Shared with me list. */
export function SendToFriend(props: SendToFriendProps) {
  // Another vaduvoduId mounts a new panel, so one Vaduvodu's open picker and sent tags don't carry
  // over to the next.
  return <SendPanel key={props.vaduvoduId} {...props} />;
}

function SendPanel({ onOpenFriends, ...sending }: SendToFriendProps) {
  const panel = useSendToFriend(sending);
  const { notice } = panel;
  // A friend who was sent it is marked in the list.
  const noticeRef = useNewsInSight(notice?.hasFailed ? notice.says : null);
  return (
    <View style={partStyles.stack} testID="send-to-friend">
      {panel.isOpen ? null : (
        <Button
          accessibilityHint="Shows your friends, to send this Vaduvodu to one of them"
          icon={FRIENDS_ICON}
          label={SEND_TO_FRIEND}
          onPress={panel.open}
          size="large"
          testID="send-to-friend-open"
          variant="secondary"
        />
      )}
      {notice ? (
        <Text live ref={noticeRef} testID="send-to-friend-notice" type="body">
          {notice.says}
        </Text>
      ) : null}
      {panel.isOpen ? (
        <View style={partStyles.stack} testID="send-to-friend-picker">
          <View style={styles.heading}>
            <Text accessibilityRole="header" style={styles.title} type="heading">
              {SEND_TO_FRIEND}
            </Text>
            <Button
              accessibilityLabel="Done sending"
              hitSlop={Spacing.three}
              label="Done"
              onPress={panel.close}
              size="large"
              testID="send-to-friend-close"
              variant="text"
            />
          </View>
          <Text color="textMuted" type="meta">
            {SEND_TO_FRIEND_NOTE}
          </Text>
          <FriendList onOpenFriends={onOpenFriends} panel={panel} />
        </View>
      ) : null}
    </View>
  );
}

/**
 * The panel's type is taken from the hook, so a change in what that returns is checked here as
 * well.
 */
interface FriendListProps {
  panel: ReturnType<typeof useSendToFriend>;
  onOpenFriends?: () => void;
}

/**
 * The checks run from no answer to a full list, and their order matters: friends can be read only
 * once the outcome is known to be "listed".
 */
function FriendList({ panel, onOpenFriends }: FriendListProps) {
  const { answer, sendingTo, sent } = panel;
  if (!answer) return <Loading testID="send-to-friend-loading" />;
  // Every other outcome goes to LoadProblem, whose retry reloads the list through the panel.
  if (answer.outcome !== 'listed') {
    return (
      <LoadProblem
        failed={SEND_FRIENDS_FAILED}
        name="send-to-friend"
        needsAccount={SEND_FRIENDS_NEEDS_ACCOUNT}
        onRetry={panel.reload}
        outcome={answer.outcome}
      />
    );
  }
  // A list that was read but is empty is not a problem to retry. It gets a message, with a button
  // to Friends only if the caller passed onOpenFriends.
  if (answer.friends.length === 0) {
    const testID = 'send-to-friend-open-friends';
    return (
      <PageMessage
        action={onOpenFriends && { label: 'Open Friends', onPress: onOpenFriends, testID }}
        testID="send-to-friend-empty"
        text={SEND_NO_FRIENDS}
      />
    );
  }
  // sendingTo is one friend's memberRef or null. While it is Bo's, his button shows as busy and
  // the Send button on every other row is disabled too, which keeps sends from overlapping. A
  // friend in sent gets a tag in place of the button, and so can't be sent it twice from this
  // list. Rows are matched by memberRef, while memberKey only names the test ids, as in
  // "send-to-friend-send-bob".
  return (
    <FriendsGroup testID="send-to-friend-list">
      {answer.friends.map((friend, place) => (
        <MemberRow
          actions={
            sent.includes(friend.memberRef) ? (
              <StateTag label="Sent" testID={`send-to-friend-sent-${memberKey(friend)}`} />
            ) : (
              <PillButton
                accessibilityLabel={`Send to ${friend.displayName}`}
                busy={sendingTo === friend.memberRef}
                disabled={sendingTo !== null}
                label="Send"
                onPress={() => panel.send(friend)}
                primary
                testID={`send-to-friend-send-${memberKey(friend)}`}
              />
            )
          }
          first={place === 0}
          key={friend.memberRef}
          member={friend}
          testID={`send-to-friend-${memberKey(friend)}`}
        />
      ))}
    </FriendsGroup>
  );
}

/**
 * The title's flex takes up the free width, which pushes Done to the end of the heading row.
 */
const styles = StyleSheet.create({
  heading: { flexDirection: 'row', alignItems: 'center', gap: Spacing.two },
  title: { flex: 1 },
});
