import { join } from 'node:path';
import { format } from 'node:util';

import AsyncStorage from '@react-native-async-storage/async-storage';
import { act, render, screen } from '@testing-library/react-native';
import { ExpoRoot } from 'expo-router';
import { type ReactTestInstance } from 'react-test-renderer';

import { createDefaultAuthClient } from '@/auth/session/auth-client';
import { APP_FOLDER, appFiles, NOW } from '@test/route-visits';

import { backend, isRequestOpen, pause } from './network';

export const CODE = '123456';

const STEP_MS = 100;
const MOST_STEPS = 100;
/** Long enough for the splash to end and for what waits a moment before it asks. */
const QUIET_STEPS = 10;

const files = appFiles().map((file) => `./${file}`);
const routeTree = Object.assign((file: string) => jest.requireActual(join(APP_FOLDER, file)), {
  keys: () => files,
  resolve: (file: string) => file,
  id: 'app',
});

// On a cold cache a test compiles every module that its screens need.
jest.setTimeout(240_000);

let complaints: string[] = [];

beforeEach(async () => {
  jest.useFakeTimers({ now: NOW, doNotFake: ['nextTick', 'queueMicrotask'] });
  await backend.reset(NOW);
  await AsyncStorage.clear();
  complaints = [];
  for (const level of ['error', 'warn'] as const) {
    jest.spyOn(console, level).mockImplementation((...said) => complaints.push(format(...said)));
  }
});

afterEach(async () => {
  if (!screen.isDetached) screen.unmount();
  while (isRequestOpen()) await pause(5);
  jest.clearAllTimers();
  expect(complaints).toEqual([]);
});

/** Leaves a session on the phone, as an earlier launch would have. */
export async function keepSignedIn(email: string) {
  const client = createDefaultAuthClient()!;
  await client.emailSignIn.sendCode(email);
  await client.emailSignIn.verifyCode(email, CODE);
  client.stopAutoRefresh();
}

export function launch(path: string) {
  render(<ExpoRoot context={routeTree} location={path} />);
}

/** The clock stands while a request is open, so that no time limit runs out on a busy machine. */
async function step(): Promise<'busy' | 'quiet'> {
  await act(() => pause(0));
  const busy = isRequestOpen();
  while (isRequestOpen()) await act(() => pause(5));
  if (!busy) await act(() => jest.advanceTimersByTimeAsync(STEP_MS));
  return busy ? 'busy' : 'quiet';
}

/** A phone crashes on a text that stands in anything but a `Text`. */
function strayTexts(node: ReactTestInstance, host = '', place = 'the root'): string[] {
  const native = typeof node.type === 'string';
  const within: string = native ? (node.type as string) : host;
  const near = (native && node.props.testID) || place;
  if (/^(Text|TextInput|RNSVG(Text|TSpan))$/.test(within)) return [];
  return node.children.flatMap((child) =>
    typeof child === 'string'
      ? [`"${child}" stands outside a Text, in ${near}`]
      : strayTexts(child, within, near),
  );
}

async function stepUntil(done: (state: 'busy' | 'quiet') => boolean) {
  for (let steps = 0; steps < MOST_STEPS; steps += 1) {
    expect(strayTexts(screen.UNSAFE_root)).toEqual([]);
    if (done(await step())) break;
  }
  expect(strayTexts(screen.UNSAFE_root)).toEqual([]);
}

/** Waits until the app has asked for all that it wants. */
export async function comeToRest() {
  let quiet = 0;
  await stepUntil((state) => (quiet = state === 'quiet' ? quiet + 1 : 0) >= QUIET_STEPS);
}

/** Waits for the test id, and gives the first element that has it. */
export async function shown(testID: string | RegExp): Promise<ReactTestInstance> {
  await stepUntil(() => screen.queryAllByTestId(testID).length > 0);
  const [first] = screen.queryAllByTestId(testID);
  if (first) return first;
  const others = new Set(screen.queryAllByTestId(/./).map(({ props }) => props.testID));
  throw new Error(`${testID} never showed. There is: ${[...others].slice(0, 60).join(', ')}`);
}
