/*
 * Tests the Facebook Page repository against a fake backend: the requests it sends, the failures
 * it reports and what it makes of bodies that are wrong in part. Most cases build a repository
 * through service, make one call and compare the whole result. Some wrong bodies are refused
 * outright, others are read as far as possible, and separate tests hold each side of that line.
 * The last test covers the address helper alone.
 */
import { renewTokensWith } from '@/data/backend/backend-request';
import {
  type BusinessConnectionsRepository,
  createBusinessConnectionsRepository,
} from '@/data/business/connections-repository';
import { reachable } from '@/data/business/local-page-service';
import { type ConnectionsFailure } from '@/data/business/page-service-request';
import { type FakeAnswer, fakeBackend } from '@test/fake-backend';
import { failed, ok, sampleConnection, sampleOverview } from '@test/fake-pages';

type Call = (repository: BusinessConnectionsRepository) => Promise<unknown>;

/**
 * With no arguments, the fake gives its default answer and the member's token is "token", which
 * the tests below expect in the header and at the renewal.
 */
function service(answer?: FakeAnswer, token = async (): Promise<string | null> => 'token') {
  const { asked, http } = fakeBackend(answer);
  const config = { baseUrl: 'https://web.example' };
  return { asked, repository: createBusinessConnectionsRepository(config, token, http) };
}

// prettier-ignore
test.each<[Call, string, string | undefined]>([
  [(r) => r.posts('a/b?', 'x y'), 'GET /connections/a%2Fb%3F/posts?after=x%20y', undefined],
  [(r) => r.posts('c', ''), 'GET /connections/c/posts', undefined],
  [(r) => r.placeSuggestions('c', '  '), 'GET /connections/c/places?q=', undefined],
  [(r) => r.disconnect('c'), 'POST /connections/c/disconnect', undefined],
  [(r) => r.disconnect('c', { removeImported: true }), 'POST /connections/c/disconnect', '{"removeImported":true}'],
  [(r) => r.answerItem('i', { title: ' ' }), 'POST /imports/items/i/answer', '{}'],
  [(r) => r.answerItem('i', { title: ' A ', untimed: true, startTime: '19:00' }), 'POST /imports/items/i/answer', '{"untimed":true,"title":"A"}'],
  [(r) => r.setPlace('c', { kind: 'new-place', name: ' A', street: 'B ', city: ' C ' }), 'POST /connections/c/place', '{"kind":"new-place","name":"A","street":"B","city":"C"}'],
])('sends request %# as the member', async (call, request, body) => {
  // The rows above show what is tidied before sending: ids and cursors are escaped, an empty
  // cursor is dropped, texts are trimmed and blank answers left out. For an untimed event the
  // start time is dropped as well, so "19:00" never reaches the body.
  const { asked, repository } = service();
  await call(repository);
  const [method, path] = request.split(' ');
  // Without a body the content type is undefined here, and toEqual treats that the same as a
  // missing header.
  const headers = { Accept: 'application/json', Authorization: 'Bearer token', 'Content-Type': body && 'application/json' };
  expect(asked).toEqual([{ url: `https://web.example/api/facebook${path}`, init: { method, headers, body } }]);
});

// An error word counts only under a status that it belongs to: "conflict" is kept with 409 but
// becomes "unexpected" with 503. A 409 without a readable word means that the Page needs a
// reconnect.
test.each<[FakeAnswer, unknown]>([
  [{ status: 204 }, ok(null)],
  [{ text: '' }, failed('unexpected')],
  [{ lost: true }, failed('network')],
  [{ status: 403 }, failed('forbidden')],
  [{ status: 409, body: { error: 'conflict' } }, failed('conflict')],
  [{ status: 409, text: '' }, failed('needs_reconnect')],
  [{ status: 503, body: { error: 'not_configured' } }, failed('not_configured')],
  [{ status: 503, body: { error: 'conflict' } }, failed('unexpected')],
])('reads %j', async (answer, result) => {
  expect(await service(answer).repository.checkNow('c')).toEqual(result);
});

// A getter that gives null means signed out, while one that rejects counts as a network failure.
// In both cases no request may leave.
test.each<[ConnectionsFailure, () => Promise<null>]>([
  ['signed_out', async () => null],
  ['network', () => Promise.reject(new Error('offline'))],
])('asks nothing without a token: %s', async (failure, token) => {
  const { asked, repository } = service({}, token);
  expect(await repository.connections()).toEqual(failed(failure));
  expect(asked).toEqual([]);
});

