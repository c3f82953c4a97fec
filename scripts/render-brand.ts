/**
 * Renders every brand image from the drawings in `assets/brand/source`:
 *
 *   npx tsx scripts/render-brand.ts
 *
 * The drawings are plain SVG and may hold one another as images. What they mark by class takes the
 * colours of the rendering's tone.
 */
import { readFileSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';

import { Resvg } from '@resvg/resvg-js';

const ASSETS = join(__dirname, '..', 'assets');
const SOURCES = join(ASSETS, 'brand', 'source');

/** The colours of the parts that a drawing marks by class. */
const TONES = {
  // Stands on light and dark grounds alike.
  primary: { lit: '#6ED1C3', shade: '#2C7875', lamp: '#F5C15C', water: '#4C9FA0', word: '#0B2D4B' },
  // For white and pale grounds.
  light: { lit: '#1D4F79', shade: '#0B2D4B', lamp: '#F5C15C', water: '#3E8F86', word: '#0B2D4B' },
  // For the navy of mastheads, splash and icon.
  reversed: {
    lit: '#F6F8F5',
    shade: '#A9C4D6',
    lamp: '#F5C15C',
    water: '#6ED1C3',
    word: '#F6F8F5',
  },
  mono: { lit: '#0B2D4B', shade: '#0B2D4B', lamp: '#0B2D4B', water: '#0B2D4B', word: '#0B2D4B' },
};

interface BrandRendering {
  file: string;
  /** A file of `assets/brand/source`. */
  drawing: string;
  tone: keyof typeof TONES;
  width: number;
  height: number;
  /** Sharper copies beside the file, named @2x and @3x. */
  scales?: readonly number[];
}

const RENDERINGS: readonly BrandRendering[] = [
  { file: 'brand/symbol-primary', drawing: 'lighthouse', tone: 'primary', width: 230, height: 245 },
  {
    file: 'brand/lockup-reversed',
    drawing: 'lockup-stacked',
    tone: 'reversed',
    width: 362,
    height: 185,
  },
  {
    file: 'brand/lockup-primary',
    drawing: 'lockup-stacked',
    tone: 'light',
    width: 720,
    height: 331,
  },
  { file: 'brand/lockup-mono', drawing: 'lockup-stacked', tone: 'mono', width: 407, height: 185 },
  {
    file: 'images/masthead-scene',
    drawing: 'masthead-scene',
    tone: 'reversed',
    width: 1116,
    height: 252,
  },
  {
    file: 'images/masthead-lighthouse',
    drawing: 'masthead-lighthouse',
    tone: 'reversed',
    width: 144,
    height: 168,
  },
  {
    file: 'images/masthead-lockup',
    drawing: 'lockup-row',
    tone: 'reversed',
    width: 159,
    height: 46,
    scales: [2, 3],
  },
  {
    file: 'images/masthead-lockup-compact',
    drawing: 'lockup-row-compact',
    tone: 'reversed',
    width: 119,
    height: 32,
    scales: [2, 3],
  },
  {
    file: 'images/harbor-badge',
    drawing: 'harbor-badge',
    tone: 'reversed',
    width: 40,
    height: 40,
    scales: [2, 3],
  },
  {
    file: 'images/beacon-tab',
    drawing: 'beacon-tab',
    tone: 'reversed',
    width: 24,
    height: 24,
    scales: [2, 3],
  },
  { file: 'images/splash-icon', drawing: 'splash-icon', tone: 'reversed', width: 512, height: 512 },
  { file: 'images/icon', drawing: 'icon', tone: 'reversed', width: 1024, height: 1024 },
  {
    file: 'images/adaptive-icon',
    drawing: 'adaptive-icon',
    tone: 'reversed',
    width: 1024,
    height: 1024,
  },
  // Android takes only the outline of it.
  { file: 'images/notification-icon', drawing: 'beacon-tab', tone: 'mono', width: 96, height: 96 },
  { file: 'images/favicon', drawing: 'favicon', tone: 'reversed', width: 192, height: 192 },
];

/** A drawing's elements, with those of the drawings that it holds in the place of its images. */
function drawingElement(name: string, place: string): string {
  const svg = readFileSync(join(SOURCES, `${name}.svg`), 'utf8');
  return svg
    .replace('xmlns="http://www.w3.org/2000/svg"', place)
    .replace(/<style>.*?<\/style>/s, '')
    .replace(/<image href="([\w-]+)\.svg" (.*?)\/>/g, (_, inner, at) => drawingElement(inner, at));
}

function toneStyle(tone: keyof typeof TONES) {
  const fills = Object.entries(TONES[tone]).map(([part, colour]) => `.${part}{fill:${colour}}`);
  return `<style>${fills.join('')}.glow{stop-color:${TONES[tone].lamp}}</style>`;
}

function render({ file, drawing, tone, width, height, scales = [] }: BrandRendering) {
  const art = drawingElement(drawing, `width="${width}" height="${height}"`);
  for (const scale of [1, ...scales]) {
    const sheet = `<svg xmlns="http://www.w3.org/2000/svg" width="${width * scale}" height="${height * scale}" viewBox="0 0 ${width} ${height}">${toneStyle(tone)}${art}</svg>`;
    const suffix = scale === 1 ? '' : `@${scale}x`;
    writeFileSync(join(ASSETS, `${file}${suffix}.png`), new Resvg(sheet).render().asPng());
  }
}

RENDERINGS.forEach(render);
console.log(`Rendered ${RENDERINGS.length} brand images.`);
