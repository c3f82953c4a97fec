/** The routes of a business. Its id may come from a link, so every value is encoded. */

const withQuery = (path: string, name: string, value?: string) =>
  value ? `${path}?${name}=${encodeURIComponent(value)}` : path;

export const dashboardPath = (id: string) => `/account/business/${encodeURIComponent(id)}`;

/**
 * The id is already encoded by dashboardPath; encoding it here again would turn '%2F' into
 * '%252F'.
 */
export const editPath = (id: string) => `${dashboardPath(id)}/edit`;

export const publicPagePath = (slug: string) => `/business/${encodeURIComponent(slug)}`;

export function composerPath(
  tab: 'account' | 'beacon',
  id: string,
  { event, draft }: { event?: string; draft?: string } = {},
): string {
  const path = `/${tab}/business/${encodeURIComponent(id)}/event`;
  // An event wins over a draft: with both given, only ?event= is added. With neither, the path has
  // no query.
  return event ? withQuery(path, 'event', event) : withQuery(path, 'draft', draft);
}

/**
 * Without an id, the path comes back without a query.
 */
export const setupPath = (connectionId?: string) =>
  withQuery('/account/business/setup', 'connection', connectionId);

export const facebookPagesPath = (id?: string) =>
  withQuery('/account/business/facebook', 'business', id);
