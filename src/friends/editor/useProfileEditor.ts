import { useRef, useState } from 'react';

import { useTerms } from '@/auth/terms/terms-context';
import { useKeptTyping, useLateTyping } from '@/auth/useKeptTyping';
import { useLatestState } from '@/common/hooks/useLatestState';
import { type Profile } from '@/data/members/member-records';
import { handleAsTyped, profileProblem } from '@/data/members/member-text';
import {
  NOT_LIVE,
  PHOTO_REFUSED,
  PHOTO_SAVE_FAILED,
  PHOTO_TOO_LARGE,
  PHOTO_UNSUPPORTED,
  SAVE_AFTER_TERMS,
  SAVE_FAILED,
  SAVE_NEEDS_ACCOUNT,
  SAVE_RESTRICTED,
  SAVE_TERMS_REQUIRED,
} from '@/friends/editor/editor-words';
import {
  type Attempts,
  draftOf,
  fieldProblems,
  isUnchanged,
  type ProfileDraft,
} from '@/friends/editor/profile-draft';
import { useSaveAfterTerms } from '@/friends/editor/useSaveAfterTerms';
import { type PhotoChange, type PhotoOutcome } from '@/friends/profile/photo-change';
import { type MyProfileState } from '@/friends/profile/useMyProfile';

export interface ProfileEditing {
  /** Absent while the profile is being created. The fields take it only at first. */
  saved?: Profile;
  /** The name that the sign-in gives. */
  suggestedName?: string | null;
  /** The address of the sign-in provider’s photo. */
  providerPhoto?: string | null;
  onSave: MyProfileState['save'];
  tellOnceClosed: MyProfileState['tellOnceClosed'];
  /** Not while a photo or a name still has to be put right. */
  onSaved?: () => void;
  /** Also when Save finds nothing changed. */
  onCancel?: () => void;
}

const SAVE_MESSAGES = {
  'terms-required': SAVE_TERMS_REQUIRED,
  'posting-restricted': SAVE_RESTRICTED,
  'needs-account': SAVE_NEEDS_ACCOUNT,
  'not-open': NOT_LIVE,
  failed: SAVE_FAILED,
};

const PHOTO_MESSAGES = {
  failed: PHOTO_SAVE_FAILED,
  refused: PHOTO_REFUSED,
  unsupported: PHOTO_UNSUPPORTED,
  'too-large': PHOTO_TOO_LARGE,
};

const KEEP: PhotoChange = { kind: 'keep' };

interface Typed {
  /** The other fields show what is stored. */
  fields: Partial<ProfileDraft>;
  photoChange: PhotoChange;
}

/** Sent once more, a text would undo what has been saved elsewhere since. */
function withoutSent(fields: Typed['fields'], sent: Typed['fields']): Typed['fields'] {
  const isUnsent = ([field, value]: [string, unknown]) =>
    value !== sent[field as keyof ProfileDraft];
  return Object.fromEntries(Object.entries(fields).filter(isUnsent));
}

