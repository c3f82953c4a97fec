/*
 * Checks that a page opened at its notes scrolls to them again as its content grows, and stops
 * once the reader touches, points or wheels.
 */
import { act } from '@testing-library/react-native';
import { type ScrollView, type View } from 'react-native';

import { useNotesScroll } from '@/event-page/community/useNotesScroll';
import { renderHook } from '@test/render';

test.each(['onPointerDown', 'onTouchStart', 'onWheel'] as const)(
  'goes to the notes while the page still grows, until the reader moves on (%s)',
  (movesOn) => {
    const scrollTo = jest.fn();
    const page = { current: { scrollTo } as unknown as ScrollView };
    const { result } = renderHook(() => useNotesScroll(page, { focus: 'community' }));
    const { contentRef, notes, scrollProps } = result.current;
    const box = {
      measureLayout: (_content: unknown, done: (x: number, y: number) => void) => done(0, 900),
    };
    // Both refs must be set before onLayout: without the content view to measure against, or the
    // box to measure, no scroll happens.
    contentRef.current = {} as View;
    notes.section.boxRef.current = box as unknown as View;

    act(() => notes.section.onLayout());
    scrollProps.onContentSizeChange();
    // One scroll comes from the layout, the other from the growth.
    expect(scrollTo).toHaveBeenCalledTimes(2);
    scrollProps[movesOn]();
    scrollProps.onContentSizeChange();
    expect(scrollTo).toHaveBeenCalledTimes(2);
  },
);
