/*
 * Pins down the arithmetic of the zoom with plain numbers, without gestures or views. The viewport
 * and frame below are shared by the cases, and the expected values follow from their sizes.
 */
import {
  clampTranslation,
  clampZoom,
  isOnFlyer,
  lensFrame,
  nextZoom,
  zoomAbout,
} from '@/event-page/flyer/flyer-zoom';

const viewport = { width: 390, height: 640 };
const frame = { width: 374, height: 374 };

it('keeps the zoom between the whole flyer and four times its size', () => {
  // NaN and Infinity go to 1, not to the nearest limit, because they are turned away before the
  // clamping.
  expect([0.4, 1.5, 9, NaN, Infinity].map(clampZoom)).toEqual([1, 1.5, 4, 1, 1]);
  expect([1, 1.01, 1.02, 4].map(nextZoom)).toEqual([2, 2, 1, 1]);
});

it.each([
  ['an axis on which the flyer is smaller than the viewport', { x: 50, y: -50 }, 1.5, [50, 0]],
  ['the edges of a flyer that is larger', { x: 999, y: -999 }, 2, [179, -54]],
  ['a whole flyer', { x: 30, y: 30 }, 1, [0, 0]],
  ['what is no number', { x: NaN, y: NaN }, 4, [0, 0]],
])('holds %s', (_, translation, scale, [x, y]) => {
  // At zoom 2 the flyer is 748 wide and 748 high, so it may move (748 - 390) / 2 = 179 sideways
  // and (748 - 640) / 2 = 54 up or down. At 1.5 its height of 561 is less than 640, which holds y
  // at 0.
  expect(clampTranslation(translation, frame, viewport, scale)).toEqual({ x, y });
});

it('zooms about the point under the fingers, and follows them', () => {
  const [origin, focus, before] = [
    { x: 40, y: -60 },
    { x: 55, y: -20 },
    { x: 10, y: 5 },
  ];
  const after = zoomAbout(origin, focus, before, 1.5, 3);
  // The same point of the flyer, before and after.
  expect((focus.x - after.x) / 3).toBeCloseTo((origin.x - before.x) / 1.5);
  expect((focus.y - after.y) / 3).toBeCloseTo((origin.y - before.y) / 1.5);
});

it('tells a tap on the flyer, its edge included, from one beside it', () => {
  const taps = [
    { x: 8, y: 133 },
    { x: 382, y: 507 },
    { x: 7.9, y: 300 },
    { x: 200, y: 508 },
  ];
  // The frame covers x from 8 to 382 and y from 133 to 507, both ends included.
  expect(taps.map((tap) => isOnFlyer(tap, frame, viewport))).toEqual([true, true, false, false]);
});

it.each([
  [1, { width: 374, height: 374 }],
  [0.5, { width: 312, height: 624 }],
  [undefined, { width: 374, height: 624 }],
  [0, { width: 374, height: 624 }],
  [NaN, { width: 374, height: 624 }],
])('frames a flyer of aspect %s', (aspect, expected) => {
  expect(lensFrame(viewport, aspect)).toEqual(expected);
  expect(lensFrame({ width: 0, height: 0 }, aspect)).toEqual({ width: 0, height: 0 });
});
