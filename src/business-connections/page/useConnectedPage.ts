/*
 * Loads a Page's connection and imports together, and holds them as one state that later reads are
 * merged into. A read starts on mount and whenever the repository, the connection, the reload
 * token or the attempt count changes; its answer counts only while it is still the newest. A
 * failed reread keeps what was shown, whereas `retry` goes back to loading first. Changes in the
 * published events are announced to lists elsewhere.
 */
import { useEffect, useRef, useState } from 'react';

import { type Connection } from '@/data/business/connection-records';
import { type BusinessConnectionsRepository } from '@/data/business/connections-repository';
import { type ImportsOverview } from '@/data/business/imports-records';
import {
  type BusinessConnectionsResult,
  type ConnectionsFailure,
} from '@/data/business/page-service-request';
import { announceListingChange } from '@/data/events/listing-changes';

/**
 * `imports` and `importsFailure` are not both set by `merged`: either there is an overview, old or
 * new, or there is a reason for its absence.
 */
export interface LoadedPage {
  status: 'loaded';
  connection: Connection;
  imports: ImportsOverview | null;
  /** Why there is no overview. */
  importsFailure: ConnectionsFailure | null;
}

export type PageLoadState =
  | { status: 'loading' }
  | { status: 'missing' }
  | { status: 'failed'; failure: ConnectionsFailure }
  | LoadedPage;

export type ConnectedPage = ReturnType<typeof useConnectedPage>;

/** What could not be read again stays as it was. */
function merged(
  before: PageLoadState,
  connectionId: string,
  list: BusinessConnectionsResult<Connection[]>,
  overview: BusinessConnectionsResult<ImportsOverview>,
): PageLoadState {
  const loaded = before.status === 'loaded' ? before : null;
  // Returns the earlier state untouched, so a fresh overview that came with a failed list is
  // dropped as well.
  if (!list.ok) return loaded ?? { status: 'failed', failure: list.failure };
  const connection = list.value.find(({ id }) => id === connectionId);
  // An answered list is final: a Page that was loaded turns missing when it is no longer in it.
  if (!connection) return { status: 'missing' };
  const imports = overview.ok ? overview.value : (loaded?.imports ?? null);
  // A failed overview is reported only with nothing older to show. On a first load the failure is
  // kept; on a reload with an overview in hand it is null and the old overview stays.
  const importsFailure = overview.ok || imports ? null : overview.failure;
  return { status: 'loaded', connection, imports, importsFailure };
}

const readPage = (repository: BusinessConnectionsRepository, connectionId: string) =>
  Promise.all([repository.connections(), repository.imports(connectionId)]);

/** Lists that are loaded already must follow when the Page’s events go up or come down. */
function useListedEventsSignal(imports: ImportsOverview | null) {
  // Undefined means no overview yet, which differs from the empty string of an overview with
  // nothing published. Going from "e1 e2" to "e1" counts as a change, and so would the same ids in
  // another order.
  const listed = imports?.items
    .flatMap(({ status, eventId }) => (status === 'published' ? [eventId] : []))
    .join(' ');
  const seen = useRef(listed);
  useEffect(() => {
    // Leaves `seen` alone while there is no overview, so a change across a retry is still noticed:
    // "e1", then loading, then "e1 e2" announces.
    if (listed === undefined) return;
    // The first overview is only recorded, as there is nothing to compare it with.
    if (seen.current !== undefined && seen.current !== listed) announceListingChange();
    seen.current = listed;
  }, [listed]);
}

/** One Page with its imports. Its user is keyed by the connection. */
export function useConnectedPage(
  repository: BusinessConnectionsRepository,
  connectionId: string,
  reloadToken?: number,
) {
  const [state, setState] = useState<PageLoadState>({ status: 'loading' });
  const [attempt, setAttempt] = useState(0);
  // Identifies the read whose answer may be used. After two quick reloads, the first one's answer
  // finds another promise here and is ignored, whichever arrives first.
  const newestRead = useRef<Promise<unknown> | null>(null);
  const reload = () => setAttempt((count) => count + 1);
  useListedEventsSignal(state.status === 'loaded' ? state.imports : null);

  useEffect(() => {
    const read = readPage(repository, connectionId);
    newestRead.current = read;
    void read.then((answers) => {
      if (newestRead.current !== read) return;
      setState((before) => merged(before, connectionId, ...answers));
    });
  }, [repository, connectionId, attempt, reloadToken]);

  return {
    state,
    reload,
    /** Changes nothing here. */
    async readNow(): Promise<LoadedPage | null> {
      const answers = await readPage(repository, connectionId);
      // Merging into 'loading' keeps old data out: a failed list gives null, and a failed overview
      // gives `imports: null` rather than the one on screen.
      const now = merged({ status: 'loading' }, connectionId, ...answers);
      return now.status === 'loaded' ? now : null;
    },
    retry() {
      // Lets go of the held page, so another failure shows as failed instead of bringing the old
      // page back.
      setState({ status: 'loading' });
      reload();
    },
    showConnection(connection: Connection) {
      // A read that began before the change would take it back.
      newestRead.current = null;
      setState((now) =>
        now.status === 'loaded' ? { ...now, connection, importsFailure: null } : now,
      );
    },
  };
}
