import { useRef } from 'react';
import { type ScrollView, type View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { type ScrollListeners } from '@/cards/list/scroll-listeners';
import { useOwnedState } from '@/common/hooks/useOwnedState';
import { findOnPage } from '@/design/scrolling/find-on-page';
import { Spacing } from '@/design/tokens';
import { useReduceMotion } from '@/platform/accessibility/reduce-motion';

export interface ListJump {
  id: number;
  /** The section's key; null for the top of the page. */
  section: string | null;
  /** The list calls this when the section is there, and whenever it has moved. */
  follow: (section: View) => void;
}

/** A jump holds its place until the view has moved this far away from it again. */
const SLACK = 200;
/** Only the end of a long way is animated: there is nothing mounted to see before it. */
const LONGEST_GLIDE = 1200;

/** Scrolls a `WindowedList` to one of its sections. Another `listKey` drops a jump under way. */
export function useListJump(listKey: string | null) {
  const scrollRef = useRef<ScrollView>(null);
  const { top } = useSafeAreaInsets();
  const animated = !useReduceMotion();
  const [target, setTarget] = useOwnedState<Omit<ListJump, 'follow'> | null>(listKey, null);
  const travel = useRef({
    jumps: 0,
    offset: 0,
    destination: null as number | null,
    retried: false,
  });

  function scrollTo(y: number) {
    travel.current.destination = y;
    const way = y - travel.current.offset;
    if (animated && Math.abs(way) > 2 * LONGEST_GLIDE) {
      scrollRef.current?.scrollTo({ y: y - Math.sign(way) * LONGEST_GLIDE, animated: false });
    }
    scrollRef.current?.scrollTo({ y, animated });
  }

  function jumpTo(section: string | null) {
    travel.current.jumps += 1;
    travel.current.destination = null;
    travel.current.retried = false;
    setTarget({ id: travel.current.jumps, section });
    if (section === null) scrollTo(0);
  }

  function follow(section: View) {
    findOnPage(scrollRef.current, section, (y) => scrollTo(Math.max(0, y - top - Spacing.two)));
  }

  const onScroll: ScrollListeners['onScroll'] = ({ nativeEvent }) => {
    const { contentOffset, contentSize, layoutMeasurement } = nativeEvent;
    const { offset: before, destination, retried } = travel.current;
    travel.current.offset = contentOffset.y;
    if (!target || destination === null) return;
    const distance = Math.abs(destination - contentOffset.y);
    if (distance > SLACK && distance > Math.abs(destination - before)) return setTarget(null);

    // Android runs a scroll command before it mounts the same frame's rows, and stops at the old end.
    const end = contentSize.height - layoutMeasurement.height;
    if (!retried && contentOffset.y >= end - 1 && destination > end + 1) {
      travel.current.retried = true;
      scrollTo(destination);
    }
  };

  return {
    scrollRef,
    jump: target && { ...target, follow },
    jumpTo,
    onScroll,
    onScrollBeginDrag: () => {
      if (target) setTarget(null);
    },
  };
}
