/*
 * Checks how a stored draft is read back field by field, and how a guest's draft passes to the
 * member who signs in. Several tests start saves without waiting for them and load straight after,
 * so they also rely on the store taking its calls in order.
 */
import { emptyCommunityDraft } from '@/beacon/typed/community-draft';
import {
  clearCommunityDraft,
  loadCommunityDraft,
  readCommunityDraft,
  saveCommunityDraft,
} from '@/beacon/typed/draft-store';
import { NO_CLOCK } from '@/beacon/when/clock';
import { phoneStorage } from '@/platform/storage/storage';

/**
 * Shared by stored and expected drafts, so that their client keys agree.
 */
const EMPTY = emptyCommunityDraft();
const titled = (title: string) => ({ ...EMPTY, title });
const read = (fields: object) => readCommunityDraft({ version: 1, ...EMPTY, ...fields });

// Covers both owners that the tests save for, so no draft is carried into the next test.
beforeEach(() => Promise.all([null, 'ana'].map(clearCommunityDraft)));

// A wrong version or a client key that is no UUID costs the whole record, unlike the other fields.
// The text '1' is not the number 1.
test.each([{ version: 2 }, { version: '1' }, { clientKey: EMPTY.clientKey.slice(1) }])(
  'drops a record with %j',
  (fields) => expect(read(fields)).toBeNull(),
);

test('lets each bad field fall back by itself', () => {
  // The venue id is well formed here, but it is dropped because the place is blank. Text that is
  // too long is cut, not emptied.
  expect(
    read({
      title: 'x'.repeat(250),
      date: '2026-02-30',
      start: { hour: 13, minute: 0, meridiem: 'PM' },
      place: ' ',
      venueId: EMPTY.clientKey,
      description: 'y'.repeat(3000),
      category: 'music',
      link: 7,
      reviewing: 'true',
    }),
  ).toEqual({ ...titled('x'.repeat(200)), place: ' ', description: 'y'.repeat(2000) });
  expect(read({ start: { ...NO_CLOCK, hour: 7 } })?.start.hour).toBe(7);
  // The emoji takes two UTF-16 units, at 200 and 201. The cut at 200 leaves half of it, which is
  // then removed, so 199 characters remain.
  expect(read({ title: `${'x'.repeat(199)}🦐` })?.title).toBe('x'.repeat(199));
});

test('moves what a guest has just typed to the member who signs in, and to nobody else', async () => {
  void saveCommunityDraft('ana', titled('Older'));
  void saveCommunityDraft(null, titled('Just typed'));
  expect(await loadCommunityDraft('ana')).toEqual(titled('Just typed'));
  expect(await loadCommunityDraft(null)).toBeNull();
  expect(await loadCommunityDraft('ben')).toBeNull();
  // The raw record shows that the draft was really moved to the member's key, not just returned.
  expect(await phoneStorage.getItem('saltmere.community-event-draft.v1:ana')).toBe(
    JSON.stringify({ version: 1, ...titled('Just typed') }),
  );
});

test('keeps the member’s draft when the guest’s has no content', async () => {
  void saveCommunityDraft('ana', titled('Older'));
  void saveCommunityDraft(null, titled(' '));
  expect(await loadCommunityDraft('ana')).toEqual(titled('Older'));
});

test('keeps the guest’s draft when it can’t be moved', async () => {
  await saveCommunityDraft(null, titled('Just typed'));
  // The write to the member's key fails, so the guest's record must not be removed: it is the only
  // stored copy.
  jest.spyOn(phoneStorage, 'setItem').mockRejectedValueOnce(new Error('full'));
  expect(await loadCommunityDraft('ana')).toEqual(titled('Just typed'));
  expect(await loadCommunityDraft(null)).toEqual(titled('Just typed'));
});
