import { type BusinessPicture } from '@/business/kit/PhotoButtons';
import { beginSave } from '@/business/kit/save-turns';
import { type BusinessSetupDraft } from '@/business/setup/setup-draft';
import { changeInTurn } from '@/common/changes-under-way';
import { withTimeout } from '@/common/time-limit';
import { type AccessTokenGetter } from '@/data/backend/backend-request';
import { uploadBusinessPhoto } from '@/data/business/business-photos';
import { type BusinessFields } from '@/data/business/business-records';
import { type BusinessRepository } from '@/data/business/business-repository';
import { dashboardSubject } from '@/data/business/change-subjects';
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
  /** That of the Finish that they belong to. */
  turn?: number;
  /** They did not arrive the last time. The member may have added others since, and is asked first. */
  wereMissed?: boolean;
}

/**
 * Resolves to true once the business has these or newer ones, or the member leaves it at that: it
 * stands without them. For whoever has signed out meanwhile, they are still to be sent.
 */
export async function addPictures({
  repository,
  businessId,
  draft,
  getAccessToken,
  turn,
  wereMissed = false,
}: PicturesToAdd): Promise<boolean> {
  const save = beginSave(businessId, turn);
  // Out of reach is not signed out.
  const getToken = async () => getAccessToken?.().catch(() => undefined);

  async function add(pictures: BusinessPicture[]): Promise<boolean> {
    const token = await getToken();
    const fields: BusinessFields = {};
    for (const picture of pictures) {
      const url = await uploadBusinessPhoto(businessId, draft[picture]!, token);
      if (url) fields[`${picture}Url`] = url;
    }
    await changeInTurn(dashboardSubject(businessId), async () => {
      const due = save.withoutOlder(fields);
      if (Object.keys(due).length > 0 && (await repository.update(businessId, due)).ok)
        save.noteArrival(due);
    });
    const missed = pictures.filter((picture) => save.isDue(`${picture}Url`));
    return missed.length === 0 || offer(missed);
  }

  async function offer(missed: BusinessPicture[]): Promise<boolean> {
    await dialogTurn();
    if ((await getToken()) === null) return false;
    return (await wantsToTryAgain(draft.name, missed)) ? add(missed) : true;
  }

  async function offerWhatIsLacking(pictures: BusinessPicture[]): Promise<boolean> {
    const held = await repository.dashboard(businessId);
    const lacking = pictures.filter((picture) => !held.ok || !held.value.business[`${picture}Url`]);
    return lacking.length === 0 || offer(lacking);
  }

  const picked = (['logo', 'cover'] as const).filter((picture) => draft[picture]);
  const isDone =
    picked.length === 0 || (await (wereMissed ? offerWhatIsLacking(picked) : add(picked)));
  if (isDone) for (const picture of picked) dropKeptPhoto(draft[picture]);
  return isDone;
}
