import { useState } from 'react';

import { useAuth } from '@/auth/AuthProvider';
import { type BusinessPicture, PICTURE_ASPECTS } from '@/business/kit/PhotoButtons';
import { pickUsablePhoto } from '@/business/kit/pick-usable-photo';
import { spendKey, withUnspentKey } from '@/business/kit/spent-keys';
import { mayHaveArrived } from '@/business/kit/unanswered';
import { usePlaceSearch } from '@/business/kit/usePlaceSearch';
import { type BusinessSetupDraft, setupDrafts } from '@/business/setup/setup-draft';
import { placeQueryOf, setupFieldsOf } from '@/business/setup/setup-fields';
import { addPictures, missedPicturesNotice } from '@/business/setup/setup-pictures';
import { useLatestState } from '@/common/hooks/useLatestState';
import { type BusinessRepository, type BusinessResult } from '@/data/business/business-repository';
import { reasonText } from '@/data/business/reason-text';
import { newClientKey } from '@/platform/crypto/client-key';
import { notify } from '@/platform/dialogs/dialogs';
import { dropKeptPhoto, keepPhoto } from '@/platform/photos/kept-photo';

export interface SetupRequest {
  repository: BusinessRepository;
  storageKey: string;
  first: BusinessSetupDraft;
  connectionId: string | null;
  onFinished: (business: { id: string }, fromConnection: boolean) => void;
}

export type SetupWizard = ReturnType<typeof useSetupWizard>;

export function useSetupWizard({
  repository,
  storageKey,
  first,
  connectionId,
  onFinished,
}: SetupRequest) {
  const { getAccessToken } = useAuth();
  const [draft, setDraft, draftNow] = useLatestState(first);
  const [busy, setBusy, isBusy] = useLatestState(false);
  const [message, setMessage] = useState<string | null>(null);
  const matches = usePlaceSearch(repository, placeQueryOf(draft));

  function keep(changes: Partial<BusinessSetupDraft>) {
    setDraft({ ...draftNow(), ...changes });
    return setupDrafts.replace(storageKey, draftNow()).catch(() => {});
  }

  /** Not from Finish on: a draft stored after its business is made would bring that one back. */
  function change(changes: Partial<BusinessSetupDraft>) {
    if (isBusy()) return;
    setMessage(null);
    void keep(withUnspentKey({ ...draftNow(), ...changes }));
  }

  function leaveWho() {
    if (draft.name.trim() && draft.category) change({ step: 'where' });
    else setMessage('Add your name and choose what describes you.');
  }

  async function pick(picture: BusinessPicture) {
    const photo = await pickUsablePhoto(PICTURE_ASPECTS[picture], setMessage);
    const kept = photo && (await keepPhoto(photo));
    if (!kept || isBusy()) return;
    dropKeptPhoto(draftNow()[picture]);
    change({ [picture]: kept });
  }

  /** Stored first: the app may close before the answer, and the key must outlast that. */
  async function create(): Promise<BusinessResult<{ id: string }>> {
    const sent = draftNow();
    const fields = setupFieldsOf(sent);
    await keep({ unanswered: true });
    const made = await repository.create(fields, sent.clientKey, connectionId);
    if (!made.ok && !mayHaveArrived(made.reason)) void keep({ unanswered: sent.unanswered });
    if (!made.ok || !sent.unanswered) return made;

    // This may be the business of the earlier try, without what was changed since.
    const earlier = await repository.dashboard(made.value.id);
    if (!earlier.ok) return earlier;
    const { business, events } = earlier.value;
    if (!connectionId && events.length > 0 && business.name !== fields.name) {
      // That one is in use by now, and its draft has been filled in for another.
      const clientKey = newClientKey();
      await keep({ clientKey });
      return repository.create(fields, clientKey, null);
    }
    const updated = await repository.update(made.value.id, fields);
    return updated.ok ? made : updated;
  }

  /** Whoever only left the page is still to be told. Out of reach is not signed out. */
  const hasSignedOut = async () => (await getAccessToken?.().catch(() => undefined)) === null;

  async function finish() {
    if (isBusy()) return;
    if (!draftNow().name.trim()) return setMessage(reasonText('name-required'));
    setBusy(true);
    setMessage(null);
    const made = await create();
    if (!made.ok) {
      setBusy(false);
      return setMessage(reasonText(made.reason));
    }
    spendKey(draftNow().clientKey);
    await setupDrafts.remove(storageKey).catch(() => {});
    const missed = await addPictures(repository, made.value.id, draftNow(), getAccessToken);
    if (missed.length > 0 && !(await hasSignedOut())) void notify(missedPicturesNotice(missed));
    onFinished(made.value, connectionId !== null);
  }

  return {
    draft,
    fromConnection: connectionId !== null,
    message,
    busy,
    matches,
    change,
    leaveWho,
    pick,
    finish,
  };
}
