/** The backend tells stages, never a percentage: each stage owns a band and creeps up in it. */

export interface ProgressBand {
  floor: number;
  ceiling: number;
  /** The time constant of the creep. */
  creepMs: number;
}

export const READING_BANDS = {
  sending: { floor: 0, ceiling: 20, creepMs: 2500 },
  received: { floor: 20, ceiling: 35, creepMs: 6000 },
  reading: { floor: 35, ceiling: 95, creepMs: 20_000 },
} satisfies Record<string, ProgressBand>;

export const PUBLISHING_BANDS = {
  confirming: { floor: 0, ceiling: 45, creepMs: 1500 },
  placing: { floor: 45, ceiling: 95, creepMs: 15_000 },
} satisfies Record<string, ProgressBand>;

export const PROGRESS_COMPLETE = 100;
export const BAND_CEILING_GAP = 0.5;
export const PROGRESS_TICK_MS = 250;

/** In floating point the curve would reach 1, and the percentage be rounded up to the ceiling. */
const MOST_OF_A_BAND = 0.9999;

export function progressInBand(
  { floor, ceiling, creepMs }: ProgressBand,
  elapsedMs: number,
): number {
  const fraction = 1 - Math.exp(-Math.max(0, elapsedMs) / Math.max(1, creepMs));
  return floor + (ceiling - floor - BAND_CEILING_GAP) * Math.min(fraction, MOST_OF_A_BAND);
}

export function nextProgress(previous: number, candidate: number): number {
  return Math.min(PROGRESS_COMPLETE, Math.max(previous, candidate));
}
