import { text as escape } from '../page';
import { type Font, FONTS, measure } from './render';
import { tag } from './svg';

/** How much height a line takes for its size, and where its letters stand in it. */
const LINES: Record<Font, { height: number; base: number; space: number }> = {
  plain: { height: 0.8, base: 0.75, space: 0.2 },
  grand: { height: 1.02, base: 0.82, space: 0.27 },
  script: { height: 1.35, base: 0.98, space: 0.3 },
};

function widthOf(words: string, font: Font): number {
  const parts = words.split(' ');
  const letters = parts.reduce((sum, part) => sum + measure(escape(part), font), 0);
  return letters + (parts.length - 1) * LINES[font].space;
}

export interface Box {
  x: number;
  y: number;
  width: number;
  height: number;
}

/** All ways to break the words into so many lines, evenly enough. */
function breakWords(words: string[], lines: number): string[][] {
  if (lines === 1) return [[words.join(' ')]];
  const ways: string[][] = [];
  for (let first = 1; first <= words.length - lines + 1; first++) {
    const head = words.slice(0, first).join(' ');
    for (const rest of breakWords(words.slice(first), lines - 1)) ways.push([head, ...rest]);
  }
  return ways;
}

interface Setting {
  lines: { words: string; size: number }[];
  height: number;
}

/** Every line as wide as the box, as on an old bill; none much larger than another. */
function setLines(lines: string[], font: Font, box: Box): Setting {
  const full = lines.map((words) => box.width / widthOf(words, font));
  const largest = Math.min(...full) * (font === 'plain' ? 2.1 : 1.35);
  const sizes = full.map((size) => Math.min(size, largest));
  const height = sizes.reduce((sum, size) => sum + size * LINES[font].height, 0);
  const shrink = Math.min(1, box.height / height);
  return {
    lines: lines.map((words, turn) => ({ words, size: sizes[turn]! * shrink })),
    height: height * shrink,
  };
}

export interface Lettering {
  svg: string;
  height: number;
}

/** The words as large as the box allows, in as many lines as that takes. */
export function letter(
  words: string,
  font: Font,
  box: Box,
  fill: string,
  { align = 'middle' as 'start' | 'middle', from = 'top' as 'top' | 'bottom' | 'middle' } = {},
): Lettering {
  const parts = words.split(' ');
  let best: Setting | undefined;
  let bestArea = 0;
  for (let count = 1; count <= Math.min(5, parts.length); count++) {
    for (const way of breakWords(parts, count)) {
      const setting = setLines(way, font, box);
      // The smallest line decides what can be read.
      const area = Math.min(...setting.lines.map(({ size }) => size)) + setting.height * 0.12;
      if (area > bestArea) [best, bestArea] = [setting, area];
    }
  }
  const { lines, height } = best!;
  const spare = box.height - height;
  let y = box.y + (from === 'top' ? 0 : from === 'bottom' ? spare : spare / 2);
  const svg = lines.map(({ words: each, size }) => {
    const base = y + size * LINES[font].base;
    y += size * LINES[font].height;
    return tag(
      'text',
      {
        x: align === 'middle' ? box.x + box.width / 2 : box.x,
        y: base,
        'font-size': size,
        'font-family': FONTS[font],
        'text-anchor': align,
        fill,
      },
      escape(each),
    );
  });
  return { svg: svg.join(''), height };
}
