/*
 * Checks `useReduceMotion` against a stubbed `AccessibilityInfo`. The tests decide when the
 * phone's first answer and its changes arrive, through `answer` and `change`, and `stop` counts
 * ended subscriptions.
 */
import { act, renderHook } from '@testing-library/react-native';
import { AccessibilityInfo } from 'react-native';

import { useReduceMotion } from '@/platform/accessibility/reduce-motion';

let answer: (on: boolean) => void;
let change: (on: boolean) => void;
const stop = jest.fn();

beforeEach(() => {
  stop.mockClear();
  // A promise runs its executor at once, so `answer` is set as soon as the setting is read, and
  // the promise stays open until a test calls it.
  jest
    .spyOn(AccessibilityInfo, 'isReduceMotionEnabled')
    .mockImplementation(() => new Promise((resolve) => (answer = resolve)));
  jest.spyOn(AccessibilityInfo, 'addEventListener').mockImplementation((_, listener) => {
    change = listener as unknown as typeof change;
    return { remove: stop } as never;
  });
});
afterEach(() => jest.restoreAllMocks());

it('tells every part through one subscription, and starts afresh after the last', async () => {
  const first = renderHook(useReduceMotion);
  const second = renderHook(useReduceMotion);
  expect([first.result.current, second.result.current]).toEqual([false, false]);
  // The asynchronous `act` lets the promise's handlers run before the results are compared.
  await act(async () => answer(true));
  expect([first.result.current, second.result.current]).toEqual([true, true]);
  expect(AccessibilityInfo.addEventListener).toHaveBeenCalledTimes(1);

  // One part is still listening, so the shared subscription has to stay until the second unmounts.
  first.unmount();
  expect(stop).not.toHaveBeenCalled();
  second.unmount();
  expect(stop).toHaveBeenCalledTimes(1);
  // The earlier `true` isn't carried over: the new reading is still unanswered, so the hook starts
  // from false.
  expect(renderHook(useReduceMotion).result.current).toBe(false);
});

// The late `true` is older news than the change to false; if it were let through, the result would
// end as true.
it('drops the first answer when a change was heard before it', async () => {
  const { result } = renderHook(useReduceMotion);
  act(() => change(false));
  await act(async () => answer(true));
  expect(result.current).toBe(false);
});
