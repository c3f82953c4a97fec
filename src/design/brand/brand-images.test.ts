/*
 * Holds the sizes written down in the brand module against the PNG files themselves, so that
 * artwork replaced without its numbers fails here. It also checks that scaling to a height keeps
 * the proportions.
 */
import { existsSync, readFileSync } from 'node:fs';
import { join } from 'node:path';

import * as brand from '@/design/brand/brand-images';

/** The size in pixels that a PNG file states in its header. */
function pixelsOf(file: string) {
  // A PNG opens with 8 bytes of signature, then the length and the type of its first chunk, 4
  // bytes each; width and height follow at 16 and 20, big-endian.
  const png = readFileSync(join(__dirname, '../../../assets', file));
  return [png.readUInt32BE(16), png.readUInt32BE(20)];
}

describe('brand images', () => {
  it.each([
    ['brand/lockup-reversed', brand.LOCKUP_REVERSED, 362, 185],
    ['brand/symbol-primary', brand.SYMBOL_PRIMARY, 230, 245],
    ['brand/lockup-primary', brand.LOCKUP_PRIMARY, 720, 331],
    ['brand/lockup-mono', brand.LOCKUP_MONO, 407, 185],
    ['images/splash-icon', brand.SPLASH_MARK, 512, 512],
    ['images/masthead-scene', brand.MASTHEAD_SCENE, 1116, 252],
    ['images/masthead-lighthouse', brand.MASTHEAD_LIGHTHOUSE, 144, 168],
    ['images/masthead-lockup', brand.MASTHEAD_LOCKUP, 159, 46],
    ['images/masthead-lockup-compact', brand.MASTHEAD_LOCKUP_COMPACT, 119, 32],
    ['images/harbor-badge', brand.HARBOR_BADGE, 40, 40],
  ])('%s has its pixels, and its sharper copies theirs', (file, image, width, height) => {
    expect([image.width, image.height]).toEqual([width, height]);
    expect(pixelsOf(`${file}.png`)).toEqual([width, height]);
    for (const scale of [2, 3]) {
      const copy = `${file}@${scale}x.png`;
      if (existsSync(join(__dirname, '../../../assets', copy))) {
        expect(pixelsOf(copy)).toEqual([width * scale, height * scale]);
      }
    }
  });

  // Widths round to the nearest point, down from 26.3 to 26 and up from 67.6 to 68.
  it.each([
    ['the symbol', brand.SYMBOL_PRIMARY, 28, 26],
    ['the symbol', brand.SYMBOL_PRIMARY, 72, 68],
    ['the masthead lockup', brand.MASTHEAD_LOCKUP, 40, 138],
    ['the masthead lockup', brand.MASTHEAD_LOCKUP, 46, 159],
  ])('%s keeps its shape', (_, image, height, width) => {
    expect(brand.sizeFor(image, height)).toEqual({ width, height });
  });
});
