import { CALLBACK_PATH, isOAuthCallback } from '@/auth/oauth/oauth-return';
import { appLink } from '@/platform/outside/links';

import { type OAuthBrowser } from './oauth-browser';

const RETURN_MESSAGE = 'saltmere-sign-in-return';
const WINDOW_NAME = 'saltmere-sign-in';
const CLOSED_CHECK_MS = 400;

// The provider's page comes back inside its own window. That one hands its address to the window
// that opened it, which still holds what the visitor was doing, and is closed by it.
if (
  typeof window !== 'undefined' &&
  window.opener &&
  (window.name === WINDOW_NAME || isOAuthCallback(window.location.href))
) {
  const message = { type: RETURN_MESSAGE, url: window.location.href };
  window.opener.postMessage(message, window.location.origin);
}

export function createOAuthBrowser(): OAuthBrowser {
  return {
    redirectUrl: () => appLink(CALLBACK_PATH),

    openAuthSession: (url) =>
      new Promise((resolve) => {
        const opened = window.open(url, WINDOW_NAME, 'popup,width=480,height=680');
        if (!opened) {
          // No second window here: this one goes, and the app starts anew with the return link.
          window.location.assign(url);
          return;
        }
        const finish = (result: Awaited<ReturnType<OAuthBrowser['openAuthSession']>>) => {
          clearInterval(closedCheck);
          window.removeEventListener('message', hear);
          opened.close();
          resolve(result);
        };
        const hear = ({ origin, source, data }: MessageEvent) => {
          if (origin !== window.location.origin || source !== opened) return;
          if (data?.type === RETURN_MESSAGE) finish({ type: 'success', url: String(data.url) });
        };
        const closedCheck = setInterval(() => {
          if (opened.closed) finish({ type: 'cancel' });
        }, CLOSED_CHECK_MS);
        window.addEventListener('message', hear);
      }),
  };
}
