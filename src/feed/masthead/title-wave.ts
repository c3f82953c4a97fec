/** The wavy rule under a deck's title; lengths in points. */
export const TITLE_WAVE = {
  color: '#2A92A8',
  period: 38,
  amplitude: 1.7,
  thickness: 3,
  step: 2,
} as const;

export interface WaveSegment {
  left: number;
  top: number;
  width: number;
  /** Degrees. */
  angle: number;
}

/** The short straight bars that make up a wave of this width. */
export function titleWaveSegments(width: number): WaveSegment[] {
  const { period, amplitude, thickness, step } = TITLE_WAVE;
  const half = thickness / 2;
  const usable = Math.max(0, width - thickness);
  const centre = (x: number) =>
    amplitude * (1 - Math.cos((2 * Math.PI * (x - half)) / period)) + half;

  const segments: WaveSegment[] = [];
  for (let from = 0; from < usable; from += step) {
    const x0 = from + half;
    const x1 = Math.min(from + step, usable) + half;
    const y0 = centre(x0);
    const y1 = centre(x1);
    const length = Math.hypot(x1 - x0, y1 - y0) + thickness;
    segments.push({
      left: (x0 + x1) / 2 - length / 2,
      top: (y0 + y1) / 2 - half,
      width: length,
      angle: (Math.atan2(y1 - y0, x1 - x0) * 180) / Math.PI,
    });
  }
  return segments;
}
