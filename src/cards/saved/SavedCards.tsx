/*
 * Lays out saved events as dated cards in a windowed list, in the order they are given. The
 * per-card props come from one hook call for the whole list, looked up by event id as each row is
 * drawn.
 */
import { DatedCard, ESTIMATED_DATED_CARD_HEIGHT } from '@/cards/list/DatedCard';
import { type ListWindow } from '@/cards/list/list-layout';
import { WindowedList } from '@/cards/list/WindowedList';
import { useCardViews } from '@/cards/useCardViews';
import { type Event } from '@/data/events/event';

interface SavedCardsProps {
  events: readonly Event[];
  onOpenEvent?: (eventId: string) => void;
  reloadToken: number;
  window?: ListWindow;
}

export function SavedCards({ events, onOpenEvent, reloadToken, window }: SavedCardsProps) {
  const { viewsOf } = useCardViews(events, reloadToken);
  // The looked-up props are spread last, so one that shared a name with those above it would win.
  return (
    <WindowedList
      estimatedRowHeight={ESTIMATED_DATED_CARD_HEIGHT}
      renderItem={(event) => (
        <DatedCard
          dateTestID={`favorite-date-${event.id}`}
          event={event}
          onOpenEvent={onOpenEvent}
          testID={`favorite-${event.id}`}
          {...viewsOf(event.id)}
        />
      )}
      sections={[{ key: 'saved', items: events }]}
      window={window}
    />
  );
}
