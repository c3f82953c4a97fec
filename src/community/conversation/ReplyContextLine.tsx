/*
 * Shows above a reply whom it answers and, when the parent's words are known, a one-line quote of
 * them. With a quote the whole block is a button that asks the page to show the parent; without
 * one it is plain text.
 */
import { StyleSheet, View } from 'react-native';

import { COMMUNITY_ICONS } from '@/community/community-icons';
import {
  quotedLine,
  REPLY_QUOTE_HINT,
  replyQuoteLabel,
} from '@/community/conversation/conversation-words';
import { replyingToLabel } from '@/community/notes/notes-words';
import { ButtonFrame } from '@/design/buttons/ButtonFrame';
import { SymbolIcon } from '@/design/Symbol';
import { Text } from '@/design/Text';
import { Spacing } from '@/design/tokens';
import { useSaltmereColors } from '@/design/useSaltmereColors';

interface ReplyContextLineProps {
  /** Of the reply. */
  id: string;
  /**
   * Used for the visible line and for the button's spoken label.
   */
  who: string;
  quote?: string | null;
  onShowParent: () => void;
}

/** Replies of every depth stand in one list: this says which of them a reply answers. */
export function ReplyContextLine({ id, who, quote, onShowParent }: ReplyContextLineProps) {
  const colors = useSaltmereColors();
  // Built once and used in both forms, so the name line looks the same and keeps its test id
  // whether or not it can be pressed.
  const line = (
    <View style={styles.line} testID={`community-replying-to-${id}`}>
      <SymbolIcon color={colors.textMuted} names={COMMUNITY_ICONS.answers} size={13} />
      <Text color="textMuted" lines={1} style={styles.who} type="caption">
        {replyingToLabel(who)}
      </Text>
    </View>
  );
  // Null, undefined and an empty string all end here, and onShowParent then has no way to be
  // called.
  if (!quote) return line;
  return (
    <ButtonFrame
      accessibilityHint={REPLY_QUOTE_HINT}
      accessibilityLabel={replyQuoteLabel(who, quote)}
      onPress={onShowParent}
      style={styles.button}
      testID={`community-reply-quote-${id}`}
    >
      {line}
      <Text
        color="textMuted"
        numberOfLines={1}
        style={[styles.quote, { borderLeftColor: colors.communityBorder }]}
        testID={`community-quote-${id}`}
        type="caption"
      >
        {quotedLine(quote)}
      </Text>
    </ButtonFrame>
  );
}

const styles = StyleSheet.create({
  button: { gap: Spacing.half, paddingVertical: Spacing.one },
  line: { flexDirection: 'row', alignItems: 'center', gap: Spacing.one },
  who: { flex: 1 },
  quote: { paddingLeft: Spacing.two, borderLeftWidth: 2, fontStyle: 'italic' },
});
