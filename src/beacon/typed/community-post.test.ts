/*
 * Checks how postCommunityEvent turns a backend answer into what the form does next: a posted
 * result, a question about listed events, or a problem, with changes to apply to the draft. A
 * mocked repository gives the answers. The function keeps no draft between calls here, so tests of
 * several attempts spread the returned changes into the next call, as a form would.
 */
import { type CommunityDraft, emptyCommunityDraft } from '@/beacon/typed/community-draft';
import { postCommunityEvent } from '@/beacon/typed/community-post';
import { LISTED_UNKNOWN, POST_REFUSALS } from '@/beacon/typed/posting-words';
import { type TypedBeaconAnswer, type TypedBeaconListing } from '@/data/beacons/typed-beacon';
import { accepted, held, LISTING, PUBLISHED, typedRepository } from '@test/typed-beacons';

/**
 * The doubled and outer spaces are deliberate: the first test expects 'Open Mic' to be sent.
 */
const DRAFT = { ...emptyCommunityDraft(), title: ' Open  Mic ', date: '2026-03-14', place: 'Pier' };
const MATCHED = held('already-listed', { venueId: 'pier' });
/**
 * With created false, the answer refers to a record left by an earlier attempt.
 */
const MATCHED_BEFORE = held('already-listed', { venueId: 'pier', created: false });
const terms = { passes: () => true, refused: jest.fn() };

function setUp(answer: TypedBeaconAnswer, listed: TypedBeaconListing[] = []) {
  const repository = typedRepository(listed);
  repository.submitTypedBeacon.mockResolvedValue(answer);
  // No venueId by default, so a test that needs the check before sending has to pass one.
  const post = (fields: Partial<CommunityDraft> = {}) =>
    postCommunityEvent(repository, { ...DRAFT, ...fields }, terms, () => {});
  return { repository, post };
}

test('asks about a chosen venue’s events before sending, unless they can’t be read', async () => {
  const { repository, post } = setUp(PUBLISHED, [LISTING]);
  expect(await post({ venueId: 'pier' })).toEqual({
    question: { listed: [LISTING], submitted: false },
  });
  // Fails only the next read. Not knowing what is listed must not stop the post.
  repository.listedAt.mockRejectedValueOnce(new Error('offline'));
  expect((await post({ venueId: 'pier' })).posted?.outcome).toBe('live');
  // One call for two posts proves that the first, which ended in a question, sent nothing. The
  // untouched description and link go out as null.
  expect(repository.submitTypedBeacon.mock.calls).toMatchObject([
    [{ clientKey: DRAFT.clientKey, event: 'Open Mic', description: null, link: null }],
  ]);
});

// A closer look turns 'pending' into 'held' but leaves 'too-far' as it is. The matched row has no
// listings to ask about, so it ends as a plain hold.
test.each([
  [held('too-far', { closerLook: true }), 'too-far'],
  [held('pending'), 'pending'],
  [held('pending', { closerLook: true }), 'held'],
  [MATCHED, 'held'],
])('hands over the hold of answer %#', async (answer, hold) => {
  expect((await setUp(answer).post()).posted).toMatchObject({ outcome: 'held', hold });
});

test('keeps a held post as submitted, also when the listed events can’t be read', async () => {
  const { repository, post } = setUp(MATCHED, [LISTING]);
  const changes = { submitted: true, reviewing: true, sent: false };
  expect(await post()).toEqual({ changes, question: { listed: [LISTING], submitted: true } });
  // The changes must be the same when this read fails, or the draft would forget that the backend
  // already holds it.
  repository.listedAt.mockRejectedValueOnce(new Error('offline'));
  expect(await post()).toEqual({ changes, problem: LISTED_UNKNOWN });
});

