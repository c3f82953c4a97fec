/*
 * Shows one line about an event, such as "2 going · 1 like", with a toggle that unfolds its
 * comments and a link to the event. The numbers come from readEngagement, which is called through
 * useKeyedLoad for the event and through changeInTurn for the queue. Until a value is there, the
 * component renders nothing. Only the folding is state of its own, and unfolding reads nothing
 * more, since the comments came with the numbers.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { useAuth } from '@/auth/AuthProvider';
import { joined } from '@/business/kit/joined';
import { changeInTurn } from '@/common/changes-under-way';
import { counted } from '@/common/counted';
import { useIsShown } from '@/common/hooks/useIsShown';
import { useKeyedLoad } from '@/common/hooks/useKeyedLoad';
import { readSupabaseConfig } from '@/data/backend/backend-config';
import { readEngagement } from '@/data/business/event-engagement';
import { ButtonFrame } from '@/design/buttons/ButtonFrame';
import { Text } from '@/design/Text';
import { Spacing } from '@/design/tokens';

const MOST_COMMENTS = 20;

interface EventEngagementProps {
  /** Lines of one queue are read one after another: all at once would hold up the next page. */
  queue: string;
  eventId: string;
  onOpenEvent: (eventId: string) => void;
}

/** How people take to an event. It takes no room until all of it is known. */
export function EventEngagement({ queue, eventId, onOpenEvent }: EventEngagementProps) {
  const { getAccessToken } = useAuth();
  const isShown = useIsShown();
  const [unfolded, setUnfolded] = useState(false);
  // Without a config the key below is null. The read relies on that, for it uses config! without a
  // check.
  const config = readSupabaseConfig();
  const { value } = useKeyedLoad(
    {
      owner: getAccessToken,
      key: config ? eventId : null,
      // isShown is asked when the turn comes, not when the line joins the queue. A line may wait
      // behind many others, and if its page has gone by then it ends with null and costs no
      // request.
      read: () =>
        changeInTurn(`engagement ${queue}`, async () =>
          isShown() ? readEngagement(config!, eventId, getAccessToken) : null,
        ),
    },
    { newKey: 'clear' },
  );
  if (!value) return null;

  // going may be null and is then left out, while 0 still reads "0 going".
  const { going, likes, comments } = value;
  // Replies are dropped before the cut, so they don't use up the twenty places. The toggle counts
  // them all the same: one comment with two replies says "3 comments" and unfolds to one line.
  const topLevel = comments.filter(({ parentId }) => parentId === null).slice(0, MOST_COMMENTS);
  return (
    <View style={styles.row} testID={`event-engagement-${eventId}`}>
      <Text color="textMuted" type="meta">
        {joined([going !== null && `${going} going`, counted(likes, 'like')], ' · ')}
      </Text>
      <ButtonFrame
        aria-expanded={unfolded}
        hitSlop={8}
        onPress={() => setUnfolded(!unfolded)}
        style={styles.action}
        testID={`event-engagement-toggle-${eventId}`}
      >
        <Text color="accentText" type="label">
          {unfolded ? 'Hide comments' : counted(comments.length, 'comment')}
        </Text>
      </ButtonFrame>
      {unfolded ? (
        <View style={styles.comments}>
          {topLevel.map(({ id, body }) => (
            <Text key={id} type="meta">
              {body}
            </Text>
          ))}
          <ButtonFrame
            accessibilityRole="link"
            hitSlop={8}
            onPress={() => onOpenEvent(eventId)}
            style={styles.action}
            testID={`event-engagement-discussion-${eventId}`}
          >
            <Text color="accentText" type="label">
              {comments.length > 0 ? 'Open the discussion ›' : 'Start the discussion ›'}
            </Text>
          </ButtonFrame>
        </View>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    columnGap: Spacing.three,
    paddingHorizontal: Spacing.two,
  },
  action: { minHeight: 28, alignSelf: 'flex-start', justifyContent: 'center' },
  comments: { width: '100%', gap: Spacing.two, paddingTop: Spacing.two },
});
