/*
 * Turns an untyped backend answer about films into typed records, and builds image addresses for
 * them. The list reader hands each element to the film reader, which in turn uses the trailer and
 * cast readers. A reader returns null when something it can't do without is absent, such as a
 * film's id or title. Optional fields become null one by one instead, so a poor poster path
 * doesn't cost the film.
 */
import { TMDB_IMAGE_ORIGIN } from '@/common/settings';
import {
  asDay,
  asList,
  isRow,
  matching,
  nonBlank,
  readableRows,
  type Row,
  trimmedText,
} from '@/data/backend/row-fields';

export const TMDB_IMAGE_BASE = `${TMDB_IMAGE_ORIGIN}/t/p`;

export type TmdbImageSize = 'w185' | 'w342' | 'w500' | 'w780' | 'w1280';

export interface FilmTrailer {
  /** A YouTube video id. */
  key: string;
  name: string;
}

export interface FilmCastMember {
  id: number;
  name: string;
  character: string | null;
  profilePath: string | null;
}

export interface NowPlayingFilm {
  /** TMDB's. */
  id: number;
  title: string;
  overview: string | null;
  releaseDate: string | null;
  posterPath: string | null;
  backdropPath: string | null;
  genres: string[];
  runtimeMinutes: number | null;
  trailer: FilmTrailer | null;
  cast: FilmCastMember[];
  certification: string | null;
  usTheatricalDate: string | null;
  developmentFixture?: true;
}

export interface NowPlayingList {
  window: { from: string; to: string } | null;
  films: NowPlayingFilm[];
  developmentFixture?: true;
}

/**
 * One slash, then a single file name: "/ab_1.jpg" passes, while "/a/b.jpg" or a full address
 * doesn't.
 */
const IMAGE_PATH = /^\/[\w-]+\.(?:jpg|jpeg|png|webp)$/;
const TRAILER_KEY = /^[\w-]{11}$/;
const CAST_LIMIT = 8;

/**
 * Made for spreading: without a mark it adds no key at all, since the type knows only true or
 * absence.
 */
export const fixtureMarkOf = (raw: Row): { developmentFixture?: true } =>
  raw.developmentFixture ? { developmentFixture: true } : {};

/**
 * A key that doesn't fit drops the trailer whole, but a missing name only falls back to 'Trailer'.
 */
function toTrailer(raw: unknown): FilmTrailer | null {
  if (!isRow(raw)) return null;
  const key = matching(raw.key, TRAILER_KEY);
  return key ? { key, name: trimmedText(raw.name) ?? 'Trailer' } : null;
}

function toCastMember(raw: Row): FilmCastMember | null {
  const name = trimmedText(raw.name);
  if (typeof raw.id !== 'number' || !name) return null;
  return {
    id: raw.id,
    name,
    character: trimmedText(raw.character),
    profilePath: matching(raw.profilePath, IMAGE_PATH),
  };
}

export function toNowPlayingFilm(raw: unknown): NowPlayingFilm | null {
  if (!isRow(raw)) return null;
  const { id, runtimeMinutes } = raw;
  const title = trimmedText(raw.title);
  // The integer check also refuses NaN and Infinity, which typeof lets through as numbers.
  if (typeof id !== 'number' || !Number.isInteger(id) || !title) return null;
  // A runtime of 0 or less becomes null, and 117.6 becomes 118. The cast is cut after reading, so
  // the limit counts finished members and not raw rows.
  return {
    id,
    title,
    overview: trimmedText(raw.overview),
    releaseDate: asDay(raw.releaseDate),
    posterPath: matching(raw.posterPath, IMAGE_PATH),
    backdropPath: matching(raw.backdropPath, IMAGE_PATH),
    genres: asList(raw.genres).flatMap((genre) => nonBlank(genre) ?? []),
    runtimeMinutes:
      typeof runtimeMinutes === 'number' && runtimeMinutes > 0 ? Math.round(runtimeMinutes) : null,
    trailer: toTrailer(raw.trailer),
    cast: readableRows(raw.cast, toCastMember).slice(0, CAST_LIMIT),
    certification: trimmedText(raw.certification),
    usTheatricalDate: asDay(raw.usTheatricalDate),
    ...fixtureMarkOf(raw),
  };
}

/**
 * An empty films array is still a valid list; null means there was no array. The window needs both
 * of its days, or it is null. Among repeats the first wins: ids 5, 9, 5 leave the first 5 and the
 * 9.
 */
export function toNowPlayingList(raw: unknown): NowPlayingList | null {
  if (!isRow(raw) || !Array.isArray(raw.films)) return null;
  const span = isRow(raw.window) ? raw.window : {};
  const from = asDay(span.from);
  const to = asDay(span.to);
  // Lists know a film by its id, and TMDB's pages may repeat one.
  const films = readableRows(raw.films, toNowPlayingFilm).filter(
    (film, index, all) => all.findIndex(({ id }) => id === film.id) === index,
  );
  return { window: from && to ? { from, to } : null, films, ...fixtureMarkOf(raw) };
}

/**
 * The path is tested again because callers may pass any string. An unfit one gives null, while
 * "/a.jpg" at 'w342' gives the base followed by "/w342/a.jpg".
 */
export function tmdbImageUrl(path: string | null, size: TmdbImageSize): string | null {
  return matching(path, IMAGE_PATH) && `${TMDB_IMAGE_BASE}/${size}${path}`;
}
