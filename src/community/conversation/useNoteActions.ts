import { useRef, useState } from 'react';

import { useTerms } from '@/auth/terms/TermsProvider';
import {
  blockConfirm,
  COMMUNITY_BLOCK_FAILED,
  COMMUNITY_DELETE_FAILED,
  COMMUNITY_VOTE_PROBLEM,
  DELETE_CONFIRM,
} from '@/community/conversation/conversation-words';
import { branchOf, scoreAfter, threadIdOf, whoWrote } from '@/community/notes/threads';
import { type EventConversation } from '@/community/notes/useEventConversation';
import { type EventComment, type Vote } from '@/data/community/event-comment';
import { type ReportReason } from '@/data/community/report-repository';
import { type Confirm } from '@/platform/dialogs/confirm-with-alert';

export interface NoteActionsSetting extends EventConversation {
  signedIn: boolean;
  confirm: Confirm;
  onSignIn?: () => void;
}

/** All that a member does to the notes of one event, and what stands on the page because of it. */
export function useNoteActions({
  thread,
  repository,
  signedIn,
  confirm,
  onSignIn,
}: NoteActionsSetting) {
  const { ensureAccepted, requireAcceptance } = useTerms();
  const own = signedIn ? repository : undefined;
  const [replyingTo, setReplyingTo] = useState<string>();
  const [thankedThread, setThankedThread] = useState<string>();
  const [expanded, setExpanded] = useState<ReadonlySet<string>>(new Set());
  const [voting, setVoting] = useState<ReadonlySet<string>>(new Set());
  const [problem, setProblem] = useState<{ id: string; text: string }>();
  const [hasBlocked, setHasBlocked] = useState(false);
  /** Replies by the note they answer. No state, so that a typed letter draws no note. */
  const unsent = useRef(new Map<string, string>());
  const votesOut = useRef(new Set<string>());

  const expand = (threadId: string) => setExpanded((open) => new Set(open).add(threadId));

  function toggleReply({ id }: EventComment) {
    if (!own) return onSignIn?.();
    setThankedThread(undefined);
    setReplyingTo((now) => (now === id ? undefined : id));
  }

  const clearProblem = (id: string) => setProblem((now) => (now?.id === id ? undefined : now));

  function cancelReply(id: string) {
    unsent.current.delete(id);
    clearProblem(id);
    setReplyingTo(undefined);
  }

  function showReply(added: EventComment) {
    clearProblem(added.parentId!);
    // By now the member may be answering another note.
    setReplyingTo((now) => (now === added.parentId ? undefined : now));
    setThankedThread(threadIdOf(added));
    expand(threadIdOf(added));
    thread.update((comments) => [...comments.filter(({ id }) => id !== added.id), added]);
    thread.reload();
  }

  async function vote({ id, ...note }: EventComment, myVote: Vote) {
    if (!own) return onSignIn?.();
    if (votesOut.current.has(id) || (myVote !== 0 && !ensureAccepted())) return;
    const before = { score: note.score ?? 0, myVote: note.myVote ?? 0 };
    const show = (votes: typeof before) =>
      thread.update((all) => all.map((each) => (each.id === id ? { ...each, ...votes } : each)));

    setProblem(undefined);
    setVoting(new Set(votesOut.current.add(id)));
    show({ score: scoreAfter(before.score, before.myVote, myVote), myVote });
    const result = await own.setVote(id, myVote);
    votesOut.current.delete(id);
    setVoting(new Set(votesOut.current));

    if (result.outcome === 'set') return show({ score: result.score, myVote: result.myVote });
    show(before);
    if (result.outcome === 'terms-required') requireAcceptance();
    else if (result.outcome === 'needs-account') onSignIn?.();
    else setProblem({ id, text: COMMUNITY_VOTE_PROBLEM[result.outcome] });
  }

  async function remove(id: string) {
    if (!own) return;
    clearProblem(id);
    const outcome = await own.deleteMyComment(id);
    if (outcome === 'failed') return setProblem({ id, text: COMMUNITY_DELETE_FAILED });
    thread.update((comments) => {
      const branch = branchOf(comments, id);
      return comments.filter((comment) => !branch.has(comment.id));
    });
  }

  async function block(id: string) {
    const outcome = await own?.blockAuthor(id);
    if (outcome === 'needs-account') return onSignIn?.();
    if (outcome !== 'blocked') return setProblem({ id, text: COMMUNITY_BLOCK_FAILED });
    setHasBlocked(true);
    setReplyingTo(undefined);
    thread.reload();
  }

  return {
    standing: { replyingTo, thankedThread, expanded, voting, problem, hasBlocked },
    actions: {
      expand,
      toggleReply,
      cancelReply,
      readUnsent: (id: string) => unsent.current.get(id) ?? '',
      keepUnsent: (id: string, text: string) => void unsent.current.set(id, text),
      showRefusal: (id: string, text: string) => setProblem({ id, text }),
      showReply,
      vote: (note: EventComment, chosen: Vote) => void vote(note, chosen),
      remove: ({ id }: EventComment) => confirm(DELETE_CONFIRM, () => void remove(id)),
      block: (note: EventComment) =>
        confirm(blockConfirm(whoWrote(note)), () => void block(note.id)),
      report: async ({ id }: EventComment, reason: ReportReason) =>
        (await own?.reportComment(id, reason)) ?? 'failed',
    },
  };
}

export type NoteActions = ReturnType<typeof useNoteActions>['actions'];
