/*
 * Replaces `fetch`, the timeout signal or the injected HTTP client, so that no request leaves the
 * process and each retry can be steered or counted. Two tests drive `platformHttp` alone; the
 * others drive `sendToBackend` through its token renewal. The renewal is module-wide state set by
 * `renewTokensWith`, so a test that meets a 401 sets its own first.
 */
import { platformHttp, renewTokensWith, sendToBackend } from '@/data/backend/backend-request';

it('gives up on a connection that is lost without a word', async () => {
  const limit = new AbortController();
  jest.spyOn(AbortSignal, 'timeout').mockReturnValue(limit.signal);
  jest.spyOn(globalThis, 'fetch').mockImplementation(
    (_, init) =>
      new Promise((_resolve, reject) => {
        init?.signal?.addEventListener('abort', () => reject(new Error('aborted')));
      }),
  );
  const answer = platformHttp('https://backend.example');
  limit.abort();
  await expect(answer).rejects.toThrow('The connection is too slow.');
});

it('reads a file whose path Android takes undecoded', async () => {
  jest
    .spyOn(globalThis, 'fetch')
    .mockImplementation(async (url) =>
      url === 'file:///cache/%40me%2Fapp/a.jpg'
        ? new Response('picture')
        : new Response('File not found', { status: 404 }),
    );
  // Decoded once, `%2540me` becomes `%40me`, the one spelling the mock knows. The first call gets
  // a 404, which sends `platformHttp` to the decoded path.
  const file = await platformHttp('file:///cache/%2540me%252Fapp/a.jpg');
  expect(await file.text()).toBe('picture');
});

it('is a lost connection when the token can’t be renewed for want of one', async () => {
  renewTokensWith(() => Promise.reject(new Error('offline')));
  const config = { url: 'https://backend.example', anonKey: 'publishable' };
  const refuse = async () => Response.json(null, { status: 401 });
  const answer = sendToBackend(config, refuse, { path: 'events', token: 'old' });
  await expect(answer).rejects.toThrow('offline');
});

it.each([
  ['another', 'new', ['old', 'new'], 200],
  ['no other', null, ['old'], 401],
])('sends a refused request again with %s token', async (_, renewed, sent, status) => {
  renewTokensWith(async () => renewed);
  const http = jest.fn(async (_url: string, init?: RequestInit) => {
    const { Authorization } = init!.headers as Record<string, string>;
    return Response.json(null, { status: Authorization === 'Bearer new' ? 200 : 401 });
  });
  const config = { url: 'https://backend.example', anonKey: 'publishable' };
  const answer = await sendToBackend(config, http, { path: 'events', token: 'old' });
  expect(answer.status).toBe(status);
  // The list checks order and number together: with null from the renewal, the first 401 is handed
  // back and nothing is sent twice.
  expect(http.mock.calls.map(([, init]) => init!.headers)).toEqual(
    sent.map((token) => expect.objectContaining({ Authorization: `Bearer ${token}` })),
  );
});
