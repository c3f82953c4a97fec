/*
 * Answers table reads from arrays of rows, with the refusals and the null logic of a SQL backend.
 * prepare turns a TableQuery into a Reading, calling itself for each embedded table; readTable
 * then filters the visible rows with its test, sorts them, cuts a page and writes that out, while
 * matchingRows stops after the filter. Names are checked while preparing, so an unknown column is
 * refused even when no row would match.
 */
import { type Call, type ColumnType, type Table } from './feature';
import { Refusal } from './refusal';
import { type Condition, type Selected, type TableQuery } from './table-query';
import { compareValues, valueTest } from './table-values';

/** Far fewer rows than a page of the hosted backend, so that paging is really used. */
const PAGE_SIZE = 50;

type Row = Record<string, unknown>;
/** Nothing: neither true nor false, as for an absent value. */
type Test = (row: Row) => boolean | null;

/** How the rows of one table are tested and written out. */
interface Reading {
  test: Test;
  write(row: Row): Row;
}

export interface Catalog {
  /** The tables that the app can see, by name. */
  tables: ReadonlyMap<string, Table<Row>>;
  /** Whether this backend was told to lack the table, column or function. */
  lacks(name: string): boolean;
}

/**
 * A table that is absent and one that the backend was told to lack get the same 404.
 */
export function findTable(catalog: Catalog, name: string): Table<Row> {
  const table = catalog.tables.get(name);
  if (table && !catalog.lacks(name)) return table;
  throw new Refusal(
    404,
    'PGRST205',
    `Could not find the table 'public.${name}' in the schema cache`,
  );
}

function columnType(catalog: Catalog, table: Table<Row>, column: string): ColumnType {
  // hasOwn keeps a name such as `constructor` from being found on the prototype.
  const type = Object.hasOwn(table.columns, column) ? table.columns[column] : undefined;
  if (type && !catalog.lacks(`${table.name}.${column}`)) return type;
  throw new Refusal(400, '42703', `column ${table.name}.${column} does not exist`);
}

/** True when all are, false when one is not, else nothing; turned round for any. */
function joinTests(tests: Test[], any: boolean): Test {
  return (row) => {
    // For `and`, [true, null, false] gives false, as a later false outweighs the null; for `or`,
    // [false, null] gives null. No tests at all under `and` give true, so a query without
    // conditions keeps each row.
    let answer: boolean | null = !any;
    for (const test of tests) {
      const one = test(row);
      if (one === any) return any;
      if (one === null) answer = null;
    }
    return answer;
  };
}

/**
 * Called for the embedded tables as well, so a join shows no row that a direct read would hide.
 */
function visibleRows(table: Table<Row>, call: Call): Row[] {
  if (table.readers === 'members' && !call.member) {
    throw new Refusal(401, '42501', `permission denied for table ${table.name}`);
  }
  const rows = call.rows(table);
  return table.sees ? rows.filter((row) => table.sees!(row, call)) : rows;
}

