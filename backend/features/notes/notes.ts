/*
 * Answers the calls for listing, counting, posting, deleting, reporting and voting on the notes of
 * an event, and for blocking an author. Each function that takes the id of a note goes through
 * findNote, so a note that the caller can't see is answered like one that doesn't exist. New notes
 * and replies both pass through post, which checks the event, the words and repetition before
 * addNote stores anything. Names are given out through authorOf alone, which holds back the author
 * of a nameless note.
 */
import { randomUUID } from 'node:crypto';

import { cleanEventComment, eventCommentProblem, isVote } from '@/data/community/event-comment';

import {
  type Call,
  type Feature,
  forContributors,
  forEveryone,
  forMembers,
  type MemberCall,
  type Table,
} from '../../feature';
import { raised } from '../../refusal';
import { events, findEvent } from '../events';
import { blockMember } from '../friends/friendships';
import { profileOf, shownNameOf } from '../friends/member-rows';
import { notificationRows } from '../notifications';
import { REPORT_REASONS } from '../reports';
import {
  addNote,
  castVote,
  type NoteRow,
  noteRows,
  visibleNotes,
  voteRows,
  votesOn,
} from './note-rows';

/**
 * One report for each member and note. Rows are pushed straight into the table, so
 * report_event_comment looks for an earlier one itself.
 */
const noteReports: Table<{ comment_id: string; member_id: string; reason: string }> = {
  name: 'event_comment_reports',
  columns: {},
  key: ['comment_id', 'member_id'],
};

/**
 * The depth at which a note takes no more replies: one at 24 can still be answered, one at 25
 * can't, so depths run from 0 to 25.
 */
const DEEPEST = 25;
const A_NOTE = { comment_id: 'uuid' } as const;
const WORDS = { body: 'text', show_name: 'boolean' } as const;

const notFound = () => raised(404, 'not-found');

/**
 * Finds a note by its id and then asks whether it is among those that the caller sees on its
 * event. The second test compares objects, not ids, so it needs visibleNotes to return the very
 * rows of the table and not copies of them.
 */
function findNote(call: Call, id: string): NoteRow {
  const note = call.rows(noteRows).find((row) => row.id === id.toLowerCase());
  if (!note || !visibleNotes(call, note.event_id).includes(note)) throw notFound();
  return note;
}

function authorOf(call: Call, note: NoteRow) {
  // For a nameless note the profile isn't even looked up, so name, reference and photo are all
  // null. A named note whose author has no profile looks just the same.
  const profile = note.show_name ? profileOf(call, note.member_id) : undefined;
  return {
    author_name: profile ? shownNameOf(profile) : null,
    author_ref: profile?.member_ref ?? null,
    author_photo: profile?.photo ?? null,
  };
}

/** The newest thread first, and its replies as they came. */
function listNotes(call: Call, eventId: string) {
  const seen = visibleNotes(call, eventId);
  // The reversal works on the filtered copy and leaves `seen` oldest first for the replies. Tops A
  // and B with a reply to A come out as B, A, reply; thread_id and parent_id tell where the reply
  // belongs.
  const tops = seen.filter(({ parent_id }) => !parent_id).reverse();
  return [...tops, ...seen.filter(({ parent_id }) => parent_id)].map((note) => {
    const { id, body, created_at, parent_id, thread_id, depth } = note;
    return {
      comment_id: id,
      body,
      is_mine: note.member_id === call.member?.id,
      created_at,
      parent_id,
      thread_id,
      depth,
      ...authorOf(call, note),
      ...votesOn(call, note),
    };
  });
}

function post(
  call: MemberCall,
  eventId: string,
  words: { body: string; show_name: boolean },
  parent?: NoteRow,
): string {
  const event = findEvent(call, eventId);
  // An event that the caller may not see is answered like a missing one. This comes before the
  // check of the words, so a bad text on a hidden event still gives 404.
  if (!event || !events.sees!(event, call)) throw notFound();
  // Without a parent the depth is undefined and never equals DEEPEST, so a new thread is refused
  // here for its words alone.
  if (eventCommentProblem(words.body) || parent?.depth === DEEPEST) {
    throw raised(400, 'comment-invalid');
  }
  const note = {
    id: randomUUID(),
    event_id: event.id,
    member_id: call.member.id,
    body: cleanEventComment(words.body),
    show_name: words.show_name,
    created_at: call.now().toISOString(),
  };
  // A repeat is the same member saying the same words in the same place. The cleaned body is
  // compared, since that is what the stored notes hold; the same words under another parent are
  // let through. The search must come before addNote, or the note would find itself.
  const isRepeated = visibleNotes(call, event.id).some(
    ({ member_id, parent_id, body }) =>
      member_id === note.member_id && parent_id === (parent?.id ?? null) && body === note.body,
  );
  if (isRepeated) throw raised(409, 'comment-duplicate');
  return addNote(call, note, parent).id;
}

