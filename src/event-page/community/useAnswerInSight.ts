import { useRef } from 'react';
import {
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  type ScrollView,
  useWindowDimensions,
  type View,
} from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { BottomTabInset, Spacing } from '@/design/tokens';
import { useReduceMotion } from '@/platform/accessibility/reduce-motion';

/**
 * The buttons over the art answer below the title. On a small screen that is beneath the edge, and
 * nothing would seem to happen: the page then moves up to show it.
 */
export function useAnswerInSight() {
  const page = useRef<ScrollView>(null);
  const offset = useRef(0);
  const { height } = useWindowDimensions();
  const { bottom } = useSafeAreaInsets();
  const animated = !useReduceMotion();

  return {
    page,
    onScroll: ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
      offset.current = nativeEvent.contentOffset.y;
    },
    /** Brings the end of that view, where the answer stands, into sight. */
    showEnd: (view: View) =>
      view.measureInWindow((_x, y, _width, viewHeight) => {
        const hidden = y + viewHeight + Spacing.three - (height - bottom - BottomTabInset);
        if (hidden > 0) page.current?.scrollTo({ y: offset.current + hidden, animated });
      }),
  };
}
