import { useEffect, useRef } from 'react';
import { type ScrollView, type View } from 'react-native';

import { Spacing } from '@/design/tokens';
import { useReduceMotion } from '@/platform/accessibility/reduce-motion';

/** Scrolls down to the plan on request, and to the top when the editor comes or goes. */
export function useOwnerScroll(editing: boolean) {
  const reduceMotion = useReduceMotion();
  const scrollRef = useRef<ScrollView>(null);
  const planRef = useRef<View>(null);
  const bodyOffset = useRef(0);

  useEffect(() => {
    scrollRef.current?.scrollTo({ y: 0, animated: false });
  }, [editing]);

  return {
    scrollRef,
    planRef,
    onBodyLayout(offset: number) {
      bodyOffset.current = offset;
    },
    // Measured at the press: browsers don't report a view that has only moved.
    jumpToPlan: () =>
      planRef.current?.measure((_x, planOffset) => {
        const y = Math.max(0, bodyOffset.current + planOffset - Spacing.three);
        scrollRef.current?.scrollTo({ y, animated: !reduceMotion });
      }),
  };
}
