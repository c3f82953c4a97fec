/*
 * Serves thumbs up for events from two sides of the backend. Adding and removing go to the shared
 * event marks on the `event_thumbs_up` table, while tallies come from the `event_thumbs_up_counts`
 * function, called once for each part that `readInParts` hands over. Both use the same config,
 * token getter and HTTP client.
 */
import { type SupabaseConfig, whenConfigured } from '@/data/backend/backend-config';
import {
  type AccessTokenGetter,
  callBackendFunction,
  expectSuccess,
  type HttpClient,
  platformHttp,
} from '@/data/backend/backend-request';
import { readInParts } from '@/data/backend/in-parts';
import { createEventMarks } from '@/data/marks/event-marks';

export const THUMBS_UP_NEEDS_ACCOUNT = 'A thumbs up needs somebody to give it.';

export interface ThumbsUpTally {
  eventId: string;
  count: number;
  /** The asking member gave one. */
  mine: boolean;
}

export interface ThumbsUpRepository {
  /** Signed out too. */
  readThumbsUp(eventIds: readonly string[]): Promise<ThumbsUpTally[]>;
  addThumbsUp(eventId: string): Promise<void>;
  removeThumbsUp(eventId: string): Promise<void>;
}

export const createDefaultThumbsUpRepository = whenConfigured(createSupabaseThumbsUpRepository);

export function createSupabaseThumbsUpRepository(
  config: SupabaseConfig,
  getAccessToken?: AccessTokenGetter,
  http: HttpClient = platformHttp,
): ThumbsUpRepository {
  const marks = createEventMarks(config, getAccessToken, http, {
    table: 'event_thumbs_up',
    needsAccount: THUMBS_UP_NEEDS_ACCOUNT,
  });

  return {
    addThumbsUp: marks.set,
    removeThumbsUp: marks.remove,

    readThumbsUp: (eventIds) =>
      readInParts(eventIds, async (event_ids) => {
        // The token is fetched anew for each part. With no getter it is undefined and the call
        // still goes out, so tallies don't depend on an account.
        const answer = await callBackendFunction(
          config,
          http,
          'event_thumbs_up_counts',
          { event_ids },
          await getAccessToken?.(),
        );
        const rows: { event_id: string; thumbs_up: number; mine: boolean }[] =
          await expectSuccess(answer).json();
        // No zero is filled in here: an event without a row has no tally.
        return rows.map((row) => ({ eventId: row.event_id, count: row.thumbs_up, mine: row.mine }));
      }),
  };
}
