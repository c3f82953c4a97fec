import { eventImageUri } from '@/cards/art/event-image';
import { type Event } from '@/data/events/event';
import { isCommunityBeacon } from '@/data/events/event-traits';

/** The full flyer, or the smaller copy for when that can't be loaded. */
export function lensImageUri(event: Event, fallback: boolean): string | undefined {
  if (!fallback) return event.imageUrl;
  const copy = eventImageUri(event, 'detail');
  return copy === event.imageUrl ? undefined : copy;
}

export function flyerCaption(event: Event): string {
  return isCommunityBeacon(event)
    ? 'Flyer as photographed by a community member'
    : 'Flyer as published by the source';
}
