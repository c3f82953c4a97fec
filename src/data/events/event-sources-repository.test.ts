/*
 * Checks the request that the sources repository sends and what it makes of the answer, with a
 * mock in place of the network. Each test goes through `ask`, which serves one canned JSON body
 * and status and returns both the mock and the pending result, so a test can look at the call, the
 * links or the rejection.
 */
import { createSupabaseEventSourcesRepository } from '@/data/events/event-sources-repository';

const config = { url: 'https://backend.example', anonKey: 'publishable' };
const ROW = { label: 'Venue', name: 'Pier Hall', url: null, kind: 'venue', is_primary: true };

function ask(body: unknown, status = 200) {
  const http = jest.fn(async (..._: unknown[]) => new Response(JSON.stringify(body), { status }));
  const answer = createSupabaseEventSourcesRepository(config, http).findForEvent('event-1');
  return { http, answer };
}

it('asks anonymously', async () => {
  const { http, answer } = ask([ROW]);
  expect(await answer).toEqual([
    { label: 'Venue', name: 'Pier Hall', url: null, kind: 'venue', primary: true },
  ]);
  expect(http).toHaveBeenCalledWith('https://backend.example/rest/v1/rpc/event_sources', {
    method: 'POST',
    headers: {
      apikey: 'publishable',
      Accept: 'application/json',
      'Content-Type': 'application/json',
    },
    body: '{"event":"event-1"}',
  });
});

it('drops rows that say nothing and addresses that open nothing', async () => {
  // Five rows before these are dropped whole; the six built from `urls` stay. Only the first
  // address has a scheme, two slashes and then a host character, so the other five links keep
  // their row with a null url.
  const urls = ['HTTPS://hall.example', 'https://', 'https:///x', 'javascript:alert(1)', ' ', 7];
  const rows = [
    null,
    'text',
    { ...ROW, kind: 'press' },
    { ...ROW, label: ' ' },
    { ...ROW, name: undefined },
    ...urls.map((url) => ({ ...ROW, url, is_primary: 'true' })),
  ];
  const links = await ask(rows).answer;
  expect(links.map(({ url }) => url)).toEqual([urls[0], null, null, null, null, null]);
  expect(links.some(({ primary }) => primary)).toBe(false);
});

it('tells an event without sources from a failure', async () => {
  expect(await ask({}, 404).answer).toEqual([]);
  expect(await ask({}, 400).answer).toEqual([]);
  expect(await ask({}).answer).toEqual([]);
  await expect(ask({}, 503).answer).rejects.toThrow('Event sources request failed: 503');
});
