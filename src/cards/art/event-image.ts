import { type Event } from '@/data/events/event';

/** Which picture stands for an event: its own, its place's logo, or art made from the event. */
export type ArtworkTier = 'event-image' | 'venue-logo' | 'generated';

/** Which smaller copy of its picture a place on screen prefers. */
export type ImageVariant = 'card' | 'detail';

export type ArtworkVariant = 'tile' | 'hero';

export function eventImageUri(
  event: Event,
  variant: ImageVariant,
  fullPicture = false,
): string | undefined {
  if (event.imageUrl === undefined || fullPicture) return event.imageUrl;
  return (variant === 'card' ? event.imageCardUrl : event.imageDetailUrl) ?? event.imageUrl;
}

export function placeLogoUrl(event: Event): string | undefined {
  return event.venue ? event.venue.logoUrl : event.statedPlace?.logoUrl;
}

/** Only a tile shows a logo: a hero goes from its picture straight to generated art. */
export function resolveArtworkTier(
  event: Event,
  { imageFailed = false, logoFailed = false } = {},
  variant: ArtworkVariant = 'tile',
): ArtworkTier {
  if (event.imageUrl !== undefined && !imageFailed) return 'event-image';
  if (variant === 'tile' && placeLogoUrl(event) && !logoFailed) return 'venue-logo';
  return 'generated';
}
