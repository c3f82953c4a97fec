import { BACKEND_URL } from '@/common/settings';
import { type HttpClient, platformHttp } from '@/data/backend/backend-request';

/**
 * The Page service has to be https, which the local backend is not. Development and test builds
 * name a reserved address as the service, and lead it there. The setting is read in place, so that
 * the bundler leaves all this out of any other build.
 */
const localAddressOf: ((url: string) => string) | null =
  process.env.EXPO_PUBLIC_LOCAL_PAGE_SERVICE === 'on'
    ? (url) => url.replace(/^https:\/\/pages\.saltmere\.test(?=\/)/, BACKEND_URL ?? '$&')
    : null;

/** Where an address that the Page service names can be reached. */
export function reachable(url: string): string {
  return localAddressOf?.(url) ?? url;
}

export const pageServiceHttp: HttpClient = (url, init) => platformHttp(reachable(url), init);
