import { useEffect, useEffectEvent, useState } from 'react';

import { useTerms } from '@/auth/terms/terms-context';
import { type FailedChange } from '@/common/failed-change';
import { useIsShown } from '@/common/hooks/useIsShown';
import { useKeyedLoad } from '@/common/hooks/useKeyedLoad';
import { useLatestState } from '@/common/hooks/useLatestState';
import { useOneAtATime } from '@/common/hooks/useOneAtATime';
import {
  EMPTY_DRAFT,
  joinDrafts,
  type NoteDraft,
  ownNoteAmong,
  withoutArrived,
} from '@/community/notes/note-draft';
import { COMMUNITY_PROBLEM, NOTE_GONE } from '@/community/notes/notes-words';
import { threadIdOf } from '@/community/notes/threads';
import { type Comments, type EventThread } from '@/community/notes/useEventConversation';
import { type NoteDrafts } from '@/community/notes/useNoteDrafts';
import {
  cleanEventComment,
  type EventComment,
  eventCommentProblem,
} from '@/data/community/event-comment';
import {
  type AddCommentFailure,
  type EventCommentsRepository,
} from '@/data/community/event-comments-repository';
import { useNow } from '@/shell/now';

export interface ComposerSubject {
  eventId: string;
  repository: EventCommentsRepository;
  /** Shows whether a note has arrived whose answer was lost. */
  thread: EventThread;
  /** The member may have changed their name elsewhere: a change reads it again. */
  reloadToken?: unknown;
  /** The note that is answered. */
  replyTo?: EventComment;
  /** Gets a stand-in for the stored note, which the next reading brings. */
  onAdded: (comment: EventComment) => void;
  drafts: NoteDrafts;
  /** The post was refused when the composer had already been closed. */
  onLateRefusal: (failed: FailedChange<Comments>) => void;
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

function refusalOf(outcome: AddCommentFailure, isReply: boolean): string {
  if (outcome === 'unavailable' && isReply) return NOTE_GONE;
  return COMMUNITY_PROBLEM[outcome === 'terms-required' ? 'failed' : outcome];
}

/** A note being written. Its text stays until the backend has taken it. */
export function useComposer(subject: ComposerSubject) {
  const { eventId, repository, thread, reloadToken, replyTo, onAdded, drafts } = subject;
  const { ensureAccepted, requireAcceptance } = useTerms();
  const now = useNow();
  const posting = useOneAtATime();
  const place = replyTo?.id ?? eventId;
  const parentId = replyTo?.id ?? null;
  const [begun] = useState(() => {
    const draft = drafts.read(place);
    const arrived = ownNoteAmong(thread.comments, parentId, draft.tried);
    return arrived ? withoutArrived(draft, arrived.body) : draft;
  });
  const [draft, setDraft, draftNow] = useLatestState(begun);
  const { text } = draft;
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

  function hold(next: NoteDraft) {
    setDraft(next);
    drafts.keep(place, next);
  }

  const { returned, postedElsewhere } = drafts;
  const takeBack = useEffectEvent((id: string) => {
    // A note that is being posted stands in the field alone.
    if (id === place) setDraft(joinDrafts(drafts.read(place), draftNow()));
  });
  useEffect(() => returned.subscribe((id) => takeBack(id)), [returned]);
  const takeOut = useEffectEvent((id: string) => id === place && setDraft(EMPTY_DRAFT));
  useEffect(() => postedElsewhere.subscribe((id) => void takeOut(id)), [postedElsewhere]);

  const lookForLostNote = useEffectEvent((comments: Comments) => {
    const arrived = ownNoteAmong(comments, parentId, draftNow().tried);
    if (!arrived || posting.isRunning()) return;
    hold(withoutArrived(draftNow(), arrived.body));
    setProblem(null);
    if (draftNow().text !== '') return;
    setThanks(!replyTo);
    onAdded(arrived);
  });
  const { readings } = thread;
  useEffect(() => readings.subscribe((comments) => lookForLostNote(comments)), [readings]);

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
    drafts.keep(place, EMPTY_DRAFT);
    const result = await send(body, authorName).catch(() => ({ outcome: 'failed' }) as const);
    setBusy(false);
    if (result.outcome !== 'added') return refuse(result.outcome, body);
    drafts.notePosting(place, body);

    // What was typed on meanwhile has not been sent.
    const typed = draftNow();
    const left = withoutArrived(typed, body);
    const wentOn = typed.text !== text && typed.text.startsWith(text);
    setDraft(wentOn ? { ...left, text: typed.text.slice(text.length).trimStart() } : left);
    if (typed.text !== text) drafts.keep(place, draftNow());
    // The page may have been opened again before the note was there: then it reads once more.
    if (!isShown()) drafts.giveBack(place, EMPTY_DRAFT);
    setThanks(!replyTo);
    onAdded(ownNote({ id: result.id, authorName, body, createdAt: now.toISOString() }, replyTo));
  }

  function refuse(outcome: AddCommentFailure, body: string) {
    const says = refusalOf(outcome, replyTo !== undefined);
    const { tried, ...typed } = draftNow();
    const lost = outcome === 'failed' ? [...tried, body] : tried;
    drafts.giveBack(place, { ...typed, tried: lost });
    // It may be there all the same, or have been since before this list was read.
    if (outcome === 'failed' || outcome === 'duplicate') thread.reload();
    if (!isShown()) {
      const isMadeIn = (notes: Comments) => ownNoteAmong(notes, parentId, lost) !== undefined;
      return subject.onLateRefusal({ says, isMadeIn });
    }
    return outcome === 'terms-required' ? requireAcceptance() : setProblem(says);
  }

  return {
    text,
    type: (typed: string) => {
      hold({ ...draftNow(), text: typed });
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
