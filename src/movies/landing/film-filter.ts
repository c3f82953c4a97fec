/*
 * Derives genre choices, matching films and count labels from a film list without changing it;
 * blank search text matches every title.
 */
import { type NowPlayingFilm } from '@/data/movies/now-playing-film';

export function genresOf(films: readonly NowPlayingFilm[]): string[] {
  return [...new Set(films.flatMap(({ genres }) => genres))].sort();
}

export function filterFilms(
  films: readonly NowPlayingFilm[],
  text: string,
  genre: string | null,
): NowPlayingFilm[] {
  const wanted = text.trim().toLowerCase();
  return films.filter(
    ({ title, genres }) =>
      (genre === null || genres.includes(genre)) && title.toLowerCase().includes(wanted),
  );
}

export function filmCountLabel(shown: number, all: number): string {
  return shown === all ? `${all} in theaters` : `${shown} of ${all}`;
}

/**
 * Each run of other characters becomes one hyphen: "Science Fiction" gives
 * movies-genre-science-fiction.
 */
export function genreTestID(genre: string): string {
  return `movies-genre-${genre.toLowerCase().replace(/[^a-z0-9]+/g, '-')}`;
}
