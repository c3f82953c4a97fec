/*
 * Sizes the art of a weekend card from the width around the card.
 */
import { type Box } from '@/cards/art/feed-art';
import { CARD_PADDING } from '@/cards/card-measures';

export const WEEKEND_CARD_RADIUS = 20;
export const WEEKEND_CARD_BORDER = 1;
/** What an ordinary card has beside its art. */
export const ESTIMATED_HEIGHT_BESIDE_ART = 172;

export function weekendArtBox(contentWidth: number, gutter: number): Box {
  const inset = gutter + WEEKEND_CARD_BORDER + CARD_PADDING;
  const width = Math.max(0, Math.floor(contentWidth - 2 * inset));
  // With a gutter of 16, a content width of 390 leaves 332, and 332 * 0.52 = 172.64 rounds to 173.
  return { width, height: Math.min(196, Math.max(132, Math.round(width * 0.52))) };
}
