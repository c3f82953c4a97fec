import { joinTexts } from '@/common/typed-text';
import { cleanEventComment, type EventComment } from '@/data/community/event-comment';

/** What stands in a composer's field. */
export interface NoteDraft {
  text: string;
  /** Notes that were posted from it without an answer, as they were sent. They may have arrived. */
  tried: readonly string[];
}

export const EMPTY_DRAFT: NoteDraft = { text: '', tried: [] };

/** The member's own note, or reply to `parentId`, that says one of these. */
export function ownNoteAmong(
  notes: readonly EventComment[],
  parentId: string | null,
  bodies: readonly string[],
): EventComment | undefined {
  return notes.find(
    (note) => note.isMine && note.parentId === parentId && bodies.includes(note.body),
  );
}

/** A draft that comes back, and what has been typed since. */
export function joinDrafts(back: NoteDraft, typed: NoteDraft): NoteDraft {
  return {
    text: joinTexts(back.text, typed.text),
    tried: [...new Set([...back.tried, ...typed.tried])],
  };
}

/** What is still to be posted once this note has arrived. */
export function withoutArrived({ text, tried }: NoteDraft, body: string): NoteDraft {
  const isLeft = (words: string) => cleanEventComment(words) !== body;
  if (!isLeft(text)) return EMPTY_DRAFT;
  return {
    text: text.split('\n').filter(isLeft).join('\n'),
    tried: tried.filter((each) => each !== body),
  };
}
