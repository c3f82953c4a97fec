/*
 * Carries out replying, voting, deleting, blocking and reporting, and keeps what the page shows
 * because of them. Votes appear at once and are put back if refused; deletions and blocks change
 * the list only after the repository has answered. A failure is stored with the note's id and,
 * where possible, a test that tells from a later list whether the change was made after all.
 * Callers draw from the standing values and act through the returned actions, where deleting and
 * blocking first pass through a confirmation.
 */
import { useRef, useState } from 'react';

import { useTerms } from '@/auth/terms/terms-context';
import { type FailedChange, failureToSay } from '@/common/failed-change';
import {
  blockConfirm,
  COMMUNITY_BLOCK_FAILED,
  COMMUNITY_DELETE_FAILED,
  COMMUNITY_REPORT_FAILED,
  COMMUNITY_VOTE_PROBLEM,
  DELETE_CONFIRM,
} from '@/community/conversation/conversation-words';
import { EMPTY_DRAFT } from '@/community/notes/note-draft';
import { branchOf, scoreAfter, threadIdOf, whoWrote } from '@/community/notes/threads';
import { type Comments, type EventConversation } from '@/community/notes/useEventConversation';
import { useNoteDrafts } from '@/community/notes/useNoteDrafts';
import { useTellOfNotes } from '@/community/notes/useTellOfNotes';
import { type EventComment, type Vote } from '@/data/community/event-comment';
import { type ReportReason } from '@/data/community/report-repository';
import { type Confirm } from '@/platform/dialogs/confirm-with-alert';

export interface NoteActionsSetting extends EventConversation {
  eventId: string;
  signedIn: boolean;
  confirm: Confirm;
  /**
   * When absent, a signed-out member's press on reply or vote simply does nothing.
   */
  onSignIn?: () => void;
}

/**
 * The isMadeIn test for deleting and blocking: if the note is absent from a list, the change
 * counts as made.
 */
const without = (id: string) => (notes: Comments) => !notes.some((note) => note.id === id);

