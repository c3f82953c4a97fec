/*
 * Keeps the notes on events in one flat table, where a reply points at its parent, and the votes
 * on them in another. The readers take a call and answer for whoever makes it: a note counts only
 * if visibleNotes lets it through, and votesOn sums up its votes. The writers, addNote and
 * castVote, change the rows first and then tell the author of the parent or of the note through
 * notify. Rows are appended and stay in that order, which visibleNotes relies on to find parents
 * before replies.
 */
import { type Call, type State, type Table } from '../../feature';
import { areBlocked } from '../friends/member-rows';
import { notify } from '../notifications';

export interface NoteRow {
  id: string;
  event_id: string;
  member_id: string;
  body: string;
  show_name: boolean;
  created_at: string;
  parent_id: string | null;
  thread_id: string;
  depth: number;
}

export interface VoteRow {
  comment_id: string;
  member_id: string;
  vote: number;
}

export const noteRows: Table<NoteRow> = {
  name: 'event_comments',
  columns: { id: 'uuid', event_id: 'uuid', member_id: 'uuid', body: 'text', parent_id: 'uuid' },
  key: ['id'],
};

export const voteRows: Table<VoteRow> = {
  name: 'event_comment_votes',
  columns: {},
  key: ['comment_id', 'member_id'],
};

/** Nobody sees across a block, nor the replies under what they don’t see. Oldest first. */
export function visibleNotes(call: Call, eventId: string): NoteRow[] {
  const seen = new Map<string, NoteRow>();
  // One pass is enough because a parent was pushed before its replies. A reply whose parent was
  // left out is left out too, and so in turn is all that hangs below it.
  for (const note of call.rows(noteRows)) {
    if (note.event_id !== eventId || (note.parent_id && !seen.has(note.parent_id))) continue;
    if (!call.member || !areBlocked(call, call.member.id, note.member_id)) seen.set(note.id, note);
  }
  return [...seen.values()];
}

export function addNote(
  state: State,
  given: Omit<NoteRow, 'parent_id' | 'thread_id' | 'depth'>,
  parent?: NoteRow,
): NoteRow {
  // A note without a parent opens a thread under its own id at depth 0. A reply to a note at depth
  // 2 takes over that note's thread_id and gets depth 3.
  const note = {
    ...given,
    parent_id: parent?.id ?? null,
    thread_id: parent?.thread_id ?? given.id,
    depth: parent ? parent.depth + 1 : 0,
  };
  state.rows(noteRows).push(note);
  if (parent) {
    notify(
      state,
      { to: parent.member_id, from: note.member_id, what: note.id, at: new Date(note.created_at) },
      { kind: 'comment-reply', event_id: note.event_id, comment_id: parent.id },
    );
  }
  return note;
}

export function castVote(state: State, note: NoteRow, member_id: string, vote: number, at?: Date) {
  // The old vote goes first, so a member has at most one row for a note. A vote of 0 therefore
  // just withdraws it.
  state.remove(voteRows, (row) => row.comment_id === note.id && row.member_id === member_id);
  if (vote !== 0) state.rows(voteRows).push({ comment_id: note.id, member_id, vote });
  // Only a vote of 1 is told to the author; a withdrawn or negative vote changes the score
  // silently.
  if (vote !== 1) return;
  notify(
    state,
    { to: note.member_id, from: member_id, at },
    { kind: 'comment-helpful', event_id: note.event_id, comment_id: note.id },
  );
}

export function votesOn(call: Call, note: NoteRow) {
  const votes = call.rows(voteRows).filter(({ comment_id }) => comment_id === note.id);
  // A caller who is no member matches no row and gets 0. Votes of 1, 1 and -1 make a score of 1
  // with helpful at 2.
  const my_vote = votes.find(({ member_id }) => member_id === call.member?.id)?.vote ?? 0;
  return {
    score: votes.reduce((sum, { vote }) => sum + vote, 0),
    my_vote,
    helpful: votes.filter(({ vote }) => vote === 1).length,
    helpful_mine: my_vote === 1,
  };
}
