/*
 * Plays the parts of the scroll view and the list for `useListJump`: a fake `scrollTo` records the
 * commands, and made-up scroll events report where the view got to. Both tests start from a jump
 * to a section 50,000 down, then check when the hook scrolls again and when it lets go of its
 * target.
 */
import { act } from '@testing-library/react-native';
import { type ScrollView, type View } from 'react-native';

import { type ScrollListeners } from '@/cards/list/scroll-listeners';
import { useListJump } from '@/cards/list/useListJump';
import { renderHook } from '@test/render';

/**
 * Jest lifts the mock above the imports and lets its factory use outer variables only if their
 * names begin with `mock`. It is read at each call, so a test can set it before rendering.
 */
let mockReduceMotion = false;
jest.mock('@/platform/accessibility/reduce-motion', () => ({
  useReduceMotion: () => mockReduceMotion,
}));

const VIEW = 800;

function jumpFarDown() {
  const { result } = renderHook(() => useListJump('forecast'));
  const scrollTo = jest.fn();
  const scrollView = { scrollTo, getInnerViewRef: () => ({}) };
  result.current.scrollRef.current = scrollView as unknown as ScrollView;
  const section = {
    measureLayout: (_content: unknown, done: (x: number, y: number) => void) => done(0, 50_000),
  };
  act(() => result.current.jumpTo('2026-07-01'));
  // No list is rendered here to call `follow`, and before it runs the jump has no destination.
  result.current.jump!.follow(section as unknown as View);

  const scrolled = (y: number, content: number) =>
    act(() =>
      result.current.onScroll({
        nativeEvent: {
          contentOffset: { y },
          contentSize: { height: content },
          layoutMeasurement: { height: VIEW },
        },
      } as Parameters<ScrollListeners['onScroll']>[0]),
    );
  // A long animated jump scrolls twice, first to a point near the goal, so the last call holds the
  // destination. Clearing the mock leaves only later commands to be checked.
  const destination: number = scrollTo.mock.lastCall[0].y;
  scrollTo.mockClear();
  return { result, scrollTo, scrolled, destination };
}

it.each([false, true])(
  'scrolls once more when the view stopped at the end of its old content (reduced motion: %s)',
  (reduced) => {
    mockReduceMotion = reduced;
    const { result, scrollTo, scrolled, destination } = jumpFarDown();
    // The old content ends at 4200, far short of the destination, so stopping there sets off the
    // one retry.
    scrolled(5000 - VIEW, 5000);
    expect(result.current.jump).not.toBeNull();
    expect(scrollTo).toHaveBeenLastCalledWith({ y: destination, animated: !reduced });

    // A last day that is shorter than the view can never reach its top.
    scrollTo.mockClear();
    // The end is now 49,500, still short of the destination, but the retry has been spent.
    scrolled(50_300 - VIEW, 50_300);
    expect(scrollTo).not.toHaveBeenCalled();
  },
);

it('holds the target until the view moves away from it', () => {
  const { result, scrolled, destination } = jumpFarDown();
  scrolled(destination - 1200, 60_000);
  scrolled(destination, 60_000);
  expect(result.current.jump).not.toBeNull();
  // 600 is beyond the slack of 200 and further off than the step before, so the jump ends; the
  // earlier step at 1200 was still an approach.
  scrolled(destination - 600, 60_000);
  expect(result.current.jump).toBeNull();
});
