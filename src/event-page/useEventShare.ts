/*
 * Shares an event from one of two places, one share at a time, and remembers which place failed
 * until the next attempt begins.
 */
import { useRef, useState } from 'react';

import { eventUrl } from '@/common/event-links';
import { type Event } from '@/data/event';
import { EVENT_SHARE_TITLE, eventShareMessage } from '@/event-page/event-share-text';
import { shareText } from '@/platform/share';

export interface EventShareContent {
  message: string;
  url: string;
  title: string;
}

export type ShareEvent = (content: EventShareContent) => Promise<unknown>;

/** Each place that can start sharing tells of its own failure. */
export type SharePlace = 'hero' | 'plan';

/**
 * Leaves out `url` and the event's own title, which a different `share` function still receives.
 */
export function openEventShareSheet({ message }: EventShareContent): Promise<void> {
  return shareText({ message, title: EVENT_SHARE_TITLE });
}

export function useEventShare(event: Event, now: Date, share: ShareEvent = openEventShareSheet) {
  // A ref changes at once, so a second press before the next render is stopped too.
  const running = useRef(false);
  const [failedFrom, setFailedFrom] = useState<SharePlace | null>(null);

  async function startShare(from: SharePlace) {
    if (running.current) return;
    running.current = true;
    setFailedFrom(null);
    try {
      await share({
        message: eventShareMessage(event, now),
        url: eventUrl(event.id),
        title: event.title.trim(),
      });
    } catch {
      setFailedFrom(from);
    }
    // Reached after a failure as well, since the catch ends it; otherwise nothing could be shared
    // again.
    running.current = false;
  }

  return { failedFrom, startShare };
}
