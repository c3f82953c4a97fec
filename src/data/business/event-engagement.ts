/*
 * Gathers how many people are going to an event, how many like it, and its comments.
 * `readEngagement` asks three backend functions at once, and its inner `rowsOf` turns each refusal
 * into an empty list, so one refusal doesn't cost the other answers. `countIn` then reads a number
 * from the first row of each count.
 */
import { type SupabaseConfig } from '@/data/backend/backend-config';
import {
  type AccessTokenGetter,
  callBackendFunction,
  type HttpClient,
  platformHttp,
} from '@/data/backend/backend-request';
import { isRow, readableRows, type Row } from '@/data/backend/row-fields';
import { commentOf, type EventComment } from '@/data/community/event-comment';

export interface Engagement {
  /** Null when the backend withholds it, which it does for a few. */
  going: number | null;
  likes: number;
  /** Replies too. */
  comments: EventComment[];
}

function countIn([row]: unknown[]): number | null {
  if (!isRow(row)) return 0;
  // The count may stand under any of these names, and the first that is neither null nor undefined
  // wins.
  const count = row.total ?? row.count ?? row.going ?? row.thumbs_up;
  // Null means withheld: { going: null } gives null, while no row, or a value that is no number,
  // gives 0.
  return count === undefined && row.going === null ? null : Number(count) || 0;
}

/** What is refused counts as none. Rejects when an answer is lost or is no JSON. */
export async function readEngagement(
  config: SupabaseConfig,
  eventId: string,
  getAccessToken?: AccessTokenGetter,
  http: HttpClient = platformHttp,
): Promise<Engagement> {
  async function rowsOf(name: string, body: Row, token?: string | null): Promise<unknown[]> {
    const answer = await callBackendFunction(config, http, name, body, token);
    const rows: unknown = answer.ok ? await answer.json() : [];
    return Array.isArray(rows) ? rows : [];
  }

  // The token has to be there before the three requests start together, as the one for comments
  // carries it.
  const token = await getAccessToken?.();
  const [going, likes, comments] = await Promise.all([
    rowsOf('event_going_counts', { event_ids: [eventId] }),
    rowsOf('event_thumbs_up_counts', { event_ids: [eventId] }),
    rowsOf('event_comments_of', { event_id: eventId }, token),
  ]);
  return {
    going: countIn(going),
    likes: countIn(likes) ?? 0,
    comments: readableRows(comments, commentOf),
  };
}
