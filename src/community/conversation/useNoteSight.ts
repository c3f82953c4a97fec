import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { type View } from 'react-native';

import { parentNoteAnnouncement } from '@/community/conversation/conversation-words';
import { whoWrote } from '@/community/notes/threads';
import { type EventComment } from '@/data/community/event-comment';
import { announce } from '@/platform/accessibility/announcements';

export const NOTE_HIGHLIGHT_MS = 2400;

/**
 * How the page is asked to bring a note into view. It gets the row itself and measures when it
 * scrolls: the browser reports no layout for what has only moved, so offsets go stale.
 */
export interface NoteSight {
  /** The note that the page was opened for. */
  focusCommentId?: string;
  /** Its row, or null when it is not among the notes. Only the first report counts. */
  onFocusTarget?: (row: View | null) => void;
  onShowNote?: (row: View) => void;
}

/** Which note is highlighted, and where the rows are. */
export function useNoteSight(
  { focusCommentId, onFocusTarget, onShowNote }: NoteSight,
  focus: 'loading' | 'found' | 'missing',
) {
  const rows = useRef(new Map<string, View>());
  const [shownParent, setShownParent] = useState<{ id: string }>();
  const [focusIsOver, setFocusIsOver] = useState(false);

  const reportMissing = useEffectEvent(() => focusCommentId && onFocusTarget?.(null));
  useEffect(() => {
    if (focus === 'missing') reportMissing();
    if (focus !== 'found') return;
    const timer = setTimeout(() => setFocusIsOver(true), NOTE_HIGHLIGHT_MS);
    return () => clearTimeout(timer);
  }, [focus]);

  useEffect(() => {
    if (!shownParent) return;
    const timer = setTimeout(() => setShownParent(undefined), NOTE_HIGHLIGHT_MS);
    return () => clearTimeout(timer);
  }, [shownParent]);

  return {
    highlightedId: shownParent?.id ?? (focusIsOver ? undefined : focusCommentId),
    laidOut: (id: string, row: View) => {
      rows.current.set(id, row);
      if (id === focusCommentId) onFocusTarget?.(row);
    },
    showParent: (parent: EventComment) => {
      setShownParent({ id: parent.id });
      announce(parentNoteAnnouncement(whoWrote(parent), parent.body));
      const row = rows.current.get(parent.id);
      if (row) onShowNote?.(row);
    },
  };
}
