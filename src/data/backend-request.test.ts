/*
 * Drives `platformHttp` through its time limit without waiting: the limit is an abort signal held
 * by the test, and the mocked fetch settles only when that signal fires.
 */
import { platformHttp } from '@/data/backend-request';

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
