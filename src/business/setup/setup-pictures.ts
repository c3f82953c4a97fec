import { type BusinessPicture } from '@/business/kit/PhotoButtons';
import { type BusinessSetupDraft } from '@/business/setup/setup-draft';
import { withTimeout } from '@/common/time-limit';
import { type AccessTokenGetter } from '@/data/backend/backend-request';
import { uploadBusinessPhoto } from '@/data/business/business-photos';
import { type BusinessFields } from '@/data/business/business-records';
import { type BusinessRepository } from '@/data/business/business-repository';
import { whenInForeground } from '@/platform/app-state';
import { choose } from '@/platform/dialogs/dialogs';

const NAMES = { logo: 'logo', cover: 'cover photo' };

/** An Android phone may never say that a question was closed. */
const LONGEST_QUESTION_MS = 300_000;

function wantsToTryAgain(missed: readonly BusinessPicture[]): Promise<boolean> {
  const answer = choose({
    title: `We couldn’t add your ${missed.map((picture) => NAMES[picture]).join(' and ')}`,
    message: 'Everything else went through. You can also do it later under Edit business page.',
    choices: [{ label: 'Try again' }],
    cancelLabel: 'Not now',
  });
  return withTimeout(answer, LONGEST_QUESTION_MS).then(
    (choice) => choice === 0,
    () => false,
  );
}

/**
 * Resolves to true once they have arrived, or the member leaves it at that: the business stands
 * without them. For whoever has signed out meanwhile, they are still to be sent.
 */
export async function addPictures(
  repository: BusinessRepository,
  businessId: string,
  photos: Pick<BusinessSetupDraft, BusinessPicture>,
  getAccessToken?: AccessTokenGetter,
): Promise<boolean> {
  // Out of reach is not signed out.
  const getToken = async () => getAccessToken?.().catch(() => undefined);

  async function add(pictures: BusinessPicture[]): Promise<boolean> {
    if (pictures.length === 0) return true;
    const token = await getToken();
    const fields: BusinessFields = {};
    for (const picture of pictures) {
      const url = await uploadBusinessPhoto(businessId, photos[picture]!, token);
      if (url) fields[`${picture}Url`] = url;
    }
    const recorded =
      Object.keys(fields).length > 0 && (await repository.update(businessId, fields)).ok;
    const missed = pictures.filter((picture) => !recorded || !fields[`${picture}Url`]);
    if (missed.length === 0) return true;
    // An Android phone never shows a question that comes in the background.
    await whenInForeground();
    if ((await getToken()) === null) return false;
    return (await wantsToTryAgain(missed)) ? add(missed) : true;
  }

  return add((['logo', 'cover'] as const).filter((picture) => photos[picture]));
}
