/*
 * Shows in one pressable row how many friends the member has and how many requests wait for an
 * answer. readSummary asks for both lists side by side and boils them down to two counts, and
 * useKeyedLoad is given reloadToken so that a new value asks for them again. Until there is a
 * summary the row shows plain words in place of numbers.
 */
import { StyleSheet, View } from 'react-native';

import { counted } from '@/common/counted';
import { useKeyedLoad } from '@/common/hooks/useKeyedLoad';
import { type FriendsRepository } from '@/data/members/friends-repository-type';
import { ButtonFrame } from '@/design/buttons/ButtonFrame';
import { Chevron } from '@/design/parts/Chevron';
import { partStyles } from '@/design/parts/part-styles';
import { Text } from '@/design/Text';
import { Spacing } from '@/design/tokens';
import { FriendsGroup } from '@/friends/kit/FriendsGroup';

interface FriendsSummaryRowProps {
  repository: FriendsRepository;
  reloadToken: number;
  onPress?: () => void;
}

/** Rejects unless both lists came, so that the numbers read before stay. */
async function readSummary(repository: FriendsRepository) {
  const [friends, asked] = await Promise.all([
    repository.listFriends(),
    repository.listFriendRequests(),
  ]);
  if (friends.outcome !== 'listed' || asked.outcome !== 'listed') throw new Error('Not listed');
  // The request list holds more than one direction, and only incoming ones wait for this member:
  // two incoming and one outgoing give waiting 2.
  return {
    friends: friends.friends.length,
    waiting: asked.requests.filter(({ direction }) => direction === 'incoming').length,
  };
}

export function FriendsSummaryRow({ repository, reloadToken, onPress }: FriendsSummaryRowProps) {
  const { value: summary } = useKeyedLoad({
    owner: repository,
    key: 'summary',
    refresh: reloadToken,
    read: () => readSummary(repository),
  });

  // A waiting count of 0 is falsy, so the second line then shows the same invitation as before the
  // first read. Zero friends is still a summary and goes through counted, because the object is
  // tested there and not the number.
  return (
    <FriendsGroup>
      <ButtonFrame
        accessibilityHint="Opens Friends"
        accessibilityLabel={summary ? `Friends, ${summary.friends}` : 'Friends'}
        onPress={onPress}
        style={styles.row}
        testID="my-profile-friends"
      >
        <View style={styles.lines}>
          <Text style={partStyles.strong}>
            {summary ? counted(summary.friends, 'friend') : 'Friends'}
          </Text>
          <Text color="textMuted" type="meta">
            {summary?.waiting
              ? `${counted(summary.waiting, 'request')} waiting`
              : 'Find people and manage requests'}
          </Text>
        </View>
        <Chevron />
      </ButtonFrame>
    </FriendsGroup>
  );
}

/**
 * lines takes the spare width, which pushes the chevron to the far edge.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: Spacing.two, padding: Spacing.three },
  lines: { flex: 1, gap: Spacing.half },
});
