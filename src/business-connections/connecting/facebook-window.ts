import { createOAuthBrowser } from '@/auth/oauth/oauth-browser';
import { BUSINESS_CONNECTIONS_RETURN_PATH } from '@/business-connections/connect-links';
import { BACKEND_URL } from '@/common/settings';
import { appLink } from '@/platform/outside/links';

export type AuthSessionOutcome = { type: 'success'; url: string } | { type: 'cancel' };

/** The browser in which the member signs in to Facebook. */
export interface FacebookWindow {
  createReturnUrl: () => string;
  /** Rejects when it can’t be opened. */
  openAuthSession: (authorizeUrl: string, returnUrl: string) => Promise<AuthSessionOutcome>;
}

const appReturnUrl = () => appLink(BUSINESS_CONNECTIONS_RETURN_PATH);

const openWithWebBrowser: FacebookWindow['openAuthSession'] = (authorizeUrl, returnUrl) =>
  createOAuthBrowser().openAuthSession(authorizeUrl, returnUrl);

/**
 * In development and test builds the local backend’s page stands in for Facebook’s. Neither a
 * browser nor Expo Go owns the app’s scheme, so it comes back by the link that they do have. The
 * setting is read in place, so that the bundler leaves this out of any other build.
 */
export const facebookWindow: FacebookWindow =
  process.env.EXPO_PUBLIC_LOCAL_PAGE_SERVICE === 'on'
    ? {
        createReturnUrl: () => `dezevovavidaru-dev://${BUSINESS_CONNECTIONS_RETURN_PATH}`,
        async openAuthSession(authorizeUrl, returnUrl) {
          const back = appReturnUrl();
          const query = `${authorizeUrl.split('?')[1]}&back=${encodeURIComponent(back)}`;
          const outcome = await openWithWebBrowser(`${BACKEND_URL}/local-facebook?${query}`, back);
          return outcome.type === 'success'
            ? { type: 'success', url: outcome.url.replace(back, returnUrl) }
            : outcome;
        },
      }
    : { createReturnUrl: appReturnUrl, openAuthSession: openWithWebBrowser };
