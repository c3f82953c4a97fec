/*
 * Runs the repository against a fake backend, checking the requests it sends and what it makes of
 * each answer. The helper `answered` builds a repository around one prepared answer, and `CALLS`
 * lets the tables run the methods that reject through the same code. Typed posts are checked
 * apart, because they resolve to a refusal where the others reject.
 */
import {
  type BeaconRepository,
  createSupabaseBeaconRepository,
} from '@/data/beacons/beacon-repository';
import { type TypedBeaconSubmission } from '@/data/beacons/typed-beacon';
import { FAKE_CONFIG, type FakeAnswer, fakeBackend } from '@test/fake-backend';

const ID = '0b7e6f0a-1c2d-4e3f-8a4b-5c6d7e8f9a0b';
const BOIL = { event: 'Crab Boil', date: '2026-03-07', place: 'The Green' };
const TYPED: TypedBeaconSubmission = {
  ...BOIL,
  clientKey: ID,
  startTime: '19:00',
  venueId: null,
  description: null,
  category: null,
  link: null,
  distinctFromListed: false,
};

function answered(answer?: FakeAnswer, token: string | null = 'token') {
  const { asked, http } = fakeBackend(answer);
  const repository = createSupabaseBeaconRepository(FAKE_CONFIG, async () => token, http);
  // `sent` is a function because nothing has been asked yet when the helper returns; it reads the
  // body of the first request.
  return { repository, asked, sent: () => JSON.parse(asked[0]!.init.body as string) };
}

/**
 * These calls reject with a failure word. uploadPhoto and submitTypedBeacon are not among them.
 */
const CALLS = {
  create: (it: BeaconRepository) => it.createSubmission('camera'),
  read: (it: BeaconRepository) => it.readBeacon(ID),
  confirm: (it: BeaconRepository) =>
    it.confirmBeacon(ID, { ...BOIL, startTime: null, endTime: null }),
  list: (it: BeaconRepository) => it.listMine(),
  listed: (it: BeaconRepository) => it.listedAt(ID, BOIL.date),
  photo: (it: BeaconRepository) => it.photoSource(ID),
};

it('asks nothing without a token', async () => {
  const { repository, asked } = answered({}, null);
  for (const call of Object.values(CALLS)) {
    await expect(call(repository)).rejects.toMatchObject({ failure: 'needs-account' });
  }
  expect(await repository.submitTypedBeacon(TYPED)).toEqual({
    ok: false,
    refusal: 'needs-account',
  });
  // The missing token has to be noticed before any request goes out, for the typed post too.
  expect(asked).toEqual([]);
});

it('is unavailable when the connection is lost while the token is fetched', async () => {
  // A token getter that rejects means a lost connection, whereas one that resolves to null means
  // that there is no account.
  const lost = () => Promise.reject(new TypeError('Network request failed'));
  const repository = createSupabaseBeaconRepository(FAKE_CONFIG, lost, fakeBackend().http);
  for (const call of Object.values(CALLS)) {
    await expect(call(repository)).rejects.toMatchObject({ failure: 'unavailable' });
  }
});

// The message is expected to equal the failure word unless a fourth value is given. The same
// status can differ by call: 429 is 'daily-limit' when creating, but confirming has no rule for it
// and ends as 'unavailable'.
it.each<[keyof typeof CALLS, FakeAnswer, string, string?]>([
  ['create', { status: 429 }, 'daily-limit'],
  ['create', { status: 403, body: { message: 'terms-required' } }, 'terms-required'],
  ['create', { status: 400 }, 'unavailable', 'create_beacon_submission 400'],
  ['create', { body: '' }, 'unavailable', 'create_beacon_submission returned no id'],
  ['create', { lost: true }, 'unavailable', 'network'],
  ['confirm', { status: 400 }, 'incomplete', 'confirm_beacon 400'],
  ['confirm', { status: 429 }, 'unavailable', 'confirm_beacon 429'],
  ['confirm', { status: 403, body: { message: 'posting-restricted' } }, 'posting-restricted'],
  ['read', { status: 401 }, 'needs-account'],
  ['read', { body: {} }, 'unavailable', 'my_beacon_reading gave no rows'],
  ['list', { body: [null] }, 'unavailable', 'my_beacons gave no rows'],
  ['listed', { status: 500 }, 'unavailable', 'typed_beacon_listed 500'],
])('%s answered %j fails as %s', async (call, answer, failure, message = failure) => {
  await expect(CALLS[call](answered(answer).repository)).rejects.toMatchObject({
    failure,
    message,
  });
});

