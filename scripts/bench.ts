/*
 * Runs the benchmarks beside it one after another and prints their results. A file exports either
 * a measurement, which is timed here against its reference, or a run function that does its own
 * reporting.
 */
import { readdirSync } from 'node:fs';
import { join } from 'node:path';

import { measure, type Measurement } from './bench/measure';

/** Beside a reference, or told by itself. */
interface Bench {
  measurement?: Measurement;
  run?: () => Promise<void>;
}

/** Runs every `bench/*.bench.ts`, or those whose names hold one of the given words. */
async function main(words: string[]) {
  const directory = join(__dirname, 'bench');
  const files = readdirSync(directory).filter(
    (file) =>
      file.endsWith('.bench.ts') && (!words.length || words.some((word) => file.includes(word))),
  );
  for (const file of files) {
    // Loaded only when its turn comes, so the data one file prepares on loading does not disturb
    // the timing of another.
    const { measurement, run }: Bench = await import(join(directory, file));
    if (!measurement) {
      await run?.();
      continue;
    }
    const { own, reference } = measure(measurement);
    const aim = measurement.aim ? `, aim: at most ${measurement.aim}` : '';
    console.log(`${measurement.name}: ${own.toFixed(2)} ms`);
    console.log(`  ${measurement.reference.name}: ${reference.toFixed(2)} ms`);
    // 12 ms beside a reference of 4 ms prints "3.0 times as long"; the aim is printed for the
    // reader and fails nothing.
    console.log(`  ${(own / reference).toFixed(1)} times as long${aim}`);
  }
}

void main(process.argv.slice(2));