/** All that a member does to the notes of one event, and what stands on the page because of it. */
export function useNoteActions({
  eventId,
  thread,
  repository,
  signedIn,
  confirm,
  onSignIn,
}: NoteActionsSetting) {
  const { ensureAccepted, requireAcceptance } = useTerms();
  // Undefined when signed out, so each change below is guarded by this one value.
  const own = signedIn ? repository : undefined;
  const [replyingTo, setReplyingTo] = useState<string>();
  const [thankedThread, setThankedThread] = useState<string>();
  const [expanded, setExpanded] = useState<ReadonlySet<string>>(new Set());
  const [voting, setVoting] = useState<ReadonlySet<string>>(new Set());
  // One problem for the whole conversation: a new failure replaces the last, whichever note it was
  // on.
  const [problem, setProblem] = useState<{ id: string } & FailedChange<Comments>>();
  const [hasBlocked, setHasBlocked] = useState(false);
  const drafts = useNoteDrafts(`replies ${eventId}`, thread.reload);
  const tellOfNotes = useTellOfNotes(repository, eventId);
  // Kept in a ref because state is not updated until the next render. Two quick presses would both
  // find the voting set without the id and send two votes.
  const votesOut = useRef(new Set<string>());

  // A new set each time, as React would not redraw for the same set with one more entry.
  const expand = (threadId: string) => setExpanded((open) => new Set(open).add(threadId));

  // Closes the composer if it is open under this note, otherwise moves it here. Drafts are left
  // alone, unlike in cancelReply.
  function toggleReply({ id }: EventComment) {
    if (!own) return onSignIn?.();
    setThankedThread(undefined);
    setReplyingTo((now) => (now === id ? undefined : id));
  }

  // Leaves a problem that belongs to another note standing.
  const clearProblem = (id: string) => setProblem((now) => (now?.id === id ? undefined : now));

  function fail(id: string, failed: FailedChange<Comments>) {
    setProblem({ id, ...failed });
    tellOfNotes(failed);
  }

  function takeOut(isGone: (note: EventComment) => boolean) {
    // The reply that had arrived after all may be among them.
    setProblem((now) => (failureToSay(now, thread.comments) === null ? undefined : now));
    thread.update((comments) => {
      // Branches are worked out on the full list before anything is removed, so the replies below
      // a note leave with it instead of losing their parent.
      const gone = comments.filter(isGone).map(({ id }) => branchOf(comments, id));
      return comments.filter(({ id }) => !gone.some((branch) => branch.has(id)));
    });
  }

  // Storing an empty draft discards the text, so the composer does not bring it back next time.
  function cancelReply(id: string) {
    drafts.keep(id, EMPTY_DRAFT);
    clearProblem(id);
    setReplyingTo(undefined);
  }

  // Takes a reply only: the parent id is taken for granted.
  function showReply(added: EventComment) {
    clearProblem(added.parentId!);
    // By now the member may be answering another note.
    setReplyingTo((now) => (now === added.parentId ? undefined : now));
    setThankedThread(threadIdOf(added));
    // In a closed thread the new reply could fall behind the few that are shown.
    expand(threadIdOf(added));
    // A reload may have brought the reply already. Removing that copy first keeps it from standing
    // twice, and the reload that follows fetches the list anew.
    thread.update((comments) => [...comments.filter(({ id }) => id !== added.id), added]);
    thread.reload();
  }

  async function vote({ id, ...note }: EventComment, myVote: Vote) {
    if (!own) return onSignIn?.();
    // Taking a vote back needs no accepted terms. The check for a vote under way comes first, so a
    // repeated press does not ask about the terms.
    if (votesOut.current.has(id) || (myVote !== 0 && !ensureAccepted())) return;
    // What a refusal puts back. Missing values become 0, which the controls treat as no vote.
    const before = { score: note.score ?? 0, myVote: note.myVote ?? 0 };
    // Writes only the two vote fields into the list as it is at that moment, so other changes made
    // during the wait survive.
    const show = (votes: typeof before) =>
      thread.update((all) => all.map((each) => (each.id === id ? { ...each, ...votes } : each)));

    setProblem(undefined);
    // The ref is updated first and then copied, so the state gets a new set that redraws the busy
    // arrows.
    setVoting(new Set(votesOut.current.add(id)));
    show({ score: scoreAfter(before.score, before.myVote, myVote), myVote });
    const result = await own.setVote(id, myVote);
    // Freed before the outcome is looked at, so the arrows work again whichever branch returns
    // below.
    votesOut.current.delete(id);
    setVoting(new Set(votesOut.current));

    // The repository's figures replace the estimate, as others may have voted meanwhile.
    if (result.outcome === 'set') return show({ score: result.score, myVote: result.myVote });
    show(before);
    if (result.outcome === 'terms-required') return requireAcceptance();
    // The app itself says that the sign-in has ended.
    if (result.outcome === 'needs-account') return;
    // Compares the member's own vote, not the score, which other members can move. Null counts as
    // 0, so a vote taken back is recognized too.
    const isMadeIn = (notes: Comments) =>
      notes.some((each) => each.id === id && (each.myVote ?? 0) === myVote);
    setProblem({ id, says: COMMUNITY_VOTE_PROBLEM[result.outcome], isMadeIn });
    // Only this outcome leaves open whether the vote went through, so a new list is fetched for
    // the test above.
    if (result.outcome === 'failed') thread.reload();
  }

  async function remove(id: string) {
    if (!own) return;
    clearProblem(id);
    // Every outcome but "failed" takes the note out, along with the replies below it.
    if ((await own.deleteMyComment(id)) !== 'failed') return takeOut((note) => note.id === id);
    fail(id, { says: COMMUNITY_DELETE_FAILED, isMadeIn: without(id) });
    thread.reload();
  }

  // On success the author's other notes go as well, matched by reference. The null test matters
  // there: without it, blocking someone with no reference would remove every note that lacks one.
  // The list is reloaded after success and failure alike.
  async function block({ id, authorRef }: EventComment) {
    const outcome = await own?.blockAuthor(id);
    if (outcome === 'needs-account') return;
    if (outcome === 'blocked') {
      setHasBlocked(true);
      setReplyingTo(undefined);
      // The reading may fail.
      takeOut((note) => note.id === id || (authorRef !== null && note.authorRef === authorRef));
    } else fail(id, { says: COMMUNITY_BLOCK_FAILED, isMadeIn: without(id) });
    thread.reload();
  }

  // Sends at most twice. The result goes back to the caller, and a failure is told through
  // tellOfNotes instead of being stored as the note's problem.
  async function report({ id }: EventComment, reason: ReportReason) {
    const send = async () => own?.reportComment(id, reason);
    let outcome = await send();
    // Its answer may have been lost. A report that is there already counts as taken.
    if (outcome === 'failed') outcome = await send();
    const isTaken = outcome === 'reported' || outcome === 'already-reported';
    if (!isTaken) tellOfNotes({ says: COMMUNITY_REPORT_FAILED });
    return isTaken;
  }

  return {
    standing: { replyingTo, thankedThread, expanded, voting, problem, hasBlocked },
    drafts,
    actions: {
      expand,
      toggleReply,
      cancelReply,
      showRefusal: fail,
      showReply,
      vote: (note: EventComment, chosen: Vote) => void vote(note, chosen),
      remove: ({ id }: EventComment) => confirm(DELETE_CONFIRM, () => void remove(id)),
      block: (note: EventComment) => confirm(blockConfirm(whoWrote(note)), () => void block(note)),
      /** Whether it was taken. */
      report,
    },
  };
}

/**
 * Derived from the returned object, so an action added there reaches the rows' props without a
 * second declaration.
 */
export type NoteActions = ReturnType<typeof useNoteActions>['actions'];