test.each<[ConnectionsFailure, () => Promise<null>]>([
  ['signed_out', async () => null],
  ['network', () => Promise.reject(new Error('offline'))],
])('has a refused token renewed: %s', async (failure, renew) => {
  const renewal = jest.fn(renew);
  // This sets the renewal for the whole module, not for one repository, so each row installs its
  // own.
  renewTokensWith(renewal);
  expect(await service({ status: 401 }).repository.connections()).toEqual(failed(failure));
  // The renewal is told which token was refused.
  expect(renewal).toHaveBeenCalledWith('token');
});

/**
 * The rows below spread this valid overview and spoil one part, so that a refusal can only come
 * from that part.
 */
const overview = sampleOverview();

// prettier-ignore
test.each<[string, Call, unknown]>([
  ['a look-alike of Facebook', (r) => r.start('s'), { authorizeUrl: 'https://www.facebook.com.example/x' }],
  ['the service’s own sign-in page', (r) => r.start('s'), { authorizeUrl: 'https://web.example/x' }],
  ['a list with one bad connection', (r) => r.connections(), { connections: [sampleConnection(), { id: 'x' }] }],
  ['an expiry that is no text', (r) => r.pending(), { pages: [], expiresAt: 5 }],
  ['posts from nowhere', (r) => r.posts('c'), { posts: [], observedAt: '' }],
  ['a profile that is null', (r) => r.pageProfile('c'), { profile: null }],
  ['a place without a status', (r) => r.imports('c'), { ...overview, settings: { ...overview.settings, place: { kind: 'place' } } }],
  ['an unknown health', (r) => r.imports('c'), { ...overview, health: { state: 'unknown' } }],
  ['an event without a start', (r) => r.importedEvent('e'), { event: { id: 'e', title: '', category: '' } }],
])('refuses %s', async (_name, call, body) => {
  // The first row's host merely begins with Facebook's name and belongs to another domain. The
  // service's own address is refused as a sign-in page too.
  expect(await call(service({ body }).repository)).toEqual(failed('unexpected'));
});

test('keeps what can be read of an overview', async () => {
  // Only "b" survives: the first item has an empty id, and "a" has nothing but its id and status.
  // In "b" the blank title becomes null, "time" is dropped from the missing details, and the list
  // in known becomes an empty object.
  const items = [
    { id: '', status: 'past' },
    { id: 'a', status: 'imported' },
    { id: 'b', status: 'needs-detail', title: '', missing: ['date', 'time', 'place'], known: [] },
  ];
  // Counts are cut to whole numbers and never fall below zero: 2.9 gives 2, and -1 gives 0. The
  // text "3" isn't converted and gives 0.
  const summary = { published: 2.9, needsDetail: -1, waiting: '3' };
  const body = { ...overview, items, summary, flyerReading: { available: true } };
  // toMatchObject ignores extra keys of objects but compares the length of arrays, so this also
  // proves that the other two items are gone.
  expect(await service({ body }).repository.imports('c')).toMatchObject(
    ok({
      flyerReading: null,
      summary: { published: 2, needsDetail: 0, waiting: 0 },
      items: [{ id: 'b', title: null, missing: ['date', 'place'], known: {} }],
    }),
  );
});

test('puts places at the Page’s address first', async () => {
  // "b" moves ahead of "a" because of its match, the unknown match "nearby" is read as "search",
  // and "c" is left out for its empty name.
  const suggestions = [
    { venueId: 'a', name: 'A', match: 'nearby' },
    { venueId: 'b', name: 'B', match: 'page-address' },
    { venueId: 'c', name: '' },
  ];
  expect(
    await service({ body: { suggestions } }).repository.placeSuggestions('c', ''),
  ).toMatchObject(ok([{ venueId: 'b' }, { venueId: 'a', match: 'search' }]));
});

test('leads no address elsewhere unless the build asks for the local service', () => {
  const url = 'https://pages.saltmere.test/api/facebook/connections';
  // By default the address comes back unchanged, with host and path intact.
  expect(reachable(url)).toBe(url);
});
