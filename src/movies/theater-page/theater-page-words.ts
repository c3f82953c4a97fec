/*
 * Holds the theater page's longer wordings, some fixed and some built from the film or theater, so
 * that the components contain no logic for them.
 */
import { type FilmContext } from '@/movies/movie-paths';
import { reviewDayLabel } from '@/movies/screenings/screening-days';
import { type MovieTheater } from '@/movies/theaters/movie-theater';

export const NO_SHOWTIMES_HERE =
  "Saltmere doesn't carry this theater's showtimes yet. The theater's own page has its times and tickets.";
export const NO_SCREENINGS_MATCHED =
  "Saltmere hasn't matched any listed screenings to this theater yet.";

/** The same for every film: the link opens the general schedule. */
export function filmShowtimesLabel(_film: FilmContext): string {
  return 'Open theater schedule & tickets';
}

export function filmContextLine({ title }: FilmContext, { name }: MovieTheater): string {
  return `Saltmere opens ${name}’s general schedule. Look for “${title}” on their site, or use the Fandango search below.`;
}

/**
 * If the review date can't be turned into a label, the stored value is shown as it is, so the
 * sentence never has a gap.
 */
export function theaterReviewedLine({ reviewedOn }: MovieTheater): string {
  return `Theater details reviewed ${reviewDayLabel(reviewedOn) ?? reviewedOn} from the theater's own site.`;
}
