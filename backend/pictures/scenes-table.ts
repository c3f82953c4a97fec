/*
 * Draws food, drink and pottery as SVG strings. Repeated things come from small local functions or
 * from times, and many sit in a group that moves, turns or scales them, so their paths are written
 * around a local origin. The pieces are joined from back to front. Only pints takes the lot
 * function, so only there does the order of the calls also decide which numbers a piece gets.
 */
import { circle, group, line, path, rays, rect, type Scene, times, FAR, around } from './scene';

export const oysters: Scene = (c) => {
  // The transform works from right to left: scale, then turn, then move. That way size and turn
  // leave the shell's position alone.
  const shell = (x: number, y: number, turn: number, size: number) =>
    group(
      { transform: `translate(${x} ${y}) rotate(${turn}) scale(${size})` },
      path(
        'M0 78C-40 66 -62 22 -56 -20C-50 -58 -24 -82 4 -80C38 -78 60 -46 58 -6C56 38 34 70 0 78Z',
        c.ink,
      ),
      path(
        'M0 68C-32 58 -50 18 -46 -18C-41 -50 -20 -70 4 -69C32 -67 50 -40 48 -6C46 32 28 60 0 68Z',
        c.paper,
      ),
      path(
        'M-2 46C-24 36 -32 10 -28 -14C-24 -38 -8 -50 8 -46C28 -40 34 -16 28 10C24 30 12 46 -2 46Z',
        c.shade,
      ),
      path(
        'M-4 30C-16 22 -20 4 -16 -10C-12 -24 0 -30 8 -26C20 -20 20 0 14 14C10 24 4 32 -4 30Z',
        c.glow,
      ),
      circle(6, -10, 7, c.paper),
    );
  // Each slice fills 37 of its 45 degrees, the first from 4 to 41, which leaves 8 degrees of paper
  // colour between slices.
  const lemon = (x: number, y: number) =>
    circle(x, y, 34, c.glow) +
    circle(x, y, 28, c.paper) +
    times(8, (slice) =>
      path(
        `M${x} ${y}L${around(x, y, 25, slice * 45 + 4)}A25 25 0 0 1 ${around(x, y, 25, slice * 45 + 41)}Z`,
        c.glow,
      ),
    );
  return [
    circle(200, 200, 190, c.ink),
    circle(200, 200, 180, c.accent),
    circle(200, 200, 146, c.paper),
    circle(200, 200, 138, c.ground),
    times(6, (turn) => {
      // The point comes back as text, x and y with one space between, so it is split into numbers
      // again. For turn 1 they are about 283.1 and 152.
      const [x, y] = around(200, 200, 96, turn * 60)
        .split(' ')
        .map(Number) as [number, number];
      // Turning the shell by the angle of its place points its lower end at the middle. At scale
      // 0.62 that end lies about 48 from the centre, clear of the lemon's radius of 34.
      return shell(x, y, turn * 60, 0.62);
    }),
    lemon(200, 200),
  ].join('');
};

export const pot: Scene = (c) =>
  [
    rays(200, 250, c.shade, 24),
    times(3, (wisp) => {
      const x = 138 + wisp * 62;
      return line(
        `M${x} 158C${x - 28} 126 ${x + 28} 104 ${x} 70C${x - 16} 48 ${x + 8} 34 ${x + 4} 18`,
        c.paper,
        11,
      );
    }),
    rect(-FAR, 322, FAR * 3, 900, c.accent),
    path('M86 198H314L300 320Q298 340 276 340H124Q102 340 100 320Z', c.ink),
    rect(70, 178, 260, 24, c.ink, { rx: 10 }),
    line('M74 226Q44 226 48 256Q52 274 92 270M326 226Q356 226 352 256Q348 274 308 270', c.ink, 13),
    path('M95 232H305L302 262H98Z', c.accent),
    times(6, (shrimp) =>
      path(`M${116 + shrimp * 32} 236a11 11 0 1 1 -3 20l5 -7a5 5 0 1 0 0 -6Z`, c.glow),
    ),
    path('M92 178Q110 150 140 164Q160 138 190 160Q216 136 240 160Q276 146 308 178Z', c.glow),
    circle(150, 168, 10, c.accent),
    circle(222, 164, 12, c.accent),
    circle(268, 170, 9, c.paper),
  ].join('');

export const pints: Scene = (c, lot) => {
  // The tilt pivots on (x, 340), the middle of the foot, so a leaning glass keeps its place on the
  // table. Bubble centres stay within 22 of the middle and radii below 5.5, which fits the drink
  // even where it narrows. Each pint takes 24 numbers.
  const pint = (x: number, fill: string, turn: number) =>
    group(
      { transform: `rotate(${turn} ${x} 340)` },
      path(`M${x - 52} 130H${x + 52}L${x + 38} 340H${x - 38}Z`, c.paper),
      path(`M${x - 44} 160H${x + 44}L${x + 31} 330H${x - 31}Z`, fill),
      times(8, () =>
        circle(x - 22 + lot() * 44, 200 + lot() * 110, 2.5 + lot() * 3, c.paper, {
          'fill-opacity': 0.7,
        }),
      ),
      times(5, (foam) => circle(x - 42 + foam * 21, 140 - (foam % 2) * 8, 19, c.paper)),
    );
  // The middle pint comes last because it overlaps the rims of the outer two.
  return [
    rays(200, 130, c.shade, 26),
    circle(200, 170, 150, c.accent),
    rect(-FAR, 338, FAR * 3, 900, c.ink),
    pint(108, c.glow, -5),
    pint(292, c.glow, 5),
    pint(200, c.ink, 0),
  ].join('');
};

