/*
 * Keeps a draft of the bio and the discoverable choice on top of the saved options, and sends it.
 * Each edit also goes to the kept typing, from which a new mount starts. save reaches send through
 * useSaveAfterTerms, while send is also returned for a caller that needs its result. They share
 * isUnsent: send clears it before waiting and edit sets it, which is how a change made during a
 * save is noticed.
 */
import { useRef, useState } from 'react';

import { useTerms } from '@/auth/terms/terms-context';
import { useKeptTyping, useLateTyping } from '@/auth/useKeptTyping';
import { useLatestState } from '@/common/hooks/useLatestState';
import { cleanAbout } from '@/data/members/member-text';
import { useSaveAfterTerms } from '@/friends/editor/useSaveAfterTerms';
import { OPTIONS_FINISH_AFTER_TERMS, OPTIONS_SAVE_NOTES } from '@/friends/find/discovery-words';
import { type FriendDiscoveryState } from '@/friends/find/useFriendDiscovery';
import { type MyProfileState } from '@/friends/profile/useMyProfile';

/**
 * A missing field means untouched, and the saved option shows through.
 */
interface Edited {
  bio?: string;
  discoverable?: boolean;
}

export type ProfileOptionsState = ReturnType<typeof useProfileOptions>;

/** The about line and being found, which save by themselves or along with the older form. */
export function useProfileOptions(
  { options, save: saveOptions }: FriendDiscoveryState,
  { unsaved, tellOnceClosed }: Pick<MyProfileState, 'unsaved' | 'tellOnceClosed'>,
) {
  const { requireAcceptance } = useTerms();
  const kept = useKeptTyping<Edited>('profile options', { isForm: true });
  // Kept typing wins over the unsaved profile values. The initializer runs once, so a later change
  // of unsaved does not disturb the draft.
  const [begun] = useState<Edited | undefined>(
    () =>
      kept.read() ??
      (unsaved && { bio: unsaved.bio ?? undefined, discoverable: unsaved.discoverable }),
  );
  const [edited, setEdited, editedNow] = useLatestState<Edited>(begun ?? {});
  const isUnsent = useRef(begun !== undefined);
  useLateTyping<Edited>('profile options', (late) => {
    isUnsent.current = true;
    // The current draft is spread last and wins: late { bio: 'a', discoverable: true } under {
    // bio: 'b' } gives { bio: 'b', discoverable: true }.
    setEdited({ ...late, ...editedNow() });
    kept.keep(editedNow());
  });
  const [note, setNote] = useState<string | null>(null);

  const isOpen = options?.open === true;
  // With ?? an emptied bio stays '' and a switch turned off stays false, where || would bring the
  // saved value back.
  const bio = edited.bio ?? options?.bio ?? '';
  const discoverable = edited.discoverable ?? options?.discoverable ?? false;

  /** Resolves to whether it went through, and nothing has been typed since. */
  async function send(): Promise<boolean> {
    const { bio: typed, discoverable } = editedNow();
    const about = typed === undefined ? undefined : cleanAbout(typed);
    // Cleared before the wait, so that an edit made meanwhile sets it again. The kept typing then
    // survives a successful save, and send resolves to false.
    isUnsent.current = false;
    const { outcome, note: says } = await saveOptions(about, discoverable);
    setNote(says);
    if (outcome === 'saved') {
      if (!isUnsent.current) kept.keep(undefined);
      return !isUnsent.current;
    }
    isUnsent.current = true;
    kept.keep(editedNow());
    tellOnceClosed(says);
    if (outcome === 'terms-required') requireAcceptance();
    return false;
  }

  const { save, busy, stopWaiting } = useSaveAfterTerms({
    check: () => isOpen,
    onWaiting: () => setNote(OPTIONS_FINISH_AFTER_TERMS),
    onNotNow: () => setNote(OPTIONS_SAVE_NOTES['terms-required']),
    async send() {
      await send();
    },
  });

  return {
    isOpen,
    bio,
    discoverable,
    note,
    busy,
    save,
    edit(change: Edited) {
      // The draft is set first, because the next line keeps what editedNow returns.
      setEdited({ ...editedNow(), ...change });
      kept.keep(editedNow());
      isUnsent.current = true;
      setNote(null);
      stopWaiting();
    },
    isUnsent: () => isOpen && isUnsent.current,
    send,
    /** For a save that failed before it came to them: they come back with what it was to save. */
    keep: () => isUnsent.current && kept.keep(editedNow()),
  };
}
