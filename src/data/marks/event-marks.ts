import { type PagedRead, readAllPages } from '@/data/backend/all-pages';
import { type SupabaseConfig } from '@/data/backend/backend-config';
import {
  type AccessTokenGetter,
  expectSuccess,
  type HttpClient,
  refusalCode,
  requestFailure,
  requireToken,
  sendToBackend,
} from '@/data/backend/backend-request';
import { sendWithEventSelect } from '@/data/events/event-selects';

interface MarkKind {
  /** One row per member and event. */
  table: 'event_favorites' | 'event_thumbs_up' | 'event_going';
  /** What is said to visitors. */
  needsAccount: string;
  /** What is said of an event that takes no more of these marks. */
  notOpen?: string;
}

interface MarkRows<Row> extends Pick<PagedRead<Row>, 'rowsOf' | 'keyOf'> {
  /** Selected before the event, with a comma after each. */
  columns?: string;
}

/** What a member leaves on events: saved, thumbs up, going. */
export function createEventMarks(
  config: SupabaseConfig,
  getAccessToken: AccessTokenGetter | undefined,
  http: HttpClient,
  { table, needsAccount, notOpen }: MarkKind,
) {
  const memberToken = () => requireToken(getAccessToken, needsAccount);

  return {
    memberToken,

    /** A mark that is there already counts as set. */
    async set(eventId: string): Promise<void> {
      const answer = await sendToBackend(config, http, {
        method: 'POST',
        path: table,
        token: await memberToken(),
        body: { event_id: eventId },
        headers: { Prefer: 'return=minimal,resolution=ignore-duplicates' },
      });
      if (answer.ok || (await refusalCode(answer, 409)) === '23505') return;
      if (notOpen && (await refusalCode(answer, 403)) === '42501') throw new Error(notOpen);
      throw requestFailure(answer);
    },

    async remove(eventId: string): Promise<void> {
      const answer = await sendToBackend(config, http, {
        method: 'DELETE',
        path: `${table}?event_id=eq.${encodeURIComponent(eventId)}`,
        token: await memberToken(),
        headers: { Prefer: 'return=minimal' },
      });
      expectSuccess(answer);
    },

    /** All of the member's marks with the events they stand on, newest first. */
    async readWithEvents<Row>({ columns = '', rowsOf, keyOf }: MarkRows<Row>): Promise<Row[]> {
      const token = await memberToken();
      return readAllPages({
        send: ({ suffix, headers }) =>
          sendWithEventSelect(config, (selects) =>
            sendToBackend(config, http, {
              path: `${table}?select=${columns}event:events(${selects.event})&order=created_at.desc${suffix}`,
              token,
              headers,
            }),
          ),
        rowsOf,
        keyOf,
        whenChanged: 'reread',
      });
    },
  };
}
