/*
 * Runs an HTTP server that plays the app's hosted backend: sign-in, tables, functions and files.
 * Each request passes through `answer`, which reads the body, lets `Control` record it or replace
 * its answer, picks a route and hands it a `RouteRequest`. What a route returns goes out through
 * `send`, while a thrown `Refusal` is first put into the form its service uses. Routes live as
 * long as the server, but the rows live in `state`, which `reset` replaces as a whole. So nothing
 * may hold on to one `state` between requests.
 */
import { createServer, type IncomingMessage, type ServerResponse } from 'node:http';
import { type AddressInfo } from 'node:net';
import { setTimeout as sleep } from 'node:timers/promises';

import { Control } from './control';
import {
  type Feature,
  type Route,
  type RouteAnswer,
  type RouteRequest,
  type Table,
} from './feature';
import { FEATURES } from './features';
import { Refusal } from './refusal';
import { answerFunction, answerTable } from './rest';
import { memberOf, TOKEN_EXPIRED } from './sessions';
import { MemoryState } from './state';
import { answerStorage, storedFiles } from './storage';
import { type Catalog } from './table-reader';

export interface BackendOptions {
  /** The address it listens on and names in its pictures' addresses. */
  host?: string;
  /** 0 takes any free one. */
  port?: number;
  /** The moment for which rows are made; the backend's clock goes on from there. */
  now?: Date;
  /** Prints nothing, sign-in codes included. */
  quiet?: boolean;
}

export interface Backend {
  url: string;
  port: number;
  stop(): Promise<void>;
  /** As newly started: nobody signed in, all rows made anew. */
  reset(now?: Date): void;
  /** Shared links name this backend, as they name the web site: it sends them on to the app. */
  openLinksIn(appUrl: string): void;
}

/**
 * These have no route until `openLinksIn` is called, so before that they end in the 404 of
 * `findRoute`.
 */
const SHARED_LINKS = ['GET /event/*', 'GET /vaduvodu/*'];

/**
 * Counts for every path, because the body is read before the path is looked at. Exactly 33,554,432
 * bytes still pass; a bucket's own, smaller limit is checked later by the storage route.
 */
const MOST_BYTES = 32 * 1024 * 1024;

/** The app in a browser has another address than this: without these it could read nothing. */
const CORS = {
  'Access-Control-Allow-Origin': '*',
  'Access-Control-Expose-Headers': 'Content-Range',
};
const PREFLIGHT = {
  ...CORS,
  'Access-Control-Allow-Methods': 'GET, HEAD, POST, PATCH, PUT, DELETE, OPTIONS',
  'Access-Control-Allow-Headers':
    'apikey, authorization, content-type, accept, prefer, x-upsert, x-client-info, x-supabase-api-version',
  'Access-Control-Max-Age': '600',
};

async function readBytes(request: IncomingMessage): Promise<Buffer> {
  const parts: Buffer[] = [];
  let size = 0;
  for await (const part of request) {
    size += part.length;
    // Checked before the part is kept, so a body that is too long never piles up in memory whole.
    if (size > MOST_BYTES) throw new Refusal(413, 'Payload too large', 'Payload too large');
    parts.push(part);
  }
  return Buffer.concat(parts);
}

function send(response: ServerResponse, { status = 200, headers, body }: RouteAnswer): void {
  // Bytes go out as they are, and so does text that comes with headers of its own. Anything else
  // becomes JSON: the text `x` without headers is sent as `"x"`, quotes included. Without a body
  // there is no content type either.
  const isReady = body instanceof Uint8Array || (typeof body === 'string' && headers);
  response.writeHead(status, {
    ...CORS,
    ...(body === undefined || isReady ? {} : { 'Content-Type': 'application/json' }),
    ...headers,
  });
  response.end(body === undefined || isReady ? body : JSON.stringify(body));
}

/** Of a refused token or right the storage names the status only in the body. */
function storageRefusal({ status, code, message }: Refusal): RouteAnswer {
  // A 401 leaves as HTTP 400 with '403' in the body. A refusal that is a 403 from the start ends
  // the same way, by the check on the last line, but keeps its code as `error`. A 404 stays 404 in
  // both places.
  const body =
    status === 401
      ? {
          statusCode: '403',
          error: 'Unauthorized',
          message: code === TOKEN_EXPIRED ? '"exp" claim timestamp check failed' : message,
        }
      : { statusCode: String(status), error: code, message };
  return { status: body.statusCode === '403' ? 400 : status, body };
}

