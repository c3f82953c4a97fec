/*
 * Holds the edits to one business, uploads its pictures and saves both together. Only changed
 * fields are stored, as a partial form laid over the business, and typed text and unsent photos
 * are also kept outside the component so that they survive it. A picked photo starts to upload at
 * once, and its address joins the changes when it arrives. Save takes its turn, waits for the
 * pictures, reads the business again and sends the changes over that, leaving out fields that a
 * later Save has already written.
 */
import { useEffect, useEffectEvent, useRef, useState } from 'react';

import { useAuth } from '@/auth/AuthProvider';
import { useKeptTyping, useLateTyping } from '@/auth/useKeptTyping';
import { useTellOnceClosed } from '@/auth/useTellOnceClosed';
import { type BusinessEditForm, editFieldsOf, editFormOf } from '@/business/edit/edit-form';
import { type BusinessPicture, PICTURE_ASPECTS } from '@/business/kit/PhotoButtons';
import { beginSave } from '@/business/kit/save-turns';
import { noteLateChange } from '@/business/kit/useLateChanges';
import { usePhotoPicks } from '@/business/kit/usePhotoPicks';
import { AT_ONCE, rememberChange, waitForChange } from '@/common/changes-under-way';
import { useIsShown } from '@/common/hooks/useIsShown';
import { useLatestState } from '@/common/hooks/useLatestState';
import { uploadBusinessPhoto } from '@/data/business/business-photos';
import { type BusinessDashboard } from '@/data/business/business-records';
import { type BusinessRepository, type BusinessResult } from '@/data/business/business-repository';
import { dashboardSubject, MY_BUSINESSES, subjectsOf } from '@/data/business/change-subjects';
import { reasonText } from '@/data/business/reason-words';
import { announceListingChange } from '@/data/events/listing-changes';
import { type BusinessPhoto, pickBusinessPhoto } from '@/platform/photos/business-picker';

export interface EditRequest {
  repository: BusinessRepository;
  business: BusinessDashboard['business'];
  onDone: () => void;
}

const PHOTO_FAILED = 'That photo couldn’t be uploaded. Try a JPEG or PNG under 5 MB.';

