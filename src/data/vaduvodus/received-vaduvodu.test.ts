/*
 * Checks how a fake backend's answers turn into outcomes, first for the view of a link and then
 * for what friends send. The open helper builds the body of a successful answer, while link and
 * sharing build a repository around one answer. Where a test must show that nothing was sent, it
 * looks at the requests that the fake recorded.
 */
import { createSupabasePublicVaduvoduRepository } from '@/data/vaduvodus/public-vaduvodu-repository';
import { createSupabaseSharedVaduvodusRepository } from '@/data/vaduvodus/shared-vaduvodus-repository';
import { type FakeAnswer, FAKE_CONFIG, fakeBackend } from '@test/fake-backend';

/**
 * Upper-case digits are fine in an id, unlike in a ref, as the last test shows.
 */
const ID = '0A1B2C3D-0000-4000-8000-00000000000F';
const REF = 'a'.repeat(32);
/**
 * Has 43 characters; the test that cuts one off expects it to be refused.
 */
const TOKEN = 't'.repeat(43);

/**
 * Each id repeats its position, so open([2, 1]) lists e2 before e1 and shows whether the reader
 * sorts. As more is spread last, it can replace the status too.
 */
const open = (positions: number[], more = {}) => ({
  status: 'ok',
  events: positions.map((position) => ({ position, id: `e${position}` })),
  ...more,
});

const link = (answer: FakeAnswer) =>
  createSupabasePublicVaduvoduRepository(FAKE_CONFIG, fakeBackend(answer).http);

/**
 * The member is signed in here, with 'ann' as the token.
 */
function sharing(answer: FakeAnswer) {
  const { asked, http } = fakeBackend(answer);
  return {
    asked,
    ...createSupabaseSharedVaduvodusRepository(FAKE_CONFIG, async () => 'ann', http),
  };
}

describe('the view of a link', () => {
  const kite = { title: ' Kite Day ', local_date: '2026-03-07' };
  const notices = [{ title: 'Kite Day', localDate: '2026-03-07' }];

  // Ids come back by position, whatever order they were sent in. In [3, 1] the 2 is missing and in
  // [2] the 1, so a gap at the start counts as well.
  test.each([
    [[2, 1, 3], ['e1', 'e2', 'e3'], false],
    [[3, 1], ['e1', 'e3'], true],
    [[2], ['e2'], true],
  ])('positions %j', async (positions, eventIds, someGone) => {
    expect(await link({ body: open(positions) }).getPublicVaduvodu(TOKEN)).toEqual({
      outcome: 'found',
      vaduvodu: { eventIds, someGone, senderName: null, expiresAt: null },
    });
  });

  // An ok answer without events turns into 'unavailable' and keeps its notices. A notice with a
  // blank title is dropped, and the key goes with it. The status 'active' fails because it is the
  // list's word, not this answer's.
  test.each<[FakeAnswer, object]>([
    [{ body: open([], { notices: [kite] }) }, { outcome: 'unavailable', notices }],
    [{ body: { status: 'unavailable', notices: [{ title: ' ' }] } }, { outcome: 'unavailable' }],
    [{ body: open([1], { expires_at: 'Room 5' }) }, { outcome: 'failed' }],
    [{ body: open([1], { status: 'active' }) }, { outcome: 'failed' }],
    [{ status: 401 }, { outcome: 'failed' }],
    [{ lost: true }, { outcome: 'failed' }],
  ])('%j', async (answer, result) => {
    // The strict comparison also fails on a key that is present but undefined, so it proves that
    // notices is left out.
    expect(await link(answer).getPublicVaduvodu(TOKEN)).toStrictEqual(result);
  });

  test('asks without a member, and only for what is a token', async () => {
    const { asked, http } = fakeBackend();
    const repository = createSupabasePublicVaduvoduRepository(FAKE_CONFIG, http);
    expect(await repository.getPublicVaduvodu(TOKEN.slice(1))).toEqual({ outcome: 'not-found' });
    await repository.getPublicVaduvodu(TOKEN);
    // Two calls, but one request: the shortened token never reached the backend.
    expect(asked).toHaveLength(1);
    expect(asked[0]!.init.headers).not.toHaveProperty('Authorization');
  });
});

