/**
 * What is fixed when the app is built. The bundler fills in only names written out in full.
 * `.env.example` says what each one means.
 */

function setting(value: string | undefined): string | undefined {
  const text = value?.trim();
  return text ? text : undefined;
}

export const BACKEND_URL = setting(process.env.EXPO_PUBLIC_BACKEND_URL);
export const BACKEND_PUBLISHABLE_KEY = setting(process.env.EXPO_PUBLIC_BACKEND_PUBLISHABLE_KEY);

/** The product's web domain: legal pages, shared links, films and weather. No trailing slash. */
export const SALTMERE_WEB_ORIGIN = (
  setting(process.env.EXPO_PUBLIC_WEB_ORIGIN) ?? 'https://saltmere.example'
).replace(/\/+$/, '');

/** Where posters, backdrops and cast photos come from. No trailing slash. */
export const TMDB_IMAGE_ORIGIN = (
  setting(process.env.EXPO_PUBLIC_TMDB_IMAGE_ORIGIN) ?? 'https://image.tmdb.org'
).replace(/\/+$/, '');

export const SUPPORT_ADDRESS =
  setting(process.env.EXPO_PUBLIC_SUPPORT_ADDRESS) ?? 'help@saltmere.example';

export const TICKET_AFFILIATE_TEMPLATE = setting(process.env.EXPO_PUBLIC_TICKET_AFFILIATE_TEMPLATE);

export const FACEBOOK_SERVICE_URL = setting(process.env.EXPO_PUBLIC_FACEBOOK_SERVICE_URL);

/** The page that the video player takes itself to be embedded in. Nothing is fetched from it. */
export const PLAYER_ORIGIN = (
  setting(process.env.EXPO_PUBLIC_PLAYER_ORIGIN) ?? 'https://com.example.saltmere'
).replace(/\/+$/, '');

export const MAP_STYLE_URL = setting(process.env.EXPO_PUBLIC_MAP_STYLE_URL);
export const ANDROID_MAPS_KEY = setting(process.env.EXPO_PUBLIC_ANDROID_MAPS_KEY);

/** Opens the page that shows the design kit in a build made for tests; development always has it. */
export const KIT_PAGE_ON = setting(process.env.EXPO_PUBLIC_KIT) === 'on';

/** Stands in for a phone's notifications in a browser: for tests alone, never in a release. */
export const PAGE_NOTIFICATIONS_ON = setting(process.env.EXPO_PUBLIC_PAGE_NOTIFICATIONS) === 'on';
