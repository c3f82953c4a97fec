import { useState } from 'react';

import { useTerms } from '@/auth/terms/TermsProvider';
import { useKeptTyping, useLateTyping } from '@/auth/useKeptTyping';
import { useTellOnceClosed } from '@/auth/useTellOnceClosed';
import { useIsShown } from '@/common/hooks/useIsShown';
import { useKeyedLoad } from '@/common/hooks/useKeyedLoad';
import { useLatestState } from '@/common/hooks/useLatestState';
import { useOneAtATime } from '@/common/hooks/useOneAtATime';
import { COMMUNITY_PROBLEM } from '@/community/notes/notes-words';
import { threadIdOf } from '@/community/notes/threads';
import {
  cleanEventComment,
  type EventComment,
  eventCommentProblem,
} from '@/data/community/event-comment';
import { type EventCommentsRepository } from '@/data/community/event-comments-repository';
import { useNow } from '@/shell/now';

export interface ComposerSubject {
  eventId: string;
  repository: EventCommentsRepository;
  /** The member may have changed their name elsewhere: a change reads it again. */
  reloadToken?: unknown;
  /** The note that is answered. */
  replyTo?: EventComment;
  /** Gets a stand-in for the stored note, which the next reading brings. */
  onAdded: (comment: EventComment) => void;
  /** Holds what is typed and not sent, for when the composer is opened again. */
  unsent?: { read: () => string; keep: (text: string) => void };
  /** The post was refused when the composer had already been closed. */
  onLateRefusal?: (problem: string) => void;
}

type Written = Pick<EventComment, 'id' | 'authorName' | 'body' | 'createdAt'>;

function ownNote(written: Written, parent: EventComment | undefined): EventComment {
  const unvoted = parent && parent.score !== null ? 0 : null;
  return {
    ...written,
    isMine: true,
    helpful: parent ? 0 : null,
    helpfulMine: false,
    parentId: parent?.id ?? null,
    threadId: parent ? threadIdOf(parent) : null,
    depth: parent ? parent.depth + 1 : 0,
    score: unvoted,
    myVote: unvoted,
    authorRef: null,
    authorPhoto: null,
  };
}

/** A note being written. Its text stays until the backend has taken it. */
export function useComposer(subject: ComposerSubject) {
  const { eventId, repository, reloadToken, replyTo, onAdded, unsent, onLateRefusal } = subject;
  const { ensureAccepted, requireAcceptance } = useTerms();
  const now = useNow();
  const posting = useOneAtATime();
  const note = `note ${replyTo?.id ?? eventId}`;
  const kept = useKeptTyping<string>(note);
  const [begun] = useState(() => unsent?.read() || kept.read() || '');
  const [text, setText, textNow] = useLatestState(begun);
  useLateTyping<string>(note, (late) => textNow() === '' && setText(late));
  const [showName, setShowName] = useState(false);
  const [busy, setBusy] = useState(false);
  const [problem, setProblem] = useState<string | null>(null);
  const [thanks, setThanks] = useState(false);
  const name = useKeyedLoad({
    owner: repository,
    key: 'name',
    refresh: reloadToken,
    // Null may mean that it could not be read: then the one read before stays.
    read: async () => (await repository.myDisplayName()) ?? Promise.reject(),
  });
  const displayName = name.value ?? null;
  const check = eventCommentProblem(text);

  const isShown = useIsShown();
  const tellOnceClosed = useTellOnceClosed();

  function keep(typed: string) {
    unsent?.keep(typed);
    kept.keep(typed || undefined);
  }

  async function send(body: string, authorName: string | null) {
    // The name on the line may have changed since, on Account.
    const mayDiffer = authorName !== null && (name.loading || name.failed);
    const latest = mayDiffer ? await repository.myDisplayName() : authorName;
    if (latest !== authorName) {
      if (latest === null) setShowName(false);
      name.reload();
      return { outcome: 'failed' } as const;
    }
    return replyTo
      ? repository.addReply(replyTo.id, body, authorName !== null)
      : repository.addComment(eventId, body, authorName !== null);
  }

  async function post() {
    if (check === 'empty') return;
    setThanks(false);
    if (check === 'too-long') return setProblem(COMMUNITY_PROBLEM[check]);
    if (!ensureAccepted()) return;
    const body = cleanEventComment(text);
    const authorName = showName ? displayName : null;
    setBusy(true);
    setProblem(null);
    // A composer that is opened meanwhile must not offer to post it again.
    unsent?.keep('');
    const result = await send(body, authorName).catch(() => ({ outcome: 'failed' }) as const);
    setBusy(false);
    if (result.outcome !== 'added') {
      const { outcome } = result;
      const refusal = COMMUNITY_PROBLEM[outcome === 'terms-required' ? 'failed' : outcome];
      keep(textNow());
      tellOnceClosed(refusal);
      if (!isShown()) return onLateRefusal?.(refusal);
      return outcome === 'terms-required' ? requireAcceptance() : setProblem(refusal);
    }
    // What was typed on meanwhile has not been sent.
    const typed = textNow();
    setText(typed.startsWith(text) ? typed.slice(text.length).trimStart() : typed);
    if (typed !== text) keep(textNow());
    else kept.keep(undefined);
    setThanks(!replyTo);
    onAdded(ownNote({ id: result.id, authorName, body, createdAt: now.toISOString() }, replyTo));
  }

  return {
    text,
    type: (typed: string) => {
      setText(typed);
      keep(typed);
      setThanks(false);
    },
    isEmpty: check === 'empty',
    displayName,
    showName,
    setShowName,
    busy,
    problem,
    thanks,
    post: () => posting.run(post),
  };
}