describe('what friends send', () => {
  const row = {
    vaduvodu_id: ID,
    title: ' Friday ',
    from_handle: null,
    from_display_name: 'Bo',
    shared_at: '2026-03-05T18:00:00Z',
    status: 'active',
    event_count: 2,
  };

  test('one of an unknown standing tells neither title nor count', async () => {
    // The second row says 2 events and has a title, yet both are withheld because its status isn't
    // known.
    expect(
      await sharing({ body: [row, { ...row, status: 'new' }] }).listSharedWithMe(),
    ).toMatchObject({
      vaduvodus: [
        { title: 'Friday', status: 'active', eventCount: 2 },
        { title: null, status: 'unavailable', eventCount: 0 },
      ],
    });
  });

  test.each([{ from_handle: undefined }, { from_display_name: ' ' }, { event_count: 1.5 }])(
    'one bad row fails the list: %j',
    async (fault) => {
      // The good row stands first, so a reader that merely skipped bad rows would return a list of
      // one and fail the test. The handle may be null, as in the good row, but not missing.
      const body = [row, { ...row, ...fault }];
      expect(await sharing({ body }).listSharedWithMe()).toEqual({ outcome: 'failed' });
    },
  );

  test('a copy holds the member’s marks, and at least one event', async () => {
    // The mark 7 is no text and is dropped, and a count of 0 leaves no key behind.
    const body = open([2, 1], { my_interest: ['e2', 7], unavailable_count: 0 });
    expect(await sharing({ body }).getSharedVaduvodu(ID)).toStrictEqual({
      outcome: 'found',
      vaduvodu: {
        id: ID,
        title: null,
        expiresAt: null,
        eventIds: ['e1', 'e2'],
        myInterest: ['e2'],
      },
    });
    // The same empty body gives 'unavailable' for a link, but a friend's copy without events
    // counts as an unreadable answer.
    expect(await sharing({ body: open([]) }).getSharedVaduvodu(ID)).toEqual({ outcome: 'failed' });
  });

  // Each answer is given to both requests, because the same refusal can mean something to one and
  // nothing to the other: 'friend-not-found' says nothing about marking. A 401 counts as
  // 'needs-account' whatever its body holds. The last row shows that a 200 isn't enough when its
  // word is unknown.
  test.each([
    [404, { code: 'PGRST202' }, 'failed', 'not-available'],
    [404, { message: 'friend-not-found' }, 'not-a-friend', 'failed'],
    [409, { message: 'unavailable' }, 'unavailable', 'failed'],
    [409, { message: 'vaduvodu-revoked' }, 'failed', 'revoked'],
    [403, { message: 'posting-restricted' }, 'failed', 'restricted'],
    [429, {}, 'limit', 'limit'],
    [401, { code: 'PGRST202' }, 'needs-account', 'needs-account'],
    [200, 'saved', 'failed', 'failed'],
  ])('%i %j: sending is %s, marking %s', async (status, body, sending, marking) => {
    const repository = sharing({ status, body });
    expect((await repository.shareVaduvoduWithFriend(ID, REF)).outcome).toBe(sending);
    expect((await repository.setVaduvoduInterest(ID, ID, true)).outcome).toBe(marking);
  });

  test('nothing is sent for what is no id or ref', async () => {
    // The ref is refused for its upper case, and 'e1' for not being a UUID. Dismissing what can't
    // exist counts as done, so it gives 'dismissed' and no error.
    const repository = sharing({});
    const answers = await Promise.all([
      repository.shareVaduvoduWithFriend(ID, REF.toUpperCase()),
      repository.getSharedVaduvodu(''),
      repository.dismissSharedVaduvodu('7'),
      repository.setVaduvoduInterest(ID, 'e1', true),
    ]);
    expect(answers.map(({ outcome }) => outcome)).toEqual([
      'not-a-friend',
      'not-found',
      'dismissed',
      'not-found',
    ]);
    expect(repository.asked).toEqual([]);
  });
});
