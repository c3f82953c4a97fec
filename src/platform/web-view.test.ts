/*
 * Checks that playerWebView requires the library only when both native parts are found, and
 * answers null when either is missing or its lookup throws.
 */
import { TurboModuleRegistry, UIManager } from 'react-native';

import { playerWebView } from '@/platform/web-view';

/**
 * Jest lifts the mock above this line, and lets its factory use outside variables only if their
 * names start with "mock".
 */
const mockLoaded = jest.fn();
jest.mock('react-native-webview', () => {
  mockLoaded();
  return { WebView: 'WebView' };
});

const broken = () => {
  throw new Error('no registry');
};

function probe(module: () => object | null, view: () => boolean) {
  const get = jest.spyOn(TurboModuleRegistry, 'get').mockImplementation(module as never);
  UIManager.hasViewManagerConfig = view;
  const found = playerWebView();
  get.mockRestore();
  return found;
}

test('the library is loaded only once its module and its view are both found', () => {
  const [present, yes, no] = [() => ({}), () => true, () => false];
  expect(probe(() => null, yes)).toBeNull();
  expect(probe(broken, yes)).toBeNull();
  expect(probe(present, no)).toBeNull();
  expect(probe(present, broken)).toBeNull();
  // This has to come before the last probe, which does load the library.
  expect(mockLoaded).not.toHaveBeenCalled();
  expect(probe(present, yes)).toBe('WebView');
});