it('confirms with only what applies, and with no end where there is no start', async () => {
  // An end without a start, which has to be sent as null in both columns.
  const times = { startTime: null, endTime: '22:00' };
  const columns = {
    submission: ID,
    event_name: 'Crab Boil',
    event_date: '2026-03-07',
    place_text: 'The Green',
    start_time: null,
    end_time: null,
  };

  // A false `weekly` and an empty schedule must leave no keys in the body, so it equals the bare
  // columns.
  const plain = answered({ body: 'already-confirmed' });
  const said = await plain.repository.confirmBeacon(ID, {
    ...BOIL,
    ...times,
    weekly: false,
    schedule: [],
  });
  expect([said, plain.sent()]).toEqual(['already-confirmed', columns]);

  // With everything given, the optional keys appear, and the lone end time is dropped inside the
  // schedule row as well. The null answer stands for a plain confirmation.
  const full = answered({ body: null });
  const schedule = [{ entry: 2, title: 'Finale', ...times }];
  await full.repository.confirmBeacon(ID, {
    ...BOIL,
    ...times,
    weekly: true,
    schedule,
    venueId: ID,
  });
  expect(full.sent()).toEqual({
    ...columns,
    weekly: true,
    schedule: [{ entry: 2, title: 'Finale', start_time: null, end_time: null }],
    venue: ID,
  });
});

// The slashes, the question mark and the hash are all encoded, so '../../x?y#' stays one segment
// and can neither climb to another folder nor start a query.
it('keeps an id from a link inside its own path segment', async () => {
  expect(await answered().repository.photoSource('../../x?y#')).toEqual({
    uri: 'https://backend.example/storage/v1/object/authenticated/beacon-inbox/..%2F..%2Fx%3Fy%23/original',
    headers: { apikey: 'publishable', Authorization: 'Bearer token' },
  });
});

// The order of the rules shows here: a 400 is first matched by how its message begins, and one
// without a known beginning, even with a body that is not JSON, falls through to 'incomplete'. A
// 404 is 'key-taken' only with its code. A published answer without an event id is no sound
// result, hence 'unavailable'.
it.each<[FakeAnswer, string]>([
  [{ status: 401 }, 'needs-account'],
  [{ status: 429 }, 'daily-limit'],
  [{ status: 403, body: { message: 'terms-required' } }, 'terms-required'],
  [{ status: 403, body: { message: 'no' } }, 'unavailable'],
  [{ status: 404, body: { code: 'PT404' } }, 'key-taken'],
  [{ status: 404 }, 'unavailable'],
  [{ status: 400, body: { message: 'Choose a venue that exists' } }, 'venue-unavailable'],
  [{ status: 400, body: { message: 'A link is https' } }, 'invalid-link'],
  [{ status: 400, text: '<html>' }, 'incomplete'],
  [{ body: { submissionId: ID, status: 'published' } }, 'unavailable'],
  [{ lost: true }, 'unavailable'],
])('a typed post answered %j is refused as %s', async (answer, refusal) => {
  expect(await answered(answer).repository.submitTypedBeacon(TYPED)).toEqual({
    ok: false,
    refusal,
  });
});

it('takes a held typed post with an unknown hold as pending', async () => {
  // The event id is sound but must be ignored, since only a published post has one.
  const body = { submissionId: ID, status: 'held', hold: 'new-word', eventId: ID };
  expect(await answered({ body }).repository.submitTypedBeacon(TYPED)).toMatchObject({
    ok: true,
    result: { status: 'held', hold: 'pending', eventId: null, created: false },
  });
});

it('drops listed events that are unsound', async () => {
  // It has an end but no start, so the end is expected to read as null.
  const sound = { id: ID, title: 'Trivia', local_date: BOIL.date, end_time: '21:00' };
  expect(
    await CALLS.listed(answered({ body: [null, { ...sound, id: 7 }, sound] }).repository),
  ).toEqual([{ id: ID, title: 'Trivia', date: BOIL.date, startTime: null, endTime: null }]);
  // An answer that is no list gives no events here, where readBeacon and listMine would fail.
  expect(await CALLS.listed(answered({ body: {} }).repository)).toEqual([]);
});
