/**
 * Draws the PNG pictures whose source is an SVG file beside them, in the three densities that
 * phones ask for: `npx tsx scripts/render-art.ts`.
 */
import { readFileSync, writeFileSync } from 'node:fs';

import { Resvg } from '@resvg/resvg-js';

/** Width in layout points; the height follows from the picture. */
const PICTURES = [{ path: 'assets/images/feed-movies-art', width: 42 }];

const DENSITIES = [
  { scale: 1, suffix: '' },
  { scale: 2, suffix: '@2x' },
  { scale: 3, suffix: '@3x' },
];

for (const { path, width } of PICTURES) {
  const svg = readFileSync(`${path}.svg`);
  for (const { scale, suffix } of DENSITIES) {
    const picture = new Resvg(svg, { fitTo: { mode: 'width', value: width * scale } }).render();
    writeFileSync(`${path}${suffix}.png`, picture.asPng());
    console.log(`${path}${suffix}.png ${picture.width} × ${picture.height}`);
  }
}
