import { type BeaconPublication, isSettled, publicationOf } from '@/beacon/progress/publication';
import { type PollRules, type ReadingRepository, usePoll } from '@/beacon/progress/usePoll';

export const PUBLICATION_POLL_MS = 3000;
export const PUBLICATION_POLL_LIMIT = 60;

export interface BeaconPublicationState {
  publication: BeaconPublication | null;
  asking: boolean;
}

const RULES: PollRules<BeaconPublication> = {
  firstAfterMs: PUBLICATION_POLL_MS,
  everyMs: PUBLICATION_POLL_MS,
  limit: PUBLICATION_POLL_LIMIT,
  learn(reading) {
    if (reading?.status !== 'live' && reading?.status !== 'confirmed') return undefined;
    const value = publicationOf(reading);
    return { value, isFinal: isSettled(value) };
  },
};

export function useBeaconPublication(
  repository: ReadingRepository | null,
  submissionId: string | null,
): BeaconPublicationState {
  const { value, end } = usePoll(repository, submissionId, RULES);
  return { publication: value, asking: repository !== null && submissionId !== null && !end };
}
