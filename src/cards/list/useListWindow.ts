import { useRef, useState } from 'react';
import { useWindowDimensions } from 'react-native';

import { type ListWindow } from '@/cards/list/list-layout';
import { type ScrollListeners } from '@/cards/list/scroll-listeners';
import { scrolledTo } from '@/design/scrolling/scrolled-to';
import { isNearEnd } from '@/discovery/batch-paging';

/**
 * Follows a scroll view for the `WindowedList` in it: spread `listeners` on the one, and hand
 * `window` to the other. `onNearEnd` is for lists that grow by batches.
 */
export function useListWindow(onNearEnd?: () => void) {
  const screenHeight = useWindowDimensions().height;
  const known = useRef({ offset: 0, view: 0, content: 0 });
  const [window, setWindow] = useState<ListWindow>({ offset: 0, height: screenHeight });

  function learn(change: Partial<typeof known.current>) {
    // A page that the browser hides has no height, and seems to be at its top.
    if (change.view === 0) return;
    const { offset, view, content } = Object.assign(known.current, change);
    if (!view) return;
    // Moves on by whole views, or every step of a scroll would render anew.
    const next = { offset: Math.floor(Math.max(0, offset) / view) * view, height: view };
    setWindow((now) => (now.offset === next.offset && now.height === next.height ? now : next));
    if (isNearEnd(offset, view, content)) onNearEnd?.();
  }

  const listeners: ScrollListeners = {
    onScroll: ({ nativeEvent: { contentOffset, contentSize, layoutMeasurement } }) =>
      learn({
        offset: contentOffset.y,
        view: layoutMeasurement.height,
        content: contentSize.height,
      }),
    onContentSizeChange: (_width, content) => learn({ content }),
    onLayout: (event) =>
      learn({
        view: event.nativeEvent.layout.height,
        offset: scrolledTo(event) ?? known.current.offset,
      }),
  };
  return { window, listeners };
}
