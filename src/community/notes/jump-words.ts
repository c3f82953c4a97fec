/*
 * Words the link that leads down to the community section: a line, an action and one spoken
 * sentence. They come from the conversation's summary, or invite a first note when there is none
 * to show.
 */
import { counted } from '@/common/counted';
import { commentWhen, commentWhenSpoken } from '@/community/notes/note-time';
import { conversationSummary } from '@/community/notes/threads';
import { type EventComment } from '@/data/community/event-comment';

export const COMMUNITY_JUMP_ASK = 'Got the inside scoop?';
export const COMMUNITY_JUMP_ACTION = 'Tell the locals ↓';

const localNotes = (count: number) => counted(count, 'local note');

/**
 * An empty time drops the whole second part: 4 and '1h' give '4 local notes · latest 1h', while 1
 * and '' give just '1 local note'.
 */
export const jumpNotesLine = (count: number, when: string) =>
  `${localNotes(count)}${when && ` · latest ${when}`}`;

export const jumpReadAction = (count: number) =>
  count === 1 ? 'Read the note ↓' : 'Read the notes ↓';

export const jumpNotesSpoken = (count: number, when: string) =>
  `${localNotes(count)}${when && `, latest ${when}`}. Jump to Community`;

export function jumpWords(comments: readonly EventComment[], now: Date) {
  const summary = conversationSummary(comments);
  if (!summary) {
    const spoken = `${COMMUNITY_JUMP_ASK} Jump to Community`;
    return { line: COMMUNITY_JUMP_ASK, action: COMMUNITY_JUMP_ACTION, spoken };
  }
  // The latest time is null when no note has a readable date; the empty string then makes both
  // time functions return '', so only the count is told.
  const { count, latestAt } = summary;
  return {
    line: jumpNotesLine(count, commentWhen(latestAt ?? '', now)),
    action: jumpReadAction(count),
    spoken: jumpNotesSpoken(count, commentWhenSpoken(latestAt ?? '', now)),
  };
}
