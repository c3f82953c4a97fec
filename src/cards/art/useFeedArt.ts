import { useState } from 'react';

import { type ArtworkTier, type ImageVariant, resolveArtworkTier } from '@/cards/art/event-image';
import { eventArtFit } from '@/cards/art/feed-art';
import { useEventImage } from '@/cards/art/useEventImage';
import { type Event } from '@/data/events/event';

/** What a list shows for an event, and what to call when one of its pictures can't be loaded. */
export interface FeedArt {
  tier: ArtworkTier;
  fit: 'fill' | 'whole';
  imageUri: string | undefined;
  onImageError: () => void;
  onLogoError: () => void;
  /** A photo of the venue, offered while there is no picture of the event. */
  placePhotoUri?: string;
  onPlacePhotoError?: () => void;
}

export function useFeedArt(event: Event, variant: ImageVariant = 'card'): FeedArt {
  const image = useEventImage(event, variant);
  const [logoFailed, setLogoFailed] = useState(false);
  const [photoFailed, setPhotoFailed] = useState(false);
  const tier = resolveArtworkTier(event, { imageFailed: image.failed, logoFailed });
  const photo = event.venue?.photoUrl;
  return {
    tier,
    fit: eventArtFit(event.imageAspect),
    imageUri: image.uri,
    onImageError: image.onError,
    onLogoError: () => setLogoFailed(true),
    ...(tier !== 'event-image' && photo && !photoFailed
      ? { placePhotoUri: photo, onPlacePhotoError: () => setPhotoFailed(true) }
      : {}),
  };
}
