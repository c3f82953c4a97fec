/*
 * Builds links to an event and reads the id back out of one. Reading folds the case of the scheme
 * and host, matches the rest against the web or the app pattern, and accepts the captured segment
 * only if it is a UUID.
 */
import { SALTMERE_WEB_ORIGIN } from '@/common/settings';
import { isUuid } from '@/common/uuid';

const WEB_PATH = /^(?::443)?\/event\/([^/?#]+)\/?(?:[?#].*)?$/;
/**
 * With two slashes "event" stands in the host's place and has been folded to lower case before the
 * match; with three it belongs to the path and must be in lower case already.
 */
const APP_LINK = /^(?:zoruderudavidu|dezevovavidaru-dev):\/\/\/?event\/([^/?#]+)\/?(?:[?#].*)?$/;
const SCHEME_AND_AUTHORITY = /^[a-z][a-z\d+.-]*:\/\/[^/?#]*/i;

const WEB_ORIGIN = SALTMERE_WEB_ORIGIN.toLowerCase();

export function eventUrl(id: string): string {
  return SALTMERE_WEB_ORIGIN + eventAppPath(id);
}

export function eventAppPath(id: string): string {
  return `/event/${encodeURIComponent(id)}`;
}

export function isShareableEventId(id: string): boolean {
  return isUuid(id);
}

/** The event's id in lower case, or null when the text is no event link. */
export function eventIdOfLink(link: string): string | null {
  const folded = link.replace(SCHEME_AND_AUTHORITY, (start) => start.toLowerCase());
  // This tests a prefix only, so a longer host that begins with the origin gets in too. WEB_PATH
  // then refuses it, since nothing but :443 or the path may follow.
  const match = folded.startsWith(WEB_ORIGIN)
    ? WEB_PATH.exec(folded.slice(WEB_ORIGIN.length))
    : APP_LINK.exec(folded);
  const id = match?.[1];
  return id && isShareableEventId(id) ? id.toLowerCase() : null;
}
