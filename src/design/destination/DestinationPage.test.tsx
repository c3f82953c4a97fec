/*
 * Renders the page with a real masthead under fixed safe area insets, and checks what a caller
 * relies on: its listeners and ref get through, its content style is merged, and the masthead sits
 * in or out of the scroll view. The helper returns the scroll view, on which the cases then act.
 */
import { fireEvent, render, screen, within } from '@testing-library/react-native';
import { type ComponentProps, createRef } from 'react';
import { type ScrollView, StyleSheet } from 'react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';

import { DestinationMasthead } from '@/design/destination/DestinationMasthead';
import { DestinationPage } from '@/design/destination/DestinationPage';

/**
 * Takes the scroll props out first, so that those of a case are added to the test id; spread with
 * the rest they would replace it, and the lookup would fail.
 */
function show({ scrollProps, ...page }: Partial<ComponentProps<typeof DestinationPage>>) {
  render(
    <SafeAreaInsetsContext value={{ top: 47, right: 0, bottom: 34, left: 0 }}>
      <DestinationPage
        bodyTestID="body"
        masthead={<DestinationMasthead onBack={() => {}} />}
        scrollProps={{ testID: 'scroller', ...scrollProps }}
        {...page}
      />
    </SafeAreaInsetsContext>,
  );
  return screen.getByTestId('scroller');
}

// The page uses a different scroll view when it can be refreshed, so both kinds have to pass on
// the same things.
it.each([undefined, () => {}])(
  'lets its caller follow and move it (onRefresh: %p)',
  (onRefresh) => {
    const scrollRef = createRef<ScrollView>();
    const onBodyLayout = jest.fn();
    const onScroll = jest.fn();
    const scroller = show({ onRefresh, scrollRef, onBodyLayout, scrollProps: { onScroll } });

    fireEvent(screen.getByTestId('body'), 'layout', { nativeEvent: { layout: { y: 180 } } });
    fireEvent.scroll(scroller);

    expect(onBodyLayout).toHaveBeenCalledWith(180);
    expect(onScroll).toHaveBeenCalled();
    expect(scrollRef.current).not.toBeNull();
    expect(scroller.props.refreshControl?.props.onRefresh).toBe(onRefresh);
  },
);

it('keeps its room for the tab bar under a content style of the caller', () => {
  const scroller = show({ scrollProps: { contentContainerStyle: { flexGrow: 1 } } });
  // The caller's style is added to the padding and does not displace it. The sum is 138, of which
  // 34 is the bottom inset set in the helper.
  expect(StyleSheet.flatten(scroller.props.contentContainerStyle)).toEqual({
    flexGrow: 1,
    paddingBottom: 34 + 80 + 24,
  });
});

it.each([false, true])('scrolls its masthead unless that is pinned (%s)', (pinMasthead) => {
  const scroller = show({ pinMasthead });
  expect(screen.getByTestId('masthead-back')).toBeTruthy();
  // The masthead is on the screen either way; only its absence from within the scroll view shows
  // that it is pinned.
  expect(within(scroller).queryByTestId('masthead-back') === null).toBe(pinMasthead);
});
