import { type ComponentType } from 'react';
import { TurboModuleRegistry, UIManager } from 'react-native';
import { type WebViewProps } from 'react-native-webview';

export type WebViewComponent = ComponentType<WebViewProps>;

export function isWebViewAvailable(): boolean {
  try {
    return (
      Boolean(TurboModuleRegistry.get('RNCWebViewModule')) &&
      UIManager.hasViewManagerConfig('RNCWebView')
    );
  } catch {
    return false;
  }
}

/** The embedded web view, or null in an app that was built without it. */
export function playerWebView(): WebViewComponent | null {
  if (!isWebViewAvailable()) return null;
  try {
    // eslint-disable-next-line @typescript-eslint/no-require-imports -- throws without its native module
    return require('react-native-webview').WebView ?? null;
  } catch {
    return null;
  }
}
