import { useState } from 'react';

import { useAuth } from '@/auth/AuthProvider';
import { type BusinessEditForm, editFieldsOf, editFormOf } from '@/business/edit/edit-form';
import { type BusinessPicture, PICTURE_ASPECTS } from '@/business/kit/PhotoButtons';
import { useLatestState } from '@/common/hooks/useLatestState';
import { uploadBusinessPhoto } from '@/data/business/business-photos';
import { type BusinessDashboard } from '@/data/business/business-records';
import { type BusinessRepository } from '@/data/business/business-repository';
import { reasonText } from '@/data/business/reason-words';
import { type BusinessPhoto, pickBusinessPhoto } from '@/platform/photos/business-picker';

export interface EditRequest {
  repository: BusinessRepository;
  business: BusinessDashboard['business'];
  onDone: () => void;
}

export function useBusinessEdit({ repository, business, onDone }: EditRequest) {
  const { getAccessToken } = useAuth();
  const [form, setForm, formNow] = useLatestState(editFormOf(business));
  const [saving, setSaving, isSaving] = useLatestState(false);
  const [uploads, setUploads, uploadsNow] = useLatestState<
    { picture: BusinessPicture; arrives: Promise<boolean> }[]
  >([]);
  const [message, setMessage] = useState<string | null>(null);

  const change = (changes: Partial<BusinessEditForm>) => setForm({ ...formNow(), ...changes });

  async function upload(picture: BusinessPicture, photo: BusinessPhoto): Promise<boolean> {
    const token = await getAccessToken?.().catch(() => null);
    const url = await uploadBusinessPhoto(business.id, photo, token);
    setUploads(uploadsNow().filter((each) => each.picture !== picture));
    if (url) change(picture === 'logo' ? { logoUrl: url } : { coverUrl: url });
    else setMessage('That photo couldn’t be uploaded. Try a JPEG or PNG under 5 MB.');
    return url !== null;
  }

  async function pick(picture: BusinessPicture) {
    if (isSaving()) return;
    const photo = await pickBusinessPhoto(PICTURE_ASPECTS[picture]);
    if (photo) setUploads([...uploadsNow(), { picture, arrives: upload(picture, photo) }]);
  }

  /** Waits for pictures on their way. When one fails, the screen stays to say so. */
  async function save() {
    if (isSaving()) return;
    setSaving(true);
    const arrived = await Promise.all(uploadsNow().map(({ arrives }) => arrives));
    const saved = arrived.every(Boolean)
      ? await repository.update(business.id, editFieldsOf(formNow(), business))
      : null;
    setSaving(false);
    if (saved?.ok) onDone();
    else if (saved) setMessage(reasonText(saved.reason));
  }

  return {
    form,
    message,
    saving,
    uploading: uploads.map(({ picture }) => picture),
    change,
    pick,
    save,
  };
}
