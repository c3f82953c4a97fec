import { withTimeout } from '@/common/time-limit';

/** It comes on top of a request that may have waited long already. */
const LONGEST_LOOK_MS = 10_000;

/** A change that failed. Its answer may have been lost, and the change made all the same. */
export interface FailedChange<Reading> {
  says: string;
  /** Whether a reading shows it made. */
  isMadeIn?: (reading: Reading) => boolean;
}

/** Those that a reading has shown made, whatever has been changed after it. */
const arrived = new WeakSet<object>();

/** What is left to say of it: nothing once a reading shows that it arrived. */
export function failureToSay<Reading>(
  failed: FailedChange<Reading> | null | undefined,
  reading: Reading | null | undefined,
): string | null {
  if (!failed) return null;
  if (reading != null && failed.isMadeIn?.(reading)) arrived.add(failed);
  return arrived.has(failed) ? null : failed.says;
}

/** What a look shows after a change that failed; undefined when it fails too, or takes too long. */
export function lookAgain<Found>(look: () => Promise<Found>): Promise<Found | undefined> {
  return withTimeout(look(), LONGEST_LOOK_MS).catch(() => undefined);
}
