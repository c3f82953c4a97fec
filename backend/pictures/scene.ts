import { type Palette } from './palettes';
import { around, circle, group, line, path, rect, tag, times } from './svg';

/**
 * Draws in a square of 400 that is shown whole. What lies behind the subject reaches far past it on
 * both sides, for posters that are wider.
 */
export type Scene = (colors: Palette, lot: () => number) => string;

export const FAR = 1200;

/** Rays from one point, every other one. */
export function rays(x: number, y: number, fill: string, count = 18, more = {}): string {
  const step = 360 / count;
  return times(count / 2, (turn) =>
    path(
      `M${x} ${y}L${around(x, y, FAR, turn * 2 * step)}L${around(x, y, FAR, (turn * 2 + 1) * step)}Z`,
      fill,
      more,
    ),
  );
}

/** Water from this height down, in rows of scallops. */
export function water(y: number, colors: readonly string[], size = 40): string {
  return colors
    .map((fill, row) => {
      const top = y + row * size * 0.62;
      const shift = row % 2 ? size / 2 : 0;
      const scallops = Math.ceil((FAR * 2) / size);
      return path(
        `M${-FAR + shift} ${top}` +
          times(scallops, () => `q${size / 4} ${-size * 0.36} ${size / 2} 0t${size / 2} 0`) +
          `V${FAR}H${-FAR}Z`,
        fill,
      );
    })
    .join('');
}

export function stars(lot: () => number, fill: string, count = 60, below = 260): string {
  return times(count, () =>
    circle(lot() * FAR * 1.6 - FAR * 0.6, lot() * (below + 300) - 300, 0.8 + lot() * 1.8, fill),
  );
}

/** Bulbs on a wire from one point to another, hanging through. */
export function bulbs(
  [x, y, toX, toY]: [number, number, number, number],
  sag: number,
  count: number,
  wire: string,
  light: string,
): string {
  const at = (share: number) => {
    const hang = 4 * sag * share * (1 - share);
    return [x + (toX - x) * share, y + (toY - y) * share + hang] as const;
  };
  const middle = [(x + toX) / 2, (y + toY) / 2 + sag * 2];
  return (
    line(`M${x} ${y}Q${middle.join(' ')} ${toX} ${toY}`, wire, 1.6) +
    times(count, (turn) => {
      const [bulbX, bulbY] = at((turn + 0.5) / count);
      return (
        circle(bulbX, bulbY + 6, 9, light, { 'fill-opacity': 0.25 }) +
        circle(bulbX, bulbY + 6, 4, light)
      );
    })
  );
}

export { around, circle, group, line, path, rect, tag, times };
