/**
 * Fixed headings and notes for a list of local film screenings and nearby cinemas, with one line
 * that is built from a place name.
 */
export const TONIGHT_SCREENINGS_HEADING = "Tonight's screenings";
export const WEEKEND_SCREENINGS_HEADING = "This weekend's screenings";
export const AROUND_HERE_HEADING = 'Screenings around here';
export const THEATERS_HEADING = 'Nearby cinemas';
export const THEATERS_NOTE = "Showtimes and tickets on each cinema's own site.";
export const FARTHER_AWAY_HEADING = 'Farther away';
export const MOVIES_PROVENANCE =
  'Cinemas reviewed on their own sites, Oct 28, 2026. Screenings are public events Saltmere found in listings around here.';

/**
 * Only null turns into "here"; an empty string would be printed as it is.
 */
export function noScreeningsLine(place: string | null): string {
  return `No film screenings listed around ${place ?? 'here'} yet - the cinemas below have their own showtimes.`;
}
