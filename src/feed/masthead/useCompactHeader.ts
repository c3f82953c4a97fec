import { useEffect, useRef, useState } from 'react';
import {
  type LayoutChangeEvent,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  type ScrollView,
} from 'react-native';

import { scrolledTo } from '@/design/scrolling/scrolled-to';

/** The row of the compact header that holds the mark and the place. */
export const COMPACT_BRAND_ROW_HEIGHT = 44;
const COMPACT_BAND_PADDING = 10;
const ASSUMED_WEEK_HEIGHT = 48;

/** Layout reports the same height with tiny differences; only real ones count. */
function useMeasured<T extends number | null>(initial: T) {
  const [height, setHeight] = useState<number | T>(initial);
  const onLayout = ({ nativeEvent }: LayoutChangeEvent) => {
    const next = nativeEvent.layout.height;
    setHeight((known) => (known !== null && Math.abs(known - next) < 0.5 ? known : next));
  };
  return [height, onLayout] as const;
}

/**
 * When the masthead has scrolled away, a compact header takes its place, just where the week's row
 * was. A choice made in it holds it open, so that a short list can't pull the masthead back.
 */
export function useCompactHeader(topInset: number, originKey: string | null) {
  const scroll = useRef<ScrollView>(null);
  const last = useRef({ offset: 0, viewport: 0 });
  const [mastheadHeight, onMastheadLayout] = useMeasured<number | null>(null);
  const [weekHeight, onWeekLayout] = useMeasured<number>(ASSUMED_WEEK_HEIGHT);
  const [viewportHeight, onViewportLayout] = useMeasured<number | null>(null);
  const [compact, setCompact] = useState(false);
  const [pinned, setPinned] = useState(false);
  const [origin, setOrigin] = useState({ key: originKey, changes: 0 });

  const bandHeight = topInset + COMPACT_BRAND_ROW_HEIGHT + weekHeight + COMPACT_BAND_PADDING;
  const threshold = mastheadHeight === null ? null : Math.max(1, mastheadHeight - bandHeight);
  const shown = threshold !== null && (pinned || compact);

  if (origin.key !== originKey) {
    const moved = shown && origin.key !== null && originKey !== null;
    setOrigin({ key: originKey, changes: origin.changes + (moved ? 1 : 0) });
    if (moved) setPinned(true);
  }

  useEffect(() => {
    if (pinned && threshold !== null) scroll.current?.scrollTo({ y: threshold, animated: false });
  }, [pinned, threshold, origin.changes]);

  const judge = (offset: number) => setCompact(threshold !== null && offset >= threshold);

  function follow(offset: number) {
    last.current.offset = offset;
    judge(offset);
  }

  return {
    shown,
    onMastheadLayout,
    onWeekLayout,
    /** A day or mode was chosen in the compact header. */
    pin: () => {
      setPinned(true);
      if (threshold !== null) scroll.current?.scrollTo({ y: threshold, animated: false });
    },
    scrollView: {
      ref: scroll,
      scrollEventThrottle: 16,
      onScroll: ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
        const offset = nativeEvent.contentOffset.y;
        follow(offset);
        // A tap on the clock, or on the tab again, leads to the top without a drag.
        if (offset <= 0) setPinned(false);
      },
      onScrollBeginDrag: () => setPinned(false),
      onContentSizeChange: (_width: number, height: number) =>
        judge(Math.min(last.current.offset, Math.max(0, height - last.current.viewport))),
      onLayout: (event: LayoutChangeEvent) => {
        last.current.viewport = event.nativeEvent.layout.height;
        onViewportLayout(event);
        const offset = scrolledTo(event);
        if (offset !== undefined && last.current.viewport > 0) follow(offset);
      },
    },
    /** Keeps a short list long enough to stay scrolled. */
    minContentHeight:
      shown && threshold !== null && viewportHeight !== null
        ? threshold + viewportHeight
        : undefined,
  };
}
