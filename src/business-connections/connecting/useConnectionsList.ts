/*
 * Reads the member's connections and keeps them for display. Local news, from add or seeStatus, is
 * shown first and then followed by a fresh reading, whose answer replaces it. Readings are
 * triggered by raising a counter that the effect depends on.
 */
import { useEffect, useState } from 'react';

import { useDisconnectionCount } from '@/business-connections/disconnections';
import { type Connection } from '@/data/business/connection-records';
import { type BusinessConnectionsRepository } from '@/data/business/connections-repository';
import { type ConnectionsFailure } from '@/data/business/page-service-request';

export type ConnectionsListState =
  | { status: 'loading' }
  | { status: 'loaded'; connections: Connection[] }
  | { status: 'failed'; failure: ConnectionsFailure };

export type SeenStatus = 'active' | 'needs_reconnect';

export type ConnectionsList = ReturnType<typeof useConnectionsList>;

/**
 * Gives an empty list while loading or after a failure, so callers can filter and map without
 * checking the status.
 */
const listed = (state: ConnectionsListState) =>
  state.status === 'loaded' ? state.connections : [];

/** The member’s Pages. What the screen learns of one shows at once, until the next reading. */
export function useConnectionsList(repository: BusinessConnectionsRepository) {
  const [state, setState] = useState<ConnectionsListState>({ status: 'loading' });
  const [reloads, setReloads] = useState(0);
  const [renewals, setRenewals] = useState<string[]>([]);
  // A change in this count also triggers a reading.
  const disconnections = useDisconnectionCount();

  useEffect(() => {
    // Cleared when a newer reading starts or the screen goes, so a late answer can't overwrite a
    // newer one.
    let current = true;
    void repository.connections().then((answer) => {
      if (!current) return;
      setState((before) => {
        if (answer.ok) return { status: 'loaded', connections: answer.value };
        // A failed reading leaves a loaded list in place. The failure shows if nothing was loaded,
        // which is why retry goes back to 'loading' first.
        return before.status === 'loaded' ? before : { status: 'failed', failure: answer.failure };
      });
    });
    return () => {
      current = false;
    };
  }, [repository, reloads, disconnections]);

  function showAndReload(next: Parameters<typeof setState>[0]) {
    setState(next);
    setReloads((count) => count + 1);
  }

  return {
    state,
    connections: listed(state),
    retry: () => showAndReload({ status: 'loading' }),
    reload: () => setReloads((count) => count + 1),
    /** How often a choice of Pages has returned this connection. */
    renewalsOf: (id: string) => renewals.filter((renewed) => renewed === id).length,

    add(made: Connection[]) {
      const ids = made.map(({ id }) => id);
      // Ids are appended with repeats: after ['a', 'b', 'a'], renewalsOf('a') gives 2.
      setRenewals((before) => [...before, ...ids]);
      // Replaces a Page that is already listed instead of doubling it: [A, B] with a new B becomes
      // [A, new B].
      showAndReload((before) => ({
        status: 'loaded',
        connections: [...listed(before).filter(({ id }) => !ids.includes(id)), ...made],
      }));
    },

    seeStatus(connection: Connection, status: SeenStatus) {
      // An unchanged status stops here and causes no new reading. A disconnected Page is not
      // revived by a status seen late.
      if (connection.status === status || connection.status === 'disconnected') return;
      // An active Page has no reason left to show.
      const statusReason = status === 'active' ? null : connection.statusReason;
      showAndReload((before) => ({
        status: 'loaded',
        connections: listed(before).map((each) =>
          each.id === connection.id ? { ...each, status, statusReason } : each,
        ),
      }));
    },
  };
}
