import {
  COMMUNITY_LINK_MAX,
  COMMUNITY_TITLE_MAX,
  type CommunityDraft,
  communityDraftHasContent,
} from '@/beacon/typed/community-draft';
import { PLACE_MAX } from '@/beacon/venue/venue-answer';
import { readClock } from '@/beacon/when/clock';
import { withoutLoneSurrogates } from '@/common/typed-text';
import { isUuid } from '@/common/uuid';
import { parseZonedDateKey } from '@/common/zoned-time';
import { isRow } from '@/data/backend/row-fields';
import { isEventCategory } from '@/data/events/event';
import { createStoredRecords } from '@/platform/storage/stored-records';

/** A member's id, or null for a guest. Each has at most one draft. */
export type DraftOwner = string | null;

const VERSION = 1;

/** More than can be typed: a description that is too long is for the member to shorten. */
const STORED_DESCRIPTION_MAX = 2000;

export function communityDraftStorageKey(owner: DraftOwner): string {
  return `saltmere.community-event-draft.v1:${owner ?? 'guest'}`;
}

const textUpTo = (most: number, value: unknown) =>
  typeof value === 'string' ? withoutLoneSurrogates(value.slice(0, most)) : '';

/** Keeps whatever can still be read. */
export function readCommunityDraft(stored: unknown): CommunityDraft | null {
  if (!isRow(stored) || stored.version !== VERSION || !isUuid(stored.clientKey)) return null;
  const place = textUpTo(PLACE_MAX, stored.place);
  return {
    clientKey: stored.clientKey,
    title: textUpTo(COMMUNITY_TITLE_MAX, stored.title),
    date: parseZonedDateKey(stored.date) && String(stored.date),
    start: readClock(stored.start),
    place,
    venueId: place.trim() && isUuid(stored.venueId) ? stored.venueId : null,
    description: textUpTo(STORED_DESCRIPTION_MAX, stored.description),
    category: isEventCategory(stored.category) ? stored.category : 'other',
    link: textUpTo(COMMUNITY_LINK_MAX, stored.link),
    distinctFromListed: stored.distinctFromListed === true,
    reviewing: stored.reviewing === true,
    submitted: stored.submitted === true,
    sent: stored.sent === true,
  };
}

const drafts = createStoredRecords({
  read: readCommunityDraft,
  write: (draft) => ({ version: VERSION, ...draft }),
});

/** When the phone fails, the form goes on from the draft that it holds. */
const nothing = () => null;

/** A member takes over what was typed before signing in, in place of their older draft. */
export function loadCommunityDraft(owner: DraftOwner): Promise<CommunityDraft | null> {
  const guestKey = communityDraftStorageKey(null);
  const ownKey = communityDraftStorageKey(owner);
  return drafts.inOneTurn(async ({ load, replace, remove }) => {
    const begun = await load(guestKey).catch(nothing);
    if (owner === null) return begun;
    if (!begun || !communityDraftHasContent(begun)) return load(ownKey).catch(nothing);
    await replace(ownKey, begun)
      .then(() => remove(guestKey))
      .catch(nothing);
    return begun;
  });
}

export async function hasCommunityDraft(owner: DraftOwner): Promise<boolean> {
  const draft = await drafts.load(communityDraftStorageKey(owner)).catch(nothing);
  return draft !== null && communityDraftHasContent(draft);
}

/** Even over a draft that could not be read: this one has to outlast a sign-in. */
export async function saveCommunityDraft(owner: DraftOwner, draft: CommunityDraft): Promise<void> {
  await drafts.replace(communityDraftStorageKey(owner), draft).catch(nothing);
}

/**
 * What a post has made of its draft, null for nothing. It may end late, when another draft has taken
 * the place of its own.
 */
export async function settleCommunityDraft(
  owner: DraftOwner,
  before: CommunityDraft,
  after: CommunityDraft | null,
): Promise<void> {
  const key = communityDraftStorageKey(owner);
  await drafts
    .inOneTurn(async ({ load, replace, remove }) => {
      if ((await load(key))?.clientKey !== before.clientKey) return;
      await (after ? replace(key, after) : remove(key));
    })
    .catch(nothing);
}

export async function clearCommunityDraft(owner: DraftOwner): Promise<void> {
  await drafts.remove(communityDraftStorageKey(owner)).catch(nothing);
}
