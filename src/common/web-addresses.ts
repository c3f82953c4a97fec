/** Which outside addresses the app takes, and the site that each leads to, as it is shown. */

const LABEL = '[a-z\\d](?:[a-z\\d-]{0,61}[a-z\\d])?';
const HOST_NAME = new RegExp(`^(?=.{1,253}$)${LABEL}(?:\\.${LABEL})+$`);

/** The host, in lower case, of an https address without user name, blanks or backslashes. */
export function plainHttpsHostOf(url: string): string | null {
  if (/[\s\\]/.test(url)) return null;
  const authority = /^https:\/\/([^/?#]*)/i.exec(url)?.[1];
  const host = authority?.replace(/:\d{1,5}$/, '').toLowerCase();
  return host && HOST_NAME.test(host) ? host : null;
}

/**
 * Some signs end a host only where addresses are opened, and letters of other scripts can spell
 * another site's name. A host that holds either could be shown as one site and open another.
 */
const HTTPS_ADDRESS = /^https:\/\/([a-z\d](?:[a-z\d._-]*[a-z\d])?)(?::\d*)?(?:[/?#]\S*)?$/i;

export const withoutWww = (host: string) => host.toLowerCase().replace(/^www\./, '');

/** The site of an https address: lower case, without port and "www.". */
export function httpsSiteOf(url: string): string | null {
  const host = HTTPS_ADDRESS.exec(url)?.[1];
  return host ? withoutWww(host) : null;
}

export interface SourceLink {
  url: string;
  /** Lower case, without port and "www.". */
  host: string;
}

const WEB_ADDRESS = /^https?:\/\/([a-z\d-]+(?:\.[a-z\d-]+)+)(?::\d+)?(?:[/?#]\S*)?$/i;

/** Makes a stored text a link that may be opened, or nothing. */
export function sourceLinkFor(text: string | null | undefined): SourceLink | null {
  const url = text?.trim() ?? '';
  const host = WEB_ADDRESS.exec(url)?.[1];
  return host ? { url, host: withoutWww(host) } : null;
}
