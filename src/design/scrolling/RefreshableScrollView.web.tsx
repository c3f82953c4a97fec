/*
 * Frames a scroll view together with a round mark that slides in from above as the list is pulled.
 * followPull reports the pull into state and calls for the refresh, and a press on the mark runs
 * the same function. The caller owns refreshing: until it is false again, the mark stays out and
 * further requests are dropped.
 */
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { Pressable, ScrollView, StyleSheet, View } from 'react-native';

import { ButtonSpinner } from '@/design/buttons/ButtonSpinner';
import { type RefreshableScrollViewProps } from '@/design/scrolling/RefreshableScrollView';
import { SymbolIcon } from '@/design/Symbol';
import { icon } from '@/design/symbol-names';
import { useSaltmereColors } from '@/design/useSaltmereColors';
import { followPull } from '@/platform/gestures/pull-gesture';
import { followScrollStart } from '@/platform/gestures/scroll-start';

const MARK = 40;
/** Where the mark stands while it turns: from hidden above the top edge to well in sight. */
const DROP = MARK + 20;

/**
 * Browsers know no pull to refresh inside a page. Here a finger or the wheel pulls the list down,
 * and the keyboard reaches the same mark as a button.
 */
export function RefreshableScrollView({
  refreshing,
  onRefresh,
  refreshTint: _refreshTint,
  onScrollBeginDrag,
  style,
  ...scrollView
}: RefreshableScrollViewProps) {
  const colors = useSaltmereColors();
  const frame = useRef<View>(null);
  // Used as a share: at 0.5 the mark is half opaque and moved down by 30, half of DROP.
  const [pulled, setPulled] = useState(0);
  const [focused, setFocused] = useState(false);
  const refresh = () => {
    if (!refreshing) onRefresh();
  };
  // An effect event sees the latest props, so the listeners, attached once on mount, don't call an
  // outdated onRefresh.
  const letGo = useEffectEvent(refresh);
  // The handler gets an object with nativeEvent.contentOffset and nothing more, so it can't rely
  // on other fields of a scroll event.
  const beginScroll = useEffectEvent((scroller: HTMLElement) => {
    const contentOffset = { x: scroller.scrollLeft, y: scroller.scrollTop };
    onScrollBeginDrag?.({ nativeEvent: { contentOffset } } as Parameters<
      NonNullable<typeof onScrollBeginDrag>
    >[0]);
  });

  useEffect(() => {
    // The first child must be the scroll view's element. With the mark placed ahead of it, the
    // gestures would be followed on the button instead.
    const scroller = (frame.current as unknown as HTMLElement).firstElementChild as HTMLElement;
    const stopPulls = followPull(scroller, { onPull: setPulled, onRefresh: () => letGo() });
    const stopStarts = followScrollStart(scroller, () => beginScroll(scroller));
    return () => {
      stopPulls();
      stopStarts();
    };
  }, []);

  // Refreshing or focus brings the mark out in full, whatever the pull. The pointer can press it
  // only at exactly 1, but the keyboard can focus it while it is hidden, which then shows it.
  const out = refreshing || focused ? 1 : pulled;
  return (
    <View ref={frame} style={styles.frame}>
      <ScrollView {...scrollView} style={[style, styles.scroller]} />
      <Pressable
        accessibilityLabel="Refresh"
        accessibilityRole="button"
        aria-busy={refreshing}
        onBlur={() => setFocused(false)}
        onFocus={() => setFocused(true)}
        onPress={refresh}
        style={[
          styles.mark,
          {
            backgroundColor: colors.surface,
            borderColor: colors.border,
            opacity: out,
            pointerEvents: out === 1 ? 'auto' : 'none',
            transform: [{ translateY: out * DROP }],
          },
        ]}
        testID="refresh"
      >
        {refreshing ? (
          <ButtonSpinner color={colors.accentText} />
        ) : (
          <SymbolIcon
            color={out === 1 ? colors.accentText : colors.textMuted}
            names={icon('arrow.clockwise', 'refresh')}
            size={22}
          />
        )}
      </Pressable>
    </View>
  );
}

/**
 * At rest the mark lies 40 above the frame, whose hidden overflow clips it. Moved down by 60, it
 * stands 20 below the top edge.
 */
const styles = StyleSheet.create({
  frame: { flexGrow: 1, flexShrink: 1, overflow: 'hidden' },
  // The browser would answer the same pull by loading the whole page again.
  scroller: { overscrollBehavior: 'contain' } as object,
  mark: {
    position: 'absolute',
    top: -MARK,
    alignSelf: 'center',
    width: MARK,
    height: MARK,
    borderRadius: MARK / 2,
    borderWidth: StyleSheet.hairlineWidth,
    alignItems: 'center',
    justifyContent: 'center',
    boxShadow: '0 2px 8px rgba(11, 45, 75, 0.18)',
  },
});
