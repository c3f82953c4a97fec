/*
 * Builds the routes to film and theater pages and reads a film back out of a theater's parameters.
 * Titles pass through the same cut both ways.
 */
import { withoutLoneSurrogates } from '@/common/typed-text';
import { firstParam, type RouteParam } from '@/shell/route-params';

export const MOVIES_PATH = '/movies';
export const MOVIES_LOCAL_PATH = '/movies/local';
export const LOCAL_TITLE = 'Local screenings & cinemas';
/** In UTF-16 units. */
export const FILM_TITLE_MAX = 120;

/** The film that a theater's page was opened for. */
export interface FilmContext {
  id: number;
  title: string;
}

/**
 * The cut comes first because it can itself split a surrogate pair.
 */
const carriedTitle = (title: string) => withoutLoneSurrogates(title.slice(0, FILM_TITLE_MAX));

export function filmRoute(id: number) {
  return { pathname: '/movies/film/[id]', params: { id: String(id) } };
}

export function theaterRoute(id: string, film?: FilmContext | null) {
  // Without a film the spread adds nothing, leaving `id` alone.
  const carried = film && { film: String(film.id), filmTitle: carriedTitle(film.title) };
  return { pathname: '/movies/theater/[id]', params: { id, ...carried } };
}

/**
 * Digits only: "0012" gives 12, while "-5" and eleven digits give null.
 */
export function parseFilmId(text: string | undefined): number | null {
  return text !== undefined && /^\d{1,10}$/.test(text) ? Number(text) : null;
}

export function filmContextFromParams(film: RouteParam, filmTitle: RouteParam): FilmContext | null {
  const id = parseFilmId(firstParam(film));
  // Spaces are collapsed before the cut, so they use up none of the limit.
  const title = carriedTitle((firstParam(filmTitle) ?? '').replace(/\s+/g, ' ').trim());
  return id === null || title === '' ? null : { id, title };
}
