import { type Surroundings } from '@/business-connections/useSurroundings';
import { reachable } from '@/data/business/local-page-service';

export function isHttps(url: string | null): url is string {
  return url?.startsWith('https://') ?? false;
}

/** Nothing for an address that is not https: a post’s could name any scheme. */
export function postOpener(
  url: string | null,
  openUrl: Surroundings['openUrl'],
): (() => void) | undefined {
  return isHttps(url) ? () => void openUrl(reachable(url)).catch(() => {}) : undefined;
}
