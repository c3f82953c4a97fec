/*
 * Checks the app's clock against fake time: the provider supplies it, a small component prints it
 * to the millisecond, and the tests move the timers or report the app as active by hand. The
 * mocked subscription hands over its listener on mounting, so changeActive can be called only
 * after a render.
 */
import { act, render, renderHook, screen } from '@testing-library/react-native';
import { Text } from 'react-native';

import { onAppActiveChange } from '@/platform/app-state';
import { NowProvider, useNow, useOptionalNow } from '@/shell/now';

jest.mock('@/platform/app-state', () => ({ onAppActiveChange: jest.fn() }));

const stopListening = jest.fn();
let changeActive: (active: boolean) => void;

beforeEach(() => {
  jest.useFakeTimers({ now: new Date('2026-03-06T10:00:45.500Z') });
  jest.mocked(onAppActiveChange).mockImplementation((listener) => {
    changeActive = listener;
    return stopListening;
  });
});

afterEach(() => jest.useRealTimers());

function Clock() {
  // Cuts the time of day out of the ISO text, as in "10:00:45.500".
  return <Text testID="clock">{useNow().toISOString().slice(11, 23)}</Text>;
}

const shown = () => screen.getByTestId('clock').props.children;
const pass = (ms: number) => act(() => jest.advanceTimersByTime(ms));

it('changes on the minute, and at once when the app comes back', () => {
  render(<Clock />, { wrapper: NowProvider });
  expect(shown()).toBe('10:00:45.500');
  // The whole minute is 60,000 − 45,500 = 14,500 ms away, so this stops one short.
  pass(14_499);
  expect(shown()).toBe('10:00:45.500');
  pass(1);
  expect(shown()).toBe('10:01:00.000');
  pass(60_000);
  expect(shown()).toBe('10:02:00.000');

  pass(20_000);
  act(() => changeActive(false));
  expect(shown()).toBe('10:02:00.000');
  act(() => changeActive(true));
  expect(shown()).toBe('10:02:20.000');
  // Coming back at 20 seconds past aimed the timer anew, 40,000 ms ahead.
  pass(40_000);
  expect(shown()).toBe('10:03:00.000');

  screen.unmount();
  expect(stopListening).toHaveBeenCalledTimes(1);
  // A timer left over would go on setting state after the provider is gone.
  expect(jest.getTimerCount()).toBe(0);
});

it('stands still at a given time', () => {
  render(
    <NowProvider now={new Date('2026-07-04T12:00:00Z')}>
      <Clock />
    </NowProvider>,
  );
  pass(300_000);
  expect(shown()).toBe('12:00:00.000');
});

it('is nowhere outside its provider', () => {
  expect(renderHook(useOptionalNow).result.current).toBeNull();
  jest.spyOn(console, 'error').mockImplementation(() => {});
  expect(() => renderHook(useNow)).toThrow('useNow must be used within a NowProvider.');
});
