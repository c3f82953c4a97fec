/*
 * Builds event notes and replies for tests from plain defaults.
 */
import { type EventComment } from '@/data/community/event-comment';

/** Another member’s named note, whose body is its id. */
export function sampleNote(id: string, changes: Partial<EventComment> = {}): EventComment {
  return {
    id,
    authorName: 'Roz',
    body: id,
    isMine: false,
    createdAt: '2026-03-11T17:00:00Z',
    helpful: 0,
    helpfulMine: false,
    parentId: null,
    threadId: null,
    depth: 0,
    score: 0,
    myVote: 0,
    authorRef: null,
    authorPhoto: null,
    ...changes,
  };
}

export function sampleReply(id: string, parentId: string, threadId = parentId): EventComment {
  // `sampleReply('b', 'a')` answers the note that opens the thread, so its depth is 1;
  // `sampleReply('c', 'b', 'a')` answers a reply and gets 2.
  return sampleNote(id, { parentId, threadId, depth: parentId === threadId ? 1 : 2 });
}