/** Each of the hosted services says no in a form of its own. */
function refusalAnswer(path: string, refusal: Refusal): RouteAnswer {
  const { status, code, message, details, hint } = refusal;
  if (path.startsWith('/auth/')) {
    return { status, body: { code: status, error_code: code, msg: message } };
  }
  if (path.startsWith('/storage/')) return storageRefusal(refusal);
  // `details` and `hint` vanish from the JSON when they are undefined.
  return { status, body: { code, message, details, hint } };
}

/** What was sent, as tests want to compare it: JSON read, photos told by their size. */
function readableBody(bytes: Buffer, type: string): unknown {
  // Undefined lets the caller tell an empty body from an empty object; the control path turns it
  // into `{}`.
  if (bytes.length === 0) return undefined;
  if (!type.includes('json')) return `${bytes.length} bytes of ${type}`;
  try {
    return JSON.parse(bytes.toString('utf8'));
  } catch {
    // Broken JSON is kept as plain text instead of failing, so recording a request can't refuse
    // it.
    return bytes.toString('utf8');
  }
}

/**
 * Joins one kind of record from all features into a map. If two features use the same key, the
 * later one in `FEATURES` wins.
 */
function collect<Value>(pick: (feature: Feature) => Readonly<Record<string, Value>> | undefined) {
  return new Map(FEATURES.flatMap((feature) => Object.entries(pick(feature) ?? {})));
}

