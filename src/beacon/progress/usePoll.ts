import { useEffect, useState } from 'react';

import { startPolling } from '@/common/poll';
import { type BeaconReading } from '@/data/beacons/beacon-reading';
import { type BeaconRepository } from '@/data/beacons/beacon-repository';

export type ReadingRepository = Pick<BeaconRepository, 'readBeacon'>;

export interface PollRules<Value> {
  firstAfterMs: number;
  /** From an answer or a failure to the next read, so that reads never overlap. */
  everyMs: number;
  /** Failed reads count. */
  limit: number;
  /** Nothing leaves the value as it was. */
  learn(reading: BeaconReading | null): { value: Value | null; isFinal: boolean } | undefined;
}

interface Poll<Value> {
  value: Value | null;
  end: 'final' | 'gave-up' | null;
}

interface Held<Value> extends Poll<Value> {
  repository: ReadingRepository;
  submissionId: string;
}

/** Reads a Vedude again and again. A change of `restart` begins anew. */
export function usePoll<Value>(
  repository: ReadingRepository | null,
  submissionId: string | null,
  rules: PollRules<Value>,
  restart?: unknown,
): Poll<Value> {
  const [held, setHeld] = useState<Held<Value>>();

  useEffect(() => {
    if (!repository || submissionId === null) return;
    const stop = followReading(
      () => repository.readBeacon(submissionId),
      rules,
      (poll) => setHeld({ ...poll, repository, submissionId }),
    );
    return () => {
      stop();
      // By the time this Vedude is opened again, it may stand somewhere else.
      setHeld(undefined);
    };
  }, [repository, submissionId, rules, restart]);

  const isCurrent = held?.repository === repository && held.submissionId === submissionId;
  return isCurrent ? held : { value: null, end: null };
}

function followReading<Value>(
  read: () => Promise<BeaconReading | null>,
  { firstAfterMs, everyMs, limit, learn }: PollRules<Value>,
  report: (poll: Poll<Value>) => void,
): () => void {
  let value: Value | null = null;
  return startPolling({
    after: firstAfterMs,
    everyMs,
    limit,
    read: () => read().then(learn, () => undefined),
    hear(learned, isLast) {
      if (learned) value = learned.value;
      const end = learned?.isFinal ? 'final' : isLast ? 'gave-up' : null;
      report({ value, end });
      return end !== null;
    },
  });
}
