import { useState } from 'react';

import { eventImageUri, type ImageVariant } from '@/cards/art/event-image';
import { type Event } from '@/data/events/event';

interface EventImageState {
  uri: string | undefined;
  /** The full picture can't be loaded either. */
  failed: boolean;
  onError: () => void;
}

/** The event's picture: the smaller copy first, the full one where the copy fails. */
export function useEventImage(event: Event, variant: ImageVariant): EventImageState {
  const [copyFailed, setCopyFailed] = useState(false);
  const [failed, setFailed] = useState(false);
  const uri = eventImageUri(event, variant, copyFailed);
  return {
    uri,
    failed,
    onError: () => (uri === event.imageUrl ? setFailed(true) : setCopyFailed(true)),
  };
}
