/*
 * Draws town and country scenes as SVG strings from a palette and, in some, a source of numbers.
 * Skies, hills and ground may run far past the central 400 units, while the main subject stays
 * near x 200. In tents, heron and mountains a ground strip painted late covers the feet of things
 * that reach below its edge. Loops that call lot take the same count of numbers on each turn, so
 * adding a call shifts what follows.
 */
import {
  around,
  bulbs,
  circle,
  FAR,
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

export const liveOak: Scene = (c, lot) =>
  [
    stars(lot, c.paper, 50, 160),
    circle(200, 170, 128, c.glow),
    rect(-FAR, 330, FAR * 3, 900, c.ink),
    path(
      'M170 336C186 290 176 250 130 216C92 190 60 190 28 196C62 178 108 178 142 200C132 170 120 150 98 132C136 142 162 168 176 200C180 166 190 140 214 116C208 150 208 176 212 204C232 172 262 154 304 146C276 164 254 186 242 214C276 196 326 190 372 206C322 206 270 218 238 250C226 280 230 310 244 336Z',
      c.ink,
    ),
    times(34, (leaf) => {
      // Dividing by 33, one less than the number of leaves, makes x run exactly from 8 to 392.
      const x = 8 + (leaf / 33) * 384;
      // Half a sine wave gives no lift at the ends and about 92 in the middle, which arches the
      // crown.
      const lift = Math.sin((leaf / 33) * Math.PI) * 92;
      return circle(x, 176 - lift + lot() * 34, 26 + lot() * 22, c.ink);
    }),
    times(16, (moss) => {
      const x = 16 + moss * 24.5;
      // The moss starts at y 190, over the crown painted before it, and its tip ends between 222
      // and 262.
      const length = 26 + lot() * 40;
      return path(
        `M${x - 5} 190Q${x - 2} ${190 + length} ${x} ${196 + length}Q${x + 3} ${190 + length} ${x + 6} 190Z`,
        c.accent,
        { 'fill-opacity': 0.8 },
      );
    }),
    bulbs([-30, 226, 200, 250], 26, 9, c.paper, c.glow),
    bulbs([200, 250, 430, 226], 26, 9, c.paper, c.glow),
  ].join('');

export const tents: Scene = (c) => {
  // Local y 0 is the eave: the roof rises to -88 and the poles go down to 96. Six strips of 28
  // span -84 to 84, and each scallop takes the other colour from the roof strip above it.
  const tent = (x: number, y: number, size: number, stripes: readonly [string, string]) =>
    group(
      { transform: `translate(${x} ${y}) scale(${size})` },
      rect(-74, 0, 6, 96, c.ink),
      rect(68, 0, 6, 96, c.ink),
      times(6, (turn) =>
        path(`M0 -88L${-84 + turn * 28} 0H${-56 + turn * 28}Z`, stripes[turn % 2]!),
      ),
      times(6, (turn) =>
        path(`M${-84 + turn * 28} 0h28a14 16 0 0 1 -28 0Z`, stripes[(turn + 1) % 2]!),
      ),
      line('M0 -88V-116', c.ink, 4),
      path('M2 -116L34 -106L2 -96Z', c.accent),
      rect(-62, 58, 124, 38, c.ink),
      times(5, (fruit) => circle(-48 + fruit * 24, 56, 11, fruit % 2 ? c.glow : c.accent)),
    );
  // The large tent follows the small ones so that it stands in front. Its poles reach about y
  // 356.6 (226 + 1.36 * 96), and the ground hides what is below 340.
  return [
    rays(200, 330, c.shade, 30),
    circle(200, 120, 74, c.glow),
    tent(66, 238, 0.9, [c.paper, c.ink]),
    tent(336, 238, 0.9, [c.paper, c.ink]),
    tent(200, 226, 1.36, [c.accent, c.paper]),
    rect(-FAR, 340, FAR * 3, 900, c.ink),
    times(40, (flag) => {
      const x = -500 + flag * 36;
      return path(`M${x} 30h26l-13 26Z`, [c.accent, c.paper, c.glow][flag % 3]!);
    }),
    line('M-500 30H1000', c.ink, 2.5),
  ].join('');
};

export const heron: Scene = (c, lot) =>
  [
    circle(210, 176, 142, c.glow),
    times(11, (reed) => {
      // Reeds are 74 apart and shift by less than 26, so neighbours keep their order. Their feet
      // at y 420 lie under the ground rect that starts at 382.
      const x = -160 + reed * 74 + lot() * 26;
      return (
        line(`M${x} 420Q${x + 6} 300 ${x + 18 + lot() * 20} ${210 + lot() * 60}`, c.shade, 6) +
        line(`M${x + 12} 420Q${x + 10} 330 ${x - 8} ${270 + lot() * 40}`, c.accent, 5)
      );
    }),
    line('M196 286L190 386M224 286L236 340L226 386', c.ink, 6, { 'stroke-linejoin': 'round' }),
    path(
      'M292 268C262 318 168 316 148 262C140 238 158 210 190 210C236 210 258 250 330 246C322 260 308 268 292 268Z',
      c.ink,
    ),
    path('M178 230C214 224 240 262 292 262C262 292 196 292 178 230Z', c.accent),
    line('M166 236C122 206 190 168 160 122C152 108 144 104 150 92', c.ink, 19),
    circle(154, 86, 20, c.ink),
    path('M140 74L46 98L142 100Z', c.accent),
    path('M158 68C196 60 214 72 236 92C204 84 184 84 168 90Z', c.ink),
    circle(148, 82, 6, c.paper),
    circle(147, 82, 2.8, c.ink),
    rect(-FAR, 382, FAR * 3, 900, c.ink),
  ].join('');

/**
 * The two paper-coloured caps reuse the ridge's peaks at (196, 70) and (60, 92), so moving a peak
 * means moving its cap too.
 */
export const mountains: Scene = (c, lot) =>
  [
    stars(lot, c.paper, 110, 220),
    circle(280, 92, 34, c.paper),
    path(
      'M-1200 330L-300 150L-120 230L60 92L130 140L196 70L290 186L350 150L520 260L800 140L1600 340Z',
      c.text,
      { 'fill-opacity': 0.3 },
    ),
    path('M196 70L226 108L204 126L190 112L172 132L160 108Z', c.paper),
    path('M60 92L84 108L70 124L52 112L38 122L36 110Z', c.paper),
    path('M-1200 360L-200 260L90 300L260 232L470 296L1600 250V900H-1200Z', c.accent),
    times(26, (pine) => {
      const x = -420 + pine * 48 + lot() * 22;
      const tall = 70 + lot() * 64;
      const y = 396;
      return times(3, (tier) => {
        // Each tier starts 0.22 of the height lower and is 0.42 deep, so neighbours overlap by
        // 0.2. With tall at 100 the tops are 296, 318 and 340, and the first tier ends at 338.
        const top = y - tall + tier * tall * 0.22;
        const half = 12 + tier * 7;
        return path(`M${x} ${top}L${x + half} ${top + tall * 0.42}H${x - half}Z`, c.ink);
      });
    }),
    rect(-FAR, 380, FAR * 3, 900, c.ink),
  ].join('');

/**
 * The seams join the corners of the centre shape, at radius 44, to the patches at radius 84, on
 * the same multiples of 72 degrees. A patch's outer arc runs counterclockwise, from +14 back to
 * -14 degrees, hence its sweep flag of 0; with 1 it would bulge inward.
 */
export const ball: Scene = (c) =>
  [
    rays(200, 420, c.shade, 40),
    circle(200, 196, 132, c.ink),
    circle(200, 196, 120, c.paper),
    path(
      `M200 ${196 - 44}L${around(200, 196, 44, 72)}L${around(200, 196, 44, 144)}L${around(200, 196, 44, 216)}L${around(200, 196, 44, 288)}Z`,
      c.accent,
    ),
    times(5, (seam) =>
      line(`M${around(200, 196, 44, seam * 72)}L${around(200, 196, 84, seam * 72)}`, c.ink, 6),
    ),
    times(5, (patch) =>
      path(
        `M${around(200, 196, 84, patch * 72)}L${around(200, 196, 100, patch * 72 + 22)}L${around(200, 196, 119, patch * 72 + 14)}A119 119 0 0 0 ${around(200, 196, 119, patch * 72 - 14)}L${around(200, 196, 100, patch * 72 - 22)}Z`,
        c.accent,
      ),
    ),
    group(
      { transform: 'rotate(-14 60 330)' },
      rect(0, 250, 6, 190, c.ink),
      path('M6 254L132 286L6 320Z', c.glow),
    ),
    group(
      { transform: 'rotate(12 350 330)' },
      rect(344, 250, 6, 190, c.ink),
      path('M344 254L218 286L344 320Z', c.glow),
    ),
  ].join('');

export const cutOuts: Scene = (c, lot) => {
  // The outline reaches 90 from its centre. At the largest scale used, just under 0.66, that is
  // about 59.4, so the leaf stays inside a tile's half width of 60 at any turn.
  const leaf = (x: number, y: number, turn: number, size: number, fill: string) =>
    group(
      { transform: `translate(${x} ${y}) rotate(${turn}) scale(${size})` },
      path(
        'M0 90C-4 60 -6 50 -8 40C-30 52 -44 42 -52 26C-36 30 -22 24 -12 16C-34 16 -50 0 -52 -18C-36 -6 -22 -4 -12 -8C-30 -18 -38 -38 -34 -56C-24 -40 -14 -32 -6 -32C-14 -50 -8 -74 0 -90C8 -74 14 -50 6 -32C14 -32 24 -40 34 -56C38 -38 30 -18 12 -8C22 -4 36 -6 52 -18C50 0 34 16 12 16C22 24 36 30 52 26C44 42 30 52 8 40C6 50 4 60 0 90Z',
        fill,
      ),
    );
  const fills = [c.accent, c.paper, c.glow, c.ink, c.shade];
  return times(9, (column) =>
    times(5, (row) => {
      const turn = column * 5 + row;
      const [x, y] = [-310 + column * 128, -62 + row * 128];
      // The leaf's extra offset is 1, 2 or 3, never a multiple of five, so leaf and tile take
      // different entries of fills. In row 1 the tile takes entry 4 and the leaf 0, 1 or 2.
      return (
        rect(x - 60, y - 60, 120, 120, fills[(turn * 3 + row) % 5]!) +
        leaf(
          x,
          y,
          lot() * 360,
          0.52 + lot() * 0.14,
          fills[(turn * 3 + row + 1 + Math.floor(lot() * 3)) % 5]!,
        )
      );
    }),
  );
};

/**
 * The middle ring and the circle of 24 bulbs share the radius 156, so they must change together.
 * The text's y is its baseline, not its middle, so a new font size needs a new y.
 */
export const question: Scene = (c) =>
  [
    rays(200, 200, c.shade, 32),
    times(3, (ring) =>
      circle(200, 200, 176 - ring * 20, 'none', {
        stroke: ring === 1 ? c.glow : c.accent,
        'stroke-width': 8,
      }),
    ),
    circle(200, 200, 118, c.ink),
    times(24, (bulb) => {
      const [x, y] = around(200, 200, 156, bulb * 15)
        .split(' ')
        .map(Number) as [number, number];
      return circle(x, y, 6, c.paper);
    }),
    tag(
      'text',
      {
        x: 200,
        y: 278,
        'font-size': 236,
        'font-family': 'Abril Fatface',
        'text-anchor': 'middle',
        fill: c.glow,
      },
      '?',
    ),
  ].join('');
