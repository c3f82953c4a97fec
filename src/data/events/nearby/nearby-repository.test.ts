/*
 * Checks both ways of finding a venue's nearby recommendation without touching the network. A
 * stubbed HTTP function returns a canned response, so the tests can look at the request that goes
 * out and at what the reply becomes. The last test uses an empty environment, where only the
 * built-in list is left to answer.
 */
import {
  createDefaultNearbyRepository,
  createSupabaseNearbyRepository,
} from '@/data/events/nearby/nearby-repository';

const config = { url: 'https://backend.example', anonKey: 'publishable' };
const ROW = { id: '1', venue_id: 'pier', business_name: 'Scoops', line: 'Next door.', url: 'x' };

/**
 * The promise is handed back unawaited, so that a test can either await its value or expect it to
 * reject.
 */
function ask(body: unknown, init?: ResponseInit) {
  const http = jest.fn(async (..._: unknown[]) => new Response(JSON.stringify(body), init));
  const answer = createSupabaseNearbyRepository(config, http).findForVenue('pier');
  return { http, answer };
}

it('asks anonymously for one that is switched on', async () => {
  const { http, answer } = ask([ROW]);
  expect(await answer).toEqual({
    id: '1',
    venueId: 'pier',
    businessName: 'Scoops',
    line: 'Next door.',
    url: 'x',
  });
  expect(http).toHaveBeenCalledWith(
    'https://backend.example/rest/v1/nearby_recommendations?select=id%2Cvenue_id%2Cbusiness_name%2Cline%2Curl&venue_id=eq.pier&enabled=eq.true&limit=1',
    { method: 'GET', headers: { apikey: 'publishable', Accept: 'application/json' } },
  );
});

// In the third case a complete row follows the broken one, yet the answer is null: only the first
// row is read.
it.each([
  ['no list', ROW],
  ['none', []],
  ['an incomplete one', [{ ...ROW, url: null }, ROW]],
  ['another venue’s', [{ ...ROW, venue_id: 'hall' }]],
])('takes %s for nothing', async (_, body) => expect(await ask(body).answer).toBeNull());

it('tells a refused query from a failure', async () => {
  expect(await ask({}, { status: 400 }).answer).toBeNull();
  await expect(ask({}, { status: 503, statusText: 'Busy' }).answer).rejects.toThrow(
    'Nearby request failed: 503 Busy',
  );
});

// Without the second argument the built-in list is replaced by an empty one, so the same venue
// finds nothing.
it('has built-in ones only where they are allowed', async () => {
  const find = (allowed?: boolean) =>
    createDefaultNearbyRepository({}, allowed).findForVenue('venue-harbor-lantern');
  expect(await find()).toBeNull();
  expect((await find(true))?.businessName).toBe('Jetty Street Scoops');
});
