/*
 * Lets a test arrange answers, move the clock, change rows and look back at the requests that were
 * made. `answer` carries out the orders, while `hear`, `nextAnswer` and `lacks` are the side that
 * consults what was arranged. Script, heard requests and lacking names belong to one `Control` and
 * last until `clear`; rows and clock belong to the state handed in.
 */
import { randomUUID } from 'node:crypto';

import { type RouteAnswer, type Table } from './feature';
import { Refusal } from './refusal';
import { type MemoryState } from './state';

/** How tests drive a backend: what is under `/control`. */

export interface ScriptedAnswer {
  /**
   * Left out, it fits whichever method is used.
   */
  method?: string;
  /** Without the query; one that ends in `*` stands for all below it. */
  path: string;
  /** Without a status and a body the backend answers as ever, only later. */
  status?: number;
  body?: unknown;
  delayMs?: number;
  /** Breaks the connection off, as when there is no network. */
  drop?: boolean;
  /**
   * How many requests it serves; left out, one.
   */
  times?: number;
}

export interface HeardRequest {
  method: string;
  path: string;
  /** Decoded. */
  query: string;
  signedIn: boolean;
  body?: unknown;
}

/**
 * Beyond this the oldest request is dropped, so a long run doesn't fill the memory.
 */
const MOST_HEARD = 5000;

export class Control {
  private script: ScriptedAnswer[] = [];
  private heard: HeardRequest[] = [];
  private lacking = new Set<string>();

  clear(): void {
    this.script = [];
    this.heard = [];
    this.lacking.clear();
  }

  hear(request: HeardRequest): void {
    this.heard.push(request);
    if (this.heard.length > MOST_HEARD) this.heard.shift();
  }

  /**
   * An arrow function, so it can be handed on by itself and still find this `Control`.
   */
  readonly lacks = (name: string): boolean => this.lacking.has(name);

  /** What was arranged for this request; it counts as used. */
  nextAnswer(method: string, path: string): ScriptedAnswer | undefined {
    const answer = this.script.find(
      (scripted) =>
        (scripted.method ?? method) === method &&
        (scripted.path.endsWith('*')
          ? path.startsWith(scripted.path.slice(0, -1))
          : path === scripted.path),
    );
    if (answer) {
      // With `times: 2` the first request leaves 1, and the second leaves 0 and takes the answer
      // out of the script.
      answer.times = (answer.times ?? 1) - 1;
      if (answer.times <= 0) this.script.splice(this.script.indexOf(answer), 1);
    }
    return answer;
  }

  answer(
    order: string,
    body: any,
    state: MemoryState,
    tables: readonly Table<any>[],
    reset: (now?: Date) => void,
  ): RouteAnswer {
    switch (order) {
      case 'GET requests':
        return { body: this.heard };
      case 'POST reset': {
        const now = body.now === undefined ? undefined : new Date(body.now);
        if (now && Number.isNaN(now.getTime())) throw new Refusal(400, 'control', 'now is no time');
        reset(now);
        return { body: null };
      }
      case 'POST answers':
        if (typeof body.path !== 'string') throw new Refusal(400, 'control', 'path is missing');
        this.script.push(body);
        return { body: null };
      case 'POST clock':
        // Written as a negation so that a missing value is refused along with zero and negative
        // ones: `undefined > 0` is false.
        if (!(body.forwardSeconds > 0)) {
          throw new Refusal(400, 'control', 'forwardSeconds is missing');
        }
        state.forward(body.forwardSeconds * 1000);
        return { body: null };
      case 'POST lacks':
        for (const name of body.names) this.lacking.add(name);
        return { body: null };
      case 'POST rows':
        return { body: changeRows(body, state, tables) };
      default:
        throw new Refusal(404, 'control', `There is no control "${order}".`);
    }
  }
}

function changeRows(
  { table: name, where = {}, set, add, copies = 0, remove }: any,
  state: MemoryState,
  tables: readonly Table<any>[],
): unknown {
  const table = tables.find((known) => known.name === name);
  if (!table) throw new Refusal(404, 'control', `There is no table "${name}".`);
  // An empty `where` fits every row.
  const matches = (row: any) => Object.keys(where).every((column) => row[column] === where[column]);
  // Added before the matching, so `set` and `copies` can reach the new rows too.
  if (add) state.rows(table).push(...add);
  if (remove) return state.remove(table, matches);
  // A list of its own that holds the table's row objects: `set` changes the table through it, yet
  // the copies pushed below don't lengthen it. Three matches and `copies: 2` make six new rows.
  const matching = state.rows(table).filter(matches);
  if (set) for (const row of matching) Object.assign(row, set);
  for (let copy = 0; copy < copies; copy++) {
    state.rows(table).push(...matching.map((row) => ({ ...row, id: randomUUID() })));
  }
  return matching;
}
