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

export const fadingFrom = (opacity: number) => [
  { at: 0, opacity },
  { at: 100, opacity: 0 },
];