export async function startBackend(options: BackendOptions = {}): Promise<Backend> {
  const control = new Control();
  const tables: Table<any>[] = [
    ...FEATURES.flatMap((feature) => feature.tables ?? []),
    storedFiles,
  ];
  const functions = collect((feature) => feature.functions);
  const buckets = collect((feature) => feature.buckets);
  // Tables without `readers` are left out here and so can't be found by the REST route, though
  // control still gets the full list.
  const catalog: Catalog = {
    tables: new Map(tables.filter(({ readers }) => readers).map((table) => [table.name, table])),
    lacks: control.lacks,
  };
  // The order matters only for equal keys, where the last entry wins. Which pattern fits a path is
  // decided in `findRoute`, by length.
  const routes = new Map<string, Route>([
    ...collect((feature) => feature.routes),
    ['POST /rest/v1/rpc/*', (request) => answerFunction(request, functions, control.lacks)],
    ['* /rest/v1/*', (request) => answerTable(request, catalog)],
    ['* /storage/v1/object/*', (request) => answerStorage(request, buckets)],
  ]);

  // Filled by `reset` below and replaced by each later one. The functions here read the variable
  // when they run, so they see the newest state.
  let state: MemoryState;

  function findRoute(method: string, path: string): [route: Route, rest: string] {
    const exact = routes.get(`${method} ${path}`);
    if (exact) return [exact, ''];
    for (let at = path.lastIndexOf('/'); at >= 0; at = path.lastIndexOf('/', at - 1)) {
      const above = path.slice(0, at + 1);
      const route = routes.get(`${method} ${above}*`) ?? routes.get(`* ${above}*`);
      if (route) return [route, path.slice(at + 1)];
      // `lastIndexOf` takes a negative start as 0 and would find the first slash again, without
      // end.
      if (at === 0) break;
    }
    throw new Refusal(404, 'not_found', `There is nothing at ${path}.`);
  }

  async function answer(message: IncomingMessage): Promise<RouteAnswer | 'drop'> {
    const method = message.method ?? 'GET';
    const url = new URL(`http://localhost${message.url}`);
    const path = decodeURIComponent(url.pathname);
    const body = await readBytes(message);
    const type = message.headers['content-type'] ?? '';

    // Orders to the backend itself are neither recorded nor subject to arranged answers.
    // `slice(9)` cuts off `/control/`, so a POST to `/control/clock` becomes `POST clock`. The
    // body is read as JSON whatever type it claims.
    if (path.startsWith('/control/')) {
      const given = readableBody(body, 'json') ?? {};
      return control.answer(`${method} ${path.slice(9)}`, given, state, tables, reset);
    }

    control.hear({
      method,
      path,
      query: [...url.searchParams].map((pair) => pair.join('=')).join('&'),
      signedIn: message.headers.authorization !== undefined,
      body: readableBody(body, type),
    });
    // The delay comes first and combines with the rest: an arrangement with only a delay goes on
    // to the real route afterwards. A status without a body sends `{}`, a body without a status
    // sends 200.
    const arranged = control.nextAnswer(method, path);
    if (arranged?.delayMs) await sleep(arranged.delayMs);
    if (arranged?.drop) return 'drop';
    if (arranged && (arranged.status !== undefined || arranged.body !== undefined)) {
      return { status: arranged.status ?? 200, body: arranged.body ?? {} };
    }

    // The authorize page is exempt because a browser opens it by a plain address and can't add the
    // header.
    if (/^\/rest\/|^\/auth\/(?!v1\/authorize)/.test(path) && !message.headers.apikey) {
      throw new Refusal(401, 'no_apikey', 'No API key found in request');
    }
    // Runs before the route, so that it sees rows already brought up to the present moment.
    for (const feature of FEATURES) feature.advance?.(state);
    const [route, rest] = findRoute(method, path);
    const request: RouteRequest = {
      origin: state.origin,
      now: () => state.now(),
      rows: (table) => state.rows(table),
      remove: (table, matches) => state.remove(table, matches),
      tell: state.tell,
      // Sign-in judges tokens by itself: to refresh or end a session an old one will do.
      member: path.startsWith('/auth/') ? undefined : memberOf(state, message.headers),
      method,
      path,
      rest,
      query: url.searchParams,
      headers: message.headers,
      body,
    };
    return route(request);
  }

  const server = createServer((message, response) => {
    if (message.method === 'OPTIONS') {
      response.writeHead(204, PREFLIGHT);
      response.end();
      return;
    }
    // The raw address, still encoded and with its query. That is enough here, as only its
    // beginning is compared.
    const path = message.url ?? '/';
    answer(message)
      .catch((error: unknown): RouteAnswer => {
        if (error instanceof Refusal) return refusalAnswer(path, error);
        // `decodeURIComponent` throws a `URIError` for something like `%zz`, and `new URL` a
        // `TypeError` that carries `input`. Other type errors are mistakes in the code and go on
        // to the 500.
        if (error instanceof URIError || (error instanceof TypeError && 'input' in error)) {
          return refusalAnswer(path, new Refusal(400, 'bad_address', 'This is no address.'));
        }
        console.error(error);
        return refusalAnswer(path, new Refusal(500, 'XX000', 'The local backend failed.'));
      })
      .then((found) => {
        // Closes the connection without a single byte, which the client sees as a network failure
        // and not as an answer.
        if (found === 'drop') response.destroy();
        else send(response, found);
      });
  });
  // A test that blocks while it compiles would send its next request on a connection closed meanwhile.
  server.keepAliveTimeout = 0;

  const { host = '127.0.0.1' } = options;
  await new Promise<void>((resolve, reject) => {
    // Without this a port already in use would leave the promise waiting; now `startBackend`
    // rejects.
    server.once('error', reject);
    server.listen(options.port ?? 0, host, resolve);
  });
  // With port 0 the real number is known only after listening, and the state needs it for its
  // origin. That is why the first `reset` comes so late.
  const { port } = server.address() as AddressInfo;
  const url = `http://${host}:${port}`;
  const tell = options.quiet ? () => {} : (line: string) => console.log(line);

  function reset(now?: Date): void {
    control.clear();
    state = new MemoryState(url, FEATURES, tell, now);
  }
  reset(options.now);

  return {
    url,
    port,
    reset,
    // `path` was decoded on arrival and has to be encoded again for the header: `/event/a b` leads
    // to `/event/a%20b` at the app. The routes outlast a `reset`, and a second call replaces the
    // address.
    openLinksIn(appUrl) {
      const toApp: Route = ({ path }) => ({
        status: 302,
        headers: { Location: appUrl + encodeURI(path) },
      });
      for (const link of SHARED_LINKS) routes.set(link, toApp);
    },
    stop: () =>
      new Promise((resolve) => {
        // `close` calls back only when every connection has ended, so the open ones are cut right
        // after it.
        server.close(() => resolve());
        server.closeAllConnections();
      }),
  };
}
