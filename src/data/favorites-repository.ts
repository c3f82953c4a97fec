/*
 * Reads and writes the events a member has saved, as rows of the `event_favorites` table. The
 * default factory yields a repository only where the environment holds a configuration; the other
 * one takes its configuration and HTTP client directly. Every method obtains the member's token
 * before its request goes out, and nothing is kept between calls.
 */
import {
  builtInSupabaseEnv,
  readSupabaseConfig,
  type SupabaseConfig,
  type SupabaseEnv,
} from '@/data/backend-config';
import {
  type AccessTokenGetter,
  callBackendFunction,
  type HttpClient,
  platformHttp,
  requestFailure,
  sendToBackend,
} from '@/data/backend-request';
import { type Event } from '@/data/event';
import {
  expectSuccess,
  readMarkedEvents,
  removeMark,
  requireToken,
  setMark,
} from '@/data/event-marks';
import { type EventStatusNotice, readEventStatusNotices } from '@/data/event-status-notice';
import { type EventRow, toEvent } from '@/data/to-event';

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

export function createDefaultFavoritesRepository(
  getAccessToken: AccessTokenGetter,
  env: SupabaseEnv = builtInSupabaseEnv(),
): FavoritesRepository | undefined {
  const config = readSupabaseConfig(env);
  // Without a configuration the `&&` hands `undefined` on, so callers have to cope with having no
  // repository.
  return config && createSupabaseFavoritesRepository(config, getAccessToken);
}

export function createSupabaseFavoritesRepository(
  config: SupabaseConfig,
  getAccessToken: AccessTokenGetter,
  http: HttpClient = platformHttp,
): FavoritesRepository {
  // A function rather than a stored token, so that each call asks again and a sign-in or sign-out
  // in between takes effect.
  const memberToken = () => requireToken(getAccessToken, NOT_SIGNED_IN);
  return {
    async listFavorites() {
      const answer = await readMarkedEvents(
        config,
        http,
        'event_favorites',
        '',
        await memberToken(),
      );
      const rows: { event: EventRow | null }[] = await expectSuccess(answer).json();
      // A row whose event is null, or that `toEvent` turns into nothing, becomes an empty list and
      // drops out. Starts are compared as text, which follows time as long as they are all written
      // alike.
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
        await memberToken(),
      );
      // A refused request counts as no notices, but a failure to get the token or to reach the
      // backend still rejects.
      return answer.ok ? readEventStatusNotices(await answer.json()) : [];
    },

    async isFavorite(eventId) {
      const answer = await sendToBackend(config, http, {
        path: `event_favorites?select=event_id&event_id=eq.${encodeURIComponent(eventId)}&limit=1`,
        token: await memberToken(),
      });
      const rows: unknown[] = await expectSuccess(answer).json();
      return rows.length > 0;
    },

    async addFavorite(eventId) {
      const token = await memberToken();
      const { done, answer } = await setMark(config, http, 'event_favorites', eventId, token);
      if (!done) throw requestFailure(answer);
    },

    async removeFavorite(eventId) {
      await removeMark(config, http, 'event_favorites', eventId, await memberToken());
    },
  };
}
