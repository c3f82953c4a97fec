import { act, screen } from '@testing-library/react-native';
import { View } from 'react-native';

import * as appState from '@/platform/app-state';
import * as links from '@/platform/outside/links';
import * as webView from '@/platform/web-view';

/** A phone on which videos play, or one without a web view, with what it was asked to open. */
export function fakePlayer({ hasWebView = true } = {}) {
  jest
    .spyOn(webView, 'playerWebView')
    .mockReturnValue(hasWebView ? (View as unknown as webView.WebViewComponent) : null);
  const listeners = new Set<(active: boolean) => void>();
  jest.spyOn(appState, 'onAppActiveChange').mockImplementation((listener) => {
    listeners.add(listener);
    return () => listeners.delete(listener);
  });
  const send = (name: string, nativeEvent: object = {}) =>
    act(() => screen.getByTestId('youtube-player-webview').props[name]({ nativeEvent }));

  return {
    openUrl: jest.spyOn(links, 'openUrl').mockReset().mockResolvedValue(),
    /** An event of the web view, by the name of its handler. */
    send,
    post: (message: object) => send('onMessage', { data: JSON.stringify(message) }),
    leaveApp: () => act(() => listeners.forEach((listener) => listener(false))),
  };
}
