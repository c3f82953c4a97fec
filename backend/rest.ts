/*
 * Answers requests for tables and functions in the manner of PostgREST, with its status and error
 * codes. `answerTable` finds the table and goes by the method to reading, inserting or deleting;
 * `answerFunction` checks the name, the arguments and the caller, in this order, before it runs
 * anything. Whatever is wrong is thrown as a `Refusal`, so the code after a check can rely on it.
 */
import { isUuid } from '@/common/uuid';

import {
  type Call,
  type DatabaseFunction,
  type MemberCall,
  type RouteAnswer,
  type RouteRequest,
  type Table,
} from './feature';
import { contributionRefusal } from './features/terms';
import { raised, Refusal } from './refusal';
import { readTableQuery } from './table-query';
import { type Catalog, findTable, matchingRows, readTable } from './table-reader';

type Row = Record<string, unknown>;

/**
 * An empty body counts as `{}`, so a function that needs no arguments can be called without one.
 */
function readBody(request: RouteRequest): unknown {
  try {
    return JSON.parse(request.body.toString('utf8') || '{}');
  } catch {
    throw new Refusal(400, 'PGRST102', 'Empty or invalid json');
  }
}

function isObject(value: unknown): value is Row {
  return typeof value === 'object' && value !== null && !Array.isArray(value);
}

/**
 * The header can hold several wishes parted by commas, and each is compared whole:
 * `return=representation, count=exact` grants both.
 */
function prefers(request: RouteRequest, wish: string): boolean {
  return String(request.headers.prefer ?? '')
    .split(',')
    .some((part) => part.trim() === wish);
}

/**
 * Gives back the same call, now typed as one with a member. Table writes and functions not open to
 * everyone go through here.
 */
function needMember(call: Call, what: string): MemberCall {
  if (!call.member) throw new Refusal(401, '42501', `permission denied for ${what}`);
  return call as MemberCall;
}

function read(request: RouteRequest, catalog: Catalog, table: Table<Row>): RouteAnswer {
  const query = readTableQuery(request.query);
  const { rows, total } = readTable(catalog, table, query, request);
  const counts = prefers(request, 'count=exact');
  // An offset equal to the total is still allowed and gives an empty page: with 120 rows, 120 is
  // answered and 121 refused. Without a count, an offset past the end is not refused here.
  if (counts && query.offset > total) {
    throw new Refusal(
      416,
      'PGRST103',
      'Requested range not satisfiable',
      `An offset of ${query.offset} was requested, but there are only ${total} rows.`,
    );
  }
  const range = rows.length > 0 ? `${query.offset}-${query.offset + rows.length - 1}` : '*';
  return {
    status: counts && rows.length < total ? 206 : 200,
    headers: { 'Content-Range': `${range}/${counts ? total : '*'}` },
    body: rows,
  };
}

function insert(request: RouteRequest, catalog: Catalog, table: Table<Row>): RouteAnswer {
  const call = needMember(request, `table ${table.name}`);
  if (!table.insert) throw new Refusal(403, '42501', `permission denied for table ${table.name}`);
  const body = readBody(request);
  // One object or a list of them. All rows pass their checks before the push at the end, so a bad
  // one keeps the others out of the table too.
  const added = (Array.isArray(body) ? body : [body]).map((given) => {
    if (!isObject(given)) throw new Refusal(400, 'PGRST102', 'All object keys must match');
    for (const [column, value] of Object.entries(given)) {
      const type = table.columns[column];
      // A column that the backend is told to lack is refused just like one that never existed.
      if (!type || catalog.lacks(`${table.name}.${column}`)) {
        throw new Refusal(
          400,
          'PGRST204',
          `Could not find the '${column}' column of '${table.name}' in the schema cache`,
        );
      }
      if (type === 'uuid' && value !== null && !isUuid(value)) {
        throw new Refusal(400, '22P02', `invalid input syntax for type uuid: "${value}"`);
      }
    }
    return table.insert!(given, call);
  });
  const rows = call.rows(table);
  // A row is a duplicate only if all columns of the key match a stored one. Asked to ignore
  // duplicates, it is left out quietly and the answer is still 201; otherwise the request fails
  // with 409.
  const isNew = (row: Row) => {
    if (!rows.some((other) => table.key.every((column) => other[column] === row[column]))) {
      return true;
    }
    if (prefers(request, 'resolution=ignore-duplicates')) return false;
    throw new Refusal(
      409,
      '23505',
      `duplicate key value violates unique constraint "${table.name}_pkey"`,
      `Key (${table.key.join(', ')}) already exists.`,
    );
  };
  for (const row of added) {
    // `joins` leads from the name of another table to the column here that holds its `id`. An
    // empty reference is let through, as is one to a table that the catalog doesn't have.
    for (const [name, column] of Object.entries(table.joins ?? {})) {
      const target = catalog.tables.get(name);
      if (target && row[column] && !call.rows(target).some(({ id }) => id === row[column])) {
        throw new Refusal(
          409,
          '23503',
          `insert or update on table "${table.name}" violates foreign key constraint "${table.name}_${column}_fkey"`,
          `Key is not present in table "${name}".`,
        );
      }
    }
  }
  rows.push(...added.filter(isNew));
  return { status: 201, body: prefers(request, 'return=representation') ? added : undefined };
}

