import { useRef } from 'react';

import { type Mark } from '@/cards/marks/usePressedMarks';
import { type MarkKind, nextMoment, useSharedWork } from '@/cards/marks/useSharedWork';
import { useKeyedLoad } from '@/common/hooks/useKeyedLoad';

interface Reading<Entry> {
  repository: object | undefined;
  /** A change reads again. */
  refresh: unknown;
  read: () => Promise<readonly Entry[]>;
  eventIdOf: (entry: Entry) => string;
}

/**
 * All that the member has marked. It is read at once, whatever is being sent, and once more when a
 * press has ended that was under way as it was asked for.
 */
export function useMarkedList<Entry>(
  kind: MarkKind,
  { repository, refresh, read, eventIdOf }: Reading<Entry>,
) {
  const lastAskedAt = useRef(0);
  const { value, failed, reload } = useKeyedLoad({
    owner: repository,
    key: repository ? kind : null,
    refresh,
    read: async () => {
      const askedAt = nextMoment();
      lastAskedAt.current = askedAt;
      return { askedAt, entries: await read() };
    },
  });
  const marks = useSharedWork<Mark>(kind, ({ begunAt }) => {
    if (begunAt < lastAskedAt.current) reload();
  });

  const { askedAt = 0, entries } = value ?? {};
  const listed = new Set(entries?.map(eventIdOf));
  const isMissing = ({ eventId, state }: { eventId: string; state: Mark }) =>
    state.tally?.mine === true && state.settledAt > askedAt && !listed.has(eventId);
  return {
    askedAt,
    entries,
    /** An event that has just been marked is not there yet: nobody can say that there is none. */
    isGrowing: marks.all().some(isMissing),
    failed,
    reload,
  };
}
