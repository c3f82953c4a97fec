/*
 * Drives the guard with fake timers around a real button and counts the presses that reach it. The
 * guard's since value is the row count, so rerendering with another count stands for a list whose
 * buttons have moved.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';

import { Button } from '@/design/buttons/Button';
import { SecondTapGuard } from '@/design/buttons/SecondTapGuard';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const onPress = jest.fn();
const rows = (count: number, fromStart?: boolean) => (
  <SecondTapGuard fromStart={fromStart} since={count}>
    <Button label="Remove" onPress={onPress} />
  </SecondTapGuard>
);

/**
 * Lets the time pass inside act, so that the guard's timer can update its state before the press.
 * Clearing the mock makes the result the count of this one tap, 0 or 1.
 */
function tapAfter(ms: number) {
  act(() => jest.advanceTimersByTime(ms));
  onPress.mockClear();
  // Nobody is told that the button is off for a moment.
  fireEvent.press(screen.getByRole('button', { name: 'Remove', disabled: false }));
  return onPress.mock.calls.length;
}

it('lets the second tap of a double one pass by, each time that something else has come up', () => {
  const { rerender } = render(rows(3));
  for (const count of [2, 1]) {
    // The waits add up: the first tap comes at 250 ms and is dropped, the second at 250 + 150 =
    // 400 ms, just as the guard comes down.
    expect([tapAfter(250), tapAfter(150)]).toEqual([0, 1]);
    rerender(rows(count));
  }
});

it('takes the first tap on a list that was opened, or only drawn again', () => {
  const { rerender } = render(rows(3, false));
  expect(tapAfter(0)).toBe(1);
  // The same count leaves the guard down; only the later change to 2 raises it.
  rerender(rows(3, false));
  expect(tapAfter(0)).toBe(1);
  rerender(rows(2, false));
  expect([tapAfter(250), tapAfter(150)]).toEqual([0, 1]);
});
