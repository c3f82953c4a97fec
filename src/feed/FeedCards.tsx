import { Fragment, memo, useState } from 'react';

import { EventCard } from '@/cards/EventCard';
import { useCardCommunity } from '@/cards/useCardCommunity';
import { useCardFavorites } from '@/cards/useCardFavorites';
import { useCardThumbsUp } from '@/cards/useCardThumbsUp';
import { useSteadyViews } from '@/cards/useSteadyViews';
import { type Event } from '@/data/event';
import { hasTodayBoundary, orderToday, type TodayOrder } from '@/feed/today-order';
import { TodayBoundary } from '@/feed/TodayBoundary';
import { useCardTime } from '@/feed/useCardTime';
import { useGrowingCount } from '@/feed/useGrowingCount';
import { useNow } from '@/shell/now';

interface FeedCardsProps {
  events: readonly Event[];
  isToday: boolean;
  refocusToken?: number;
  onOpenEvent?: (id: string) => void;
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

export function FeedCards({ events, isToday, refocusToken, onOpenEvent }: FeedCardsProps) {
  const order = useDisplayOrder(events, isToday);
  return <Cards onOpenEvent={onOpenEvent} order={order} refocusToken={refocusToken} />;
}

interface CardsProps extends Pick<FeedCardsProps, 'refocusToken' | 'onOpenEvent'> {
  order: TodayOrder;
}

function Cards({ order, refocusToken = 0, onOpenEvent }: CardsProps) {
  const ids = order.events.map(({ id }) => id);
  const saveOf = useSteadyViews(useCardFavorites(refocusToken));
  const thumbsUpOf = useSteadyViews(useCardThumbsUp(ids, refocusToken));
  const communityOf = useSteadyViews(useCardCommunity(order.events, refocusToken));
  const drawn = useGrowingCount(order.events.length);
  const boundary = hasTodayBoundary(order) ? order.endedCount : -1;
  return order.events.slice(0, drawn).map((event, index) => (
    <Fragment key={event.id}>
      {index === boundary ? <TodayBoundary /> : null}
      <FeedCard
        community={communityOf(event.id)}
        event={event}
        onOpenEvent={onOpenEvent}
        save={saveOf(event.id)}
        thumbsUp={thumbsUpOf(event.id)}
      />
    </Fragment>
  ));
}

type FeedCardProps = Pick<
  React.ComponentProps<typeof EventCard>,
  'event' | 'save' | 'thumbsUp' | 'community'
> &
  Pick<FeedCardsProps, 'onOpenEvent'>;

const FeedCard = memo(function FeedCard({ event, onOpenEvent, ...views }: FeedCardProps) {
  const now = useCardTime(event);
  return (
    <EventCard
      event={event}
      markEnded
      now={now}
      onCanvas
      onPress={onOpenEvent && (() => onOpenEvent(event.id))}
      {...views}
    />
  );
});
