/*
 * Runs the sharing of an event and remembers where a failed attempt began. A start goes through
 * the one-at-a-time guard, clears the last failure, builds the content and hands it to the share
 * function; a rejection from there records the place that asked. useEventShare binds all this to
 * one event and moment.
 */
import { useState } from 'react';

import { eventUrl, isShareableEventId } from '@/common/event-links';
import { useOneAtATime } from '@/common/hooks/useOneAtATime';
import { type Event } from '@/data/events/event';
import { isCommunityBeacon } from '@/data/events/event-traits';
import { EVENT_SHARE_TITLE, eventShareMessage } from '@/event-page/sharing/event-share-words';
import { shareText } from '@/platform/outside/share';

export interface EventShareContent {
  message: string;
  url: string;
  title: string;
}

export type ShareEvent = (content: EventShareContent) => Promise<unknown>;

/** Each place that can start sharing tells of its own failure. */
export type SharePlace = 'hero' | 'plan';

/**
 * Leaves out url because the message already ends with it; the field serves share functions that
 * send the link separately.
 */
export function openEventShareSheet({ message }: EventShareContent): Promise<void> {
  return shareText({ message, title: EVENT_SHARE_TITLE });
}

export function canShareEvent(event: Event): boolean {
  return isShareableEventId(event.id) && !isCommunityBeacon(event);
}

/** One share at a time. `failedFrom` is the place that began the last one, if that failed. */
export function useShareAttempts<Place>(share: ShareEvent = openEventShareSheet) {
  const sharing = useOneAtATime();
  const [failedFrom, setFailedFrom] = useState<Place | null>(null);

  async function start(from: Place, event: Event, now: Date) {
    await sharing.run(async () => {
      setFailedFrom(null);
      try {
        await share({
          message: eventShareMessage(event, now),
          url: eventUrl(event.id),
          title: event.title.trim(),
        });
      } catch {
        // The error stops here and only the place is kept, so a caller learns of the failure
        // through failedFrom, not through a rejected promise.
        setFailedFrom(from);
      }
    });
  }

  return { failedFrom, start };
}

export function useEventShare(event: Event, now: Date, share?: ShareEvent) {
  const { failedFrom, start } = useShareAttempts<SharePlace>(share);
  return { failedFrom, startShare: (from: SharePlace) => start(from, event, now) };
}
