import { type ArtworkTier } from '@/cards/art/event-image';
import { type Event } from '@/data/events/event';

/** The picture box of a deck card, in points. */
export const DECK_ART = { width: 228, height: 152 } as const;

/** Pictures of an aspect within these bounds fill the box; others are shown whole. */
export const DECK_FILL_ASPECT = { min: 1.25, max: 2 } as const;

export const DECK_HEAD_GAP = 12;
export const DECK_ASIDE_MIN_WIDTH = 176;

export function deckArtFit(aspect: number | undefined): 'fill' | 'whole' {
  return aspect !== undefined && aspect >= DECK_FILL_ASPECT.min && aspect <= DECK_FILL_ASPECT.max
    ? 'fill'
    : 'whole';
}

export function deckPicture(
  event: Pick<Event, 'deckImageUrl'>,
  tier: ArtworkTier,
  failed = false,
): 'deck-hero' | ArtworkTier {
  return event.deckImageUrl && !failed ? 'deck-hero' : tier;
}

/** Whether the aside goes below the title, for want of room beside it. */
export function deckHeadStacked(headWidth: number, titleWidth: number): boolean {
  if (headWidth <= 0 || titleWidth <= 0) return false;
  return headWidth - titleWidth - DECK_HEAD_GAP < DECK_ASIDE_MIN_WIDTH;
}
