/*
 * Decides from an event's category and title whether to ask readers who is playing.
 */
import { type Event } from '@/data/events/event';
import { eventCategories } from '@/data/events/event-traits';

const ANY_LIVE_ACT = /^\s*live\s+(music|band|entertainment|acoustic|dj)\b/i;
/**
 * A dash or colon counts only with something after it: 'Live Music -' names nobody, 'Live Band:
 * The Tides' does.
 */
const NAMES_SOMEBODY = /\b(with|feat|featuring|ft|presents|by)\b|[:|–—-]\s*\S/i;

/** Live music whose title does not say who plays. */
export function performerUnknown(event: Pick<Event, 'title' | 'category' | 'categories'>): boolean {
  return (
    eventCategories(event).includes('live-music') &&
    ANY_LIVE_ACT.test(event.title) &&
    !NAMES_SOMEBODY.test(event.title)
  );
}
