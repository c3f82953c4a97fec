import { useEffect, useMemo, useRef, useState } from 'react';

import {
  type CreateEventCommentsRepository,
  useEventCommentsRepository,
} from '@/cards/community/useEventCommentsRepository';
import { createListeners } from '@/common/listeners';
import { type EventComment } from '@/data/community/event-comment';
import { type EventCommentsRepository } from '@/data/community/event-comments-repository';

export type Comments = readonly EventComment[];

interface Notes {
  status: 'loading' | 'ready' | 'failed';
  comments: Comments;
}

export interface EventThread extends Notes {
  /** Reads again, and leaves the notes as they are meanwhile and when that fails. */
  reload: () => void;
  /** Reads again, and is "loading" meanwhile. */
  retry: () => void;
  /** Changes the notes on the phone. */
  update: (change: (comments: Comments) => Comments) => void;
  /** Tells what each reading brought. */
  readings: ReturnType<typeof createListeners<Comments>>;
}

export interface EventConversation {
  repository: EventCommentsRepository | undefined;
  thread: EventThread;
  /** A change asks for everything again. */
  reloadToken?: unknown;
}

const UNREAD: Notes = { status: 'loading', comments: [] };

/** One event’s notes as one reader sees them: each member has a repository of their own. */
export function useEventThread(
  repository: EventCommentsRepository | undefined,
  eventId: string,
  reloadToken?: unknown,
): EventThread {
  const subject = useMemo(() => ({ repository, eventId }), [repository, eventId]);
  const [held, setHeld] = useState({ subject, ...UNREAD });
  if (held.subject !== subject) setHeld({ subject, ...UNREAD });
  const [attempt, setAttempt] = useState(0);
  const edits = useRef(0);
  const [readings] = useState(() => createListeners<Comments>());

  useEffect(() => {
    let current = true;
    const editsBefore = edits.current;
    subject.repository?.listComments(subject.eventId).then(
      (comments) => {
        if (!current) return;
        // A list that was asked for before an edit may lack it.
        if (edits.current !== editsBefore) return setAttempt((count) => count + 1);
        setHeld({ subject, status: 'ready', comments });
        readings.notify(comments);
      },
      () => {
        if (current)
          setHeld((now) => (now.status === 'ready' ? now : { ...now, status: 'failed' }));
      },
    );
    return () => {
      current = false;
    };
  }, [subject, attempt, reloadToken, readings]);

  const reload = () => setAttempt((count) => count + 1);
  const { status, comments } = held.subject === subject ? held : UNREAD;
  return {
    status,
    comments,
    reload,
    retry: () => {
      setHeld((now) => ({ ...now, status: 'loading' }));
      reload();
    },
    update: (change) => {
      edits.current += 1;
      setHeld((now) =>
        now.subject === subject ? { ...now, comments: change(now.comments) } : now,
      );
    },
    readings,
  };
}

export function useEventConversation(
  eventId: string,
  createRepository?: CreateEventCommentsRepository,
  reloadToken?: unknown,
): EventConversation {
  const repository = useEventCommentsRepository(createRepository);
  return { repository, thread: useEventThread(repository, eventId, reloadToken), reloadToken };
}
