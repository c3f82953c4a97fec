/*
 * Fetches the films now playing, as a list or one by one, and keeps the answers in memory. A fresh
 * stored answer is returned at once; otherwise ask sends the request and turns every failure into
 * the same 'failed' answer. A single film is looked up in the list first, then among films asked
 * for earlier, and only then requested.
 */
import { SALTMERE_WEB_ORIGIN } from '@/common/settings';
import { readSupabaseConfig } from '@/data/backend/backend-config';
import { type HttpClient, platformHttp } from '@/data/backend/backend-request';
import { isRow } from '@/data/backend/row-fields';
import {
  fixtureMarkOf,
  type NowPlayingFilm,
  type NowPlayingList,
  toNowPlayingFilm,
  toNowPlayingList,
} from '@/data/movies/now-playing-film';

export const MOVIES_URL = `${SALTMERE_WEB_ORIGIN}/api/movies`;
/**
 * Half an hour for good answers; failed ones are kept for only 15 seconds, so that screens recover
 * soon without asking at every call.
 */
export const MOVIES_REUSE_MS = 1_800_000;
export const MOVIES_RETRY_MS = 15_000;

export type MoviesAnswer<Value> = { status: 'ok'; value: Value } | { status: 'failed' };

/** Neither operation rejects. */
export interface MoviesRepository {
  nowPlaying(): Promise<MoviesAnswer<NowPlayingList>>;
  /** The value is null when there is no such film. */
  film(id: number): Promise<MoviesAnswer<NowPlayingFilm | null>>;
}

interface Stored<Value> {
  /**
   * Failures are stored as well, with the time at which the answer arrived.
   */
  answer: MoviesAnswer<Value>;
  at: number;
}

const FAILED = { status: 'failed' } as const;

function readList(body: unknown): MoviesAnswer<NowPlayingList> {
  const value = toNowPlayingList(body);
  return value ? { status: 'ok', value } : FAILED;
}

function readFilm(body: unknown): MoviesAnswer<NowPlayingFilm | null> {
  // Null is how ask passes on a 404: for one film it means there is none, which is a good answer
  // and is kept as long as one.
  if (body === null) return { status: 'ok', value: null };
  if (!isRow(body)) return FAILED;
  const film = toNowPlayingFilm(body.film);
  return film ? { status: 'ok', value: { ...film, ...fixtureMarkOf(body) } } : FAILED;
}

export function createMoviesRepository(
  url: string = MOVIES_URL,
  request: HttpClient = platformHttp,
  clock: () => number = Date.now,
): MoviesRepository {
  let list: Stored<NowPlayingList> | undefined;
  let listUnderWay: Promise<MoviesAnswer<NowPlayingList>> | undefined;
  const films = new Map<number, Stored<NowPlayingFilm | null>>();

  async function ask<Value>(
    address: string,
    read: (body: unknown) => MoviesAnswer<Value>,
  ): Promise<MoviesAnswer<Value>> {
    try {
      const answer = await request(address, { headers: { Accept: 'application/json' } });
      // Left to the reader, because a 404 means “no such film” for one film but a failure for the
      // list.
      if (answer.status === 404) return read(null);
      return answer.ok ? read(await answer.json()) : FAILED;
    } catch {
      // Also reached when the body is not JSON, not only when the request is lost.
      return FAILED;
    }
  }

  function fresh<Value>(stored: Stored<Value> | undefined): MoviesAnswer<Value> | undefined {
    if (!stored) return undefined;
    const life = stored.answer.status === 'ok' ? MOVIES_REUSE_MS : MOVIES_RETRY_MS;
    // An answer exactly as old as its lifetime is no longer fresh.
    return clock() - stored.at < life ? stored.answer : undefined;
  }

  return {
    async nowPlaying() {
      const known = fresh(list);
      if (known) return known;
      // Calls made while a request is running get the same promise. It is cleared once the answer
      // is stored, which always happens because ask does not reject; a rejection would stay here
      // and be handed to every later call.
      listUnderWay ??= ask(url, readList).then((answer) => {
        list = { answer, at: clock() };
        listUnderWay = undefined;
        return answer;
      });
      return listUnderWay;
    },

    async film(id) {
      if (!Number.isInteger(id) || id < 1) return { status: 'ok', value: null };
      const listed = fresh(list);
      // A list that is stale or failed, or lacks the film, proves nothing about it, so the search
      // goes on.
      const inList = listed?.status === 'ok' && listed.value.films.find((film) => film.id === id);
      if (inList) return { status: 'ok', value: inList };
      const known = fresh(films.get(id));
      if (known) return known;
      const answer = await ask(`${url}?film=${id}`, readFilm);
      films.set(id, { answer, at: clock() });
      return answer;
    },
  };
}

let shared: MoviesRepository | null | undefined;

/** One for the whole app, so that all its screens share their answers. */
export function createDefaultMoviesRepository(): MoviesRepository | null {
  // Undefined means not yet decided, null that no configuration was found. Both outcomes are
  // remembered, so the configuration is read only once.
  if (shared === undefined) shared = readSupabaseConfig() ? createMoviesRepository() : null;
  return shared;
}
