/*
 * Pairs each bundled brand image with its size in pixels and the ratio that follows from it.
 * Components take an image from here and let `sizeFor` turn a wanted height into a frame.
 */
import { type BundledImage, sharpImage } from '@/design/paint/sharp-image';

export interface BrandImage {
  source: BundledImage;
  /** Pixels. */
  width: number;
  height: number;
  ratio: number;
}

/**
 * Derives the ratio from the two numbers, so it cannot disagree with them; the numbers themselves
 * must match the file.
 */
function image(source: BundledImage, width: number, height: number): BrandImage {
  return { source, width, height, ratio: width / height };
}

/**
 * Each path is written out in its own `require`, because the bundler resolves them at build time
 * and cannot follow a computed one.
 */
export const LOCKUP_REVERSED = image(require('@assets/brand/lockup-reversed.png'), 362, 185);
export const SYMBOL_PRIMARY = image(require('@assets/brand/symbol-primary.png'), 230, 245);
export const LOCKUP_PRIMARY = image(require('@assets/brand/lockup-primary.png'), 720, 331);
export const LOCKUP_MONO = image(require('@assets/brand/lockup-mono.png'), 407, 185);
export const SPLASH_MARK = image(require('@assets/images/splash-icon.png'), 512, 512);
export const MASTHEAD_SCENE = image(require('@assets/images/masthead-scene.png'), 1116, 252);
export const MASTHEAD_LIGHTHOUSE = image(
  require('@assets/images/masthead-lighthouse.png'),
  144,
  168,
);
export const MASTHEAD_LOCKUP = image(
  sharpImage(require('@assets/images/masthead-lockup.png')),
  159,
  46,
);
export const MASTHEAD_LOCKUP_COMPACT = image(
  sharpImage(require('@assets/images/masthead-lockup-compact.png')),
  119,
  32,
);
export const HARBOR_BADGE = image(sharpImage(require('@assets/images/harbor-badge.png')), 40, 40);

/** Where the artwork's parts stand, in points, for what draws over it. */
export const MASTHEAD_SCENE_GEOMETRY = {
  width: 372,
  height: 84,
  top: -14,
  wordmarkWidth: 114,
  towerX: 134,
  towerTop: 4.4,
  towerBottom: 44,
  density: 3,
} as const;
/**
 * Points times density give the image's pixels: 48 × 3 = 144 and 56 × 3 = 168.
 */
export const MASTHEAD_LIGHTHOUSE_GEOMETRY = {
  width: 48,
  height: 56,
  towerX: 18,
  density: 3,
} as const;

/** The size at which an image stands for a wanted height in points. */
export function sizeFor(brandImage: BrandImage, height: number) {
  // The height is returned as given and only the width is rounded: 40 × 159 / 46 = 138.3 becomes
  // 138.
  return { width: Math.round(height * brandImage.ratio), height };
}
