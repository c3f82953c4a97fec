/*
 * Checks the owner's repository against a fake backend: which status and body lead to which
 * outcome, what is sent at all, and how lists and single Vaduvodus are read. Each case builds a
 * new repository, so nothing learned in one, such as whether the backend knows kinds, carries over
 * to the next.
 */
import { createSupabaseVaduvoduRepository } from '@/data/vaduvodus/vaduvodu-repository';
import { type VaduvoduRepository } from '@/data/vaduvodus/vaduvodu-repository-type';
import { FAKE_CONFIG, type FakeAnswer, fakeBackend } from '@test/fake-backend';

/**
 * The capital letters matter: an id written like this has to pass the check too.
 */
const ID = 'ABCDEF00-0000-4000-8000-000000000001';
/**
 * Exactly the length a share token must have; the table below adds one character to see it
 * refused.
 */
const TOKEN = 'x'.repeat(43);
const TIME = '2026-03-06T12:00:00Z';

function setUp(answer: FakeAnswer) {
  const { asked, http } = fakeBackend(answer);
  return {
    asked,
    repository: createSupabaseVaduvoduRepository(FAKE_CONFIG, async () => 'ann', http),
  };
}

/**
 * Using satisfies instead of a type annotation keeps the keys literal, so the table below can name
 * only operations that exist here.
 */
const OPERATIONS = {
  create: (repository) => repository.createVaduvodu(['a']),
  get: (repository) => repository.getMyVaduvodu(ID),
  reshare: (repository) => repository.reshareVaduvodu(ID),
  revoke: (repository) => repository.revokeVaduvodu(ID),
  delete: (repository) => repository.deleteVaduvodu(ID),
  edit: (repository) => repository.editVaduvodu(ID, { title: null, eventIds: ['a'] }),
  sender: (repository) => repository.setVaduvoduSender(ID, true),
  kind: (repository) => repository.setVaduvoduKind(ID, 'outing'),
} satisfies Record<string, (repository: VaduvoduRepository) => Promise<{ outcome: string }>>;

const MISSING = { code: 'PGRST202' };

// The too-many message must match to its full stop. A missing Vaduvodu is a 200 with a status
// field for get, so a bare 404 is 'failed' there, but 'not-found' for reshare and delete. The same
// refusal can be known to one operation and not to another: 'terms-required' has a word for sender
// and is 'failed' for kind.
it.each<[keyof typeof OPERATIONS, number, unknown, string]>([
  ['create', 200, TOKEN, 'created'],
  ['create', 200, `${TOKEN}x`, 'failed'],
  ['create', 400, { message: 'Too many events for one Vaduvodu.' }, 'too-many'],
  ['create', 400, { message: 'Too many events for one Vaduvodu' }, 'failed'],
  ['create', 401, {}, 'needs-account'],
  ['create', 409, {}, 'unavailable'],
  ['create', 429, {}, 'limit'],
  ['get', 200, { status: 'not-found' }, 'not-found'],
  ['get', 404, {}, 'failed'],
  ['reshare', 404, {}, 'not-found'],
  ['reshare', 410, {}, 'expired'],
  ['revoke', 200, 'deleted', 'failed'],
  ['revoke', 404, MISSING, 'failed'],
  ['delete', 200, 'deleted', 'deleted'],
  ['delete', 404, {}, 'not-found'],
  ['edit', 400, { message: 'title-invalid' }, 'invalid-title'],
  ['edit', 403, { message: 'posting-restricted' }, 'restricted'],
  ['edit', 404, MISSING, 'not-available'],
  ['edit', 409, { message: 'event-unavailable' }, 'event-unavailable'],
  ['sender', 200, { show_sender: false }, 'saved'],
  ['sender', 403, { message: 'terms-required' }, 'terms-required'],
  ['sender', 409, { message: 'event-unavailable' }, 'failed'],
  ['kind', 200, 'outing', 'saved'],
  ['kind', 403, { message: 'terms-required' }, 'failed'],
  ['kind', 409, { message: 'vaduvodu-revoked' }, 'revoked'],
])('%s answered %i %j is "%s"', async (operation, status, body, outcome) => {
  expect(await OPERATIONS[operation](setUp({ status, body }).repository)).toMatchObject({
    outcome,
  });
});

it('sends nothing for what is no id', async () => {
  const { asked, repository } = setUp({ body: 'deleted' });
  expect(await repository.deleteVaduvodu('1 or 1')).toEqual({ outcome: 'not-found' });
  expect(asked).toEqual([]);
});

// The null kind asks nothing. The first 'outing' is told false and goes without a kind, the second
// is told true and goes with it. 'options' must not ask again: the offers are used up, so a third
// question would get no yes and the kind would be missing.
it('sends a kind only to a backend that knows kinds, and stops asking after a yes', async () => {
  const offers = [false, true];
  const sent: unknown[] = [];
  const repository = createSupabaseVaduvoduRepository(
    FAKE_CONFIG,
    async () => 'ann',
    async (url, init) => {
      if (url.endsWith('contribution_capabilities'))
        return Response.json({ vaduvoduKinds: offers.shift() });
      // JSON leaves out a missing kind, so undefined here means that the field wasn't sent.
      sent.push(JSON.parse(init!.body as string).kind);
      return Response.json(TOKEN);
    },
  );
  for (const kind of [null, 'outing', 'outing', 'options'] as const)
    await repository.createVaduvodu(['a'], kind);
  expect(sent).toEqual([undefined, undefined, 'outing', 'options']);
});

// A null date is a valid answer, but a field that is absent makes the row unreadable, and one such
// row fails the list.
it('fails the whole list for one row without its dates', async () => {
  const row = {
    id: ID,
    created_at: TIME,
    event_count: 1,
    first_starts_at: null,
    last_ends_at: TIME,
    expires_at: null,
    status: 'active',
    preview_titles: [],
  };
  const list = (...body: unknown[]) => setUp({ body }).repository.listMyVaduvodus();
  expect(await list(row)).toMatchObject({ vaduvodus: [{ id: ID, title: null, lastEndsAt: TIME }] });
  expect(await list(row, { ...row, first_starts_at: undefined })).toEqual({ outcome: 'failed' });
});

// The sender's name is given only with show_sender, although the body carries 'Ann' both times. A
// title of null still makes it editable, since what counts is that the field is there.
it('reads a Vaduvodu with its events by position, editable only when it carries a title', async () => {
  const events = [3, 1, 2].map((position) => ({ position, id: `e${position}` }));
  const get = (changes: object) =>
    setUp({
      body: { id: ID, created_at: TIME, status: 'ok', sender_name: 'Ann', events, ...changes },
    }).repository.getMyVaduvodu(ID);
  expect(await get({})).toMatchObject({
    vaduvodu: { status: 'active', eventIds: ['e1', 'e2', 'e3'], editable: false, senderName: null },
  });
  expect(await get({ title: null, show_sender: true })).toMatchObject({
    vaduvodu: { editable: true, senderName: 'Ann' },
  });
  // An event without a position can't be put in order, so the whole Vaduvodu fails instead of
  // losing one event.
  expect(await get({ events: [{ id: 'e1' }] })).toEqual({ outcome: 'failed' });
  expect(await get({ expires_at: 'Room 5' })).toEqual({ outcome: 'failed' });
});
