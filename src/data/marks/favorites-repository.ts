/*
 * Gives access to a member's saved events on top of the shared mark helper, which sets, removes
 * and reads rows of `event_favorites` and supplies the member's token. Added here are the
 * conversion of rows to events, their order by start, the check for one event and the notices
 * fetched through a backend function. No state is kept between calls.
 */
import { type SupabaseConfig, whenConfigured } from '@/data/backend/backend-config';
import {
  type AccessTokenGetter,
  callBackendFunction,
  expectSuccess,
  type HttpClient,
  platformHttp,
  sendToBackend,
} from '@/data/backend/backend-request';
import { type Event } from '@/data/events/event';
import { type EventStatusNotice, readEventStatusNotices } from '@/data/events/event-status-notice';
import { type EventRow, toEvent } from '@/data/events/to-event';
import { createEventMarks } from '@/data/marks/event-marks';

export const NOT_SIGNED_IN = 'Favourites need somebody to belong to.';

export interface FavoritesRepository {
  /** Every saved event, past ones too, by start. */
  listFavorites(): Promise<Event[]>;
  /** What became of saved events that are no longer listed. */
  listStatusNotices(): Promise<EventStatusNotice[]>;
  isFavorite(eventId: string): Promise<boolean>;
  addFavorite(eventId: string): Promise<void>;
  removeFavorite(eventId: string): Promise<void>;
}

/**
 * Runs while the module loads, before the function below is reached; that works because function
 * declarations are hoisted, whereas a `const` arrow function would throw here.
 */
export const createDefaultFavoritesRepository = whenConfigured(createSupabaseFavoritesRepository);

export function createSupabaseFavoritesRepository(
  config: SupabaseConfig,
  getAccessToken: AccessTokenGetter,
  http: HttpClient = platformHttp,
): FavoritesRepository {
  const marks = createEventMarks(config, getAccessToken, http, {
    table: 'event_favorites',
    needsAccount: NOT_SIGNED_IN,
  });

  // `set` and `remove` can be handed over unbound because they use variables of `createEventMarks`
  // and never `this`.
  return {
    addFavorite: marks.set,
    removeFavorite: marks.remove,

    async listFavorites() {
      // Only the event is selected, without `event_id`, so a row whose event is null has an
      // undefined key.
      const rows = await marks.readWithEvents<{ event: EventRow | null }>({
        rowsOf: (answer) => expectSuccess(answer).json(),
        keyOf: ({ event }) => event?.id,
      });
      // Sorting has to wait until the read is complete, since rows arrive by when the mark was
      // made, not by start.
      return rows
        .flatMap(({ event }) => (event && toEvent(event)) || [])
        .sort((a, b) => a.startTime.localeCompare(b.startTime));
    },

    async listStatusNotices() {
      const answer = await callBackendFunction(
        config,
        http,
        'my_saved_event_notices',
        {},
        await marks.memberToken(),
      );
      return answer.ok ? readEventStatusNotices(await answer.json()) : [];
    },

    async isFavorite(eventId) {
      const answer = await sendToBackend(config, http, {
        path: `event_favorites?select=event_id&event_id=eq.${encodeURIComponent(eventId)}&limit=1`,
        token: await marks.memberToken(),
      });
      const rows: unknown[] = await expectSuccess(answer).json();
      return rows.length > 0;
    },
  };
}