function remove(request: RouteRequest, catalog: Catalog, table: Table<Row>): RouteAnswer {
  const call = needMember(request, `table ${table.name}`);
  if (!table.removes) throw new Refusal(403, '42501', `permission denied for table ${table.name}`);
  // A row goes only if the query matches it and `removes` agrees for this member. Others stay
  // without an error: the answer is 204 even when nothing was deleted. The set compares by
  // identity, so it needs the very row objects that `call.remove` goes through.
  const matching = new Set(matchingRows(catalog, table, readTableQuery(request.query), call));
  call.remove(table, (row) => matching.has(row) && table.removes!(row, call));
  return { status: 204 };
}

export function answerTable(request: RouteRequest, catalog: Catalog): RouteAnswer {
  const table = findTable(catalog, request.rest);
  switch (request.method) {
    case 'GET':
    case 'HEAD':
      return read(request, catalog, table);
    case 'POST':
      return insert(request, catalog, table);
    case 'DELETE':
      return remove(request, catalog, table);
    default:
      throw new Refusal(405, 'PGRST117', `Unsupported HTTP method: ${request.method}`);
  }
}

/**
 * Keyed by the type names in `takes`, without their question mark. Empty lists fit, and `json`
 * takes null as well.
 */
const FITS: Record<string, (value: unknown) => boolean> = {
  uuid: isUuid,
  text: (value) => typeof value === 'string',
  boolean: (value) => typeof value === 'boolean',
  number: (value) => typeof value === 'number',
  uuids: (value) => Array.isArray(value) && value.every(isUuid),
  texts: (value) => Array.isArray(value) && value.every((entry) => typeof entry === 'string'),
  json: (value) => value !== undefined,
};

/** Functions are found by their name and the names of what they take, as in the hosted backend. */
function readArguments(name: string, called: DatabaseFunction, body: unknown): Row {
  const given = isObject(body) ? body : {};
  const names = Object.keys(called.takes);
  // Null counts as given here. For a required argument it then has to pass the type check below,
  // which only `json` lets it do.
  const isMissing = (wanted: string) =>
    !called.takes[wanted]!.endsWith('?') && given[wanted] === undefined;
  if (names.some(isMissing) || Object.keys(given).some((other) => !names.includes(other))) {
    throw new Refusal(
      404,
      'PGRST202',
      `Could not find the function public.${name}(${Object.keys(given).join(', ')}) in the schema cache`,
      null,
      `Perhaps you meant to call the function public.${name}(${names.join(', ')})`,
    );
  }
  for (const [wanted, type] of Object.entries(called.takes)) {
    const value = given[wanted] ?? null;
    if (value === null && type.endsWith('?')) continue;
    if (!FITS[type.replace('?', '')]!(value)) {
      throw new Refusal(400, '22P02', `invalid input syntax for type ${type}: "${String(value)}"`);
    }
  }
  // Optional arguments that were left out arrive as null, so `run` finds all the names it takes.
  return Object.fromEntries(names.map((wanted) => [wanted, given[wanted] ?? null]));
}

/** The hosted backend's own setting. Functions have no pages: what is over is left out. */
const MOST_FUNCTION_ROWS = 1000;

export async function answerFunction(
  request: RouteRequest,
  functions: ReadonlyMap<string, DatabaseFunction>,
  lacks: Catalog['lacks'],
): Promise<RouteAnswer> {
  const name = request.rest;
  const called = functions.get(name);
  if (!called || lacks(name)) {
    throw new Refusal(
      404,
      'PGRST202',
      `Could not find the function public.${name} in the schema cache`,
    );
  }
  // Comes before the check of the caller: wrong argument names are answered with 404 even to
  // someone who is not signed in.
  const given = readArguments(name, called, readBody(request));
  if (called.callers !== 'everyone') {
    const call = needMember(request, `function ${name}`);
    const refusal = called.callers === 'contributors' && contributionRefusal(call);
    if (refusal) throw raised(403, refusal);
  }
  const result = await called.run(given, request);
  // Only undefined means no content; null is sent as a body.
  if (result === undefined) return { status: 204 };
  return { body: Array.isArray(result) ? result.slice(0, MOST_FUNCTION_ROWS) : result };
}
