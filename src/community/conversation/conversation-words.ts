/*
 * Holds the words of the conversation: fixed sentences, texts looked up by outcome or reason,
 * dialog texts, and small functions that build labels around a name, a count or a quote. Labels
 * for screen readers are built from the same pieces as the visible text, so the two stay in step.
 */
import { COMMUNITY_REPORT_FAILED_NOTE } from '@/cards/community/community-words';
import { counted } from '@/common/counted';
import { CONTRIBUTION_RESTRICTED } from '@/community/failure-words';
import { NOTE_GONE, replyingToLabel } from '@/community/notes/notes-words';
import { type VoteFailure } from '@/data/community/event-comments-repository';
import { type ReportReason } from '@/data/community/report-repository';
import { type ConfirmCopy } from '@/platform/dialogs/dialogs';

/**
 * Shown in place of the list, when loading failed and there are no notes to keep on the page.
 */
export const COMMUNITY_LOAD_FAILED = 'Couldn’t load local notes.';
export const COMMUNITY_RETRY = 'Try again';
export const COMMUNITY_EMPTY = 'Be the first to add a local note.';
export const COMMUNITY_REPLY_PLACEHOLDER = 'Write a reply';
export const COMMUNITY_REPLY_THANKS = 'Thanks - your reply is up.';
export const COMMUNITY_BLOCKED = 'Blocked. You won’t see each other’s notes.';
export const COMMUNITY_BLOCK_FAILED = 'Couldn’t block right now. Try again.';
export const COMMUNITY_DELETE_FAILED = 'Couldn’t delete right now. Try again.';
export const COMMUNITY_REPLY = 'Reply';
export const COMMUNITY_DELETE = 'Delete';
export const COMMUNITY_REPORT = 'Report';
export const COMMUNITY_BLOCK = 'Block';
export const COMMUNITY_REPORT_ASK = 'What’s wrong with this note?';
export const COMMUNITY_REPORTED = 'Thanks — Saltmere will take a look.';
export const COMMUNITY_REPORT_FAILED = 'Couldn’t send that report. Try again later.';
export const REPLY_QUOTE_HINT = 'Shows the note it answers';

/**
 * The two excluded outcomes are handled in the vote action before it looks here. The Record type
 * asks for a sentence for each of the others, so an outcome added to VoteFailure without one does
 * not compile.
 */
export const COMMUNITY_VOTE_PROBLEM: Readonly<
  Record<Exclude<VoteFailure, 'terms-required' | 'needs-account'>, string>
> = {
  'not-open': 'Voting opens here soon.',
  own: 'That’s your own note.',
  restricted: CONTRIBUTION_RESTRICTED,
  'rate-limited': 'That’s the most votes for today. Try again tomorrow.',
  'not-found': NOTE_GONE,
  failed: COMMUNITY_REPORT_FAILED_NOTE,
};

/**
 * Typed by reason in the same way: a new report reason needs its label here.
 */
export const REPORT_REASON_LABELS: Readonly<Record<ReportReason, string>> = {
  inappropriate: 'Inappropriate',
  misleading: 'Misleading',
  privacy: 'Privacy',
  'child-safety': 'Child safety',
  other: 'Something else',
};

/**
 * The confirming button reuses the word of the action that opened the dialog.
 */
export const DELETE_CONFIRM: ConfirmCopy = {
  title: 'Delete your note?',
  message: 'It disappears from this event for everyone.',
  confirmLabel: COMMUNITY_DELETE,
};

/**
 * A function, unlike the delete text, because the title names the author of the note.
 */
export const blockConfirm = (name: string): ConfirmCopy => ({
  title: `Block ${name}?`,
  message:
    'You won’t see each other’s notes or profiles, and if you’re friends, that ends. They aren’t told.',
  confirmLabel: COMMUNITY_BLOCK,
});

/**
 * The count is of the replies still hidden, not of all in the thread.
 */
export const moreRepliesLabel = (count: number) =>
  `Show ${counted(count, 'more reply', 'more replies')}`;
/**
 * Spoken when a reply's parent is brought into view, since the highlight alone says nothing to a
 * screen reader.
 */
export const parentNoteAnnouncement = (who: string, body: string) => `${who}: ${body}`;
export const replyActionLabel = (who: string) => `Reply to ${who}`;
/**
 * Null stands for the member's own note, which is addressed as "your note" instead of by name.
 */
export const moreActionsLabel = (name: string | null) =>
  name === null ? 'More for your note' : `More for ${name}’s note`;
export const openProfileLabel = (who: string) => `${who}, open their profile`;
export const quotedLine = (quote: string) => `“${quote}”`;
/**
 * Joins what the name line and the quote line show, because the button's label is given as one
 * text.
 */
export const replyQuoteLabel = (who: string, quote: string) =>
  `${replyingToLabel(who)}: ${quotedLine(quote)}`;
/**
 * Names what a press will do, not the present state: a selected arrow takes the vote back.
 */
export const voteUpLabel = (selected: boolean) => (selected ? 'Remove your up vote' : 'Vote up');
export const voteDownLabel = (selected: boolean) =>
  selected ? 'Remove your down vote' : 'Vote down';
/**
 * A number read aloud between two buttons would not say what it counts.
 */
export const scoreLabel = (score: number) => `Score ${score}`;
