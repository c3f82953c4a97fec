/**
 * Holds the landing page's fixed headings, subtitles and film-data credit in one place, apart from
 * the components that show them.
 */
export const BROWSE_ALL_HEADING = 'Now Playing';
export const NEARBY_CINEMAS_HEADING = 'Nearby Cinemas';
export const NEARBY_CINEMAS_SUBTITLE = "Showtimes and tickets on each cinema's official site";
export const COMMUNITY_SCREENINGS_HEADING = 'Local Community Screenings';
export const COMMUNITY_SCREENINGS_SUBTITLE =
  'Outdoor movies, library matinees & film festivals found nearby';
export const CONSOLE_TMDB_CREDIT = 'Film data: TMDB';
