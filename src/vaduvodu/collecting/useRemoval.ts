/*
 * Holds at most one undo offer for the draft: a removal replaces it, and undoing closes it unless
 * the draft has no room, when it stays open with other words. Without a draft, removing and
 * undoing do nothing.
 */
import { useState } from 'react';

import { announce } from '@/platform/accessibility/announcements';
import { vaduvoduPutBackAnnouncement } from '@/vaduvodu/draft/change-feedback';
import { VADUVODU_UNDO_FULL } from '@/vaduvodu/draft/draft-words';
import { useVaduvoduDraft } from '@/vaduvodu/draft/VaduvoduDraftProvider';

interface UndoOffer {
  text: string;
  removed: readonly string[];
  before: readonly string[];
  /** There was no room to put them back. */
  full: boolean;
}

export type Removal = ReturnType<typeof useRemoval>;

/** Takes events out of the draft, and offers to put the last ones back. */
export function useRemoval() {
  const draft = useVaduvoduDraft();
  const [offer, setOffer] = useState<UndoOffer | null>(null);
  return {
    offer,
    remove(removed: readonly string[], text: string) {
      if (!draft) return;
      draft.removeMany(removed);
      // `draft` is the value of the last drawing, so its `eventIds` still lists the removed events
      // and `restore` can put them back in their places.
      setOffer({ text, removed, before: draft.eventIds, full: false });
    },
    undoRemove() {
      if (!draft || !offer) return;
      const { outcome, count } = draft.restore(offer.removed, offer.before);
      setOffer(outcome === 'full' ? { ...offer, text: VADUVODU_UNDO_FULL, full: true } : null);
      if (outcome === 'added') announce(vaduvoduPutBackAnnouncement(count));
    },
    withdrawOffer: () => setOffer(null),
  };
}
