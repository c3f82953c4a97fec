/*
 * Turns film fields into the short strings that cards, pages and buttons show. The label functions
 * give null when there is nothing to say, so callers can drop a line or a fact instead of showing
 * an empty one.
 */
import { formatMonthDay } from '@/common/date-words';
import { lineOf } from '@/common/line-of';
import { type NowPlayingFilm } from '@/data/movies/now-playing-film';

export const NOW_PLAYING_HEADING = 'In theaters across the US';
export const NOW_PLAYING_NOTE =
  'Now playing nationwide, from TMDB - not showtimes at a theater near you.';
export const TMDB_SOURCE = 'Film details and images from TMDB.';
/** Must stand wherever film data is credited. */
export const TMDB_NOTICE =
  'This product uses the TMDB API but is not endorsed or certified by TMDB.';
export const WATCH_TRAILER_LABEL = 'Watch trailer';

export function trailerButtonWords({ title }: NowPlayingFilm) {
  return {
    accessibilityLabel: `${WATCH_TRAILER_LABEL}: ${title}`,
    accessibilityHint: "Plays the trailer here; press play in YouTube's player",
  };
}

/** "1h 52m". */
export function runtimeLabel(minutes: number | null): string | null {
  if (minutes === null || minutes <= 0) return null;
  const hours = Math.floor(minutes / 60);
  const rest = minutes % 60;
  // Zero parts are filtered out: 120 minutes is 2 hours and rest 0, giving "2h", while 45 gives
  // "45m".
  return [hours > 0 && `${hours}h`, rest > 0 && `${rest}m`].filter(Boolean).join(' ');
}

/** "Mar 7, 2025". */
export function releaseLabel(date: string | null): string | null {
  // The match is strict on zero padding and on months 01 to 12, so formatMonthDay never gets a
  // month out of range. The day may be any two digits.
  const found = /^(\d{4})-(0[1-9]|1[0-2])-(\d{2})$/.exec(date ?? '');
  if (!found) return null;
  const [, year, month, day] = found;
  const monthDay = formatMonthDay({ year: Number(year), month: Number(month), day: Number(day) });
  return `${monthDay}, ${year}`;
}

export function filmYear({ usTheatricalDate, releaseDate }: NowPlayingFilm): string | null {
  // Takes the first four characters without checking the date, unlike releaseLabel.
  return (usTheatricalDate ?? releaseDate)?.slice(0, 4) ?? null;
}

export function leadingGenres({ genres }: NowPlayingFilm): string | null {
  // Joining no genres gives an empty string, which becomes null here.
  return genres.slice(0, 2).join(' · ') || null;
}

export function filmFacts({ genres, runtimeMinutes }: NowPlayingFilm): string | null {
  return lineOf(genres[0], runtimeLabel(runtimeMinutes)) || null;
}
