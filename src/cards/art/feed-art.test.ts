/*
 * Checks the sums behind list art at their limits: the aspects that fill a well, the fit into a
 * box, and the caps on the marks.
 */
import { eventArtFit, fittedSize, wellMarkSizes } from '@/cards/art/feed-art';

it('fills a well only with pictures close to square', () => {
  // Both limits belong to the range.
  expect([0.9, 1.25].map(eventArtFit)).toEqual(['fill', 'fill']);
  expect([0.89, 1.26, undefined].map(eventArtFit)).toEqual(['whole', 'whole', 'whole']);
});

it('fits wide and tall pictures into a box', () => {
  const box = { width: 100, height: 80 };
  // Full height would need a width of 80 × 2 = 160, so the width of 100 decides.
  expect(fittedSize(box, 2)).toEqual({ width: 100, height: 50 });
  expect(fittedSize(box, 0.5)).toEqual({ width: 40, height: 80 });
});

it.each([
  [
    { width: 104, height: 104 },
    { mark: 52, symbol: 26, medallion: 64, light: 1 },
  ],
  [
    { width: 228, height: 152 },
    { mark: 52, symbol: 26, medallion: 64, light: 1 },
  ],
  [
    { width: 52, height: 52 },
    { mark: 26, symbol: 13, medallion: 32, light: 0.5 },
  ],
])('sizes the marks of %j', (box, sizes) => {
  // In the box of 228 by 152 half the shorter side is 76, which the cap brings down to 52.
  expect(wellMarkSizes(box)).toEqual(sizes);
});
