/*
 * Feeds layout events to `useListWindow` and checks that the window survives a spell at zero
 * height.
 */
import { act, renderHook } from '@testing-library/react-native';
import { type LayoutChangeEvent } from 'react-native';

import { useListWindow } from '@/cards/list/useListWindow';

it('finds its place again on a page that the browser hid before the last scroll was told', () => {
  const { result } = renderHook(() => useListWindow());
  const layOut = (height: number, target: object | number) =>
    act(() =>
      result.current.listeners.onLayout({
        nativeEvent: { layout: { height }, target },
      } as unknown as LayoutChangeEvent),
    );
  layOut(800, { scrollTop: 0 });
  // A zero height discards the whole event, its scroll position included.
  layOut(0, { scrollTop: 0 });
  layOut(800, { scrollTop: 4100 });
  // 4100 is rounded down to five whole views of 800.
  expect(result.current.window).toEqual({ offset: 4000, height: 800 });
  // A phone names the view by a number.
  layOut(1000, 7);
  // A number tells no scroll position, so the known 4100 stays and rounds down to four views of
  // 1000.
  expect(result.current.window).toEqual({ offset: 4000, height: 1000 });
});
