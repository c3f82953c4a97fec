/**
 * Builds a performer page's address as a router target or as a path string with both values
 * encoded, leaving out `from` when it is undefined or empty.
 */
export interface PerformerRouteTarget {
  pathname: '/performer/[key]';
  /** `from` is the event from which the person came. */
  params: { key: string; from?: string };
}

export function performerRoute(key: string, from?: string): PerformerRouteTarget {
  return { pathname: '/performer/[key]', params: from ? { key, from } : { key } };
}

export function performerAppPath(key: string, from?: string): string {
  const path = `/performer/${encodeURIComponent(key)}`;
  return from ? `${path}?from=${encodeURIComponent(from)}` : path;
}
