import { useEffect, useEffectEvent, useState } from 'react';

import { compareListedEvents } from '@/data/events/chronology';
import { type Event } from '@/data/events/event';
import { type EventStatusNotice } from '@/data/events/event-status-notice';
import { useDiscoverySession } from '@/discovery/DiscoverySession';
import {
  createPatientReader,
  type DraftReading,
  readDraftEvents,
} from '@/vaduvodu/collecting/read-draft-events';
import { useVaduvoduDraft } from '@/vaduvodu/draft/VaduvoduDraftProvider';

export interface DraftEvents {
  state: 'loading' | 'failed' | 'ready';
  /** Those of the draft that are listed, in time order. */
  events: readonly Event[];
  /** Of those that are cancelled or postponed, in the draft's order. */
  notices: readonly EventStatusNotice[];
  /** How many were taken out because they no longer exist. */
  prunedCount: number;
  retry: () => void;
  /** Reads the draft's events afresh, and shows what was found. */
  readAgain: () => Promise<DraftReading>;
  /** Takes events out that are not listed; those whose notice was not on show count as pruned. */
  takeOut: (ids: readonly string[]) => void;
}

interface Known {
  events: readonly Event[];
  notices: readonly EventStatusNotice[];
}

const NO_IDS: readonly string[] = [];

/** The events behind the draft's ids. Only an id that is not known yet starts a read. */
export function useDraftEvents({ paused }: { paused: boolean }): DraftEvents {
  const draft = useVaduvoduDraft();
  const { repository } = useDiscoverySession();
  const [known, setKnown] = useState<Known>({ events: [], notices: [] });
  const [pruned, setPruned] = useState<ReadonlySet<string>>(new Set());
  const [attempt, setAttempt] = useState(0);
  const [failedKey, setFailedKey] = useState<string | null>(null);
  const [reader] = useState(() => createPatientReader(repository));
  useEffect(() => reader.follow(repository), [reader, repository]);

  const ids = draft?.eventIds ?? NO_IDS;
  const knownIds = new Set([...known.events, ...known.notices].map(({ id }) => id));
  const key = paused || ids.every((id) => knownIds.has(id)) ? null : JSON.stringify([attempt, ids]);

  function takeOut(out: readonly string[], unexplained: readonly string[]) {
    if (unexplained.length > 0) setPruned((before) => new Set([...before, ...unexplained]));
    draft?.removeMany(out);
  }

  function learn({ events, notices, goneIds }: DraftReading) {
    setKnown((before) => ({
      events,
      notices:
        notices ?? before.notices.filter(({ id }) => !events.some((event) => event.id === id)),
    }));
    takeOut(goneIds, goneIds);
  }

  const read = useEffectEvent(() => readDraftEvents(repository, ids).catch(() => null));
  const onRead = useEffectEvent((reading: DraftReading | null) => {
    if (reading) learn(reading);
    setFailedKey(reading?.notices ? null : key);
  });
  useEffect(() => {
    if (key === null) return;
    let current = true;
    void read().then((reading) => current && onRead(reading));
    return () => {
      current = false;
    };
  }, [key, repository]);

  const waiting = failedKey === key ? 'failed' : 'loading';
  return {
    state: key === null ? 'ready' : waiting,
    events: known.events.filter(({ id }) => ids.includes(id)).sort(compareListedEvents),
    notices: ids.flatMap((id) => known.notices.find((notice) => notice.id === id) ?? []),
    prunedCount: pruned.size,
    retry: () => setAttempt(attempt + 1),
    async readAgain() {
      const reading = await reader.read(ids);
      learn(reading);
      return reading;
    },
    takeOut: (out) =>
      takeOut(
        out,
        out.filter((id) => !known.notices.some((notice) => notice.id === id)),
      ),
  };
}
