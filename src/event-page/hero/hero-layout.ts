import { type Box, fittedSize } from '@/cards/art/feed-art';
import { Spacing } from '@/design/tokens';

export const HERO_CONTROL_SIZE = 44;
export const HERO_BAND_HEIGHT = HERO_CONTROL_SIZE + 12;

export const ART_STAGE_MIN = 180;
export const ART_STAGE_MAX = 440;
const ART_WIDTH_MAX = 560;

/** The stage of a venue's photo, a place's logo or a category's mark. */
export const IDENTITY_STAGE_HEIGHT = 196;
export const EDITORIAL_HERO_MARK = 112;
export const EDITORIAL_HERO_SYMBOL = 56;

/** How far the page's sheet lies over the hero's foot. */
export const SHEET_OVERLAP = 16;

export interface HeroArtLayout {
  width: number;
  /** The stage's height. */
  stage: number;
  /** The flyer's own size, where its shape is known. */
  frame: Box | null;
}

export function heroArtLayout(windowWidth: number, imageAspect?: number): HeroArtLayout {
  const width = Math.min(windowWidth - 2 * Spacing.three, ART_WIDTH_MAX);
  const stage = Math.min(ART_STAGE_MAX, Math.max(ART_STAGE_MIN, width / (imageAspect ?? 1)));
  const frame =
    imageAspect === undefined ? null : fittedSize({ width, height: stage }, imageAspect);
  return { width, stage, frame };
}
