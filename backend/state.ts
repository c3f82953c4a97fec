import { type Feature, type State, type Table } from './feature';

/** All that a backend knows at one time. */
export class MemoryState implements State {
  private readonly tables = new Map<Table<any>, object[]>();
  private startedAt = Date.now();

  constructor(
    readonly origin: string,
    features: readonly Feature[],
    readonly tell: (line: string) => void,
    /** The moment it starts at, when that is not the real one. */
    private readonly start: Date = new Date(),
  ) {
    for (const feature of features) feature.seed?.(this);
  }

  now(): Date {
    return new Date(this.start.getTime() + Date.now() - this.startedAt);
  }

  /** Codes, tokens and events grow older at once. */
  forward(milliseconds: number): void {
    this.startedAt -= milliseconds;
  }

  rows<R extends object>(table: Table<R>): R[] {
    let rows = this.tables.get(table);
    if (!rows) this.tables.set(table, (rows = []));
    return rows as R[];
  }

  remove<R extends object>(table: Table<R>, matches: (row: R) => boolean): number {
    const rows = this.rows(table);
    const kept = rows.filter((row) => !matches(row));
    const removed = rows.length - kept.length;
    if (removed > 0) rows.splice(0, rows.length, ...kept);
    return removed;
  }
}
