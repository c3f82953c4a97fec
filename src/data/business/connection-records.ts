/*
 * Turns the untyped answers of the Facebook Page service into typed records. Each converter takes
 * an unknown value and gives a record, or null when something required is missing or of the wrong
 * type; optional fields become null instead. Converters for whole answers call those for single
 * rows, and they differ in strictness: one bad connection refuses the list, while unreadable
 * pages, posts and attachments are left out. The page profile is passed on without a check of its
 * fields.
 */
import { asText, everyRow, isRow, oneOf, readableRows } from '@/data/backend/row-fields';

/**
 * These lists give both the type and the check at run time, so a new value has to be added only
 * here.
 */
const CONNECTION_STATUSES = ['active', 'needs_reconnect', 'disconnected'] as const;
const POST_SOURCES = ['facebook', 'fixture'] as const;

export type ConnectionStatus = (typeof CONNECTION_STATUSES)[number];

/** A Facebook Page connected to the member’s account. */
export interface Connection {
  id: string;
  provider: 'facebook';
  pageId: string;
  pageName: string;
  pageCategory: string | null;
  status: ConnectionStatus;
  statusReason: string | null;
  connectedAt: string;
  lastCheckedAt: string | null;
  /**
   * Empty also when the service sent no list; entries that aren't text are dropped.
   */
  grantedScopes: string[];
}

/** A Page that Facebook listed, waiting to be chosen. */
export interface PendingPage {
  pageId: string;
  name: string;
  category: string | null;
  canRead: boolean;
}

export interface PendingPages {
  pages: PendingPage[];
  expiresAt: string | null;
}

/**
 * Every field may be null, even all at once: any row counts as an attachment.
 */
export interface Attachment {
  mediaType: string | null;
  type: string | null;
  imageSrc: string | null;
  width: number | null;
  height: number | null;
  targetUrl: string | null;
  title: string | null;
  description: string | null;
}

/** A post as the service last read it. */
export interface Observation {
  provider: 'facebook';
  connectionId: string;
  pageId: string;
  postId: string;
  permalinkUrl: string | null;
  message: string | null;
  createdTime: string | null;
  updatedTime: string | null;
  attachments: Attachment[];
  observedAt: string;
}

export interface PostsPage {
  posts: Observation[];
  /** The cursor of the following page. */
  next: string | null;
  observedAt: string;
  /** "fixture": the service’s own sample posts. */
  source: (typeof POST_SOURCES)[number];
}

/** As the service sent it: no field has been checked. */
export type PageProfile = Partial<
  Record<
    | 'name'
    | 'category'
    | 'description'
    | 'phone'
    | 'website'
    | 'street'
    | 'city'
    | 'region'
    | 'postalCode'
    | 'country'
    | 'facebookUrl'
    | 'logoUrl'
    | 'coverUrl',
    string | null
  > & { hours: Record<string, string> | null }
>;

/**
 * Kept as a bare typeof test so that TypeScript infers a type guard from it. The converters rely
 * on that to use checked fields as strings and to get string[] from filter(isText).
 */
const isText = (value: unknown) => typeof value === 'string';
/**
 * Null and undefined pass as absent. A value of another type, such as 5, does not.
 */
const isTextOrAbsent = (value: unknown) => isText(value ?? '');
/**
 * Number.isFinite converts nothing, so "640" and NaN become null, while 0 stays 0.
 */
const finite = (value: unknown) => (Number.isFinite(value) ? (value as number) : null);

/**
 * The id, Page id, name and connection time are required, along with a known status. An unknown
 * status makes the result null through the && below.
 */
export function toConnection(row: unknown): Connection | null {
  if (!isRow(row) || row.provider !== 'facebook') return null;
  const { id, pageId, pageName, connectedAt, grantedScopes } = row;
  const status = oneOf(CONNECTION_STATUSES, row.status);
  if (!isText(id) || !isText(pageId) || !isText(pageName) || !isText(connectedAt)) return null;
  return (
    status && {
      id,
      provider: 'facebook',
      pageId,
      pageName,
      pageCategory: asText(row.pageCategory),
      status,
      statusReason: asText(row.statusReason),
      connectedAt,
      lastCheckedAt: asText(row.lastCheckedAt),
      grantedScopes: Array.isArray(grantedScopes) ? grantedScopes.filter(isText) : [],
    }
  );
}

/**
 * All or nothing, so that a connection can't silently vanish from the member's list.
 */
export function toConnections(answer: unknown): Connection[] | null {
  return isRow(answer) ? everyRow(answer.connections, toConnection) : null;
}

/**
 * Connections that need a reconnect stay in; only disconnected ones go.
 */
export function stillConnected(connections: readonly Connection[]): Connection[] {
  return connections.filter(({ status }) => status !== 'disconnected');
}

export function toPendingPage(row: unknown): PendingPage | null {
  if (!isRow(row)) return null;
  const { pageId, name } = row;
  if (!isText(pageId) || !isText(name)) return null;
  // Only a literal true counts. A missing value or the text "true" means that the Page can't be
  // read.
  return { pageId, name, category: asText(row.category), canRead: row.canRead === true };
}

/**
 * An expiry may be absent, but one of the wrong type refuses the whole answer. A single unreadable
 * page is merely left out.
 */
export function toPendingPages(answer: unknown): PendingPages | null {
  if (!isRow(answer) || !Array.isArray(answer.pages) || !isTextOrAbsent(answer.expiresAt))
    return null;
  return { pages: readableRows(answer.pages, toPendingPage), expiresAt: asText(answer.expiresAt) };
}

export function toAttachment(row: unknown): Attachment | null {
  if (!isRow(row)) return null;
  return {
    mediaType: asText(row.mediaType),
    type: asText(row.type),
    imageSrc: asText(row.imageSrc),
    width: finite(row.width),
    height: finite(row.height),
    targetUrl: asText(row.targetUrl),
    title: asText(row.title),
    description: asText(row.description),
  };
}

/**
 * A post needs its ids and the time of observation. Message, link and dates may be null, and a
 * missing list of attachments becomes an empty one.
 */
export function toObservation(row: unknown): Observation | null {
  if (!isRow(row) || row.provider !== 'facebook') return null;
  const { connectionId, pageId, postId, observedAt, attachments } = row;
  if (!isText(connectionId) || !isText(pageId) || !isText(postId) || !isText(observedAt))
    return null;
  return {
    provider: 'facebook',
    connectionId,
    pageId,
    postId,
    permalinkUrl: asText(row.permalinkUrl),
    message: asText(row.message),
    createdTime: asText(row.createdTime),
    updatedTime: asText(row.updatedTime),
    attachments: Array.isArray(attachments) ? readableRows(attachments, toAttachment) : [],
    observedAt,
  };
}

export function toPostsPage(answer: unknown): PostsPage | null {
  if (!isRow(answer)) return null;
  const { posts, next, observedAt } = answer;
  const source = oneOf(POST_SOURCES, answer.source);
  // A cursor of the wrong type refuses the answer. Read as null, it would look like the end of the
  // posts.
  if (!Array.isArray(posts) || !isTextOrAbsent(next) || !isText(observedAt) || !source) return null;
  return {
    posts: readableRows(posts, toObservation),
    next: asText(next) || null,
    observedAt,
    source,
  };
}

export function toPageProfile(answer: unknown): PageProfile | null {
  // The typeof null is "object" too, so a null profile passes the test and comes back as null, the
  // same as a refused answer.
  return isRow(answer) && typeof answer.profile === 'object' ? answer.profile : null;
}
