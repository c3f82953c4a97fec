import { useState } from 'react';

import { useKeptTyping, useLateTyping } from '@/auth/useKeptTyping';
import { useLatestState } from '@/common/hooks/useLatestState';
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
  useLateTyping<Typing>(subject, (late) => latest().text === '' && setTyping(late));

  function hold(next: Typing) {
    setTyping(next);
    kept.keep(next.text === '' ? undefined : next);
  }

  return {
    text: typing.text,
    type: (text: string) => hold(text === '' ? NOTHING : { ...latest(), text }),
    /** What was typed on while the comment was under way stays. */
    takeOut(posted: string) {
      const { text } = latest();
      hold({ text: text.startsWith(posted) ? text.slice(posted.length).trimStart() : text });
    },
    /** Of an earlier try to post this very text. */
    lostPost(text: string): LostPost | undefined {
      const { lost } = latest();
      return lost?.body === cleanVaduvoduComment(text) ? lost : undefined;
    },
    holdLost: (lost: LostPost) => hold({ ...latest(), lost }),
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