// A lone listing is taken whatever its title. Among several, the title decides, ignoring case and
// punctuation: 'OPEN-MIC' matches 'Open Mic'. Two listings with the same title leave no single one
// to point to, hence null.
test.each([
  [[LISTING], 'trivia'],
  [[LISTING, { ...LISTING, id: 'mic', title: 'OPEN-MIC' }], 'mic'],
  [[LISTING, { ...LISTING, id: 'late' }], null],
])(
  'points to the listing that a different event was still held for: %#',
  async (listed, eventId) => {
    const { posted } = await setUp(MATCHED, listed).post({ distinctFromListed: true });
    expect(posted).toMatchObject({ outcome: 'already-listed', eventId });
  },
);

// The recorded facts win over the draft: it says the 14th at Pier, but the 15th at Wharf is
// reported.
test('reports what an earlier attempt recorded', async () => {
  const { repository, post } = setUp(accepted({ created: false }));
  const recorded = { date: '2026-03-15', place: 'Wharf', startTime: '20:00', endTime: null };
  const confirmed = { event: 'First try', ...recorded };
  repository.readBeacon.mockResolvedValue({ status: 'live', facts: null, confirmed });
  expect((await post()).posted?.details).toEqual({ title: 'First try', ...recorded });
});

// An existing record is news unless the draft was known to be held. In that case it counts as a
// repeat only if a later send also went unanswered. A newly created record is no repeat, even with
// sent set.
test.each([
  [{ created: false, submitted: false }, true],
  [{ created: false, submitted: true }, undefined],
  [{ created: false, submitted: true, sent: true }, true],
  [{ created: true, submitted: false, sent: true }, undefined],
])('tells whether an earlier attempt stands: %j', async ({ created, ...draft }, repeated) => {
  const { posted } = await setUp(accepted({ created })).post(draft);
  expect(posted?.repeated).toBe(repeated);
});

test('takes its own event for nobody else’s after a lost answer', async () => {
  const { repository, post } = setUp({ ok: false, refusal: 'unavailable' });
  const { changes } = await post({ venueId: 'pier' });
  repository.listedAt.mockResolvedValue([LISTING]);
  repository.submitTypedBeacon.mockResolvedValue(accepted({ created: false }));
  // The changes from the lost answer come last. With a venue and a listing there, a first post
  // would stop to ask; this one goes through, since the listing may be its own.
  const again = { venueId: 'pier', title: 'Open Mike', ...changes };
  expect((await post(again)).posted).toMatchObject({ outcome: 'live', repeated: true });

  // Held, it asks then. The answer sends nothing of what was typed since.
  repository.submitTypedBeacon.mockResolvedValue(MATCHED_BEFORE);
  const held = await post(again);
  expect(held.question).toEqual({ listed: [LISTING], submitted: true });
  const different = await post({ ...again, ...held.changes, distinctFromListed: true });
  expect(different.posted).toMatchObject({ outcome: 'already-listed', repeated: true });
});

// A null question closes an open one, and reviewing false leads back to the fields. A taken key is
// replaced and both flags are cleared, as the new key has no history at the backend. toEqual also
// proves that daily-limit changes nothing.
test.each([
  ['daily-limit', {}],
  ['invalid-link', { question: null, changes: { reviewing: false } }],
  ['venue-unavailable', { question: null, changes: { reviewing: false, venueId: null } }],
  [
    'key-taken',
    {
      changes: {
        clientKey: expect.not.stringMatching(DRAFT.clientKey),
        submitted: false,
        sent: false,
      },
    },
  ],
] as const)('goes on after the refusal %s', async (refusal, next) => {
  expect(await setUp({ ok: false, refusal }).post()).toEqual({
    problem: POST_REFUSALS[refusal],
    ...next,
  });
});

test('asks for the Terms when the backend wants them', async () => {
  await setUp({ ok: false, refusal: 'terms-required' }).post();
  // The mock is shared by the whole file, so unless mocks are cleared between tests, the count
  // holds only while no earlier test triggers it.
  expect(terms.refused).toHaveBeenCalledTimes(1);
});
