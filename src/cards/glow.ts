import { hexAlpha } from '@/cards/feed-art';

interface Glow {
  color: string;
  radius: number;
  /** The centre, in points or as a share such as "50%". */
  x: number | string;
  y: number | string;
  /** From the centre to the rim. */
  stops: readonly { at: number; opacity: number }[];
}

const length = (value: number | string) => (typeof value === 'number' ? `${value}px` : value);

/** A round light that fades out, as a CSS gradient. */
export function glow({ color, radius, x, y, stops }: Glow): string {
  const colors = stops.map(({ at, opacity }) => `${hexAlpha(color, opacity)} ${at}%`);
  return `radial-gradient(circle ${radius}px at ${length(x)} ${length(y)}, ${colors.join(', ')})`;
}

/** Falls off as light does: an even slope would leave an edge to be seen at the rim. */
export function fadingFrom(opacity: number): Glow['stops'] {
  return [0, 0.25, 0.5, 0.75, 1].map((share) => ({
    at: share * 100,
    opacity: opacity * (1 - share * share * (3 - 2 * share)),
  }));
}
