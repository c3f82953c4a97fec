import { useEffect, useEffectEvent, useRef, useState } from 'react';

import { useLatestState } from '@/common/hooks/useLatestState';
import { useOwnedState } from '@/common/hooks/useOwnedState';
import { compareListedEvents } from '@/data/events/chronology';
import { type Event } from '@/data/events/event';
import { type EventStatusNotice } from '@/data/events/event-status-notice';
import { useDiscoverySession } from '@/discovery/DiscoverySession';
import { useListingChange } from '@/shell/useListingChange';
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
  /** Of those whose poster the member has hidden, in the draft's order. */
  hiddenIds: readonly string[];
  /** How many were taken out because they no longer exist. */
  prunedCount: number;
  retry: () => void;
  /** Reads the draft's events afresh, and shows what was found. */
  readAgain: () => Promise<DraftReading>;
  /** Takes out what that reading did not list; what had no row to say why counts as pruned. */
  takeOutUnlisted: (reading: DraftReading) => void;
}

interface Known {
  events: readonly Event[];
  notices: readonly EventStatusNotice[];
}

interface Choices {
  paused: boolean;
  /** Who is looking, and since when: what was hidden at another visit may be shown by now. */
  visit: string;
}

const NO_IDS: readonly string[] = [];

/**
 * The events behind the draft's ids. An id that is not known yet starts a read, and so does a change
 * to what is listed: then what is known stays until the answer, and if there is none.
 */
export function useDraftEvents({ paused, visit }: Choices): DraftEvents {
  const draft = useVaduvoduDraft();
  const { repository } = useDiscoverySession();
  const [known, setKnown] = useState<Known>({ events: [], notices: [] });
  const [hidden, setHidden] = useOwnedState(visit, NO_IDS);
  const [pruned, setPruned] = useState<ReadonlySet<string>>(new Set());
  const [attempt, setAttempt] = useState(0);
  const [rereads, setRereads] = useState(0);
  /** The reread that has brought what is known. */
  const [caughtUp, setCaughtUp, caughtUpNow] = useLatestState(0);
  const isOld = useRef(false);
  useListingChange({
    outdate: () => {
      isOld.current = true;
    },
    catchUp: () => {
      if (isOld.current) setRereads((count) => count + 1);
    },
  });
  const [failedKey, setFailedKey] = useState<string | null>(null);
  const [reader] = useState(() => createPatientReader(repository));
  useEffect(() => reader.follow(repository), [reader, repository]);

  const ids = draft?.eventIds ?? NO_IDS;
  const explainedIds = [...known.notices.map(({ id }) => id), ...hidden];
  const knownIds = new Set([...known.events.map(({ id }) => id), ...explainedIds]);
  const isKnown = ids.every((id) => knownIds.has(id));
  const isDue = !isKnown || (ids.length > 0 && caughtUp !== rereads);
  const key = paused || !isDue ? null : JSON.stringify([attempt, rereads, ids]);

  function takeOut(out: readonly string[], unexplained: readonly string[]) {
    if (unexplained.length > 0) setPruned((before) => new Set([...before, ...unexplained]));
    draft?.removeMany(out);
  }

  function learn({ events, notices, goneIds, hiddenIds }: DraftReading, reread: number) {
    // One that began before a change may end after the one that followed it.
    if (reread < caughtUpNow()) return;
    setCaughtUp(reread);
    setKnown((before) => ({
      events,
      notices:
        notices ?? before.notices.filter(({ id }) => !events.some((event) => event.id === id)),
    }));
    setHidden(
      notices ? hiddenIds : hidden.filter((id) => !events.some((event) => event.id === id)),
    );
    takeOut(goneIds, goneIds);
  }

  const read = useEffectEvent(() => {
    isOld.current = false;
    return readDraftEvents(repository, ids).catch(() => null);
  });
  const onRead = useEffectEvent((reading: DraftReading | null) => {
    if (isKnown && !reading?.notices) {
      isOld.current = true;
      return;
    }
    if (reading) learn(reading, rereads);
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
    state: key === null || isKnown ? 'ready' : waiting,
    events: known.events.filter(({ id }) => ids.includes(id)).sort(compareListedEvents),
    notices: ids.flatMap((id) => known.notices.find((notice) => notice.id === id) ?? []),
    hiddenIds: ids.filter((id) => hidden.includes(id)),
    prunedCount: pruned.size,
    retry: () => setAttempt(attempt + 1),
    async readAgain() {
      const reading = await reader.read(ids);
      learn(reading, rereads);
      return reading;
    },
    takeOutUnlisted: ({ unlistedIds, hiddenIds }) =>
      takeOut(
        [...unlistedIds, ...hiddenIds],
        unlistedIds.filter((id) => !explainedIds.includes(id)),
      ),
  };
}
