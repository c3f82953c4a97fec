/** One thing the app does often, beside the plainest work on the same data. */
export interface Measurement {
  name: string;
  run: () => unknown;
  /** How often one run does it; the time told is that of once. */
  count?: number;
  reference: { name: string; run: () => unknown };
  /** At most this many times the reference. */
  aim?: number;
}

function timeOf(run: () => unknown): number {
  const start = performance.now();
  run();
  return performance.now() - start;
}

export function median(times: number[]): number {
  return times.sort((a, b) => a - b)[Math.floor(times.length / 2)]!;
}

/** Medians in milliseconds. The two take turns, so that both feel what else the machine does. */
export function measure({ run, reference, count = 1 }: Measurement, rounds = 41) {
  const own: number[] = [];
  const plain: number[] = [];
  for (let round = -5; round < rounds; round += 1) {
    const times = [timeOf(run), timeOf(reference.run)] as const;
    // The first rounds only warm up.
    if (round < 0) continue;
    own.push(times[0]);
    plain.push(times[1]);
  }
  return { own: median(own) / count, reference: median(plain) / count };
}
