import { startTransition, useRef, useState } from 'react';
import {
  type LayoutChangeEvent,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
} from 'react-native';

/** How much of a list lies ready above and below what is seen, in heights of the view. */
const READY = 3;

export interface ListWindow {
  /** Little is left below what is seen: more of the list should be drawn. */
  runsShort: boolean;
  /** What lies outside these bounds, in points from the top, need not be drawn. */
  top: number;
  bottom: number;
}

const EVERYTHING: ListWindow = { runsShort: true, top: -Infinity, bottom: Infinity };

/** Follows a scrolled list, so that only what is near the view has to be drawn. */
export function useListWindow() {
  const known = useRef({ offset: 0, view: 0, content: 0 });
  const [near, setNear] = useState(EVERYTHING);

  function learn(change: Partial<typeof known.current>) {
    const { offset, view, content } = Object.assign(known.current, change);
    // A page that the browser hides has no height.
    if (!view) return;
    // Moves on by whole views, or every step of a scroll would draw anew.
    const page = Math.floor(Math.max(0, offset) / view);
    const next = {
      runsShort: content - offset - view < READY * view,
      top: (page - READY) * view,
      bottom: (page + 2 + READY) * view,
    };
    // There is time: presses and scrolling go first.
    startTransition(() =>
      setNear((now) =>
        now.runsShort === next.runsShort && now.top === next.top && now.bottom === next.bottom
          ? now
          : next,
      ),
    );
  }

  return {
    near,
    listeners: {
      onScroll: ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) =>
        learn({ offset: nativeEvent.contentOffset.y }),
      onContentSizeChange: (_width: number, height: number) => learn({ content: height }),
      onLayout: ({ nativeEvent }: LayoutChangeEvent) => learn({ view: nativeEvent.layout.height }),
    },
  };
}
