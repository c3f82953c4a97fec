import { useState } from 'react';

import { useKeptTyping, useLateTyping } from '@/auth/useKeptTyping';
import { useIsShown } from '@/common/hooks/useIsShown';
import { useLatestState } from '@/common/hooks/useLatestState';
import { joinTexts } from '@/common/typed-text';
import { cleanVaduvoduComment } from '@/data/vaduvodus/plan-comment';
import { type PlanComment } from '@/data/vaduvodus/plan-records';

/** A post that failed, though it may be among the plan's comments. */
interface LostPost {
  body: string | null;
  /** Of the comments that stood there before it. */
  earlierIds: readonly string[];
  /** How many of the same text had been posted, but did not stand there yet. */
  unread: number;
}

interface Typing {
  text: string;
  lost?: LostPost;
}

const NOTHING: Typing = { text: '' };

/** The comment that is being written for a plan. It belongs to the page, which may take the plan away. */
export function useTypedComment(vaduvoduId: string) {
  const subject = `comment ${vaduvoduId}`;
  const kept = useKeptTyping<Typing>(subject);
  const [begun] = useState(() => kept.read() ?? NOTHING);
  const [typing, setTyping, latest] = useLatestState(begun);
  const isShown = useIsShown();
  /** The comment that is on its way. */
  const [posting, setPosting, sent] = useLatestState('');

  /** What is typed on while a comment is being posted. */
  function unsent(text: string): string {
    return sent() && text.startsWith(sent()) ? text.slice(sent().length).trimStart() : text;
  }

  /** A page that is opened while a comment is being posted must not offer to post it again. */
  function hold(next: Typing) {
    setTyping(next);
    const text = unsent(next.text);
    kept.keep(text === '' ? undefined : { ...next, text });
  }

  useLateTyping<Typing>(subject, (late) => {
    if (late.text === sent()) return hold(latest());
    const both = joinTexts(late.text, unsent(latest().text));
    // What is being posted stays in front and whole, or it could not be taken out.
    hold({ ...late, text: sent() ? `${sent()}\n${both}` : both });
  });

  return {
    text: typing.text,
    /** The plan with its button may have been drawn anew meanwhile. */
    isPosting: posting !== '',
    type: (text: string) => hold(text === '' ? NOTHING : { ...latest(), text }),
    /** It stays in the field until it is `posted`, or comes back. */
    notePosting(text: string) {
      setPosting(text);
      hold(latest());
    },
    posted() {
      const text = unsent(latest().text);
      setPosting('');
      // A page that has closed has handed the rest on.
      if (isShown()) hold({ text });
    },
    /** Of an earlier try to post this very text. */
    lostPost(text: string): LostPost | undefined {
      const { lost } = latest();
      return lost?.body === cleanVaduvoduComment(text) ? lost : undefined;
    },
    giveBack(lost: LostPost) {
      const text = sent();
      setPosting('');
      if (isShown()) return hold({ ...latest(), lost });
      kept.keep({ text: joinTexts(text, kept.read()?.text ?? ''), lost });
    },
  };
}

export type TypedComment = ReturnType<typeof useTypedComment>;

export function isPosted(lost: LostPost, comments: readonly PlanComment[]) {
  const later = comments.filter(
    (comment) =>
      comment.isMine &&
      !lost.earlierIds.includes(comment.id) &&
      cleanVaduvoduComment(comment.body) === lost.body,
  );
  return later.length > lost.unread;
}
