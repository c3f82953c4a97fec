/** What to add to the request for one page. The backend decides how long a page is. */
export interface PageRequest {
  offset: number;
  /** To append to the address: empty for the first page, else "&offset=50". */
  suffix: string;
  headers: Record<string, string>;
}

export interface PagedRead<Row> {
  send: (page: PageRequest) => Promise<Response>;
  /** The rows of one answer; throws for a refusal or a malformed body, which fails the read. */
  rowsOf: (answer: Response, page: PageRequest) => Promise<Row[]>;
  /** Rows with the same key are one row. A row without a key is always kept. */
  keyOf: (row: Row) => string | undefined;
  /**
   * Rows slip between pages when the table changes during the read. "reread" is for callers that
   * take a missing row for a deleted one; "accept" gives the rows that came.
   */
  whenChanged: 'reread' | 'accept';
  /** Called before each further page; throws when the total is too large to read. */
  checkTotal?: (total: number) => void;
}

const MAX_READS = 3;

/** The total after the slash of "0-49/120". */
export function contentRangeTotal(answer: Response): number | null {
  const total = /\/(\d+)$/.exec(answer.headers.get('content-range') ?? '')?.[1];
  return total === undefined ? null : Number(total);
}

/** All rows of a table query, in the backend's order. A read that fails part way fails whole. */
export async function readAllPages<Row>(read: PagedRead<Row>): Promise<Row[]> {
  for (let reads = 0; reads < MAX_READS; reads += 1) {
    const { rows, complete } = await readOnce(read);
    if (complete || read.whenChanged === 'accept') return rows;
  }
  throw new Error('Supabase request failed: the rows kept changing while they were read');
}

async function readOnce<Row>({ send, rowsOf, keyOf, checkTotal }: PagedRead<Row>) {
  const rows = new Map<string | symbol, Row>();
  const totals = new Set<number | null>();
  let offset = 0;
  for (;;) {
    const suffix = offset > 0 ? `&offset=${offset}` : '';
    const page = { offset, suffix, headers: { Prefer: 'count=exact' } };
    const answer = await send(page);
    // The table has shrunk since the page before.
    if (answer.status === 416 && offset > 0) break;
    const received = await rowsOf(answer, page);
    for (const row of received) {
      const key = keyOf(row) ?? Symbol();
      if (!rows.has(key)) rows.set(key, row);
    }
    const total = contentRangeTotal(answer);
    totals.add(total);
    offset += received.length;
    if (received.length === 0 || total === null || offset >= total) break;
    checkTotal?.(total);
  }
  const [total] = totals;
  return { rows: [...rows.values()], complete: totals.size === 1 && rows.size >= (total ?? 0) };
}
