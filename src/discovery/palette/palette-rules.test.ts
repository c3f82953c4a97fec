/*
 * Pins the palette's sizes, its place on the screen and the limits of the closing gesture, mostly
 * with values right at an edge.
 */
import {
  dragProgress,
  isClosingIntent,
  paletteColumns,
  paletteTop,
  paletteWidth,
  settlesOpen,
} from '@/discovery/palette/palette-rules';

it.each([
  { window: 360, panel: 328, cell: 146 },
  { window: 420, panel: 376, cell: 170 },
])('gives a window of $window two columns of $cell', ({ window, panel, cell }) => {
  expect(paletteWidth(window)).toBe(panel);
  expect(paletteColumns(panel).cell).toBe(cell);
});

it('stands level with its host, but neither over the tab bar nor under the status bar', () => {
  const room = { height: 844, safeTop: 47, safeBottom: 34 };
  // The top may lie between 55 and 322 here: 200 gives 192, 600 is held at 322, and a panel of 800
  // fits nowhere, so the upper limit wins.
  expect(paletteTop(200, 400, room)).toBe(192);
  expect(paletteTop(600, 400, room)).toBe(844 - 34 - 80 - 400 - 8);
  expect(paletteTop(200, 800, room)).toBe(55);
  expect(paletteTop(null, 400, room)).toBe(55);
});

it.each([
  { dx: -10, dy: 5, closes: true },
  { dx: -9, dy: 0, closes: false },
  { dx: -30, dy: -16, closes: false },
  { dx: 30, dy: 0, closes: false },
])('takes a move by $dx, $dy for a push: $closes', ({ dx, dy, closes }) => {
  expect(isClosingIntent(dx, dy)).toBe(closes);
});

// Dragging 0.7 leaves 0.3, under the 0.4 needed to stay open; a speed of exactly 0.3 already
// overrules the position.
it.each([
  { dragged: 0.7, speed: 0, open: false },
  { dragged: 0.5, speed: 0, open: true },
  { dragged: 0.1, speed: -0.3, open: false },
  { dragged: 0.9, speed: 0.3, open: true },
])('let go at $dragged of the way with speed $speed: open $open', ({ dragged, speed, open }) => {
  expect(settlesOpen(dragProgress(-300 * dragged, 300, 1), speed)).toBe(open);
});
