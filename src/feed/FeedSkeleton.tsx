/*
 * Holds the feed's place with three card skeletons.
 */
import { EventCardSkeleton } from '@/feed/EventCardSkeleton';

export function FeedSkeleton() {
  return (
    <>
      <EventCardSkeleton />
      <EventCardSkeleton />
      <EventCardSkeleton />
    </>
  );
}
