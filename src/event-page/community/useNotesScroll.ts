import { type RefObject, useEffect, useEffectEvent, useRef, useState } from 'react';
import { type ScrollView, type View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { Spacing } from '@/design/tokens';
import { giveFocus } from '@/platform/accessibility/give-focus';
import { useReduceMotion } from '@/platform/accessibility/reduce-motion';

export interface NotesFocus {
  /** Opens the page at its local notes. */
  focus?: 'community';
  /** With that focus: at this very note. */
  focusCommentId?: string;
}

/** So long after the page has opened at the notes, what loads late may not push them away. */
const SETTLING_MS = 2500;

/** Scrolls the event page to its notes, or to one of them. */
export function useNotesScroll(page: RefObject<ScrollView | null>, opened: NotesFocus) {
  const { top } = useSafeAreaInsets();
  const animated = !useReduceMotion();
  const contentRef = useRef<View>(null);
  const boxRef = useRef<View>(null);
  const settlingOn = useRef<View | null>(null);
  const [isLaidOut, setLaidOut] = useState(false);
  const [target, setTarget] = useState<{ row: View | null }>();
  const focusCommentId = opened.focus ? opened.focusCommentId : undefined;

  function show(view: View | null) {
    if (!contentRef.current) return;
    view?.measureLayout(contentRef.current, (_x, y) =>
      page.current?.scrollTo({ y: Math.max(0, y - top - Spacing.three), animated }),
    );
  }

  function jump() {
    show(boxRef.current);
    if (boxRef.current) giveFocus(boxRef.current);
  }

  const letGo = () => {
    settlingOn.current = null;
  };
  const showFocused = useEffectEvent(() => {
    settlingOn.current = target?.row ?? boxRef.current;
    show(settlingOn.current);
    return setTimeout(letGo, SETTLING_MS);
  });
  const isFocusDue = Boolean(opened.focus && isLaidOut && (!focusCommentId || target));
  useEffect(() => {
    if (!isFocusDue) return;
    const timer = showFocused();
    return () => clearTimeout(timer);
  }, [isFocusDue]);

  return {
    /** For the view at the top of the scrolled content that holds the section. */
    contentRef,
    scrollProps: {
      onContentSizeChange: () => show(settlingOn.current),
      onPointerDown: letGo,
      onTouchStart: letGo,
      // In the browser only.
      onWheel: letGo,
    },
    notes: {
      /** Only once there is a section to go to. */
      jump: isLaidOut ? jump : undefined,
      section: {
        boxRef,
        onLayout: () => setLaidOut(true),
        focusCommentId,
        onFocusTarget: (row: View | null) => setTarget((first) => first ?? { row }),
        onShowNote: show,
      },
    },
  };
}

export type NotesScroll = ReturnType<typeof useNotesScroll>['notes'];
