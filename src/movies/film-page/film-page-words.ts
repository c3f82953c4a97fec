/*
 * Holds the fixed words of the film page and the functions that word its headings, initials and
 * release facts. The functions are pure, and missing values lead to other wording or to a dropped
 * fact.
 */
import { type NowPlayingFilm } from '@/data/movies/now-playing-film';
import { releaseLabel, runtimeLabel } from '@/movies/films/film-words';

export const FIND_SHOWTIMES_LABEL = 'Find showtimes & tickets';
export const FILM_FIND_THEATERS = 'See all nearby cinemas';
export const FILM_LOCAL_NOTE =
  "Playing in theaters across the US, per TMDB - not confirmed at any theater here. Each theater's own page has its showtimes and tickets.";
export const WHERE_TO_WATCH_HEADING = 'Where to watch';
export const SHOWTIMES_SHEET_NOTE =
  "Saltmere doesn't sell tickets. Each theater link opens its general schedule. Check that this film is playing there, or use Fandango search below.";

/**
 * A null placeName still reads well: nearby gives "Theaters near you". When not nearby, the place
 * is ignored.
 */
export function whereToWatchSubtitle(placeName: string | null, nearby: boolean): string {
  return nearby ? `Theaters near ${placeName ?? 'you'}` : 'Nearest theaters Saltmere lists';
}

export function sheetTheatersLabel(placeName: string | null, nearby: boolean): string {
  if (!nearby) return 'NEAREST LISTED THEATERS';
  return placeName ? `THEATERS NEAR ${placeName.toUpperCase()}` : 'THEATERS';
}

/**
 * Destructuring a word takes its first whole code point, where an index of 0 would cut a surrogate
 * pair in half. " ann  bo cole" gives "AB", and a blank name gives an empty string.
 */
export function initialsOf(name: string): string {
  const words = name.trim().split(/\s+/).slice(0, 2);
  return words.map(([first = '']) => first.toUpperCase()).join('');
}

export interface ReleaseFact {
  label: string;
  value: string;
  testID?: string;
}

export function releaseFacts(film: NowPlayingFilm): ReleaseFact[] {
  // The label follows whether this date could be worded, not whether it was present: "2024-13-05"
  // yields null, so the fact becomes "Released" with releaseDate. The flatMap then drops facts
  // without a value.
  const inTheaters = releaseLabel(film.usTheatricalDate);
  return [
    {
      label: inTheaters ? 'In US theaters' : 'Released',
      value: inTheaters ?? releaseLabel(film.releaseDate),
      testID: 'film-released',
    },
    { label: 'Rated', value: film.certification },
    { label: 'Runtime', value: runtimeLabel(film.runtimeMinutes) },
  ].flatMap(({ value, ...fact }) => (value ? { ...fact, value } : []));
}
