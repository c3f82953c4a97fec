/*
 * Builds sample connections, import items and overviews for a Page service, and a mocked
 * repository that answers with them. Each sample takes only the differences that a test cares
 * about. `fakePages` merges the test's own operations over its defaults before it wraps them all
 * in mocks.
 */
import { type Connection } from '@/data/business/connection-records';
import { type BusinessConnectionsRepository } from '@/data/business/connections-repository';
import {
  type ImportItem,
  type ImportsOverview,
  toImportItem,
} from '@/data/business/imports-records';
import { type ConnectionsFailure } from '@/data/business/page-service-request';

import { authOf } from './render';

export const ok = <Value>(value: Value) => ({ ok: true, value }) as const;
/**
 * Carries its reason as `failure`, the counterpart of `value` in `ok`.
 */
export const failed = (failure: ConnectionsFailure) => ({ ok: false, failure }) as const;

/** A member who can have Pages. */
export const pageOwner = (id = 'ann') => ({ ...authOf(id), user: { id, provider: 'email' } });

export const sampleConnection = (changes: Partial<Connection> = {}): Connection => ({
  id: 'c1',
  provider: 'facebook',
  pageId: 'p1',
  pageName: 'The Pier',
  pageCategory: null,
  status: 'active',
  statusReason: null,
  connectedAt: '2026-03-07T01:30:00Z',
  lastCheckedAt: null,
  grantedScopes: [],
  ...changes,
});

/**
 * Goes through the app's own converter, so the sample has the shape that real items get. The `!`
 * checks nothing at run time.
 */
export const sampleItem = (changes: Partial<ImportItem> = {}) =>
  toImportItem({ id: 'i1', status: 'published', title: 'Open Mic', ...changes })!;

/**
 * Settings and health may be given in part, while `items` replaces the whole list.
 */
type Changes = { [Key in 'settings' | 'health']?: Partial<ImportsOverview[Key]> } & {
  items?: ImportItem[];
};

/**
 * The merge is one level deep: a new `place` has to be complete. The counts in `summary` are fixed
 * and do not follow `items`.
 */
export const sampleOverview = ({
  settings,
  health,
  items = [],
}: Changes = {}): ImportsOverview => ({
  settings: {
    enabled: true,
    paused: false,
    managedHere: true,
    place: { kind: 'organizer', status: 'confirmed', name: null, address: null, city: null },
    ...settings,
  },
  flyerReading: null,
  health: { state: 'ok', lastSuccessAt: null, lastCheckedAt: null, nextCheckAt: null, ...health },
  catalog: 'production',
  summary: { published: 1, needsDetail: 0, waiting: 0 },
  items,
});

/** A Page service with one working Page. Its other operations are the test’s to give. */
export function fakePages(own: Partial<BusinessConnectionsRepository> = {}) {
  // `own` comes last, so a test's operation replaces the default of the same name.
  const operations: Partial<BusinessConnectionsRepository> = {
    connections: async () => ok([sampleConnection()]),
    imports: async () => ok(sampleOverview()),
    placeSuggestions: async () => ok([]),
    checkNow: async () => ok(null),
    ...own,
  };
  const mocks = Object.entries(operations).map(([name, run]) => [
    name,
    jest.fn(run as () => unknown),
  ]);
  // An operation that is neither a default nor given is absent here despite the type, and calling
  // it throws.
  return Object.fromEntries(mocks) as jest.Mocked<BusinessConnectionsRepository>;
}
