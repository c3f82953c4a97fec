import { memo } from 'react';

import { EventCard } from '@/cards/EventCard';
import { useCardTime } from '@/cards/list/useCardTime';
import { type CardViews } from '@/cards/useCardViews';
import { type Event } from '@/data/events/event';

/** An ordinary card on a phone. */
export const ESTIMATED_CARD_HEIGHT = 184;

export interface ListCardProps extends CardViews {
  event: Event;
  onOpenEvent?: (eventId: string) => void;
  markEnded?: boolean;
  onCanvas?: boolean;
}

/** A card that renders again only when what it shows changes, by a press or by the clock. */
export const ListCard = memo(function ListCard({ event, onOpenEvent, ...card }: ListCardProps) {
  const now = useCardTime(event);
  return (
    <EventCard
      event={event}
      now={now}
      onPress={onOpenEvent && (() => onOpenEvent(event.id))}
      {...card}
    />
  );
});
