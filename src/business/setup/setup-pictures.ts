import { type BusinessPicture } from '@/business/kit/PhotoButtons';
import { type BusinessSetupDraft } from '@/business/setup/setup-draft';
import { withTimeout } from '@/common/time-limit';
import { type AccessTokenGetter } from '@/data/backend/backend-request';
import { uploadBusinessPhoto } from '@/data/business/business-photos';
import { type BusinessFields } from '@/data/business/business-records';
import { type BusinessRepository } from '@/data/business/business-repository';
import { choose, dialogTurn } from '@/platform/dialogs/dialogs';
import { dropKeptPhoto } from '@/platform/photos/kept-photo';

const NAMES = { logo: 'logo', cover: 'cover photo' };

/** An Android phone may never say that a question was closed. */
const LONGEST_QUESTION_MS = 300_000;

function wantsToTryAgain(name: string, missed: readonly BusinessPicture[]): Promise<boolean> {
  const answer = choose({
    title: `We couldn’t add your ${missed.map((picture) => NAMES[picture]).join(' and ')}`,
    message: `Everything else about ${name.trim()} went through. You can also do it later under Edit business page.`,
    choices: [{ label: 'Try again' }],
    cancelLabel: 'Not now',
  });
  return withTimeout(answer, LONGEST_QUESTION_MS).then(
    (choice) => choice === 0,
    () => false,
  );
}

interface PicturesToAdd {
  repository: BusinessRepository;
  businessId: string;
  draft: BusinessSetupDraft;
  getAccessToken?: AccessTokenGetter;
  /** They did not arrive the last time. The member may have added others since, and is asked first. */
  wereMissed?: boolean;
}

/**
 * Resolves to true once they have arrived, or the member leaves it at that: the business stands
 * without them. For whoever has signed out meanwhile, they are still to be sent.
 */
export async function addPictures({
  repository,
  businessId,
  draft,
  getAccessToken,
  wereMissed = false,
}: PicturesToAdd): Promise<boolean> {
  // Out of reach is not signed out.
  const getToken = async () => getAccessToken?.().catch(() => undefined);

  async function add(pictures: BusinessPicture[]): Promise<boolean> {
    const token = await getToken();
    const fields: BusinessFields = {};
    for (const picture of pictures) {
      const url = await uploadBusinessPhoto(businessId, draft[picture]!, token);
      if (url) fields[`${picture}Url`] = url;
    }
    const recorded =
      Object.keys(fields).length > 0 && (await repository.update(businessId, fields)).ok;
    const missed = pictures.filter((picture) => !recorded || !fields[`${picture}Url`]);
    return missed.length === 0 || offer(missed);
  }

  async function offer(missed: BusinessPicture[]): Promise<boolean> {
    await dialogTurn();
    if ((await getToken()) === null) return false;
    return (await wantsToTryAgain(draft.name, missed)) ? add(missed) : true;
  }

  const picked = (['logo', 'cover'] as const).filter((picture) => draft[picture]);
  const isDone = picked.length === 0 || (await (wereMissed ? offer(picked) : add(picked)));
  if (isDone) for (const picture of picked) dropKeptPhoto(draft[picture]);
  return isDone;
}
