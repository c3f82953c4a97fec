import { plainHttpsHostOf, withoutWww } from '@/common/web-addresses';

export interface OfficialSite {
  url: string;
  /** As it is shown: lower case, without port and "www.". */
  host: string;
}

export function officialSiteOf(url: string | undefined): OfficialSite | null {
  const host = url && plainHttpsHostOf(url);
  return host ? { url, host: withoutWww(host) } : null;
}
