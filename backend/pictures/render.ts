import { createHash } from 'node:crypto';
import { dirname, join } from 'node:path';

import type * as Renderer from '@resvg/resvg-js';

/** Fonts come from packages, so posters look the same on a machine that has none. */
const FONT_FILES = [
  ['bebas-neue', '400Regular/BebasNeue_400Regular.ttf'],
  ['abril-fatface', '400Regular/AbrilFatface_400Regular.ttf'],
  ['pacifico', '400Regular/Pacifico_400Regular.ttf'],
].map(([name, file]) =>
  join(dirname(require.resolve(`@expo-google-fonts/${name}/package.json`)), file!),
);

export const FONTS = { plain: 'Bebas Neue', grand: 'Abril Fatface', script: 'Pacifico' } as const;
export type Font = keyof typeof FONTS;

const options = { font: { fontFiles: FONT_FILES, loadSystemFonts: false } };

/** Loading it takes longer than starting the backend, which may never be asked for a picture. */
function loadRenderer(): typeof Renderer {
  // eslint-disable-next-line @typescript-eslint/no-require-imports
  return require('@resvg/resvg-js');
}

const widths = new Map<string, number>();

/** How wide the words are at a size of 1. */
export function measure(words: string, font: Font): number {
  const key = `${font} ${words}`;
  let width = widths.get(key);
  if (width === undefined) {
    const { Resvg } = loadRenderer();
    const text = `<text y="100" font-size="100" font-family="${FONTS[font]}">${words}</text>`;
    const svg = `<svg xmlns="http://www.w3.org/2000/svg" width="9000" height="200">${text}</svg>`;
    width = (new Resvg(svg, options).getBBox()?.width ?? 100) / 100;
    widths.set(key, width);
  }
  return width;
}

/** Outlives the backend it was drawn for: the next one will want the same. */
const drawn = new Map<string, Promise<Buffer>>();

export function renderPng(svg: string, width: number): Promise<Buffer> {
  const key = `${width} ${createHash('md5').update(svg).digest('base64')}`;
  let png = drawn.get(key);
  if (!png) {
    png = loadRenderer()
      .renderAsync(svg, { ...options, fitTo: { mode: 'width', value: width } })
      .then((image) => image.asPng());
    drawn.set(key, png);
  }
  return png;
}
