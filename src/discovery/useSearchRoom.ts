import { type RefObject, useEffect, useEffectEvent, useState } from 'react';
import { type LayoutChangeEvent, type ScrollView, useWindowDimensions } from 'react-native';

import { useReduceMotion } from '@/shell/reduce-motion';

/**
 * Brings a search field in a page to the top once it is used, so that its results show above the
 * keyboard, and leaves room to scroll the last of them there too.
 */
export function useSearchRoom(scrollRef: RefObject<ScrollView | null>) {
  const { height } = useWindowDimensions();
  const reduceMotion = useReduceMotion();
  const [fieldTop, setFieldTop] = useState(0);
  const [uses, setUses] = useState(0);
  const isUsed = uses > 0;

  const showField = useEffectEvent(() => {
    scrollRef.current?.scrollTo({ y: fieldTop, animated: !reduceMotion });
  });
  useEffect(() => {
    if (uses > 0) showField();
  }, [uses]);

  return {
    isUsed,
    room: isUsed && { minHeight: fieldTop + height, paddingBottom: height / 2 },
    onFieldLayout: (event: LayoutChangeEvent) => setFieldTop(event.nativeEvent.layout.y),
    onFieldFocus: () => setUses((count) => count + 1),
  };
}
