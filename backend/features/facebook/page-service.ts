/*
 * Answers the requests under /api/facebook/. answer hands each to run, which asks for a signed-in
 * member, finds the operation by method and path, and passes it the id from the path and the
 * parsed body. Operations refuse by throwing, and answer turns a Refusal into its status and code.
 * run knows only that somebody is signed in, so each operation has to check access to the
 * connection or item itself.
 */
import { isRow, type Row } from '@/data/backend/row-fields';

import { type Feature, type MemberCall, type RouteAnswer, type RouteRequest } from '../../feature';
import { Refusal } from '../../refusal';
import { advanceImports, turnOn } from './checking';
import { disconnect, forgetHandOver, pending, select, start } from './connecting';
import { overviewOf } from './overview';
import {
  answerItem,
  checkNow,
  dismissItem,
  importedEvent,
  removeItem,
  setPlace,
  suggestions,
} from './owning';
import {
  connections,
  developmentEvents,
  items,
  managedImports,
  ownConnection,
  ownConnections,
  pageImports,
  refuse,
  toConnection,
  workingConnection,
} from './page-rows';
import { postsPage, profileOf } from './posts';

/**
 * The id is an empty string for a path without one.
 */
type Operation = (call: MemberCall & RouteRequest, id: string, given: Row) => object | void;

/**
 * Two refusals in order: not_found for a connection that isn’t the member’s, then forbidden if
 * somebody else manages the Page’s imports.
 */
const managed = (call: MemberCall, id: string) =>
  managedImports(call, ownConnection(call, id).page);

/**
 * Takes real booleans alone, so the string "false" is refused and not read as true.
 */
function flag(given: unknown): boolean {
  if (typeof given !== 'boolean') throw refuse('bad_request');
  return given;
}

/** One that answers nothing answers 204. */
const OPERATIONS: Record<string, Operation> = {
  'POST start': (call, _id, given) => start(call, given.returnScheme),
  'GET pending': pending,
  'POST pending/select': (call, _id, given) => ({ connections: select(call, given.pageIds) }),
  'POST pending/discard': forgetHandOver,
  'GET connections': (call) => ({
    connections: ownConnections(call).map((row) => toConnection(call, row)),
  }),
  'GET connections/:id/posts': (call, id) =>
    postsPage(call, workingConnection(call, id), call.query.get('after')),
  'GET connections/:id/profile': (call, id) => ({
    profile: profileOf(call, workingConnection(call, id).page),
  }),
  'POST connections/:id/disconnect': (call, id, given) => {
    // Imported items are to be removed only on an exact true; a missing or other value counts as
    // false.
    const connection = ownConnection(call, id);
    disconnect(call, connection, given.removeImported === true);
    return { connection: toConnection(call, connection) };
  },
  'GET connections/:id/imports': (call, id) => overviewOf(call, ownConnection(call, id)),
  'POST connections/:id/imports': (call, id, given) => {
    const imports = managed(call, id);
    // Switching off also clears check_ends, so the Page no longer counts as being checked, and
    // sets paused, which tells it from one never set up.
    if (flag(given.enabled)) turnOn(call, imports);
    else Object.assign(imports, { enabled: false, paused: true, check_ends: null });
  },
  'POST connections/:id/imports/flyer-reading': (call, id, given) => {
    // managed runs before flag, so a member without the right is refused whatever the body holds.
    managed(call, id).flyer_reading = flag(given.on);
  },
  'POST connections/:id/imports/check': (call, id) =>
    checkNow(call, managedImports(call, workingConnection(call, id).page)),
  'GET connections/:id/places': (call, id) => ({
    suggestions: suggestions(call, ownConnection(call, id).page, call.query.get('q') ?? ''),
  }),
  'POST connections/:id/place': (call, id, given) => setPlace(call, managed(call, id), given),
  'POST imports/items/:id/answer': answerItem,
  'POST imports/items/:id/dismiss': dismissItem,
  'POST imports/items/:id/remove': removeItem,
  'GET imports/events/:id': importedEvent,
};

function bodyOf({ body }: RouteRequest): Row {
  try {
    // An empty body stands for an empty object, which lets requests without one through.
    const given: unknown = body.length === 0 ? {} : JSON.parse(body.toString('utf8'));
    if (isRow(given)) return given;
  } catch {
    // Refused below.
  }
  throw refuse('bad_request');
}

function run(request: RouteRequest): object | void {
  const { member, method, rest } = request;
  if (!member) throw refuse('signed_out');
  for (const [form, operation] of Object.entries(OPERATIONS)) {
    // The id matches a single path segment and the form must fit the whole text: “GET
    // connections/abc/posts” yields abc and doesn’t match “GET connections”.
    const found = new RegExp(`^${form.replace(':id', '([^/]+)')}$`).exec(`${method} ${rest}`);
    // The body is parsed only after a match, so an unknown path gives not_found even with a
    // malformed body.
    if (found) return operation({ ...request, member }, found[1] ?? '', bodyOf(request));
  }
  throw refuse('not_found');
}

function answer(request: RouteRequest): RouteAnswer {
  try {
    const body = run(request);
    return body ? { body } : { status: 204 };
  } catch (error) {
    // Other errors are passed on, so that a defect isn’t answered as a refusal.
    if (!(error instanceof Refusal)) throw error;
    return { status: error.status, body: { error: error.code } };
  }
}

export const pageService: Feature = {
  tables: [connections, pageImports, items, developmentEvents],
  routes: { '* /api/facebook/*': answer },
  advance: advanceImports,
};
