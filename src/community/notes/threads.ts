/*
 * Turns the flat list of notes into threads and answers questions about single notes: who wrote
 * them, what they reply to, whether they take replies. A reply is placed by its thread's id and
 * not by walking up its parents, so it keeps its place when a parent in between is gone. The
 * summary counts what the threads hold, so its number agrees with them.
 */
import { isUuid } from '@/common/uuid';
import { quoteOf } from '@/community/notes/quote';
import { type EventComment } from '@/data/community/event-comment';

export const COMMUNITY_YOU = 'You';
export const COMMUNITY_NAMELESS = 'A Saltmere member';
export const COMMUNITY_YOU_INLINE = 'you';
export const COMMUNITY_NAMELESS_INLINE = 'a Saltmere member';

const DEEPEST_REPLY = 25;

export interface CommentThread {
  top: EventComment;
  /** Of every depth, in the list’s order. */
  replies: EventComment[];
}

export interface ReplyContext {
  parent: EventComment;
  who: string;
  quote: string | null;
}

/**
 * Without a thread id the parent is taken for the top, which is right for a direct reply; a top
 * note is its own thread.
 */
export function threadIdOf({ threadId, parentId, id }: EventComment): string {
  return threadId ?? parentId ?? id;
}

/** Leaves out replies to a note that is not here. */
export function threadsOf(comments: readonly EventComment[]): CommentThread[] {
  const threads = new Map<string, CommentThread>();
  // Tops go in first, in a pass of their own, because a reply may come before its top in the list.
  for (const top of comments) if (!top.parentId) threads.set(top.id, { top, replies: [] });
  for (const reply of comments) {
    if (reply.parentId) threads.get(threadIdOf(reply))?.replies.push(reply);
  }
  return [...threads.values()];
}

/** The ids of a note and of all below it. */
export function branchOf(comments: readonly EventComment[], id: string): Set<string> {
  // Children by parent id, with top notes under null. Building it once saves a search of the whole
  // list for each note in the branch.
  const below = new Map<string | null, string[]>();
  for (const comment of comments) {
    if (!below.has(comment.parentId)) below.set(comment.parentId, []);
    below.get(comment.parentId)!.push(comment.id);
  }
  const branch = new Set([id]);
  // A set’s iteration takes in what is added meanwhile, and each id once.
  for (const parent of branch) below.get(parent)?.forEach((child) => branch.add(child));
  return branch;
}

/**
 * The member's own note says 'You' even when it was posted with a name.
 */
export function whoWrote({ isMine, authorName }: EventComment): string {
  return isMine ? COMMUNITY_YOU : (authorName ?? COMMUNITY_NAMELESS);
}

export function whoWroteInline({ isMine, authorName }: EventComment): string {
  return isMine ? COMMUNITY_YOU_INLINE : (authorName ?? COMMUNITY_NAMELESS_INLINE);
}

/**
 * The old vote is taken out before the new one counts: a score of 3 that held a vote of 1 becomes
 * 1 with a vote of -1.
 */
export function scoreAfter(score: number, oldVote: number, newVote: number): number {
  return score - oldVote + newVote;
}

/** Only a reply to a reply has one: the others stand right under what they answer. */
export function replyContextOf(
  byId: ReadonlyMap<string, EventComment>,
  { parentId }: EventComment,
): ReplyContext | null {
  const parent = parentId ? byId.get(parentId) : undefined;
  // Also null when the parent isn't in the map.
  if (!parent?.parentId) return null;
  return { parent, who: whoWroteInline(parent), quote: quoteOf(parent.body) };
}

/**
 * A note without a score can still take replies if it is a top note with a helpful count. Depth
 * limits both kinds: 24 may be answered, 25 may not.
 */
export function takesReplies({ parentId, helpful, score, depth }: EventComment): boolean {
  return (score !== null || (!parentId && helpful !== null)) && depth < DEEPEST_REPLY;
}

export function canBlockAuthor({ isMine, authorName, score }: EventComment): boolean {
  return !isMine && authorName !== null && score !== null;
}

export function conversationSummary(
  comments: readonly EventComment[],
): { count: number; latestAt: string | null } | null {
  // Replies whose thread has no top here are left out, so they are not counted either.
  const shown = threadsOf(comments).flatMap(({ top, replies }) => [top, ...replies]);
  if (shown.length === 0) return null;
  let latest = { at: -Infinity, text: null as string | null };
  for (const { createdAt } of shown) {
    const at = Date.parse(createdAt);
    // An unreadable date parses to NaN, which is never greater: that note is counted but can't be
    // the latest. On equal times the first one stays.
    if (at > latest.at) latest = { at, text: createdAt };
  }
  return { count: shown.length, latestAt: latest.text };
}

/** The note that a route’s parameter names. */
export function focusedCommentParam(value: string | string[] | undefined): string | null {
  // A list of one is unpacked; a longer or empty one stays a list and fails the string test below,
  // giving null.
  const text = Array.isArray(value) && value.length === 1 ? value[0] : value;
  return typeof text === 'string' && isUuid(text) ? text.toLowerCase() : null;
}
