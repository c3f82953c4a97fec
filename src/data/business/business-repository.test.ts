/*
 * Tests how the business repository turns backend answers into results, with a fake backend in
 * place of the network. The repository cases make one call over a canned answer, then compare the
 * result or the request that the fake recorded. The last cases cover the sentence for reasons that
 * have no words of their own.
 */
import { createBusinessRepository } from '@/data/business/business-repository';
import { reasonText } from '@/data/business/reason-words';
import { FAKE_CONFIG, type FakeAnswer, fakeBackend } from '@test/fake-backend';

/**
 * Null stands for a visitor. The default token applies only when the argument is left out.
 */
const over = (answer: FakeAnswer, token: string | null = 'ann') => {
  const { asked, http } = fakeBackend(answer);
  return { asked, repository: createBusinessRepository(FAKE_CONFIG, async () => token, http) };
};

test.each<[FakeAnswer, unknown]>([
  [{ status: 204 }, { ok: true, value: null }],
  [{ text: '' }, { ok: false, reason: 'bad-answer' }],
  [{ lost: true }, { ok: false, reason: 'network' }],
  [
    { status: 400, body: { message: 'name-required' } },
    { ok: false, reason: 'name-required' },
  ],
  [
    { status: 400, body: { message: 7 } },
    { ok: false, reason: '7' },
  ],
  [
    { status: 500, text: 'Bad gateway' },
    { ok: false, reason: 'unexpected' },
  ],
  [
    { status: 403, body: [] },
    { ok: false, reason: 'unexpected' },
  ],
  [
    { status: 403, body: null },
    { ok: false, reason: 'unexpected' },
  ],
])('the answer %j is %j', async (answer, result) => {
  // An update accepts a value of any form, so these rows test only how status and body are read.
  expect(await over(answer).repository.update('b', {})).toEqual(result);
});

// The last row has a fitting business and fails on its null draft alone.
test.each([
  null,
  [],
  { business: { id: 'b', name: 'B' }, attention: [], drafts: [null], events: [] },
])('a dashboard of the form %j is a bad answer', async (body) => {
  expect(await over({ body }).repository.dashboard('b')).toEqual({
    ok: false,
    reason: 'bad-answer',
  });
});

test('a visitor’s call goes out without a token, and a failing token getter sends nothing', async () => {
  const { asked, repository } = over({ body: [] }, null);
  await repository.mine();
  expect(asked[0]!.init).toMatchObject({ body: '{}' });
  expect(asked[0]!.init.headers).not.toHaveProperty('Authorization');

  const http = jest.fn();
  const failing = createBusinessRepository(FAKE_CONFIG, () => Promise.reject(new Error()), http);
  expect(await failing.mine()).toEqual({ ok: false, reason: 'network' });
  expect(http).not.toHaveBeenCalled();
});

// Plain objects inherit the key "constructor", so a bare lookup would find a function there
// instead of a sentence.
test.each(['constructor', 'unexpected', 'permission denied'])(
  '%s has no sentence of its own',
  (word) => {
    expect(reasonText(word)).toBe('Something went wrong. Try again.');
  },
);
