const channelsOf = (color: string) =>
  [1, 3, 5].map((at) => Number.parseInt(color.slice(at, at + 2), 16));

/** `weight` of the first colour in the second; all are "#" and six digits. */
export function mixColors(color: string, into: string, weight: number): string {
  const base = channelsOf(into);
  const mixed = channelsOf(color).map((channel, index) =>
    Math.round(channel * weight + (base[index] ?? 0) * (1 - weight)),
  );
  return `#${mixed.map((channel) => channel.toString(16).padStart(2, '0')).join('')}`;
}
