import { createHash } from 'node:crypto';

export type Attributes = Record<string, string | number | undefined>;

const round = (value: string | number) =>
  typeof value === 'number' ? Math.round(value * 100) / 100 : value;

export function tag(name: string, attributes: Attributes, ...inside: string[]): string {
  const written = Object.entries(attributes)
    .filter(([, value]) => value !== undefined)
    .map(([key, value]) => ` ${key}="${round(value!)}"`)
    .join('');
  return `<${name}${written}>${inside.join('')}</${name}>`;
}

export const group = (attributes: Attributes, ...inside: string[]) =>
  tag('g', attributes, ...inside);

export const circle = (cx: number, cy: number, r: number, fill: string, more: Attributes = {}) =>
  tag('circle', { cx, cy, r, fill, ...more });

export const rect = (
  x: number,
  y: number,
  width: number,
  height: number,
  fill: string,
  more: Attributes = {},
) => tag('rect', { x, y, width, height, fill, ...more });

/** `d` may hold long decimals: a path is drawn no better for them. */
export const path = (d: string, fill: string, more: Attributes = {}) =>
  tag('path', { d: d.replace(/(\.\d\d)\d+/g, '$1'), fill, ...more });

export const line = (d: string, stroke: string, width: number, more: Attributes = {}) =>
  path(d, 'none', { stroke, 'stroke-width': width, 'stroke-linecap': 'round', ...more });

export function times(count: number, draw: (turn: number) => string): string {
  return Array.from({ length: count }, (_, turn) => draw(turn)).join('');
}

/** A point on a circle; 0 degrees is up, and they turn clockwise. */
export function around(x: number, y: number, radius: number, degrees: number): string {
  const angle = (degrees * Math.PI) / 180;
  return `${x + radius * Math.sin(angle)} ${y - radius * Math.cos(angle)}`;
}

/** Numbers from 0 to 1 that look drawn by lot and are always the same for the same words. */
export function lots(words: string): () => number {
  let state = createHash('md5').update(words).digest().readUInt32BE();
  return () => {
    state = (state + 0x6d2b79f5) | 0;
    let mixed = Math.imul(state ^ (state >>> 15), 1 | state);
    mixed = (mixed + Math.imul(mixed ^ (mixed >>> 7), 61 | mixed)) ^ mixed;
    return ((mixed ^ (mixed >>> 14)) >>> 0) / 4_294_967_296;
  };
}
