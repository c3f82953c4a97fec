/*
 * Finds a cinema in the fixed table by its id or by its venue, and gives null when nothing
 * matches.
 */
import { type MovieTheater } from '@/movies/theaters/movie-theater';
import { MOVIE_THEATERS } from '@/movies/theaters/theater-table';

/**
 * A `Map` has no inherited keys, so an id such as "constructor" finds nothing.
 */
const BY_ID = new Map(MOVIE_THEATERS.map((theater) => [theater.id, theater]));

export function theaterById(id: string | null | undefined): MovieTheater | null {
  return BY_ID.get(id?.trim() ?? '') ?? null;
}

export function theaterAtVenue(venueId: string | null | undefined): MovieTheater | null {
  if (!venueId) return null;
  // Both sides are lower-cased, so the letter case of a venue id does not matter.
  const wanted = venueId.toLowerCase();
  return MOVIE_THEATERS.find((theater) => theater.venueId?.toLowerCase() === wanted) ?? null;
}
