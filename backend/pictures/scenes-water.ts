/*
 * Draws scenes by the sea as SVG strings, layering sky, light, water and structures in painting
 * order. Where the water call stands in the list decides what it covers: boats come before it,
 * while the lighthouse rock and the pier come after it and stand in front.
 */
import {
  bulbs,
  circle,
  group,
  line,
  path,
  rays,
  rect,
  type Scene,
  stars,
  times,
  water,
} from './scene';

/**
 * The two beams start at the lamp, (200, 112), and are painted before the tower, which covers the
 * point where they meet. The accent bands follow the tower's taper: at y 236 its left side is at
 * 172 + 10 * 82 / 182, about 176.5. A new tower outline needs new band corners.
 */
export const lighthouse: Scene = (c, lot) =>
  [
    rays(200, 112, c.shade, 20),
    stars(lot, c.glow, 30, 120),
    path('M200 112L-1000 -90V190Z', c.glow, { 'fill-opacity': 0.35 }),
    path('M200 112L1400 -60V260Z', c.glow, { 'fill-opacity': 0.35 }),
    water(318, [c.accent, c.shade, c.ink], 54),
    path('M90 340C130 296 270 296 316 340Z', c.ink),
    path('M172 318L182 136H218L228 318Z', c.paper),
    path('M176.600 236L179.600 184H220.400L223.400 236Z', c.accent),
    path('M173.500 292L175.400 258H224.600L226.500 292Z', c.accent),
    rect(174, 128, 52, 9, c.ink),
    rect(184, 98, 32, 30, c.glow),
    line('M184 98V128M200 98V128M216 98V128', c.ink, 3),
    path('M178 98L200 74L222 98Z', c.ink),
    circle(200, 72, 5, c.ink),
    rect(193, 296, 14, 22, c.ink),
  ].join('');

/**
 * The ground-coloured bars over the sun are 17 apart and grow from 5 to 13 high, so the strips of
 * sun between them get thinner downward.
 */
export const shrimpBoat: Scene = (c) =>
  [
    circle(200, 190, 122, c.glow),
    times(6, (row) => rect(70, 196 + row * 17, 260, 5 + row * 1.6, c.ground)),
    line('M196 262V70M196 92L84 40M196 92L312 40', c.ink, 5),
    line('M84 40L140 262M312 40L262 262M196 70L120 258M196 70L290 258', c.ink, 1.6),
    path('M84 40Q96 120 62 150Q50 112 84 40Z', c.accent, { 'fill-opacity': 0.85 }),
    path('M312 40Q300 120 336 150Q348 112 312 40Z', c.accent, { 'fill-opacity': 0.85 }),
    rect(206, 204, 74, 54, c.paper),
    rect(200, 196, 88, 10, c.accent),
    rect(216, 216, 16, 16, c.ink),
    rect(242, 216, 16, 16, c.ink),
    path('M92 250H322L344 236Q336 300 306 318H122Q98 296 92 250Z', c.ink),
    path('M95 262H330L326 274H98Z', c.accent),
    water(308, [c.shade, c.accent, c.ink], 60),
  ].join('');

export const sails: Scene = (c, lot) => {
  const sail = (x: number, y: number, size: number, fill: string, mark: string) =>
    group(
      { transform: `translate(${x} ${y}) scale(${size})` },
      path('M0 -150C46 -100 62 -50 64 -6H0Z', fill),
      path('M-6 -134C-30 -90 -44 -44 -46 -6H-6Z', c.paper),
      line('M-3 -156V10', c.ink, 4),
      path('M-64 2H78L58 28H-44Z', c.ink),
      path('M6 -52H52L56 -34H6Z', mark),
    );
  // The largest boat comes last of the three, in front of the others. The one lot call varies the
  // last argument of water between 46 and 60.
  return [
    rays(200, 300, c.shade, 26),
    circle(302, 96, 42, c.glow),
    sail(70, 282, 0.72, c.glow, c.accent),
    sail(330, 288, 0.86, c.paper, c.accent),
    sail(192, 306, 1.42, c.accent, c.glow),
    water(330, [c.shade, c.accent, c.ink], 46 + lot() * 14),
  ].join('');
};

/**
 * The ground-coloured disc covers most of the glowing one and leaves a crescent at its lower
 * right. It must follow the stars, or they would show on the dark part.
 */
export const pier: Scene = (c, lot) =>
  [
    stars(lot, c.paper, 70, 200),
    circle(290, 88, 40, c.glow),
    circle(272, 78, 36, c.ground),
    water(262, [c.shade, c.ink], 50),
    path('M-1200 254L400 236V250L-1200 284Z', c.ink),
    times(9, (post) => rect(-20 + post * 48, 240, 7, 90 - post * 5, c.ink)),
    times(5, (lamp) => {
      // The lamps run from x 10 to 338, the same x values as in the bulbs call below. Each stands
      // 1 higher than the last, close to the deck's own rise of about 0.9 over 82 units.
      const x = 10 + lamp * 82;
      return (
        rect(x, 158 - lamp, 4, 90, c.ink) +
        circle(x + 2, 156 - lamp, 18, c.glow, { 'fill-opacity': 0.28 }) +
        circle(x + 2, 156 - lamp, 7, c.glow) +
        path(`M${x - 12} 262L${x + 16} 262L${x + 30} 420L${x - 26} 420Z`, c.glow, {
          'fill-opacity': 0.14,
        })
      );
    }),
    bulbs([10, 160, 338, 156], 22, 12, c.ink, c.accent),
  ].join('');
