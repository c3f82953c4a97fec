/*
 * Draws a face from a few choices as a square SVG, on the fixed ground of one palette. Later
 * shapes cover earlier ones: the hair behind the head comes first, then shirt, neck and face, and
 * the fringe must follow the face to lie on the forehead.
 */
import { PALETTES } from './palettes';
import { circle, path, rays, rect } from './scene';
import { tag } from './svg';

export interface Looks {
  skin: string;
  hair: string;
  shirt: string;
  /** Down to the shoulders. */
  longHair: boolean;
}

export function drawPortrait({ skin, hair, shirt, longHair }: Looks): string {
  const colors = PALETTES.seaglass;
  // The shirt runs down to 420, past the edge at 400, so no ground shows beneath it. A count of 24
  // gives 12 rays of 15 degrees each.
  return tag(
    'svg',
    { xmlns: 'http://www.w3.org/2000/svg', viewBox: '0 0 400 400' },
    rect(0, 0, 400, 400, colors.ground),
    rays(200, 190, colors.shade, 24),
    longHair
      ? path('M96 330C70 200 96 76 200 76C304 76 330 200 304 330Z', hair)
      : circle(200, 158, 94, hair),
    path('M40 420C48 322 120 296 200 296C280 296 352 322 360 420Z', shirt),
    path('M166 230H234V300Q200 336 166 300Z', skin),
    path('M128 160C128 100 272 100 272 160C276 232 244 268 200 268C156 268 124 232 128 160Z', skin),
    path(
      'M120 172C124 104 170 84 206 88C258 88 280 122 280 172C262 150 236 132 206 130C174 132 142 140 120 172Z',
      hair,
    ),
    circle(168, 186, 7, colors.ink),
    circle(232, 186, 7, colors.ink),
    path('M170 222Q200 250 230 222Q200 236 170 222Z', colors.ink),
  );
}
