import { storedRows } from '@/business/kit/stored-fields';
import { type BusinessSetupDraft } from '@/business/setup/setup-draft';
import { addPictures } from '@/business/setup/setup-pictures';
import { readSetupDraft } from '@/business/setup/stored-setup-drafts';
import { type AccessTokenGetter } from '@/data/backend/backend-request';
import { type BusinessRepository } from '@/data/business/business-repository';
import { createStoredRecords } from '@/platform/storage/stored-records';

interface Owner {
  memberId: string | undefined;
  repository: BusinessRepository;
  getAccessToken?: AccessTokenGetter;
}

/** A member's setups whose business is made, apart from the draft of their next one. */
const setups = createStoredRecords({
  read: (stored) => storedRows(stored).flatMap((row) => readSetupDraft(row) ?? []),
});

function changeSetups(
  { memberId }: Owner,
  change: (drafts: BusinessSetupDraft[]) => BusinessSetupDraft[],
): Promise<BusinessSetupDraft[]> {
  const key = `saltmere.business-pictures.v1:${memberId ?? ''}`;
  return setups.inOneTurn(async ({ load, replace, remove }) => {
    const drafts = change((await load(key)) ?? []);
    await (drafts.length > 0 ? replace(key, drafts) : remove(key));
    return drafts;
  });
}

const without = (drafts: BusinessSetupDraft[], businessId: string | null) =>
  drafts.filter((draft) => draft.businessId !== businessId);

/** The businesses whose pictures are being seen to. */
const underWay = new Set<string>();

async function offer(owner: Owner, draft: BusinessSetupDraft): Promise<void> {
  const { repository, getAccessToken } = owner;
  const { businessId } = draft;
  if (!businessId || underWay.has(businessId)) return;
  underWay.add(businessId);
  if (await addPictures({ repository, businessId, draft, getAccessToken, wereMissed: true }))
    await changeSetups(owner, (drafts) => without(drafts, businessId)).catch(() => {});
  underWay.delete(businessId);
}

/** On Android a second question would take the first one down, as if it had been declined. */
async function offerInTurn(owner: Owner, drafts: BusinessSetupDraft[]): Promise<void> {
  for (const draft of drafts) await offer(owner, draft);
}

/**
 * The app had closed before these pictures went up, the last time those of `latest`. They are kept
 * until their member has seen to them: it may close again. Waits only for the phone.
 */
export async function offerMissedPictures(
  owner: Owner,
  latest: BusinessSetupDraft | null,
): Promise<void> {
  const missed = await changeSetups(owner, (drafts) =>
    latest ? [...without(drafts, latest.businessId), latest] : drafts,
  ).catch(() => (latest ? [latest] : []));
  void offerInTurn(owner, missed);
}
