/*
 * Shows how many notes an event has and opens them when pressed. A count of null or 0 leaves the
 * number off the button, and cardCommentsLabel leaves it out of the spoken label too, so both say
 * the same.
 */
import { CardActionButton } from '@/cards/CardActionButton';
import { CARD_COMMENTS_HINT, cardCommentsLabel } from '@/cards/community/comments-words';
import { icon } from '@/design/symbol-names';

export interface CardComments {
  /**
   * Null where the count is not known, which looks the same as no notes.
   */
  count: number | null;
  /** Opens the event at its local notes. */
  onPress: () => void;
}

interface CardCommentsButtonProps {
  eventId: string;
  comments: CardComments;
}

export function CardCommentsButton({ eventId, comments }: CardCommentsButtonProps) {
  const { count, onPress } = comments;
  return (
    <CardActionButton
      accessibilityHint={CARD_COMMENTS_HINT}
      accessibilityLabel={cardCommentsLabel(count)}
      icon={icon('bubble.left', 'chat_bubble_outline')}
      onPress={onPress}
      testID={`comments-card-${eventId}`}
      text={count !== null && count > 0 ? String(count) : undefined}
      textTestID={`comments-card-count-${eventId}`}
    />
  );
}
