import { type IncomingHttpHeaders } from 'node:http';

/**
 * What one feature adds to the backend. A feature is plain data and keeps nothing to itself: all
 * that changes stands in the rows of its tables, so several backends can run side by side, and a
 * reset only makes the rows anew. Add the feature to the list in `features.ts`.
 */
export interface Feature {
  tables?: readonly Table<any>[];
  /** By name: what `/rest/v1/rpc/<name>` does. Made by the helpers at the end of this file. */
  functions?: Readonly<Record<string, DatabaseFunction>>;
  /** By method and path: `GET /api/weather`. A path that ends in `*` takes all below it. */
  routes?: Readonly<Record<string, Route>>;
  /** By name: where files are kept under `/storage/v1/object`. */
  buckets?: Readonly<Record<string, Bucket>>;
  /** Puts in the first rows, made for the moment `state.now()`. Runs in the order of the list. */
  seed?(state: State): void;
  /** Does what has become due by `state.now()`. Runs before every request of the app. */
  advance?(state: State): void;
}

export type ColumnType =
  'uuid' | 'text' | 'number' | 'boolean' | 'time' | 'texts' | 'numbers' | 'json';

/**
 * A table and its rules. Without `readers` it does not exist for the app (404), and only functions
 * use it; without `insert` or `removes` the app is refused (403).
 */
export interface Table<R extends object> {
  readonly name: string;
  /** What the app can ask for. Whatever else a row holds is known to functions only. */
  readonly columns: { readonly [Column in keyof R & string]?: ColumnType };
  /** The columns that tell rows apart. */
  readonly key: readonly (keyof R & string)[];
  /** The tables that can be embedded, each with the column here that holds its row's `id`. */
  readonly joins?: Readonly<Record<string, keyof R & string>>;
  readonly readers?: 'everyone' | 'members';
  /** Rows for which this is false are as good as absent. Without it, readers see them all. */
  sees?(row: R, call: Call): boolean;
  /** The row that is put in for what a member sent. Throw a `Refusal` where it may not be. */
  insert?(given: Partial<R>, call: MemberCall): R;
  /** Which of the rows a member may delete: the others are left as they are. */
  removes?(row: R, call: MemberCall): boolean;
}

export interface Member {
  id: string;
  email: string;
  name: string | null;
  avatar_url: string | null;
  provider: 'email' | 'google';
  created_at: string;
  /** The version of the Terms of Use accepted last. */
  accepted_terms: string | null;
  accepted_terms_at: string | null;
  /** Set by moderation: this member can't contribute. */
  posting_restricted: boolean;
}

export interface State {
  /** This backend's own address, without a trailing slash. */
  readonly origin: string;
  now(): Date;
  /** The table's rows themselves: change them in place. */
  rows<R extends object>(table: Table<R>): R[];
  /** Takes out the rows that match and says how many there were. */
  remove<R extends object>(table: Table<R>, matches: (row: R) => boolean): number;
  /** Says something to the person at the terminal. */
  tell(line: string): void;
}

/** One request, with the member who made it when there is one. */
export interface Call extends State {
  readonly member?: Member;
}

export interface MemberCall extends State {
  readonly member: Member;
}

export interface RouteRequest extends Call {
  readonly method: string;
  readonly path: string;
  /** What stood in the place of the `*`, decoded. */
  readonly rest: string;
  readonly query: URLSearchParams;
  readonly headers: IncomingHttpHeaders;
  readonly body: Buffer;
}

export interface RouteAnswer {
  status?: number;
  headers?: Record<string, string>;
  /** Bytes, and texts with a type in `headers`, go out as they are; all else as JSON. */
  body?: unknown;
}

export type Route = (request: RouteRequest) => RouteAnswer | Promise<RouteAnswer>;

export interface Bucket {
  maxBytes: number;
  types: readonly string[];
  /** Anybody may read its files, under `/storage/v1/object/public`. */
  public?: boolean;
  /** Whether the member may put, replace or delete a file at this path, or read it. */
  writes(path: string, call: MemberCall): boolean;
  reads(path: string, call: MemberCall): boolean;
}

interface Values {
  uuid: string;
  text: string;
  boolean: boolean;
  number: number;
  uuids: string[];
  texts: string[];
  json: unknown;
}

type ParameterTypes = Readonly<Record<string, keyof Values | `${keyof Values}?`>>;

/** What a function gets: names ending in "?" may be left out or null. */
type Given<P extends ParameterTypes> = {
  [Name in keyof P]: P[Name] extends `${infer Type extends keyof Values}?`
    ? Values[Type] | null
    : P[Name] extends keyof Values
      ? Values[P[Name]]
      : never;
};

export interface DatabaseFunction {
  /** A contributor is a member who accepted the Terms of Use and may post. */
  readonly callers: 'everyone' | 'members' | 'contributors';
  readonly takes: ParameterTypes;
  run(given: any, call: any): unknown;
}

export function forEveryone<const P extends ParameterTypes>(
  takes: P,
  run: (given: Given<P>, call: Call) => unknown,
): DatabaseFunction {
  return { callers: 'everyone', takes, run };
}

export function forMembers<const P extends ParameterTypes>(
  takes: P,
  run: (given: Given<P>, call: MemberCall) => unknown,
): DatabaseFunction {
  return { callers: 'members', takes, run };
}

export function forContributors<const P extends ParameterTypes>(
  takes: P,
  run: (given: Given<P>, call: MemberCall) => unknown,
): DatabaseFunction {
  return { callers: 'contributors', takes, run };
}
