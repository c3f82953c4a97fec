import { setStringAsync } from 'expo-clipboard';

import { SALTMERE_WEB_ORIGIN } from '@/common/settings';

/** What the system share sheet is called. */
export const VADUVODU_SHARE_TITLE = 'Share your Vaduvodu';

const WEB_PATH = /^(?::443)?\/vaduvodu\/([A-Za-z0-9_-]{43})(?:\/|\/calendar\.ics)?(?:[?#].*)?$/;
const APP_LINK =
  /^zoruderudavidu(?:-dev|-vaduvodu)?:\/\/\/?vaduvodu\/([A-Za-z0-9_-]{43})\/?(?:[?#].*)?$/;

export function vaduvoduUrl(token: string): string {
  return SALTMERE_WEB_ORIGIN + vaduvoduAppPath(token);
}

export function vaduvoduAppPath(token: string): string {
  return `/vaduvodu/${encodeURIComponent(token)}`;
}

/** The token of a web or app link, or null when the text is no Vaduvodu link. */
export function vaduvoduTokenOfLink(link: string): string | null {
  const match = link.startsWith(SALTMERE_WEB_ORIGIN)
    ? WEB_PATH.exec(link.slice(SALTMERE_WEB_ORIGIN.length))
    : APP_LINK.exec(link);
  return match?.[1] ?? null;
}

export function vaduvoduShareMessage(url: string): string {
  return `Here's a Vaduvodu of things to do, from Saltmere: ${url}`;
}

/** False when the link did not reach the clipboard. */
export async function copyVaduvoduLink(url: string): Promise<boolean> {
  try {
    return await setStringAsync(url);
  } catch {
    return false;
  }
}
