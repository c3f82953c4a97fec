/*
 * Polls a submission until its flyer is read, and tells when the reads ran out first.
 */
import { type PollRules, type ReadingRepository, usePoll } from '@/beacon/progress/usePoll';
import { type BeaconReading } from '@/data/beacons/beacon-reading';

export const READING_POLL_MS = 4000;
/**
 * At 4 seconds apart, 150 reads last about ten minutes.
 */
export const READING_POLL_LIMIT = 150;

export interface BeaconReadingState {
  reading: BeaconReading | null;
  /** Every read is used up, and the flyer is still being read. */
  gaveUp: boolean;
}

/**
 * No reading counts as still reading, so a null answer doesn't end the poll.
 */
export function isStillReading(reading: BeaconReading | null): boolean {
  return !reading || reading.status === 'received' || reading.status === 'reading';
}

const RULES: PollRules<BeaconReading> = {
  firstAfterMs: 0,
  everyMs: READING_POLL_MS,
  limit: READING_POLL_LIMIT,
  learn: (reading) => ({ value: reading, isFinal: !isStillReading(reading) }),
};

export function useBeaconReading(
  repository: ReadingRepository | null,
  submissionId: string | null,
  restart?: unknown,
): BeaconReadingState {
  const { value, end } = usePoll(repository, submissionId, RULES, restart);
  // Stays false when the poll ends with a final reading.
  return { reading: value, gaveUp: end === 'gave-up' };
}
