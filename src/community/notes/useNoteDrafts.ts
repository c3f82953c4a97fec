import { useEffect, useEffectEvent, useRef, useState } from 'react';

import { useKeptTyping, useLateTyping } from '@/auth/useKeptTyping';
import { useIsShown } from '@/common/hooks/useIsShown';
import { createListeners } from '@/common/listeners';
import { EMPTY_DRAFT, joinDrafts, type NoteDraft } from '@/community/notes/note-draft';
import { cleanEventComment } from '@/data/community/event-comment';

type Drafts = Readonly<Record<string, NoteDraft>>;

interface Posting {
  subject: string;
  id: string;
  body: string;
  from: object;
}

/** What is posted from a page, told to its copies: they may hold the same words, or their beginning. */
const postings = createListeners<Posting>();

export interface NoteDrafts {
  /** By the id of the note that is answered, or of the event. */
  read: (id: string) => NoteDraft;
  keep: (id: string, draft: NoteDraft) => void;
  /**
   * What a posting has left of it stands beside what has been typed since, even on the next page.
   */
  giveBack: (id: string, draft: NoteDraft) => void;
  /** Tells the composers that are open which draft has come back. */
  returned: ReturnType<typeof createListeners<string>>;
  notePosting: (id: string, body: string) => void;
  /** Tells them which one has been posted from a copy of the page. */
  postedElsewhere: ReturnType<typeof createListeners<string>>;
}

/**
 * What a member has typed on one page and not posted. It outlasts its composers, so this belongs to
 * what stays for as long as the page does. `onLate` hears of a draft that an earlier page gives back.
 */
export function useNoteDrafts(subject: string, onLate: () => void): NoteDrafts {
  const kept = useKeptTyping<Drafts>(subject);
  const isShown = useIsShown();
  const [begun] = useState(() => kept.read() ?? {});
  // No state, so that a typed letter draws no note.
  const drafts = useRef(begun);
  const [returned] = useState(() => createListeners<string>());
  const [postedElsewhere] = useState(() => createListeners<string>());

  function keep(id: string, draft: NoteDraft) {
    drafts.current = { ...drafts.current, [id]: draft };
    kept.keep(drafts.current);
  }
  const read = (id: string) => drafts.current[id] ?? EMPTY_DRAFT;
  function takeBack(id: string, draft: NoteDraft) {
    keep(id, joinDrafts(draft, read(id)));
    returned.notify(id);
  }
  useLateTyping<Drafts>(subject, (late) => {
    for (const [id, draft] of Object.entries(late)) takeBack(id, draft);
    onLate();
  });
  const hearPosting = useEffectEvent((posted: Posting) => {
    if (posted.subject !== subject || posted.from === postedElsewhere) return;
    const typed = cleanEventComment(read(posted.id).text);
    if (typed === '' || !posted.body.startsWith(typed)) return;
    keep(posted.id, EMPTY_DRAFT);
    postedElsewhere.notify(posted.id);
  });
  useEffect(() => postings.subscribe((posted) => hearPosting(posted)), []);

  return {
    read,
    // What nobody has posted goes with the page.
    keep: (id, draft) => isShown() && keep(id, draft),
    giveBack(id, draft) {
      if (isShown()) return takeBack(id, draft);
      const next = kept.read() ?? {};
      kept.keep({ ...next, [id]: joinDrafts(draft, next[id] ?? EMPTY_DRAFT) });
    },
    returned,
    notePosting: (id, body) => postings.notify({ subject, id, body, from: postedElsewhere }),
    postedElsewhere,
  };
}
