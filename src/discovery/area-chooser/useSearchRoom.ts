import { type RefObject, useEffect, useEffectEvent, useState } from 'react';
import { type LayoutChangeEvent, type ScrollView, useWindowDimensions } from 'react-native';

import { Spacing } from '@/design/tokens';
import { useReduceMotion } from '@/platform/accessibility/reduce-motion';

/**
 * Brings a search field in a page to the top once it is used, so that its results show above the
 * keyboard, and leaves room to scroll the last of them there too.
 */
export function useSearchRoom(scrollRef: RefObject<ScrollView | null>) {
  const { height } = useWindowDimensions();
  const reduceMotion = useReduceMotion();
  const [fieldTop, setFieldTop] = useState(0);
  const [use, setUse] = useState<{ typing: boolean } | null>(null);

  const showField = useEffectEvent(({ typing }: { typing: boolean }) => {
    // Browsers break a moving scroll off when a letter is typed.
    const animated = !typing && !reduceMotion;
    scrollRef.current?.scrollTo({ y: fieldTop - Spacing.two, animated });
  });
  useEffect(() => {
    if (use) showField(use);
  }, [use]);

  return {
    isUsed: use !== null,
    room: use && { minHeight: fieldTop + height, paddingBottom: height / 2 },
    onFieldLayout: (event: LayoutChangeEvent) => setFieldTop(event.nativeEvent.layout.y),
    onFieldFocus: () => setUse({ typing: false }),
    onFirstLetter: () => setUse({ typing: true }),
  };
}
