/*
 * Checks how the app takes the link that returns from Facebook, both when it arrives by itself and
 * when it ends a browser session. The whole app runs against a local backend, with only link
 * creation and the native browser replaced. The mocks record the opened address in `mockWindow`,
 * and the tests then play the outside world by answering it and delivering the link.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { AppState, Linking, Platform } from 'react-native';

import { MEMBERS } from '../../backend/program/people';
import { comeToRest, keepSignedIn, launch, shown } from './app';
import { backend } from './network';

/**
 * Jest lifts `jest.mock` above the imports and lets its factory use outer variables only if their
 * names begin with `mock`.
 */
let mockLinkBase = '';
let mockWindow: { url: string; close?: (result: object) => void };

jest.mock('expo-linking', () => ({
  ...jest.requireActual('expo-linking'),
  // Reads the base at each call, so a test can set it after the modules have loaded.
  createURL: (path: string) => mockLinkBase + path,
}));

// Only the native half: on Android the package itself waits for the link.
jest.mock('expo-web-browser/build/ExpoWebBrowser', () => ({
  __esModule: true,
  default: {
    // The promise stays pending, as a session does while its window is open, until a test calls
    // `close`.
    openAuthSessionAsync: (url: string) => new Promise((close) => (mockWindow = { url, close })),
    async openBrowserAsync(url: string) {
      mockWindow = { url };
      return { type: 'opened' };
    },
  },
}));

/** The link brings the app to the front. */
async function deliver(url: string) {
  // Takes the listeners from the recorded calls of the mock, which include those that were removed
  // since.
  const listeners = jest.mocked(Linking.addEventListener).mock.calls;
  await act(async () => listeners.forEach(([, hear]) => hear({ url })));
  const watchers = jest.mocked(AppState.addEventListener).mock.calls;
  await act(async () => watchers.forEach(([, hear]) => hear('active')));
}

async function press(testID: string) {
  fireEvent.press(await shown(testID));
  await comeToRest();
}

/**
 * Counts hidden screens too, so that a second copy stacked over the first would be noticed.
 */
const everyConnectionsScreen = () =>
  screen.getAllByTestId('business-connections-screen', { includeHiddenElements: true });

test('hands a return link to the connections screen that is open, each time', async () => {
  await keepSignedIn(MEMBERS.della.email);
  launch('/account/business-connections');
  await shown('business-connections-welcome');

  // The second result ends in a bare "%", which is not valid percent-encoding; the notice has to
  // appear all the same.
  for (const [result, says] of [
    ['cancelled', /didn't finish/],
    ['no_pages&x=%', /didn't list/],
  ] as const) {
    await deliver(`zoruderudavidu://business/facebook/done?result=${result}`);
    await comeToRest();
    expect(screen.getByTestId('business-connections-notice')).toHaveTextContent(says);
  }
  // Two links have arrived, and neither may have opened another connections screen.
  expect(everyConnectionsScreen()).toHaveLength(1);
});

test.each([
  ['the app', 'dezevovavidaru-dev://'],
  ['Expo Go', 'exp://192.168.1.20:8081/--/'],
])('comes back from Facebook to %s once, with the way back intact', async (_host, linkBase) => {
  mockLinkBase = linkBase;
  await keepSignedIn(MEMBERS.della.email);
  launch('/account');
  await comeToRest();
  for (const id of ['account-business', 'business-start-facebook', 'business-connections-connect'])
    await press(id);

  // `replace` changes the first "?" only, so "/answer" goes between the path and the query. The
  // redirect is not followed, as the test delivers the return link itself.
  await act(async () => {
    await fetch(`${mockWindow.url.replace('?', '/answer?')}&result=choose`, { redirect: 'manual' });
  });
  const url = `${linkBase}business/facebook/done?result=choose`;
  // On iOS the session hands the link back as its result; elsewhere it arrives through the link
  // listeners.
  if (Platform.OS === 'ios') await act(async () => mockWindow.close!({ type: 'success', url }));
  else await deliver(url);
  await comeToRest();

  await shown('business-connections-chooser');
  const asked = (await backend.requests()).filter(({ path }) => path.endsWith('/pending'));
  // A single request shows that the return was handled once, even if several listeners heard the
  // link.
  expect(asked).toHaveLength(1);
  expect(everyConnectionsScreen()).toHaveLength(1);
  // The screen before this one is still mounted beneath it, so there is a way back.
  expect(
    screen.getByTestId('business-start-facebook', { includeHiddenElements: true }),
  ).toBeTruthy();
});
