/*
 * Draws four music pictures as SVG markup, each a function that takes a palette and returns its
 * shapes joined into one string. SVG paints in document order, so the arrays run from backdrop to
 * foreground, and reordering them hides parts. Where a scene uses lot, each call takes the next
 * number, so one call more or fewer changes what is drawn after it.
 */
import {
  around,
  circle,
  group,
  line,
  path,
  rays,
  rect,
  type Scene,
  stars,
  tag,
  times,
} from './scene';

/**
 * The rings shrink by 10 from radius 152 to 72 and so stay outside the label of radius 58. The two
 * pale wedges are 28 degrees wide and start 180 degrees apart, at 24 and 204.
 */
export const record: Scene = (c) =>
  [
    rays(200, 200, c.shade, 28),
    circle(200, 200, 168, c.ink),
    times(9, (ring) =>
      circle(200, 200, 152 - ring * 10, 'none', { stroke: c.shade, 'stroke-width': 1.5 }),
    ),
    path(
      `M200 200L${around(200, 200, 164, 24)}A164 164 0 0 1 ${around(200, 200, 164, 52)}Z`,
      c.paper,
      {
        'fill-opacity': 0.16,
      },
    ),
    path(
      `M200 200L${around(200, 200, 164, 204)}A164 164 0 0 1 ${around(200, 200, 164, 232)}Z`,
      c.paper,
      {
        'fill-opacity': 0.16,
      },
    ),
    circle(200, 200, 58, c.accent),
    circle(200, 200, 46, c.glow),
    path(
      'M154 206Q166 194 177 206T200 206T223 206T246 206Q240 246 200 246Q160 246 154 206Z',
      c.accent,
    ),
    circle(200, 200, 7, c.ink),
    line('M352 52L330 176L268 244', c.paper, 9, { 'stroke-linejoin': 'round' }),
    circle(352, 52, 20, c.paper),
    circle(352, 52, 8, c.accent),
  ].join('');

/**
 * Coordinates inside the group are those of an upright guitar, which the group then tilts 32
 * degrees about (200, 210). The strings sit at x 192 to 208.2, within the neck's 188 to 212.
 */
export const guitar: Scene = (c) =>
  [
    rays(200, 210, c.shade, 22),
    circle(200, 200, 150, c.glow),
    group(
      { transform: 'rotate(32 200 210)' },
      path(
        'M200 172C236 160 262 180 256 212C252 232 262 244 274 262C298 306 262 356 200 356C138 356 102 306 126 262C138 244 148 232 144 212C138 180 164 160 200 172Z',
        c.ink,
      ),
      path(
        'M200 182C230 172 250 188 246 212C242 236 254 250 264 268C282 304 250 344 200 344C150 344 118 304 136 268C146 250 158 236 154 212C150 188 170 172 200 182Z',
        c.accent,
      ),
      circle(200, 252, 30, c.paper),
      circle(200, 252, 24, c.ink),
      rect(170, 306, 60, 11, c.ink, { rx: 4 }),
      rect(188, 14, 24, 232, c.ink),
      times(10, (fret) => rect(188, 40 + fret * 19, 24, 2, c.glow)),
      path('M182 16L178 -44H222L218 16Z', c.ink),
      times(
        3,
        (peg) => circle(173, -34 + peg * 18, 5, c.paper) + circle(227, -34 + peg * 18, 5, c.paper),
      ),
      times(4, (string) => line(`M${192 + string * 5.4} -30V310`, c.paper, 1.2)),
    ),
  ].join('');

export const microphone: Scene = (c, lot) =>
  [
    rays(200, 150, c.shade, 24),
    stars(lot, c.glow, 24, 300),
    circle(200, 150, 118, c.accent),
    rect(193, 240, 14, 400, c.ink),
    path('M172 222H228L218 268H182Z', c.ink),
    rect(136, 62, 128, 168, c.paper, { rx: 60 }),
    times(6, (bar) => rect(146, 84 + bar * 21, 108, 9, c.ink, { rx: 4 })),
    rect(190, 62, 20, 168, c.paper),
    rect(132, 138, 136, 16, c.glow, { rx: 5 }),
    line('M108 128Q108 246 200 246Q292 246 292 128', c.ink, 9),
  ].join('');

export const mirrorBall: Scene = (c, lot) =>
  [
    times(9, (beam) =>
      path(
        `M200 170L${around(200, 170, 1200, beam * 40 + 6)}L${around(200, 170, 1200, beam * 40 + 20)}Z`,
        beam % 3 === 0 ? c.accent : beam % 3 === 1 ? c.glow : c.shade,
        { 'fill-opacity': 0.55 },
      ),
    ),
    rect(198, -400, 4, 460, c.paper),
    rect(186, 48, 28, 16, c.paper),
    circle(200, 170, 112, c.ink),
    times(9, (row) => {
      const y = -96 + row * 24;
      // Half the chord of the ball near the middle of the row, so that the tiles end at the rim.
      // In row 4, y is 0 and half is about 111.6. If y + 10 went beyond 112 either way, the root
      // would be NaN.
      const half = Math.sqrt(112 ** 2 - (y + 10) ** 2);
      // Row 4 gets 10 tiles. The last row, with half about 36, would get 3 and is raised to 4.
      const count = Math.max(4, Math.round(half / 11));
      return times(count, (column) => {
        // Tiles grow narrower toward the rim.
        const from = Math.sin((column / count - 0.5) * Math.PI) * half;
        const to = Math.sin(((column + 1) / count - 0.5) * Math.PI) * half;
        const fill = [c.paper, c.accent, c.glow, c.shade, c.shade, c.accent][
          Math.floor(lot() * 6)
        ]!;
        // Starting 1 further right and taking 2 off the width leaves a dark seam on both sides of
        // the tile.
        return rect(201 + from, 171 + y, Math.max(1, to - from - 2), 21, fill);
      });
    }),
    times(16, () => {
      const [x, y, size] = [lot() * 400, lot() * 400, 4 + lot() * 10];
      return tag('path', {
        d: `M${x} ${y - size}Q${x} ${y} ${x + size} ${y}Q${x} ${y} ${x} ${y + size}Q${x} ${y} ${x - size} ${y}Q${x} ${y} ${x} ${y - size}Z`,
        fill: c.paper,
      });
    }),
  ].join('');
