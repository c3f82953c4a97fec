import { type BusinessPicture } from '@/business/kit/PhotoButtons';
import { type BusinessSetupDraft } from '@/business/setup/setup-draft';
import { type AccessTokenGetter } from '@/data/backend/backend-request';
import { uploadBusinessPhoto } from '@/data/business/business-photos';
import { type BusinessFields } from '@/data/business/business-records';
import { type BusinessRepository } from '@/data/business/business-repository';
import { type NoticeCopy } from '@/platform/dialogs/dialogs';
import { dropKeptPhoto } from '@/platform/photos/kept-photo';

const NAMES = { logo: 'logo', cover: 'cover photo' };

/**
 * Addresses by business and file, which is gone from the phone by then. A setup that was opened
 * again during its Finish has the same pictures to add.
 */
const added = new Map<string, string>();

/** Gives those that did not arrive. The business stands without them. */
export async function addPictures(
  repository: BusinessRepository,
  businessId: string,
  draft: BusinessSetupDraft,
  getAccessToken?: AccessTokenGetter,
): Promise<BusinessPicture[]> {
  const picked = (['logo', 'cover'] as const).filter((picture) => draft[picture]);
  if (picked.length === 0) return [];
  const token = await getAccessToken?.().catch(() => null);
  const fields: BusinessFields = {};
  for (const picture of picked) {
    const photo = draft[picture]!;
    const name = `${businessId} ${photo.uri}`;
    const url = added.get(name) ?? (await uploadBusinessPhoto(businessId, photo, token));
    if (url) {
      added.set(name, url);
      fields[`${picture}Url`] = url;
    }
    dropKeptPhoto(photo);
  }
  const recorded =
    Object.keys(fields).length > 0 && (await repository.update(businessId, fields)).ok;
  return picked.filter((picture) => !recorded || !fields[`${picture}Url`]);
}

export function missedPicturesNotice(missed: readonly BusinessPicture[]): NoticeCopy {
  return {
    title: `We couldn’t add your ${missed.map((picture) => NAMES[picture]).join(' and ')}`,
    message: 'Everything else went through. You can try again under Edit business page.',
  };
}
