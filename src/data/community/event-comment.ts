/*
 * Turns backend rows into notes, and cleans and measures a text that is to be posted. `commentOf`
 * gives null for a row without an id and lets other bad fields fall back, so one odd field doesn't
 * cost the note. The checks of votes and numbers take unknown values, because a row promises
 * nothing about its types.
 */
import { asText, nonBlank, type Row } from '@/data/backend/row-fields';
import { isMemberRef, isPhotoPath } from '@/data/members/member-refs';

/** In UTF-16 units, after cleaning. */
export const EVENT_COMMENT_MAX = 500;

export type Vote = 1 | 0 | -1;

/** A local note, or a reply to one. */
export interface EventComment {
  id: string;
  /** Null when it was posted without a name. */
  authorName: string | null;
  body: string;
  isMine: boolean;
  createdAt: string;
  helpful: number | null;
  helpfulMine: boolean;
  parentId: string | null;
  threadId: string | null;
  depth: number;
  /** Null on a note that takes no votes. */
  score: number | null;
  myVote: Vote | null;
  authorRef: string | null;
  authorPhoto: string | null;
}

/**
 * U+200C and U+200D are not in here: they join or part letters and emoji, which would change
 * without them.
 */
const INVISIBLE = /[\u0080-\u009f\u200b\u2028-\u202e\u2060-\u2069\ufeff]/g;

export function cleanEventComment(text: string): string {
  return text.replace(INVISIBLE, '').replace(/\s+/g, ' ').trim();
}

/**
 * Exactly 500 units still pass; 501 are too many.
 */
export function eventCommentProblem(text: string): 'empty' | 'too-long' | null {
  const { length } = cleanEventComment(text);
  if (length === 0) return 'empty';
  return length > EVENT_COMMENT_MAX ? 'too-long' : null;
}

export function isVote(value: unknown): value is Vote {
  return value === 1 || value === 0 || value === -1;
}

const wholeNumber = (value: unknown) => (Number.isInteger(value) ? (value as number) : null);

/**
 * Unlike a score, a count can't be negative: -1 gives null, and so does 1.5.
 */
function countOf(value: unknown): number | null {
  const count = wholeNumber(value);
  return count !== null && count >= 0 ? count : null;
}

/**
 * Without a name, the author's ref and photo are dropped even when the row has them, so that a
 * nameless note doesn't tell who wrote it. A depth that is no count is taken from the parent: 1
 * with one, 0 without.
 */
export function commentOf(row: Row): EventComment | null {
  const id = nonBlank(row.comment_id);
  if (!id) return null;
  const authorName = asText(row.author_name);
  const parentId = asText(row.parent_id);
  const isNamed = authorName !== null;
  return {
    id,
    authorName,
    body: asText(row.body) ?? '',
    isMine: row.is_mine === true,
    createdAt: asText(row.created_at) ?? '',
    helpful: countOf(row.helpful),
    helpfulMine: row.helpful_mine === true,
    parentId,
    threadId: asText(row.thread_id),
    depth: countOf(row.depth) ?? (parentId ? 1 : 0),
    score: wholeNumber(row.score),
    myVote: isVote(row.my_vote) ? row.my_vote : null,
    authorRef: isNamed && isMemberRef(row.author_ref) ? row.author_ref : null,
    authorPhoto: isNamed && isPhotoPath(row.author_photo) ? row.author_photo : null,
  };
}
