import {
  createContext,
  type ReactNode,
  type Ref,
  type RefObject,
  use,
  useEffect,
  useEffectEvent,
  useRef,
} from 'react';
import { type NativeMethods, type ScrollView, type Text } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { bringIntoSight } from '@/design/scrolling/bring-into-sight';
import { BottomTabInset } from '@/design/tokens';
import { useReduceMotion } from '@/platform/accessibility/reduce-motion';

/** Null where nothing moves for a text: beside a scrolled page, and in a modal over one. */
export const NewsInSightContext = createContext<((text: NativeMethods) => void) | null>(null);

interface NewsInSightProps {
  page: RefObject<ScrollView | null>;
  children: ReactNode;
}

/** A page that moves, if it has to, for what is said on it of a press. */
export function NewsInSight({ page, children }: NewsInSightProps) {
  const { top, bottom } = useSafeAreaInsets();
  const animated = !useReduceMotion();
  const sight = { top, bottom: bottom + BottomTabInset, animated };
  const show = (text: NativeMethods) => bringIntoSight(page.current, text, sight);
  return <NewsInSightContext value={show}>{children}</NewsInSightContext>;
}

/**
 * For a text that tells how a press ended, which may stand far from the button. Call it where the
 * text is absent first: what stood there from the start moves nothing.
 */
export function useNewsInSight(says: string | null | undefined): Ref<Text> {
  const show = use(NewsInSightContext);
  const text = useRef<Text>(null);
  const saidBefore = useRef(says);
  const bringUp = useEffectEvent(() => {
    if (text.current) show?.(text.current);
  });
  useEffect(() => {
    if (says && says !== saidBefore.current) bringUp();
    saidBefore.current = says;
  }, [says]);
  return text;
}
