import { useState } from 'react';

import { type ListWindow } from '@/cards/list/list-layout';
import { ESTIMATED_CARD_HEIGHT, ListCard } from '@/cards/list/ListCard';
import { WindowedList } from '@/cards/list/WindowedList';
import { useCardViews } from '@/cards/useCardViews';
import { type Event } from '@/data/events/event';
import { hasTodayBoundary, orderToday, type TodayOrder } from '@/feed/today-order';
import { TodayBoundary } from '@/feed/TodayBoundary';
import { useNow } from '@/shell/now';

interface FeedCardsProps {
  events: readonly Event[];
  /** The day's key. */
  day: string;
  isToday: boolean;
  window: ListWindow;
  refocusToken?: number;
  onOpenEvent?: (id: string) => void;
  onOpenEventCommunity?: (id: string) => void;
}

/** On today, what has ended stands first; the order is taken once per list, so no card moves. */
function useDisplayOrder(events: readonly Event[], isToday: boolean): TodayOrder {
  const now = useNow();
  const take = () => ({
    events,
    isToday,
    order: isToday ? orderToday(events, now) : { events, endedCount: 0 },
  });
  const [taken, setTaken] = useState(take);
  if (taken.events !== events || taken.isToday !== isToday) setTaken(take());
  return taken.order;
}

/** Only this part hears the minute clock, which would have the whole list drawn anew. */
export function FeedCards({ events, isToday, ...cards }: FeedCardsProps) {
  return <Cards {...cards} order={useDisplayOrder(events, isToday)} />;
}

interface CardsProps extends Omit<FeedCardsProps, 'events' | 'isToday'> {
  order: TodayOrder;
}

function Cards({
  order,
  day,
  window,
  refocusToken = 0,
  onOpenEvent,
  onOpenEventCommunity,
}: CardsProps) {
  const { viewsOf } = useCardViews(order.events, refocusToken, { onOpen: onOpenEventCommunity });
  const boundary = hasTodayBoundary(order) ? order.endedCount : -1;
  return (
    <WindowedList
      estimatedRowHeight={ESTIMATED_CARD_HEIGHT}
      // The masthead and the picks take most of the first screen.
      firstRows={1}
      listKey={day}
      renderItem={(event, index) => (
        <>
          {index === boundary ? <TodayBoundary /> : null}
          <ListCard
            event={event}
            markEnded
            onCanvas
            onOpenEvent={onOpenEvent}
            {...viewsOf(event.id)}
          />
        </>
      )}
      sections={[{ key: day, items: order.events }]}
      window={window}
    />
  );
}
