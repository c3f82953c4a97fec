/*
 * Lays out one thread: its top note, then its replies in an indented column, with a link for those
 * held back. It keeps no state of its own. Whether it is expanded or thanked comes from the
 * caller, and so does the drawing of each note.
 */
import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import {
  COMMUNITY_REPLY_THANKS,
  moreRepliesLabel,
} from '@/community/conversation/conversation-words';
import { type CommentThread } from '@/community/notes/threads';
import { type EventComment } from '@/data/community/event-comment';
import { TextLink } from '@/design/buttons/TextLink';
import { Text } from '@/design/Text';
import { Spacing } from '@/design/tokens';
import { useSaltmereColors } from '@/design/useSaltmereColors';

/**
 * Replies shown before the member asks for more.
 */
export const VISIBLE_REPLIES = 3;

interface ThreadBoxProps {
  thread: CommentThread;
  /** All its replies show. */
  expanded: boolean;
  /** It got the member’s last reply. */
  thanked: boolean;
  /**
   * Gets the id of the top note, which stands for the whole thread.
   */
  onExpand: (threadId: string) => void;
  renderNote: (comment: EventComment) => ReactNode;
}

export function ThreadBox({ thread, expanded, thanked, onExpand, renderNote }: ThreadBoxProps) {
  const colors = useSaltmereColors();
  const { top, replies } = thread;
  const visible = expanded ? replies : replies.slice(0, VISIBLE_REPLIES);
  // With five replies in a closed thread, three show and two are counted on the link. With three
  // or fewer, or when expanded, this is 0 and the link is left out.
  const hidden = replies.length - visible.length;
  // The replies go straight through map, so renderNote is also passed an index and the array and
  // must ignore them. It must put a key on what it returns, too.
  return (
    <View
      style={[styles.thread, { borderTopColor: colors.border }]}
      testID={`community-thread-${top.id}`}
    >
      {renderNote(top)}
      {replies.length > 0 && (
        <View
          style={[styles.replies, { borderLeftColor: colors.communityBorder }]}
          testID={`community-replies-${top.id}`}
        >
          {visible.map(renderNote)}
          {hidden > 0 && (
            <TextLink
              label={moreRepliesLabel(hidden)}
              onPress={() => onExpand(top.id)}
              testID={`community-more-replies-${top.id}`}
            />
          )}
        </View>
      )}
      {thanked && (
        <Text color="onAccentSurface" live testID="community-reply-thanks" type="meta">
          {COMMUNITY_REPLY_THANKS}
        </Text>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  thread: { gap: Spacing.one, paddingTop: Spacing.two, borderTopWidth: StyleSheet.hairlineWidth },
  replies: { marginLeft: 17, paddingLeft: 12, borderLeftWidth: 2 },
});