export const notes: Feature = {
  tables: [noteRows, voteRows, noteReports],
  functions: {
    event_comments_of: forEveryone({ event_id: 'uuid' }, ({ event_id }, call) =>
      listNotes(call, event_id.toLowerCase()),
    ),

    event_comment_counts: forEveryone({ event_ids: 'uuids' }, ({ event_ids }, call) =>
      event_ids
        .map((event_id) => ({ event_id, comments: visibleNotes(call, event_id).length }))
        .filter(({ comments }) => comments > 0),
    ),

    add_event_comment: forContributors({ event_id: 'uuid', ...WORDS }, (given, call) =>
      post(call, given.event_id, given),
    ),

    add_event_reply: forContributors({ ...A_NOTE, ...WORDS }, (given, call) => {
      // The event is taken from the parent and not from the caller, so a reply can't end up on
      // another event than the note it answers.
      const parent = findNote(call, given.comment_id);
      return post(call, parent.event_id, given, parent);
    }),

    delete_my_event_comment: forMembers(A_NOTE, ({ comment_id }, call) => {
      const note = findNote(call, comment_id);
      if (note.member_id !== call.member.id) throw notFound();
      // Collects the note and all replies below it, whoever wrote them. Parents come before
      // replies in the table, so one pass does: with B under A and C under B, deleting A gathers
      // A, then B, then C. The null parent_id of a top note is never in the set.
      const gone = new Set<unknown>([note.id]);
      for (const { id, parent_id } of call.rows(noteRows)) if (gone.has(parent_id)) gone.add(id);
      call.remove(noteRows, ({ id }) => gone.has(id));
      // Votes and notifications are matched by comment_id, so those on the replies go along with
      // those on the note itself.
      call.remove(voteRows, (row) => gone.has(row.comment_id));
      call.remove(notificationRows, (row) => gone.has(row.comment_id));
    }),

    report_event_comment: forMembers({ ...A_NOTE, reason: 'text' }, (given, call) => {
      if (!REPORT_REASONS.includes(given.reason)) throw raised(400, 'Say why');
      const { id, member_id: author } = findNote(call, given.comment_id);
      const member_id = call.member.id;
      // Reporting one's own note is answered like reporting a missing one.
      if (author === member_id) throw notFound();
      const rows = call.rows(noteReports);
      // The first report stands: a second one is not stored, even if it gives another reason.
      if (rows.some((row) => row.comment_id === id && row.member_id === member_id)) {
        return 'already-reported';
      }
      rows.push({ comment_id: id, member_id, reason: given.reason });
      return 'reported';
    }),

    set_event_comment_vote: forContributors({ ...A_NOTE, vote: 'number' }, (given, call) => {
      // The value is checked before the note is looked up, so a vote of 5 gives 400 even for an
      // unknown note.
      if (!isVote(given.vote)) throw raised(400, 'A vote is 1, 0 or -1');
      const note = findNote(call, given.comment_id);
      if (note.member_id === call.member.id) throw raised(409, 'own-comment');
      castVote(call, note, call.member.id, given.vote);
      // Read after castVote, so the score already counts the new vote and no longer the one it
      // replaced.
      const { score, my_vote } = votesOn(call, note);
      return [{ score, my_vote }];
    }),

    // Blocking the author of a nameless note would tell who wrote it.
    block_event_comment_author: forMembers(A_NOTE, ({ comment_id }, call) => {
      const note = findNote(call, comment_id);
      const { author_name } = authorOf(call, note);
      // A missing name, a nameless note and the caller's own note all get the same answer as a
      // note that can't be found, so the answer doesn't tell which of them it was.
      if (!author_name || note.member_id === call.member.id) throw notFound();
      blockMember(call, note.member_id, author_name);
      return 'blocked';
    }),
  },
};
