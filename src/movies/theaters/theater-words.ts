/*
 * Turns a cinema, or its entry placed for an area, into the short lines shown to people.
 */
import { type MovieTheater } from '@/movies/theaters/movie-theater';
import { type TheaterEntry } from '@/movies/theaters/theater-order';

export const DISTANCE_NOT_KNOWN = 'distance not known';
export const SHOWTIMES_LINK_LABEL = 'Showtimes & tickets';
export const THEATER_SITE_FAILED = "Couldn't open the theater's site.";
export const MAPS_FAILED = "Couldn't open maps.";

export function aboutMiles(miles: number): string {
  // 0.4 gives "under 1 mi" and 12.4 gives "about 12 mi".
  return miles < 1 ? 'under 1 mi' : `about ${Math.round(miles)} mi`;
}

/** `from` names what distances are measured from: "you", or a place. */
export function theaterWhereLine(entry: TheaterEntry, from: string | null): string | null {
  const { theater, miles, inArea, by } = entry;
  if (by === 'point' && miles !== null) {
    return from === null ? aboutMiles(miles) : `${aboutMiles(miles)} from ${from}`;
  }
  // Null for a cinema placed by its town outside the area, and for an entry ordered without any
  // area, where `by` is null.
  return by === 'town' && inArea ? `In ${theater.city} · ${DISTANCE_NOT_KNOWN}` : null;
}

/** For rows that show no address. */
export function theaterWhereOrTown(entry: TheaterEntry, from: string | null): string {
  // Falls back to city and state, so the row has words even then.
  return theaterWhereLine(entry, from) ?? `${entry.theater.city}, ${entry.theater.state}`;
}

export function theaterAddressLine({ street, city, state, zip }: MovieTheater): string {
  // A null zip takes its space with it: "5 Elm, Pass, MS".
  return `${street}, ${city}, ${state}${zip === null ? '' : ` ${zip}`}`;
}
