/*
 * Scenes for film pictures, each a function from a palette and lots to SVG shapes in a square of
 * 400. The shapes are joined in painting order, back to front: the planet's ring has its far half
 * before the ball and its near half after it. Land and water run out to `FAR`, since posters and
 * backdrops show more than the square. Colors come from the palette by role, and the caller paints
 * the ground behind.
 */
import {
  around,
  circle,
  FAR,
  group,
  line,
  path,
  rect,
  type Scene,
  stars,
  times,
  water,
} from './scene';

/** What only films show. */

export const planet: Scene = (c, lot) =>
  [
    stars(lot, c.paper, 260, 420),
    circle(200, 190, 170, c.shade, { 'fill-opacity': 0.5 }),
    group(
      { transform: 'rotate(-18 200 190)' },
      line('M20 190A180 42 0 0 1 380 190', c.glow, 12),
      circle(200, 190, 104, c.accent),
      path('M200 86A104 104 0 0 1 200 294A150 150 0 0 0 200 86Z', c.ink, { 'fill-opacity': 0.3 }),
      line('M20 190A180 42 0 0 0 380 190', c.glow, 12),
    ),
    circle(200, 1330, 1000, c.ink),
    group(
      { transform: 'translate(116 264)' },
      path('M-12 68V24Q0 14 12 24V68H3V50H-3V68Z', c.paper),
      rect(-19, 24, 8, 22, c.paper, { rx: 3 }),
      circle(0, 10, 11, c.paper),
      circle(3, 9, 6.5, c.ink),
    ),
  ].join('');

/**
 * The half-clear sheet from 170 down darkens the water and has to come before the whale, which
 * would otherwise be tinted too.
 */
export const whale: Scene = (c, lot) =>
  [
    circle(200, 70, 52, c.glow),
    path('M168 82H236L226 98H178Z', c.ink),
    path('M200 80V22L232 76ZM196 78V36L174 78Z', c.paper),
    water(96, [c.paper, c.shade], 36),
    rect(-FAR, 170, FAR * 2, FAR, c.ink, { 'fill-opacity': 0.35 }),
    times(70, () =>
      circle(lot() * 1000 - 300, 160 + lot() * 260, 1 + lot() * 3, c.paper, { opacity: 0.3 }),
    ),
    path(
      'M36 250C36 196 110 180 180 200C240 218 290 246 322 214C312 196 312 178 322 164C332 182 344 188 346 196C356 192 372 192 386 182C382 206 366 222 346 226C330 292 250 318 160 310C90 304 36 292 36 250Z',
      c.ink,
    ),
    path('M38 264C90 284 170 282 236 304C170 320 52 308 38 264Z', c.paper),
    path('M150 284Q170 338 214 344Q204 310 190 286Z', c.ink),
    circle(96, 252, 4.5, c.glow),
  ].join('');

export const skyline: Scene = (c, lot) => {
  // Both rows take from the same lots, one for each tower's height and, in the lit row, one more
  // for each pane, so changing a count shifts everything drawn after it.
  const towers = (fill: string, top: number, lit: boolean) =>
    times(26, (turn) => {
      // Towers are 42 wide at steps of 46, which leaves gaps of 4. The lit row is moved by 20, so
      // that its gaps don't fall on those behind.
      const x = turn * 46 - 400 + (lit ? 20 : 0);
      const y = top + lot() * 80;
      // Panes fill three columns and six rows: pane 7 is in column 1 and row 2, at x + 18 and y +
      // 42.
      const windows = times(lit ? 18 : 0, (pane) =>
        lot() < 0.45
          ? rect(x + 7 + (pane % 3) * 11, y + 10 + Math.floor(pane / 3) * 16, 6, 9, c.glow)
          : '',
      );
      return rect(x, y, 42, FAR, fill) + windows;
    });
  return [
    stars(lot, c.paper, 90, 120),
    circle(200, 150, 118, c.accent),
    towers(c.shade, 140, false),
    towers(c.ink, 214, true),
    rect(-FAR, 360, FAR * 2, FAR, c.ink),
  ].join('');
};

/**
 * The bats start 84 or 106 from the middle of the moon, inside its radius of 130, so they show
 * against it. The hill comes after the house and covers its foot, and the path comes last to lie
 * on the hill.
 */
export const manor: Scene = (c, lot) =>
  [
    stars(lot, c.paper, 110, 220),
    circle(200, 160, 168, c.shade, { 'fill-opacity': 0.6 }),
    circle(200, 160, 130, c.paper),
    times(5, (turn) =>
      path(
        `M${around(200, 160, 84 + (turn % 2) * 22, turn * 26 - 74)}q7 -8 11 0q4 -8 11 0l-11 6Z`,
        c.ink,
      ),
    ),
    path(
      'M118 320V216L108 216L146 176L176 208V150H168L202 84L236 150H228V214L262 186L298 226H288V320Z',
      c.ink,
    ),
    rect(266, 172, 10, 34, c.ink),
    path('M194 186V168A8 8 0 0 1 210 168V186Z', c.glow),
    times(4, (turn) => rect(134 + turn * 41, 236, 13, 22, turn === 2 ? c.accent : c.shade)),
    path(`M${-FAR} 400Q-100 380 60 322Q200 280 340 322Q500 380 ${FAR} 400V${FAR}H${-FAR}Z`, c.ink),
    path('M196 302H210Q190 350 260 440H150Q170 350 196 302Z', c.shade),
  ].join('');

/**
 * The bars across the sun have the ground's color and look like gaps, which works only while the
 * caller paints that same ground behind. The dashes grow toward the viewer: their tops are at 262,
 * 271, 298, 343 and 406, their widths go from 2 to 10, and each stays centered on 200.
 */
export const highway: Scene = (c) =>
  [
    circle(200, 210, 140, c.glow),
    times(5, (row) => rect(50, 150 + row * 20, 300, 3 + row * 2, c.ground)),
    path(
      'M-400 260L-300 200H-200L-150 240H-40L0 190H70L104 260ZM290 260L330 210H410L450 244H600L640 200H740L800 260Z',
      c.shade,
    ),
    rect(-FAR, 256, FAR * 2, FAR, c.shade),
    path('M192 256H208L480 520H-80Z', c.ink),
    times(5, (turn) => rect(199 - turn, 262 + turn * turn * 9, 2 + turn * 2, 5 + turn * 7, c.glow)),
    group(
      { transform: 'translate(232 290)' },
      path('M-22 14L-16 -6H16L22 14Z', c.paper),
      path('M-15 10L-12 -1H12L15 10Z', c.ink),
      rect(-28, 12, 56, 20, c.paper, { rx: 5 }),
      rect(-24, 18, 10, 5, c.shade),
      rect(14, 18, 10, 5, c.shade),
    ),
  ].join('');
