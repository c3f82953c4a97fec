import { useRef } from 'react';

import { useAuth } from '@/auth/AuthProvider';
import { useTellOnceClosed } from '@/auth/useTellOnceClosed';
import { type BusinessPicture, PICTURE_ASPECTS } from '@/business/kit/PhotoButtons';
import { pickUsablePhoto } from '@/business/kit/pick-usable-photo';
import { takeTurn } from '@/business/kit/save-turns';
import { withNewKey } from '@/business/kit/spent-keys';
import { mayHaveArrived } from '@/business/kit/unanswered';
import { usePhotoPicks } from '@/business/kit/usePhotoPicks';
import { usePlaceSearch } from '@/business/kit/usePlaceSearch';
import { useWrittenForm } from '@/business/kit/useWrittenForm';
import { type BusinessSetupDraft } from '@/business/setup/setup-draft';
import {
  changedFields,
  isNamedIn,
  placeQueryOf,
  setupFieldsOf,
} from '@/business/setup/setup-fields';
import { addPictures } from '@/business/setup/setup-pictures';
import { setupDrafts } from '@/business/setup/stored-setup-drafts';
import { useFinish } from '@/business/setup/useFinish';
import { useLatestState } from '@/common/hooks/useLatestState';
import { type BusinessRepository, type BusinessResult } from '@/data/business/business-repository';
import { reasonText } from '@/data/business/reason-words';
import { dropKeptPhoto, keepPhoto } from '@/platform/photos/kept-photo';

export interface SetupRequest {
  repository: BusinessRepository;
  storageKey: string;
  first: BusinessSetupDraft;
  connectionId: string | null;
  isFocused: boolean;
  onFinished: (business: { id: string }, fromConnection: boolean) => void;
}

export type SetupWizard = ReturnType<typeof useSetupWizard>;

const readyNotice = ({ name }: BusinessSetupDraft) =>
  `Your business page is ready. Find ${name.trim()} under Your business.`;

export function useSetupWizard({
  repository,
  storageKey,
  first,
  connectionId,
  isFocused,
  onFinished,
}: SetupRequest) {
  const { getAccessToken } = useAuth();
  const tellWhoeverIsAway = useTellOnceClosed(isFocused);
  const [draft, setDraft, draftNow] = useLatestState(first);
  const { finishing, isFinishing, begin } = useFinish(storageKey, isFocused, (business) =>
    onFinished(business, connectionId !== null),
  );
  const [message, setMessage, messageNow] = useLatestState<string | null>(null);
  const picks = usePhotoPicks();
  const awaitsPhotos = useRef(false);
  const keyBegunHere = useRef<string>(null);
  const { write } = useWrittenForm<BusinessSetupDraft>({
    names: () => [storageKey],
    isFree: isFocused && finishing !== 'here',
    takeOver(newer) {
      if (newer) setDraft(newer);
      keyBegunHere.current = null;
      setMessage(null);
    },
  });
  const matches = usePlaceSearch(repository, placeQueryOf(draft));

  function keep(changes: Partial<BusinessSetupDraft>) {
    setDraft({ ...draftNow(), ...changes });
    write(draftNow());
    // Not over a draft that could not be read: its business may be made already.
    return setupDrafts.save(storageKey, draftNow()).catch(() => {});
  }

  /** Not from Finish on: a draft stored after its business is made would bring that one back. */
  function change(changes: Partial<BusinessSetupDraft>) {
    if (isFinishing()) return;
    setMessage(null);
    void keep(changes);
  }

  function leaveWho() {
    if (draft.name.trim() && draft.category) change({ step: 'where' });
    else setMessage('Add your name and choose what describes you.');
  }

  function pick(picture: BusinessPicture) {
    async function prepare() {
      const photo = await pickUsablePhoto(PICTURE_ASPECTS[picture], setMessage);
      return photo && keepPhoto(photo);
    }
    picks.add(picture, prepare, (photo) => {
      if (isFinishing() && !awaitsPhotos.current) return;
      dropKeptPhoto(draftNow()[picture]);
      // What is wrong with the other photo holds up Finish.
      if (!awaitsPhotos.current) setMessage(null);
      void keep({ [picture]: photo });
    });
  }

  /**
   * Nothing deletes a business, so what goes out again under the same name is the same one. Under
   * another name it is meant for another, unless this wizard sent it before, or it is that of a Page.
   */
  async function create(): Promise<BusinessResult<{ id: string }>> {
    const before = draftNow();
    const fields = setupFieldsOf(before);
    const changed = changedFields(before.unanswered, fields);
    const isSame =
      !changed ||
      connectionId !== null ||
      keyBegunHere.current === before.clientKey ||
      isNamedIn(before.unanswered, fields);
    const sent = isSame ? before : withNewKey(before);
    if (sent.unanswered.length === 0) keyBegunHere.current = sent.clientKey;
    // Stored first: the app may close before the answer.
    await keep({ ...sent, unanswered: [...sent.unanswered, fields] });
    const ask = () => repository.create(fields, sent.clientKey, connectionId);
    let made = await ask();
    if (!made.ok && !mayHaveArrived(made.reason))
      void keep({ clientKey: before.clientKey, unanswered: before.unanswered });
    // Only the answer may have been lost: the same key gives the same business again.
    else if (!made.ok) made = await ask();
    if (!made.ok || !changed || !isSame) return made;
    const updated = await repository.update(made.value.id, changed);
    return updated.ok ? made : updated;
  }

  /** The draft stays on the phone until its pictures have gone up: the app may close. */
  async function send() {
    const turn = takeTurn();
    awaitsPhotos.current = true;
    await picks.waitForAll();
    awaitsPhotos.current = false;
    // One of them can’t be used.
    if (messageNow()) return { ok: false, reason: 'image-invalid' } as const;
    const made = await create();
    if (!made.ok) return made;
    const businessId = made.value.id;
    await keep({ businessId });
    if (await addPictures({ repository, businessId, draft: draftNow(), getAccessToken, turn }))
      await setupDrafts.remove(storageKey).catch(() => {});
    return made;
  }

  async function finish() {
    if (isFinishing()) return;
    if (!draftNow().name.trim()) return setMessage(reasonText('name-required'));
    setMessage(null);
    const { made, isSeen } = await begin(send);
    if (!made.ok) {
      const problem = reasonText(made.reason);
      setMessage(problem);
      tellWhoeverIsAway(problem);
    } else if (!isSeen) tellWhoeverIsAway(readyNotice(draftNow()));
  }

  return {
    draft,
    fromConnection: connectionId !== null,
    message,
    finishing,
    matches,
    change,
    leaveWho,
    pick,
    finish,
  };
}
