/** Generated art hangs on the event's id alone, so that an event looks the same everywhere. */

export interface ArtworkRecipe {
  /** Degrees by which the first beam turns. */
  angle: number;
  /** Heights, as fractions of the frame's. */
  originY: number;
  tideY: number;
  /** Against the first beam. */
  secondBeamScale: number;
}

const FNV_OFFSET = 2_166_136_261;
const FNV_PRIME = 16_777_619;

/** FNV-1a over UTF-16 units; the magnitude of the signed result, which may need a 32nd bit. */
export function artworkHash(seed: string): number {
  if (seed === '') return FNV_OFFSET;
  let hash = FNV_OFFSET | 0;
  for (let index = 0; index < seed.length; index++) {
    hash = Math.imul(hash ^ seed.charCodeAt(index), FNV_PRIME);
  }
  return Math.abs(hash);
}

export function artworkRecipe(seed: string): ArtworkRecipe {
  const hash = artworkHash(seed);
  const pick = (divisor: number, steps: number, low: number, high: number) =>
    low + ((high - low) * (Math.floor(hash / divisor) % steps)) / (steps - 1);
  return {
    angle: pick(1, 5, -26, -6),
    originY: pick(100, 4, 0.24, 0.52),
    tideY: pick(10_000, 3, 0.68, 0.84),
    secondBeamScale: pick(1_000_000, 3, 0.42, 0.68),
  };
}

/** "Joe's Bar & Grill" is "JB". */
export function venueMonogram(name: string): string {
  return name
    .split(/\s+/)
    .filter((word) => /[a-z0-9]/i.test(word))
    .slice(0, 2)
    .map((word) => word.charAt(0).toUpperCase())
    .join('');
}
