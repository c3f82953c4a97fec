/*
 * Checks the flyer's layout in narrow and wide windows, with and without a known shape.
 */
import { heroArtLayout } from '@/event-page/hero/hero-layout';

// In the first row 390 less the margins is 358. Then 358 / 0.75 is about 477, cut to 440, and 440
// × 0.75 makes the frame 330 wide.
it.each([
  [390, 0.75, { width: 358, stage: 440, frame: { width: 330, height: 440 } }],
  [390, 4, { width: 358, stage: 180, frame: { width: 358, height: 89.5 } }],
  [390, undefined, { width: 358, stage: 358, frame: null }],
  [1024, 0.75, { width: 560, stage: 440, frame: { width: 330, height: 440 } }],
  [1024, undefined, { width: 560, stage: 440, frame: null }],
  [200, 1, { width: 168, stage: 180, frame: { width: 168, height: 168 } }],
])('lays out a flyer in a window %s wide, of aspect %s', (windowWidth, aspect, expected) => {
  expect(heroArtLayout(windowWidth, aspect)).toEqual(expected);
});
