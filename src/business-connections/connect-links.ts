/** The link by which Facebook's page comes back to the app, and the paths of the imports screens. */

export const BUSINESS_CONNECTIONS_RETURN_PATH = 'business/facebook/done';
export const BUSINESS_CONNECTIONS_APP_PATH = '/account/business-connections';

export const CONNECT_RESULTS = ['choose', 'cancelled', 'expired', 'no_pages', 'error'] as const;

export type ConnectResult = (typeof CONNECT_RESULTS)[number];

const SCHEME = /^[a-z][a-z\d+.-]*:/i;
const RETURN_SCHEMES = ['zoruderudavidu', 'dezevovavidaru-dev'];
const RETURN_LINK =
  /^(?:(?:zoruderudavidu|dezevovavidaru-dev):\/\/\/?|\/)?business\/facebook\/done\/?(?:\?([^#]*))?(?:#.*)?$/s;

export function isConnectResult(value: unknown): value is ConnectResult {
  return CONNECT_RESULTS.some((word) => word === value);
}

function matchReturn(link: string) {
  return RETURN_LINK.exec(link.replace(SCHEME, (scheme) => scheme.toLowerCase()));
}

export function isBusinessConnectionsReturn(link: string): boolean {
  return matchReturn(link) !== null;
}

/** The outcome that a return link carries; null without one, and for any other link. */
export function connectResultOfLink(link: string): ConnectResult | null {
  const query = matchReturn(link)?.[1] ?? '';
  const first = query.split('&').find((piece) => /^result(=|$)/.test(piece));
  try {
    const value = decodeURIComponent((first ?? '').slice('result='.length).replaceAll('+', ' '));
    return isConnectResult(value) ? value : null;
  } catch {
    return null;
  }
}

export function businessConnectionsAppPathOfLink(link: string): string | null {
  if (!isBusinessConnectionsReturn(link)) return null;
  const result = connectResultOfLink(link);
  return BUSINESS_CONNECTIONS_APP_PATH + (result ? `?result=${result}` : '');
}

/** The scheme by which the imports service can lead back to this app, or null. */
export function returnSchemeOf(url: string): string | null {
  const scheme = SCHEME.exec(url)?.[0].slice(0, -1).toLowerCase();
  return scheme && RETURN_SCHEMES.includes(scheme) ? scheme : null;
}

/** With a business, a Page that is connected there is meant for it. */
export function businessConnectionsAppPath(businessId?: string): string {
  return (
    BUSINESS_CONNECTIONS_APP_PATH +
    (businessId ? `?business=${encodeURIComponent(businessId)}` : '')
  );
}

export function businessPageAppPath(connectionId: string): string {
  return `${BUSINESS_CONNECTIONS_APP_PATH}/${encodeURIComponent(connectionId)}`;
}

export function businessDetailAppPath(connectionId: string, itemId: string): string {
  return `${businessPageAppPath(connectionId)}/detail/${encodeURIComponent(itemId)}`;
}

export function businessEventPreviewAppPath(eventId: string): string {
  return `${BUSINESS_CONNECTIONS_APP_PATH}/event/${encodeURIComponent(eventId)}`;
}

export function businessReconnectAppPath(pageId: string): string {
  return `${BUSINESS_CONNECTIONS_APP_PATH}?reconnect=${encodeURIComponent(pageId)}`;
}
