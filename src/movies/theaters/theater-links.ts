/*
 * Builds the outbound links for a cinema and for a film title. The URL makers return null when
 * they have nothing usable to point at, and the link makers built on them hand that null on, so a
 * caller must be ready to draw no link. The showtimes link comes straight from the cinema's row
 * and needs no such check.
 */
import { withoutLoneSurrogates } from '@/common/typed-text';
import { placeLocationText } from '@/data/events/event-place';
import { directionsUrlTo } from '@/event-page/get-there/directions';
import { MOVIE_ICONS } from '@/movies/movie-icons';
import { type MovieTheater } from '@/movies/theaters/movie-theater';
import {
  MAPS_FAILED,
  SHOWTIMES_LINK_LABEL,
  THEATER_SITE_FAILED,
} from '@/movies/theaters/theater-words';

const FANDANGO_SEARCH = 'https://www.fandango.com/search';

export function theaterDirectionsUrl({ name, street, city, state }: MovieTheater): string | null {
  const destination = placeLocationText({ name, address: street, city, state });
  // Null comes from an empty place text and also from an overlong one: a name of 2048 letters ends
  // here without a link.
  return destination ? directionsUrlTo(destination) : null;
}

export function fandangoSearchUrl(title: string): string | null {
  // `encodeURIComponent` throws on a lone surrogate, so those go first. Trimming then turns a
  // title of blanks into an empty string, hence null; " A & B" becomes `q=A%20%26%20B`.
  const words = withoutLoneSurrogates(title).trim();
  return words ? `${FANDANGO_SEARCH}?q=${encodeURIComponent(words)}&mode=all` : null;
}

// What follows is spread into an `OutboundLink`.

export function showtimesLink({ name, showtimesUrl }: MovieTheater) {
  return {
    url: showtimesUrl,
    label: SHOWTIMES_LINK_LABEL,
    icon: MOVIE_ICONS.ticket,
    accessibilityLabel: `Showtimes and tickets for ${name}`,
    accessibilityHint: "Opens the theater's own site",
    failureNote: THEATER_SITE_FAILED,
    tone: 'primary',
  } as const;
}

export function directionsLink(theater: MovieTheater) {
  const url = theaterDirectionsUrl(theater);
  if (!url) return null;
  return {
    url,
    icon: MOVIE_ICONS.directions,
    accessibilityHint: 'Opens Google Maps',
    failureNote: MAPS_FAILED,
    tone: 'secondary',
  } as const;
}

export function fandangoLink(title: string) {
  const url = fandangoSearchUrl(title);
  if (!url) return null;
  return {
    url,
    label: `Search Fandango for “${title}”`,
    accessibilityLabel: `Search Fandango for ${title}`,
    accessibilityHint: "Opens Fandango's search in the browser",
  };
}
