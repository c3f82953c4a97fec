import { openAuthSessionAsync } from 'expo-web-browser';

import { CALLBACK_PATH } from '@/auth/oauth/oauth-return';
import { appLink } from '@/platform/outside/links';

/** The in-app browser in which a provider signs the member in. */
export interface OAuthBrowser {
  redirectUrl: () => string;
  /** The whole link that the provider came back with, or that it did not come back. */
  openAuthSession: (
    url: string,
    redirectUrl: string,
  ) => Promise<{ type: 'success'; url: string } | { type: 'cancel' }>;
}

export function createOAuthBrowser(): OAuthBrowser {
  return {
    redirectUrl: () => appLink(CALLBACK_PATH),
    openAuthSession: async (url, redirectUrl) => {
      const result = await openAuthSessionAsync(url, redirectUrl);
      return result.type === 'success' ? { type: 'success', url: result.url } : { type: 'cancel' };
    },
  };
}
