/*
 * Reads the saved Vaduvodu behind a link that was sent earlier and has standingOf judge it against
 * the events it was made of. It is read again when the refocus token changes and when the app
 * becomes active. If the backend no longer knows it, the draft forgets it, and its event ids are
 * kept here so that `gone` can still be told.
 */
import { useEffect, useEffectEvent } from 'react';

import { useAuth } from '@/auth/AuthProvider';
import { useKeyedLoad } from '@/common/hooks/useKeyedLoad';
import { useOwnedState } from '@/common/hooks/useOwnedState';
import { onAppActiveChange } from '@/platform/app-state';
import { useOptionalNow } from '@/shell/now';
import { sameSet, type VaduvoduSent } from '@/vaduvodu/draft/draft-rules';
import { useVaduvoduDraft } from '@/vaduvodu/draft/VaduvoduDraftProvider';
import { standingOf, type VaduvoduStanding } from '@/vaduvodu/link/link-rules';
import { type MyVaduvodus } from '@/vaduvodu/link/saved-vaduvodu';

interface SentStanding {
  /** Null while it is not known. */
  standing: VaduvoduStanding | null;
  /** The Vaduvodu that was made of the draft's events has been deleted, and is forgotten. */
  gone: boolean;
}

/** Asked anew on every return, since the link may have been stopped from another screen. */
export function useSentStanding(
  repository: MyVaduvodus | null,
  sent: VaduvoduSent | null,
  refocusToken?: number,
): SentStanding {
  const draft = useVaduvoduDraft();
  const { user } = useAuth();
  const now = useOptionalNow();
  // The owner joins the member and the ready link, so the ids of a deleted Vaduvodu don't outlast
  // a change of account or a new link.
  const [goneIds, setGoneIds] = useOwnedState<readonly string[] | null>(
    `${user?.id}|${draft?.ready?.url}`,
    null,
  );
  // Null without a repository or an id. The `!` marks in `read` rely on a null key not being read.
  const id = (repository && sent?.id) ?? null;

  const { value: saved, reload } = useKeyedLoad(
    {
      owner: repository,
      key: id,
      refresh: refocusToken,
      async read() {
        const answer = await repository!.getMyVaduvodu(id!);
        // Only this outcome counts as deleted. A failed read just leaves the standing unknown, and
        // the draft keeps what it was sent as.
        if (answer.outcome === 'not-found') {
          draft?.forgetSent([], id!);
          setGoneIds(sent!.eventIds);
        }
        return answer.outcome === 'found' && answer.vaduvodu.id === id ? answer.vaduvodu : null;
      },
    },
    { newKey: 'clear', failure: 'clear' },
  );

  // Lets the listener, which is added once, call the latest `reload`.
  const askAgain = useEffectEvent(reload);
  useEffect(() => onAppActiveChange((active) => active && askAgain()), []);

  // `gone` holds only while the draft has the very events of the deleted Vaduvodu. Adding or
  // removing one ends it.
  return {
    standing: saved && sent ? standingOf(saved, sent.eventIds, now) : null,
    gone: goneIds !== null && draft !== null && sameSet(goneIds, draft.eventIds),
  };
}
