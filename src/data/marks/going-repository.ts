/*
 * Handles who is going to events: tallies for anybody, and setting, removing and listing marks for
 * signed-in members. Writes and the member's list go through the shared mark helper on
 * `event_going`, while tallies come from a backend function that is asked in parts. Rows are
 * checked before they are used, and a backend that lacks the table or the function counts as
 * having nothing to tell.
 */
import { type PageRequest } from '@/data/backend/all-pages';
import { type SupabaseConfig, whenConfigured } from '@/data/backend/backend-config';
import {
  type AccessTokenGetter,
  callBackendFunction,
  expectSuccess,
  type HttpClient,
  platformHttp,
  refusalCode,
} from '@/data/backend/backend-request';
import { readInParts } from '@/data/backend/in-parts';
import { type Event } from '@/data/events/event';
import { type EventRow, toEvent } from '@/data/events/to-event';
import { createEventMarks } from '@/data/marks/event-marks';

export const GOING_NEEDS_ACCOUNT = 'Saying you are going needs somebody signed in to say it.';
export const GOING_NOT_OPEN =
  'This event no longer takes "going": it is over, hidden or withdrawn.';

export interface GoingTally {
  eventId: string;
  /** Null when the backend withholds it. */
  count: number | null;
  mine: boolean;
}

export interface GoingEntry {
  eventId: string;
  /** Null when the event is gone, or has no place to show. */
  event: Event | null;
}

export interface GoingRepository {
  /** Signed out too. */
  readGoing(eventIds: readonly string[]): Promise<GoingTally[]>;
  /** Throws `GOING_NOT_OPEN` when the event takes no more. */
  addGoing(eventId: string): Promise<void>;
  removeGoing(eventId: string): Promise<void>;
  /** The member's own marks, newest first. */
  listMyGoing(): Promise<GoingEntry[]>;
}

export const createDefaultGoingRepository = whenConfigured(createSupabaseGoingRepository);

export function createSupabaseGoingRepository(
  config: SupabaseConfig,
  getAccessToken?: AccessTokenGetter,
  http: HttpClient = platformHttp,
): GoingRepository {
  // `notOpen` is what `addGoing` throws when the backend refuses with 403 and code 42501.
  const marks = createEventMarks(config, getAccessToken, http, {
    table: 'event_going',
    needsAccount: GOING_NEEDS_ACCOUNT,
    notOpen: GOING_NOT_OPEN,
  });

  return {
    addGoing: marks.set,
    removeGoing: marks.remove,

    readGoing: (eventIds) =>
      readInParts(eventIds, async (event_ids) => {
        // The token is optional here, unlike in `marks.memberToken`, so visitors get tallies too.
        const answer = await callBackendFunction(
          config,
          http,
          'event_going_counts',
          { event_ids },
          await getAccessToken?.(),
        );
        // Backends that do not count yet have nothing to tell.
        if ((await refusalCode(answer, 404)) === 'PGRST202') return [];
        const rows: unknown = await expectSuccess(answer).json();
        // One bad row rejects the whole read instead of being left out.
        if (!Array.isArray(rows) || !rows.every(isCountRow)) {
          throw new Error('Supabase returned something that is not a going count.');
        }
        return rows.map((row) => ({
          eventId: row.event_id,
          count: row.going,
          mine: row.mine,
        }));
      }),

    async listMyGoing() {
      const rows = await marks.readWithEvents({
        columns: 'event_id,',
        rowsOf: goingRowsOf,
        keyOf: (row) => row.event_id,
      });
      // Every mark keeps its entry, even with a null event, so a caller can still tell by id which
      // event it stood on.
      return rows.map((row) => ({
        eventId: row.event_id,
        event: row.event && toEvent(row.event),
      }));
    },
  };
}

/**
 * Only the first page may take a 404 as a missing table. At offset 50 `code` is false, so the same
 * refusal goes on to `expectSuccess` and fails, instead of passing for an empty page and cutting
 * the list short.
 */
async function goingRowsOf(answer: Response, { offset }: PageRequest) {
  // A backend without the table has no marks.
  const code = offset === 0 && (await refusalCode(answer, 404));
  if (code === 'PGRST205' || code === '42P01') return [];
  const rows: unknown = await expectSuccess(answer).json();
  if (!Array.isArray(rows) || !rows.every(isGoingRow)) {
    throw new Error('Supabase returned something that is not a going row.');
  }
  return rows;
}

function isCountRow(
  row: unknown,
): row is { event_id: string; going: number | null; mine: boolean } {
  // `typeof null` is 'object' too, and taking fields out of null would throw, hence the separate
  // test.
  if (row === null || typeof row !== 'object') return false;
  const { event_id, going, mine } = row as Record<string, unknown>;
  // Zero and null pass, while -1, 1.5 and '2' do not; a row without `going` fails as well, since
  // undefined is not null.
  return (
    typeof event_id === 'string' &&
    (going === null || (Number.isInteger(going) && (going as number) >= 0)) &&
    typeof mine === 'boolean'
  );
}

function isGoingRow(row: unknown): row is { event_id: string; event: EventRow | null } {
  if (row === null || typeof row !== 'object') return false;
  const { event_id, event } = row as Record<string, unknown>;
  // Null passes as an object, which is how a mark without its event arrives; a row with no `event`
  // field at all is refused.
  return typeof event_id === 'string' && typeof event === 'object';
}
