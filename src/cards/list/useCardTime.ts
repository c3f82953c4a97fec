import { useState } from 'react';

import { formatEventTimeRange } from '@/cards/event-words';
import { type Event } from '@/data/events/event';
import { getEventLiveState, getEventProgress, liveStatusLabel } from '@/shell/live-state';
import { useNow } from '@/shell/now';

/** What a card shows of the time; it needs drawing again only when this changes. */
function shownAt(event: Event, now: Date): string {
  const state = getEventLiveState(event, now);
  const percent = Math.round((getEventProgress(event, now) ?? 0) * 100);
  return [state.status, liveStatusLabel(state), percent, formatEventTimeRange(event, now)].join(
    '|',
  );
}

/** The minute clock, at the last minute that changed anything on this event's card. */
export function useCardTime(event: Event): Date {
  const now = useNow();
  const shown = shownAt(event, now);
  const [held, setHeld] = useState({ now, shown });
  if (held.shown !== shown) setHeld({ now, shown });
  return held.now;
}
