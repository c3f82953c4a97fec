/*
 * Loads the member's own profile and saves changes to it. Both ways of saving run through
 * changeInTurn under the same PROFILE key, read the stored profile afresh, fill in what was not
 * given, and write, with findStored as the check for a lost answer. A saved profile goes to the
 * gate through show, so the view follows without a reload. The photo comes last, since it needs a
 * saved profile to belong to.
 */
import { useTellOnceClosed } from '@/auth/useTellOnceClosed';
import { changeInTurn } from '@/common/changes-under-way';
import { useKeyedLoad } from '@/common/hooks/useKeyedLoad';
import { useOwnedState } from '@/common/hooks/useOwnedState';
import { orFoundMade } from '@/common/lost-answer';
import { type PhotoSource } from '@/data/backend/photo-source';
import {
  type FriendsRepository,
  type NameProfileFields,
  type NameProfileSave,
  type NameProfileStatus,
  PROFILE,
  type ProfileSave,
} from '@/data/members/friends-repository-type';
import { type Profile } from '@/data/members/member-records';
import { type ProfilePhotoRepository } from '@/data/members/profile-photo-repository';
import {
  draftOf,
  hasSameNames,
  isUnchanged,
  type ProfileDraft,
} from '@/friends/editor/profile-draft';
import { changePhoto, type PhotoChange, type PhotoOutcome } from '@/friends/profile/photo-change';
import { usePhotoSource } from '@/friends/usePhotoSource';
import { type ProfileGate, readProfileNow, useProfileGate } from '@/friends/useProfileGate';

/** A profile stays saved when its photo is not. */
export interface ProfileSaveResult {
  result: NameProfileSave;
  /**
   * Also 'kept' when the profile itself was not saved, because the photo is then left untouched.
   */
  photo: PhotoOutcome;
}

export interface MyProfileState {
  view: ProfileGate;
  /**
   * It is 'checking' until the first answer, and 'closed' once unsaved is set, whatever was read
   * before.
   */
  status: NameProfileStatus | 'checking';
  /** What was being saved when the backend turned out not to take it. */
  unsaved?: NameProfileFields;
  photo: PhotoSource | null;
  retry: () => void;
  /** With `typed`, the other fields stay as they are by then. They may have changed since shown. */
  save: (
    fields: ProfileDraft,
    change: PhotoChange,
    typed?: Partial<ProfileDraft>,
  ) => Promise<ProfileSaveResult>;
  /** Undefined stays as it is by then. */
  saveLegacy: (username: string | undefined, name: string | undefined) => Promise<ProfileSave>;
  /** For the sentence of a form that failed. One form may give way to the other on the same page. */
  tellOnceClosed: (sentence: string) => void;
}

/**
 * Tells whether a save took hold although its answer was lost. Only a stored profile that matches
 * what was sent counts; a failed read or different content gives null.
 */
async function findStored(
  repository: FriendsRepository,
  isStoredIn: (profile: Profile) => boolean,
) {
  const now = await readProfileNow(repository);
  return now.outcome === 'found' && isStoredIn(now.profile)
    ? ({ outcome: 'saved', profile: now.profile } as const)
    : null;
}

export function useMyProfile(
  repository: FriendsRepository,
  photos: ProfilePhotoRepository | null,
  reloadToken?: unknown,
): MyProfileState {
  const { gate: view, reload, show } = useProfileGate(repository, reloadToken);
  const status = useKeyedLoad({
    owner: repository,
    key: 'status',
    // A rejected read becomes 'unknown', so the status does not hang on 'checking'.
    read: () => repository.readNameProfileStatus().catch(() => 'unknown' as const),
  });
  const [unsaved, setUnsaved] = useOwnedState<NameProfileFields | undefined>(repository, undefined);
  const storedPhoto = view.state === 'found' ? view.profile.photo : null;
  const photo = usePhotoSource(photos, storedPhoto);
  const tellOnceClosed = useTellOnceClosed();

  async function save(
    shown: ProfileDraft,
    change: PhotoChange,
    typed: Partial<ProfileDraft>,
  ): Promise<ProfileSaveResult> {
    const now = await readProfileNow(repository);
    // Only 'found' and 'none' tell what is stored. Any other answer ends the save, as there would
    // be nothing sure to build on.
    if (now.outcome !== 'found' && now.outcome !== 'none') return { result: now, photo: 'kept' };
    const stored = now.outcome === 'found' ? now.profile : null;
    // Say the form showed bio X, only the name was typed, and the stored bio has since become Y:
    // the typed name is sent with Y. With no stored profile, all the shown fields are sent.
    const fields = stored ? { ...draftOf(stored), ...typed } : shown;
    const result = await orFoundMade(repository.saveNameProfile(fields), () =>
      findStored(repository, (profile) => isUnchanged(fields, profile)),
    );
    // Keeps the merged fields, not just the typed ones, so that nothing of the attempt is lost.
    if (result.outcome === 'not-open') setUnsaved(fields);
    if (result.outcome !== 'saved') return { result, photo: 'kept' };

    // If the answer names no photo, the path read before the save fills in. changePhoto needs it
    // to stop a suggested photo from replacing a chosen one, and to find the old file after a lost
    // answer.
    const profile = { ...result.profile, photo: result.profile.photo ?? stored?.photo ?? null };
    // Shown before the photo step, so the new names do not wait for an upload.
    show(profile);
    const step = await changePhoto(photos, repository, profile, change);
    if (step.outcome === 'saved') show({ ...profile, photo: step.photo });
    // This profile has the photo from before the step; a changed one reaches only the view,
    // through show.
    return { result: { outcome: 'saved', profile }, photo: step.outcome };
  }

  async function saveLegacy(username?: string, name?: string): Promise<ProfileSave> {
    const now = await readProfileNow(repository);
    if (now.outcome !== 'found' && now.outcome !== 'none') return now;
    const stored = now.outcome === 'found' ? now.profile : null;
    // Only a missing value falls back to the stored name, so a field that the member emptied is
    // sent empty.
    const names = [username ?? stored?.handle ?? '', name ?? stored?.displayName ?? ''] as const;
    return orFoundMade(repository.saveMyProfile(...names), () =>
      findStored(repository, (profile) => hasSameNames(...names, profile)),
    );
  }

  return {
    view,
    status: unsaved ? 'closed' : (status.value ?? 'checking'),
    unsaved,
    photo,
    retry: reload,
    // Without typed, every shown field counts as typed and overrides what is stored.
    save: (fields, change, typed = fields) =>
      changeInTurn(PROFILE, () => save(fields, change, typed)),
    async saveLegacy(username, name) {
      const result = await changeInTurn(PROFILE, () => saveLegacy(username, name));
      if (result.outcome === 'saved') show(result.profile);
      return result;
    },

    tellOnceClosed,
  };
}