export const vases: Scene = (c) => {
  // Nothing clips the stripe, so half has to match the vase's own half width at that height, as 52
  // does at y -54 on the first vase.
  const band = (y: number, half: number, fill: string) => rect(-half, y, half * 2, 9, fill);
  // The groups are moved to y 330, the table's top edge, so local y 0 is a vase's foot and heights
  // are negative. The stems start at -180, below the rim at -204, and the vase painted after them
  // hides their lower ends.
  return [
    circle(200, 170, 140, c.glow),
    rect(-FAR, 330, FAR * 3, 14, c.ink),
    rect(-FAR, 344, FAR * 3, 900, c.shade),
    group(
      { transform: 'translate(92 330)' },
      path(
        'M-20 -150H20C14 -122 52 -100 52 -54C52 -24 36 0 24 0H-24C-36 0 -52 -24 -52 -54C-52 -100 -14 -122 -20 -150Z',
        c.accent,
      ),
      band(-74, 49, c.paper),
      band(-54, 52, c.ink),
    ),
    group(
      { transform: 'translate(206 330)' },
      line(
        'M0 -180C-10 -230 -50 -250 -40 -290M0 -180C4 -240 40 -252 34 -306M0 -180V-290',
        c.ink,
        5,
      ),
      circle(-40, -290, 16, c.accent),
      circle(34, -306, 18, c.paper),
      circle(0, -292, 14, c.accent),
      path(
        'M-16 -204H16V-150C50 -130 58 -90 50 -50C44 -18 32 0 24 0H-24C-32 0 -44 -18 -50 -50C-58 -90 -50 -130 -16 -150Z',
        c.ink,
      ),
      times(7, (dot) => circle(-39 + dot * 13, -78, 4.5, c.glow)),
      band(-112, 50, c.accent),
    ),
    group(
      { transform: 'translate(318 330)' },
      path('M-58 -84H58C56 -34 36 0 22 0H-22C-36 0 -56 -34 -58 -84Z', c.paper),
      path(
        'M-56 -64L-42 -44L-28 -64L-14 -44L0 -64L14 -44L28 -64L42 -44L56 -64L54 -50L42 -30L28 -50L14 -30L0 -50L-14 -30L-28 -50L-42 -30L-54 -50Z',
        c.accent,
      ),
    ),
  ].join('');
};

export const crab: Scene = (c) => {
  // Written for the right side. A mirror of -1 flips it about x 200, since the scale applies
  // before the move.
  const side = (mirror: number) =>
    group(
      { transform: `translate(200 220) scale(${mirror} 1)` },
      times(3, (leg) =>
        line(
          `M70 ${20 + leg * 18}L${138 + leg * 2} ${18 + leg * 30}L${152 - leg * 12} ${66 + leg * 28}`,
          c.accent,
          11,
          {
            'stroke-linejoin': 'round',
          },
        ),
      ),
      line('M74 -14L134 -52', c.accent, 18),
      path(
        'M116 -64C112 -112 136 -146 168 -152C156 -132 158 -120 164 -112C176 -124 186 -126 196 -126C192 -84 160 -46 128 -44Z',
        c.accent,
      ),
      line('M24 -56V-82', c.accent, 7),
      circle(24, -88, 12, c.paper),
      circle(24, -88, 6, c.ink),
    );
  // Both sides come before the body, which covers the inner ends of the legs and claw arms.
  return [
    rays(200, 220, c.shade, 30),
    circle(200, 200, 168, c.glow),
    side(1),
    side(-1),
    path(
      'M104 200C110 150 290 150 296 200C304 258 258 292 200 292C142 292 96 258 104 200Z',
      c.accent,
    ),
    line('M166 242Q200 266 234 242', c.ink, 7),
    times(5, (dot) => circle(152 + dot * 24, 192 - (dot % 2) * 10, 5, c.glow)),
  ].join('');
};

/**
 * The handle's ends, at x 282 and 268, lie inside the bowl, so its round caps merge into the same
 * colour.
 */
export const cup: Scene = (c) =>
  [
    rays(200, 220, c.shade, 24),
    circle(200, 196, 156, c.accent),
    times(3, (wisp) => {
      const x = 152 + wisp * 46;
      return line(`M${x} 150C${x - 20} 126 ${x + 20} 106 ${x} 78`, c.paper, 10);
    }),
    line('M282 200Q336 196 330 236Q324 274 268 268', c.paper, 16),
    path('M106 176H294Q294 300 236 306H164Q106 300 106 176Z', c.paper),
    rect(82, 308, 236, 14, c.ink, { rx: 7 }),
    path(
      'M118 236Q138 218 158 236T198 236T238 236T282 236L278 254Q258 238 238 254T198 254T158 254T122 254Z',
      c.accent,
    ),
  ].join('');
