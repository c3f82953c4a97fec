import { Fragment, memo, useState } from 'react';

import { useCardCommunity } from '@/cards/community/useCardCommunity';
import { EventCard } from '@/cards/EventCard';
import { useCardFavorites } from '@/cards/saved/useCardFavorites';
import { useCardThumbsUp } from '@/cards/thumbs-up/useCardThumbsUp';
import { useSteadyViews } from '@/cards/useSteadyViews';
import { type Event } from '@/data/event';
import { ListStretch } from '@/feed/ListStretch';
import { hasTodayBoundary, orderToday, type TodayOrder } from '@/feed/today-order';
import { TodayBoundary } from '@/feed/TodayBoundary';
import { useCardTime } from '@/feed/useCardTime';
import { useGrowingCount } from '@/feed/useGrowingCount';
import { type ListWindow } from '@/feed/useListWindow';
import { useNow } from '@/shell/now';

/** Cards that come and go together. */
const STRETCH = 4;

interface FeedCardsProps {
  events: readonly Event[];
  /** The day's key. */
  day: string;
  isToday: boolean;
  near: ListWindow;
  /** Between the cards. */
  gap: number;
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

/** Only this part hears the minute clock, which would have the whole list drawn anew. */
export function FeedCards({ events, isToday, ...cards }: FeedCardsProps) {
  return <Cards {...cards} order={useDisplayOrder(events, isToday)} />;
}

interface CardsProps extends Omit<FeedCardsProps, 'events' | 'isToday'> {
  order: TodayOrder;
}

function Cards({ order, day, near, gap, refocusToken = 0, onOpenEvent }: CardsProps) {
  const ids = order.events.map(({ id }) => id);
  const saveOf = useSteadyViews(useCardFavorites(refocusToken));
  const thumbsUpOf = useSteadyViews(useCardThumbsUp(ids, refocusToken));
  const communityOf = useSteadyViews(useCardCommunity(order.events, refocusToken));
  const drawn = useGrowingCount({
    list: day,
    total: order.events.length,
    runsShort: near.runsShort,
  });
  const boundary = hasTodayBoundary(order) ? order.endedCount : -1;
  const card = (event: Event, index: number) => (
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
  );
  const stretches = Math.ceil(drawn / STRETCH);
  return Array.from({ length: stretches }, (_, stretch) => {
    const start = stretch * STRETCH;
    const rows = order.events.slice(start, Math.min(start + STRETCH, drawn));
    return (
      <ListStretch gap={gap} key={`${day} ${stretch}`} near={near}>
        {() => rows.map((event, index) => card(event, start + index))}
      </ListStretch>
    );
  });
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
