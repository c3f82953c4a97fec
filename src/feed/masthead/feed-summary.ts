/*
 * Picks the masthead's words from counts worked out by the caller.
 */
import { type Event } from '@/data/events/event';

/**
 * A day with something on now has two texts, so that each can have its own colour.
 */
export type FeedSummary =
  { kind: 'line'; text: string } | { kind: 'live'; now: string; today: string };

export type FeedLocationState = 'none' | 'finding' | 'known';

const line = (text: string): FeedSummary => ({ kind: 'line', text });

/** The masthead's word on the day. */
export function feedSummary(
  events: readonly Event[] | null,
  liveCount: number,
  loadFailed = false,
  location: FeedLocationState = 'known',
  endedCount = 0,
): FeedSummary {
  // The order matters: a failure or a missing place explains why events are null, so both come
  // before the waiting line.
  if (loadFailed) return line("Couldn't load events");
  if (location === 'none') return line('No location yet');
  if (location === 'finding') return line('Finding what’s on near you…');
  if (!events) return line('Looking for what’s on…');

  // Still includes what is on now.
  const remaining = events.length - endedCount;
  if (liveCount > 0) {
    return {
      kind: 'live',
      now: `${liveCount} happening now`,
      today: `${remaining} happening today`,
    };
  }
  // Has to come before the last line, which would otherwise say '0 happened today'.
  if (events.length === 0) return line('Nothing on this day — try another');
  return line(remaining > 0 ? `${remaining} to choose from` : `${events.length} happened today`);
}
