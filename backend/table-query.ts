/*
 * Turns the address of a table read into a TableQuery that needs no more parsing. readTableQuery
 * walks the parameters once: the select tree and the nested `or`/`and` trees are read by functions
 * that call themselves, and splitList cuts the lists for both. Text that doesn't fit the grammar
 * ends in a Refusal with status 400. Whether a table or column exists isn't checked here, since no
 * catalog is at hand.
 */
import { Refusal } from './refusal';

/** What the address of a table read asks for. */
export interface TableQuery {
  select: Selected[];
  /** By the path of the embedded row they stand for: '' for the table itself, 'venue', … */
  conditions: Map<string, Condition[]>;
  order: { column: string; descending: boolean; nullsFirst: boolean }[];
  offset: number;
  limit: number;
}

/**
 * Told apart by `'column' in part`. `as` is the name in the answer and, for an embedded row, also
 * the step in the paths of `conditions`.
 */
export type Selected =
  | { column: string; as: string }
  | { table: string; as: string; inner: boolean; select: Selected[] };

export type Condition =
  | { column: string; operator: Operator; not: boolean; value: string }
  | { any: boolean; not: boolean; conditions: Condition[] };

/**
 * The one list for both the check at run time and the type, so an operator added here needs an
 * answer in valueTest too.
 */
const OPERATORS = [
  'eq',
  'neq',
  'gt',
  'gte',
  'lt',
  'lte',
  'in',
  'is',
  'ov',
  'cs',
  'like',
  'ilike',
] as const;
export type Operator = (typeof OPERATORS)[number];

function unreadable(what: string, text: string): Refusal {
  return new Refusal(400, 'PGRST100', `"failed to parse ${what} (${text})"`);
}

/** Cuts at the separators that stand outside brackets and quotes. */
function splitList(text: string): string[] {
  // For `id,venue(name,city)` the comma at depth 1 is passed over, which leaves `id` and
  // `venue(name,city)`. Quotes and backslashes stay in the parts, and an empty text gives one
  // empty part.
  const parts: string[] = [];
  let depth = 0;
  let quoted = false;
  let from = 0;
  for (let at = 0; at < text.length; at++) {
    const letter = text[at]!;
    if (quoted && letter === '\\') at++;
    else if (letter === '"') quoted = !quoted;
    else if (quoted) continue;
    else if ('({'.includes(letter)) depth++;
    else if (')}'.includes(letter)) depth--;
    else if (letter === ',' && depth === 0) {
      parts.push(text.slice(from, at));
      from = at + 1;
    }
  }
  if (depth !== 0 || quoted) throw unreadable('logic tree', text);
  parts.push(text.slice(from));
  return parts;
}

/** The entries of a list such as `(a,"b,c")` or `{a,b}`. */
export function readList(text: string, brackets: '()' | '{}'): string[] {
  if (!text.startsWith(brackets[0]!) || !text.endsWith(brackets[1]!)) {
    throw unreadable('filter', text);
  }
  const inner = text.slice(1, -1);
  // splitList would make one empty entry of this.
  if (inner === '') return [];
  return splitList(inner).map((entry) =>
    /^".*"$/s.test(entry) ? entry.slice(1, -1).replace(/\\(.)/gs, '$1') : entry,
  );
}

function readSelect(text: string): Selected[] {
  return splitList(text).map((part) => {
    // `place:venues!inner(name)` gives table `venues`, as `place`, inner true; a hint other than
    // `inner` is dropped.
    const embedded = /^(?:(\w+):)?(\w+)((?:!\w+)*)\((.*)\)$/s.exec(part.trim());
    if (embedded) {
      const [, as, table, hints, select] = embedded as unknown as string[];
      return {
        table: table!,
        as: as ?? table!,
        inner: hints!.split('!').includes('inner'),
        select: readSelect(select!),
      };
    }
    const column = /^(?:(\w+):)?(\w+|\*)$/.exec(part.trim());
    if (!column) throw unreadable('select parameter', text);
    return { column: column[2]!, as: column[1] ?? column[2]! };
  });
}

function readCondition(column: string, text: string): Condition {
  // Only the first dots cut, so `not.eq.a.b` is `eq`, turned round, with the value `a.b`.
  const found = /^(not\.)?(\w+)\.(.*)$/s.exec(text);
  const operator = OPERATORS.find((known) => known === found?.[2]);
  if (!found || !operator) throw unreadable('filter', text);
  return { column, operator, not: found[1] !== undefined, value: found[3]! };
}

/** The inside of `or=(…)` and `and=(…)`, which may hold further ones. */
function readTree(any: boolean, not: boolean, text: string): Condition {
  if (!/^\(.+\)$/s.test(text)) throw unreadable('logic tree', text);
  const conditions = splitList(text.slice(1, -1)).map((part) => {
    const tree = /^(not\.)?(or|and)(\(.*\))$/s.exec(part);
    if (tree) return readTree(tree[2] === 'or', tree[1] !== undefined, tree[3]!);
    const dot = part.indexOf('.');
    // No dot gives -1 and a leading dot 0; both lack a column name.
    if (dot < 1) throw unreadable('logic tree', text);
    return readCondition(part.slice(0, dot), part.slice(dot + 1));
  });
  return { any, not, conditions };
}

function readOrder(text: string): TableQuery['order'] {
  return text.split(',').map((part) => {
    const found = /^(\w+)(?:\.(asc|desc))?(?:\.(nullsfirst|nullslast))?$/.exec(part);
    if (!found) throw unreadable('order', text);
    // Without a word on nulls they come first when descending and last when ascending, as in
    // PostgreSQL.
    const descending = found[2] === 'desc';
    return {
      column: found[1]!,
      descending,
      nullsFirst: found[3] ? found[3] === 'nullsfirst' : descending,
    };
  });
}

function readWhole(name: string, text: string): number {
  if (!/^\d+$/.test(text)) throw unreadable(name, text);
  return Number(text);
}

export function readTableQuery(address: URLSearchParams): TableQuery {
  // `||` lets an empty select count as `*` too.
  const query: TableQuery = {
    select: readSelect(address.get('select') || '*'),
    conditions: new Map(),
    order: [],
    offset: 0,
    limit: Infinity,
  };
  for (const [name, value] of address) {
    // `venue.not.or` pops to last `or`, not true and path `venue`; `venue.city` to last `city` and
    // the same path.
    const steps = name.split('.');
    const last = steps.pop()!;
    const not = steps.at(-1) === 'not';
    if (not) steps.pop();
    const path = steps.join('.');
    let condition: Condition;
    if (name === 'select' || name === 'columns' || name === 'on_conflict') continue;
    else if (name === 'order') {
      query.order = readOrder(value);
      continue;
    } else if (name === 'offset' || name === 'limit') {
      query[name] = readWhole(name, value);
      continue;
    } else if (last === 'or' || last === 'and') condition = readTree(last === 'or', not, value);
    else condition = readCondition(last, value);
    // Adding to the list keeps both ends of a range such as `day=gte.1&day=lt.5`.
    query.conditions.set(path, [...(query.conditions.get(path) ?? []), condition]);
  }
  return query;
}