export function useProfileEditor({
  saved,
  suggestedName,
  providerPhoto,
  onSave,
  tellOnceClosed,
  onSaved,
  onCancel,
}: ProfileEditing) {
  const { requireAcceptance } = useTerms();
  const kept = useKeptTyping<Typed>('profile', { isForm: true });
  const [begun] = useState<Typed>(
    () =>
      kept.read() ?? {
        fields: {},
        photoChange:
          !saved && providerPhoto
            ? { kind: 'new', file: { uri: providerPhoto }, suggested: true }
            : KEEP,
      },
  );
  const [typed, setTyped, typedNow] = useLatestState(begun);
  /** An earlier page has given something back during this save: it is still to be sent. */
  const hasReturned = useRef(false);
  useLateTyping<Typed>('profile', (late) => {
    hasReturned.current = true;
    const { fields, photoChange } = typedNow();
    const isPhotoTyped = photoChange !== begun.photoChange;
    setTyped({
      fields: { ...late.fields, ...fields },
      photoChange: isPhotoTyped ? photoChange : late.photoChange,
    });
    kept.keep(typedNow());
  });
  const { photoChange } = typed;
  const draft = { ...draftOf(saved, suggestedName), ...typed.fields };
  const [refused, setRefused] = useState<Omit<Attempts, 'attempted'>>({
    takenHandle: null,
    refusal: null,
  });
  const [tries, setTries] = useState(0);
  const [message, setMessage] = useState<string | null>(null);
  /** What failed may be stored all the same: only another save can tell. */
  const [failed, setFailed] = useState<'profile' | 'photo' | null>(null);
  const note = (news: Partial<typeof refused>) => setRefused((before) => ({ ...before, ...news }));

  const { save, busy, stopWaiting } = useSaveAfterTerms({
    check() {
      setTries((count) => count + 1);
      setMessage(null);
      if (profileProblem(draft)) return false;
      if (failed || photoChange.kind !== 'keep' || !isUnchanged(draft, saved)) return true;
      onCancel?.();
      return false;
    },
    onWaiting: () => setMessage(SAVE_AFTER_TERMS),
    onNotNow: () => setMessage(SAVE_TERMS_REQUIRED),
    async send() {
      hasReturned.current = false;
      const { result, photo } = await onSave(draft, photoChange, typed.fields);
      if (result.outcome === 'saved') return endSave(photo);
      // The press before this one has saved all but the photo.
      if (result.outcome === 'failed' && failed === 'photo' && isUnchanged(draft, saved)) {
        return endSave('failed');
      }
      // The older form has taken it over.
      if (result.outcome !== 'not-open') kept.keep(typedNow());
      if (result.outcome === 'handle-taken') {
        return refuse({ takenHandle: handleAsTyped(draft.handle) });
      }
      if (result.outcome === 'invalid') return refuse({ refusal: result.problem });
      if (result.outcome === 'terms-required') requireAcceptance();
      if (result.outcome === 'failed') setFailed('profile');
      say(SAVE_MESSAGES[result.outcome]);
    },
  });

  function endSave(photo: PhotoOutcome) {
    const isPhotoDone = photo === 'kept' || photo === 'saved';
    // Not by what the fields hold: an iPhone corrects the last word as Save locks them.
    const isAllSent = !hasReturned.current;
    if (isPhotoDone && isAllSent) {
      kept.keep(undefined);
      return onSaved?.();
    }
    // Nobody has chosen a suggested one, and its address may never answer.
    const isToSendAgain =
      photo === 'failed' && !(photoChange.kind === 'new' && photoChange.suggested);
    const isPhotoLeft = isToSendAgain || typedNow().photoChange !== photoChange;
    setTyped({
      fields: withoutSent(typedNow().fields, typed.fields),
      photoChange: isPhotoLeft ? typedNow().photoChange : KEEP,
    });
    kept.keep(isToSendAgain || !isAllSent ? typedNow() : undefined);
    if (isToSendAgain) setFailed('photo');
    if (!isPhotoDone) say(PHOTO_MESSAGES[photo]);
  }

  function refuse(news: Partial<typeof refused>) {
    note(news);
    const nothing = { attempted: true, takenHandle: null, refusal: null };
    const lines = Object.values(fieldProblems(draft, { ...nothing, ...news }));
    tellOnceClosed(lines.find(Boolean) ?? SAVE_FAILED);
  }

  function say(sentence: string) {
    setMessage(sentence);
    tellOnceClosed(sentence);
  }

  function type(change: Partial<Typed>) {
    setTyped({ ...typedNow(), ...change });
    kept.keep(typedNow());
    setMessage(null);
    note({ refusal: null });
    stopWaiting();
  }

  return {
    draft,
    photoChange,
    problems: fieldProblems(draft, { ...refused, attempted: tries > 0 }),
    tries,
    message,
    busy,
    save,
    edit(change: Partial<ProfileDraft>) {
      if ('handle' in change) note({ takenHandle: null });
      type({ fields: { ...typedNow().fields, ...change } });
    },
    editPhoto(change: PhotoChange) {
      const mayBeStored = failed === 'photo' && change.kind === 'keep';
      type({ photoChange: mayBeStored ? { kind: 'remove' } : change });
    },
  };
}