export function useBusinessEdit({ repository, business, onDone }: EditRequest) {
  const { id } = business;
  const { getAccessToken } = useAuth();
  const isShown = useIsShown();
  const tellOnceClosed = useTellOnceClosed();
  const kept = useKeptTyping<Partial<BusinessEditForm>>(`business ${id}`, { isForm: true });
  // Read once, at the first render; typing kept from an earlier visit becomes the starting
  // changes.
  const [begun] = useState(() => kept.read() ?? {});
  // `changesNow` gives the current value inside functions that have been waiting, where `changes`
  // would still be that of an older render.
  const [changes, setChanges, changesNow] = useLatestState(begun);
  const [saving, setSaving, isSaving] = useLatestState(false);
  const [uploads, setUploads, uploadsNow] = useLatestState<
    { picture: BusinessPicture; photo: BusinessPhoto; end: Promise<void> }[]
  >([]);
  /** Those that did not arrive since Save was pressed. */
  const missed = useRef<BusinessPicture[]>([]);
  const picks = usePhotoPicks();
  /** Those that are still to go up. */
  const keptPhotos = useKeptTyping<Partial<Record<BusinessPicture, BusinessPhoto>>>(
    `photos of business ${id}`,
    { isForm: true },
  );
  const [message, setMessage] = useState<string | null>(null);

  // Adds to what was changed before. The text is kept for a later visit only while the screen is
  // shown, so that a picture arriving after it was left doesn't write over what is kept by then.
  function change(more: Partial<BusinessEditForm>) {
    setChanges({ ...changesNow(), ...more });
    if (isShown()) kept.keep(changesNow());
  }
  // What is already changed here wins over typing that comes in late, which therefore fills only
  // fields not yet touched.
  useLateTyping<Partial<BusinessEditForm>>(`business ${id}`, (late) =>
    change({ ...late, ...changesNow() }),
  );

  function keepPhoto(picture: BusinessPicture, photo: BusinessPhoto | undefined) {
    if (isShown()) keptPhotos.keep({ ...keptPhotos.read(), [picture]: photo });
  }

  // Out of reach is not signed out.
  const getToken = async () => getAccessToken?.().catch(() => undefined);

  // Ends normally for a failed picture too, when `url` is null, and notes it in `missed`, which
  // `save` looks at after waiting.
  async function upload(picture: BusinessPicture, photo: BusinessPhoto): Promise<void> {
    const url = await uploadBusinessPhoto(id, photo, await getToken());
    // One that failed is no part of the form, unless the sign-in had run out.
    const isSettled = url !== null || (await getToken()) !== null;
    // Another was picked after it.
    if (!uploadsNow().some((each) => each.photo === photo)) return;
    // Reached only while this photo is still the one listed for its picture. If logo A is replaced
    // by logo B, A's end stops above and neither clears B nor sets its address.
    setUploads(uploadsNow().filter((each) => each.picture !== picture));
    // A photo stays kept when the token came back as null, and can go up on a later visit. A token
    // that couldn't be fetched gives undefined, which doesn't count as that.
    if (isSettled) keepPhoto(picture, undefined);
    if (url) return change(picture === 'logo' ? { logoUrl: url } : { coverUrl: url });
    missed.current.push(picture);
    setMessage(PHOTO_FAILED);
  }

  function addPhoto(picture: BusinessPicture, prepare: () => Promise<BusinessPhoto | null>) {
    picks.add(picture, prepare, (photo) => {
      keepPhoto(picture, photo);
      // One upload per picture: a new logo takes the place of the old one in the list, and a cover
      // under way stays.
      const others = uploadsNow().filter((each) => each.picture !== picture);
      // `upload` starts before its entry is in the list, but looks for the entry only after an
      // await, by which time it is there.
      setUploads([...others, { picture, photo, end: upload(picture, photo) }]);
    });
  }

  // Photos that didn't finish on an earlier visit take the same path as new picks, without opening
  // the picker.
  const addKeptPhotos = useEffectEvent(() => {
    const { logo, cover } = keptPhotos.read() ?? {};
    if (logo) addPhoto('logo', async () => logo);
    if (cover) addPhoto('cover', async () => cover);
  });
  useEffect(() => addKeptPhotos(), []);

  // No new picture is accepted during a save, which has already settled which ones it waits for.
  function pick(picture: BusinessPicture) {
    if (!isSaving()) addPhoto(picture, () => pickBusinessPhoto(PICTURE_ASPECTS[picture]));
  }

  /** Sends what was changed here over what the business is by now. */
  async function send(turn: ReturnType<typeof beginSave>): Promise<BusinessResult> {
    // Read again because the save may have waited long. A field that was changed elsewhere
    // meanwhile, and not touched here, keeps its new value.
    const held = await repository.dashboard(id, AT_ONCE);
    if (!held.ok) return held;
    const now = held.value.business;
    const changed = turn.withoutOlder(changesNow());
    // `now` also goes in on its own, so that hours which were not edited can return with their
    // labels.
    const saved = await repository.update(
      id,
      editFieldsOf({ ...editFormOf(now), ...changed }, now),
    );
    if (saved.ok) {
      // Records only the fields that were really sent, and only after success, so a failed Save
      // doesn't hold back an older one.
      turn.noteArrival(changed);
      // Cards name the host.
      announceListingChange();
    }
    return saved;
  }

  /** Waits for pictures on their way. When one fails, the screen stays to say so. */
  async function save() {
    // Asks for the current value, as a second press can come before the button has been drawn as
    // busy.
    if (isSaving()) return;
    setSaving(true);
    // Taken before any waiting, so that turns follow the order of the presses and not the order in
    // which uploads end.
    const turn = beginSave(id);
    missed.current = [];
    // Must come before the list of uploads is read, since a pick that is still being prepared adds
    // its upload to that list.
    await picks.waitForAll();
    await Promise.all(uploadsNow().map(({ end }) => end));
    const saved = missed.current.every((picture) => !turn.isDue(`${picture}Url`))
      ? await rememberChange(
          [MY_BUSINESSES, ...subjectsOf(id)],
          waitForChange(dashboardSubject(id)).then(() => send(turn)),
        )
      : null;
    setSaving(false);
    if (saved?.ok) {
      kept.keep(undefined);
      keptPhotos.keep(undefined);
      if (!isShown()) noteLateChange();
      return onDone();
    }
    const problem = saved ? reasonText(saved.reason) : PHOTO_FAILED;
    // Whatever a later Save hasn't already written is kept, even when the screen is gone, so the
    // typing isn't lost with the failure.
    kept.keep(turn.withoutOlder(changesNow()));
    setMessage(problem);
    tellOnceClosed(problem);
  }

  return {
    form: { ...editFormOf(business), ...changes },
    message,
    saving,
    uploading: uploads.map(({ picture }) => picture),
    change,
    pick,
    save,
  };
}
