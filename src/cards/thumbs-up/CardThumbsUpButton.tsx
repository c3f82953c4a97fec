/*
 * Draws the thumbs-up of one card in two separate pieces, the button and the note it may need.
 * Both take the same CardThumbsUp and hold no state, so what a press does is decided by the
 * onPress they are given.
 */
import { StyleSheet } from 'react-native';

import { CARD_PADDING } from '@/cards/card-measures';
import { CardActionButton } from '@/cards/CardActionButton';
import {
  THUMBS_UP_ACCOUNT_NOTE,
  THUMBS_UP_FAILED_NOTE,
  thumbsUpHint,
  thumbsUpIcon,
  thumbsUpSpoken,
  thumbsUpText,
} from '@/cards/thumbs-up/thumbs-up-words';
import { type CardThumbsUp } from '@/cards/thumbs-up/useCardThumbsUp';
import { Text } from '@/design/Text';
import { Spacing } from '@/design/tokens';

interface CardThumbsUpProps {
  eventId: string;
  thumbsUp: CardThumbsUp;
}

export function CardThumbsUpButton({ eventId, thumbsUp }: CardThumbsUpProps) {
  const { count, mine, unavailable, busy, onPress } = thumbsUp;
  // A null count without a failure is still being read, and the card shows no button meanwhile.
  // After a failed read the button stays, dimmed, because pressing it is the way to read again.
  if (count === null && !unavailable) return null;
  return (
    <CardActionButton
      accessibilityHint={unavailable ? 'Loads thumbs up again' : thumbsUpHint(mine)}
      accessibilityLabel={unavailable ? 'Thumbs up unavailable' : thumbsUpSpoken(count)}
      active={mine}
      busy={busy}
      dimmed={unavailable}
      icon={thumbsUpIcon(mine)}
      onPress={onPress}
      testID={`thumbs-up-card-${eventId}`}
      text={thumbsUpText(count)}
      textTestID={`thumbs-up-card-count-${eventId}`}
    />
  );
}

/** What the button has to say, in a band of its own. */
export function CardThumbsUpNote({ eventId, thumbsUp: { note } }: CardThumbsUpProps) {
  // The note is 'failed', 'account' or null. The first gets the urgent color, the second the muted
  // one.
  if (!note) return null;
  return (
    <Text
      live
      color={note === 'failed' ? 'onUrgentSurface' : 'textMuted'}
      style={styles.note}
      testID={`thumbs-up-card-note-${eventId}`}
      type="caption"
    >
      {note === 'failed' ? THUMBS_UP_FAILED_NOTE : THUMBS_UP_ACCOUNT_NOTE}
    </Text>
  );
}

const styles = StyleSheet.create({
  note: {
    lineHeight: 17,
    paddingBottom: Spacing.two,
    paddingHorizontal: CARD_PADDING,
  },
});
