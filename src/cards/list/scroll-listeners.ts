/*
 * Lets one scroll view feed two sets of listeners, the second of which may be partial.
 */
import {
  type LayoutChangeEvent,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
} from 'react-native';

import { whileShown } from '@/design/scrolling/while-shown';

export interface ScrollListeners {
  onScroll: (event: NativeSyntheticEvent<NativeScrollEvent>) => void;
  onContentSizeChange: (width: number, height: number) => void;
  onLayout: (event: LayoutChangeEvent) => void;
}

/** For a scroll view that two hooks follow. */
export function joinListeners(
  one: ScrollListeners,
  other: Partial<ScrollListeners>,
): ScrollListeners {
  // `one` hears each event before `other`, and a listener that `other` lacks is skipped. Only
  // scroll events go through `whileShown`; size and layout changes are passed on directly.
  return {
    onScroll: whileShown<ScrollListeners['onScroll']>((event) => {
      one.onScroll(event);
      other.onScroll?.(event);
    }),
    onContentSizeChange: (width, height) => {
      one.onContentSizeChange(width, height);
      other.onContentSizeChange?.(width, height);
    },
    onLayout: (event) => {
      one.onLayout(event);
      other.onLayout?.(event);
    },
  };
}
