/*
 * Polls a confirmed submission until its publication is settled, and derives the publication from
 * the last reading that told something of it.
 */
import { type BeaconPublication, isSettled, publicationOf } from '@/beacon/progress/publication';
import { type PollRules, type ReadingRepository, usePoll } from '@/beacon/progress/usePoll';
import { type BeaconReading } from '@/data/beacons/beacon-reading';

export const PUBLICATION_POLL_MS = 3000;
export const PUBLICATION_POLL_LIMIT = 60;

export interface BeaconPublicationState {
  /** The one that `publication` was taken from. */
  reading: BeaconReading | null;
  publication: BeaconPublication | null;
  /**
   * False without a repository or an id, and once the poll has ended for whatever reason.
   */
  asking: boolean;
}

const RULES: PollRules<BeaconReading> = {
  firstAfterMs: PUBLICATION_POLL_MS,
  everyMs: PUBLICATION_POLL_MS,
  limit: PUBLICATION_POLL_LIMIT,
  learn(reading) {
    // Other statuses say nothing about publishing, so they leave the value alone and use up a
    // read.
    if (reading?.status !== 'live' && reading?.status !== 'confirmed') return undefined;
    return { value: reading, isFinal: isSettled(publicationOf(reading)) };
  },
};

export function useBeaconPublication(
  repository: ReadingRepository | null,
  submissionId: string | null,
): BeaconPublicationState {
  const { value, end } = usePoll(repository, submissionId, RULES);
  return {
    reading: value,
    publication: value && publicationOf(value),
    asking: repository !== null && submissionId !== null && !end,
  };
}
