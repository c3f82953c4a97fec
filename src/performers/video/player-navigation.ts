import { PLAYER_ORIGIN } from '@/common/settings';
import { plainHttpsHostOf } from '@/common/web-addresses';
import { openUrl } from '@/platform/outside/links';

const OWN_ADDRESSES = ['about:blank', PLAYER_ORIGIN, `${PLAYER_ORIGIN}/`];

/** Opens a plain https address outside the app, and drops any other. */
export function openOutsidePlayer(url: string): void {
  if (plainHttpsHostOf(url)) openUrl(url).catch(() => {});
}

/** Only the player's page and its frames load in the web view. */
export function handlePlayerNavigation(request: { url: string; isTopFrame?: boolean }): boolean {
  if (request.isTopFrame === false || OWN_ADDRESSES.includes(request.url)) return true;
  openOutsidePlayer(request.url);
  return false;
}