function prepare(
  catalog: Catalog,
  table: Table<Row>,
  select: Selected[],
  conditions: TableQuery['conditions'],
  path: string,
  call: Call,
): Reading {
  // Filled while `select` is mapped below and read by toTest, so the mapping has to come first.
  const embedded = new Map<string, (row: Row) => Row | null>();
  const inner: Test[] = [];
  const parts = select.map((part): [as: string, read: (row: Row) => unknown] | null => {
    if ('column' in part) {
      if (part.column === '*') return null;
      // Called for its refusal only; the type isn't needed to write a value.
      columnType(catalog, table, part.column);
      return [part.as, (row) => row[part.column] ?? null];
    }
    // The column of this table that holds the other row's id.
    const column = table.joins?.[part.table];
    const target = catalog.tables.get(part.table);
    if (!column || !target || catalog.lacks(part.table)) {
      throw new Refusal(
        400,
        'PGRST200',
        `Could not find a relationship between '${table.name}' and '${part.table}' in the schema cache`,
      );
    }
    const place = path ? `${path}.${part.as}` : part.as;
    const reading = prepare(catalog, target, part.select, conditions, place, call);
    const byId = new Map(visibleRows(target, call).map((row) => [row.id, row]));
    // A joined row that fails its own conditions, or leaves them at null, reads as null. The outer
    // row stays, unless the embedding is `inner`.
    const find = (row: Row) => {
      const found = byId.get(row[column]);
      return found && reading.test(found) ? found : null;
    };
    embedded.set(part.as, find);
    if (part.inner) inner.push((row) => find(row) !== null);
    return [
      part.as,
      (row) => {
        const found = find(row);
        return found && reading.write(found);
      },
    ];
  });

  function toTest(condition: Condition): Test {
    let test: Test;
    if ('conditions' in condition) {
      test = joinTests(condition.conditions.map(toTest), condition.any);
    } else {
      const { column, operator, value } = condition;
      const find = embedded.get(column);
      // `venue=is.null` asks about the joined row, not a column; with `not` it keeps the rows that
      // have one.
      if (find && operator === 'is' && value === 'null') test = (row) => find(row) === null;
      else {
        const passes = valueTest(columnType(catalog, table, column), operator, value);
        test = (row) => passes(row[column]);
      }
    }
    if (!condition.not) return test;
    return (row) => {
      const answer = test(row);
      // Null stays null when turned round, so `not.eq.5` doesn't let an absent value through.
      return answer === null ? null : !answer;
    };
  }

  return {
    test: joinTests([...inner, ...(conditions.get(path) ?? []).map(toTest)], false),
    write(row) {
      const written: Row = {};
      for (const part of parts) {
        if (part) written[part[0]] = part[1](row);
        else for (const column of Object.keys(table.columns)) written[column] = row[column] ?? null;
      }
      return written;
    },
  };
}

/** Every path that a condition names must be an embedded row of the same request. */
function checkPaths(query: TableQuery): void {
  const paths = new Set(['']);
  const collect = (select: Selected[], path: string) => {
    for (const part of select) {
      if ('column' in part) continue;
      const place = path ? `${path}.${part.as}` : part.as;
      paths.add(place);
      collect(part.select, place);
    }
  };
  collect(query.select, '');
  // prepare looks up just the paths it visits, so a condition on another path would be passed over
  // in silence.
  for (const path of query.conditions.keys()) {
    if (!paths.has(path)) {
      throw new Refusal(
        400,
        'PGRST108',
        `'${path}' is not an embedded resource in this request`,
        null,
        `Verify that '${path}' is included in the 'select' query parameter.`,
      );
    }
  }
}

function prepareQuery(catalog: Catalog, table: Table<Row>, query: TableQuery, call: Call): Reading {
  checkPaths(query);
  return prepare(catalog, table, query.select, query.conditions, '', call);
}

export function readTable(
  catalog: Catalog,
  table: Table<Row>,
  query: TableQuery,
  call: Call,
): { rows: Row[]; total: number } {
  const reading = prepareQuery(catalog, table, query, call);
  const order = query.order.map((entry) => ({
    ...entry,
    type: columnType(catalog, table, entry.column),
  }));
  // filter makes a new array, so the sort below leaves the table's own order alone.
  const found = visibleRows(table, call).filter(reading.test);
  if (order.length > 0) {
    found.sort((a, b) => {
      for (const { column, type, descending, nullsFirst } of order) {
        const [first, second] = [a[column] ?? null, b[column] ?? null];
        if (first === null && second === null) continue;
        // Nulls are placed before `descending` is applied, which would otherwise move them to the
        // other end.
        if (first === null || second === null) return (first === null) === nullsFirst ? -1 : 1;
        const way = compareValues(type, first, second);
        if (way !== 0) return descending ? -way : way;
      }
      return 0;
    });
  }
  // With offset 100, a limit of 20 ends at 120 and no limit at 150. `total` counts the matches
  // before this cut.
  const end = query.offset + Math.min(query.limit, PAGE_SIZE);
  return { rows: found.slice(query.offset, end).map(reading.write), total: found.length };
}

/** The rows that a change is about, as they stand in the table. */
export function matchingRows(
  catalog: Catalog,
  table: Table<Row>,
  query: TableQuery,
  call: Call,
): Row[] {
  // The query's order, offset and limit play no part here.
  return visibleRows(table, call).filter(prepareQuery(catalog, table, query, call).test);
}
