import { type Connection, type ConnectionStatus } from '@/data/business/connection-records';
import {
  type ImportItemStatus,
  type ImportsCatalog,
  type ImportsPlace,
} from '@/data/business/imports-records';
import { type EventCategory } from '@/data/events/event';

import { type MemberCall, type State, type Table } from '../../feature';
import { FACEBOOK_PAGES } from '../../program/facebook-pages';
import { Refusal } from '../../refusal';
import { type EventRow } from '../events';

/** The reserved https address that development and test builds lead to this backend. */
export const SERVICE_ORIGIN = 'https://pages.saltmere.test';

/** A member’s access to a Page. Several members may have one. */
export interface ConnectionRow {
  id: string;
  member_id: string;
  page: string;
  status: ConnectionStatus;
  connected_at: string;
}

/** A Page’s imports, which one member manages. Its times are milliseconds. */
export interface ImportsRow {
  page: string;
  manager_id: string | null;
  catalog: ImportsCatalog;
  enabled: boolean;
  paused: boolean;
  flyer_reading: boolean;
  /** Its checks come to nothing. */
  failing: boolean;
  place_kind: ImportsPlace['kind'] | null;
  venue_id: string | null;
  /** When a new place will have been reviewed. */
  review_ends: number | null;
  check_ends: number | null;
  last_checked: number | null;
  last_success: number | null;
  /** The days of its posts are counted from here. */
  first_read: number;
}

export interface ItemRow {
  id: string;
  page: string;
  post: string;
  status: ImportItemStatus;
  category: EventCategory;
  title: string | null;
  date: string | null;
  start: string | null;
  untimed: boolean;
  /** A venue that the post or its owner named. */
  venue_id: string | null;
  reason: string | null;
  event_id: string | null;
}

export const connections: Table<ConnectionRow> = {
  name: 'facebook_connections',
  columns: {},
  key: ['id'],
};
export const pageImports: Table<ImportsRow> = {
  name: 'facebook_imports',
  columns: {},
  key: ['page'],
};
export const items: Table<ItemRow> = { name: 'facebook_items', columns: {}, key: ['id'] };

/** No list of the app reads these. */
export const developmentEvents: Table<EventRow> = {
  name: 'development_events',
  columns: {},
  key: ['id'],
};

const STATUSES = {
  bad_request: 400,
  signed_out: 401,
  forbidden: 403,
  not_found: 404,
  conflict: 409,
  needs_reconnect: 409,
  rate_limited: 429,
};

export const refuse = (error: keyof typeof STATUSES) => new Refusal(STATUSES[error], error, error);

export function importsOfPage(state: State, page: string): ImportsRow {
  return state.rows(pageImports).find((row) => row.page === page)!;
}

export function itemsOfPage(state: State, page: string): ItemRow[] {
  return state.rows(items).filter((item) => item.page === page);
}

export function ownConnections({ member, rows }: MemberCall): ConnectionRow[] {
  return rows(connections).filter(({ member_id }) => member_id === member.id);
}

/** Somebody else’s is not found either. */
export function ownConnection(call: MemberCall, id: string): ConnectionRow {
  const found = ownConnections(call).find((row) => row.id === id);
  if (!found) throw refuse('not_found');
  return found;
}

/** One by which the Page can be read. */
export function workingConnection(call: MemberCall, id: string): ConnectionRow {
  const connection = ownConnection(call, id);
  if (connection.status === 'disconnected') throw refuse('not_found');
  if (connection.status === 'needs_reconnect') throw refuse('needs_reconnect');
  return connection;
}

export function managedImports(call: MemberCall, page: string): ImportsRow {
  const imports = importsOfPage(call, page);
  if (imports.manager_id !== call.member.id) throw refuse('forbidden');
  return imports;
}

export const isoOf = (time: number | null) => (time === null ? null : new Date(time).toISOString());

export const postAddress = (page: string, post: string) =>
  `${SERVICE_ORIGIN}/local-facebook/posts/${page}/${post}`;

export function toConnection(state: State, row: ConnectionRow): Connection {
  const { name, category } = FACEBOOK_PAGES[row.page]!;
  return {
    id: row.id,
    provider: 'facebook',
    pageId: row.page,
    pageName: name,
    pageCategory: category,
    status: row.status,
    statusReason: row.status === 'needs_reconnect' ? 'token_expired' : null,
    connectedAt: row.connected_at,
    lastCheckedAt: isoOf(importsOfPage(state, row.page).last_checked),
    grantedScopes: ['pages_show_list', 'pages_read_engagement'],
  };
}
