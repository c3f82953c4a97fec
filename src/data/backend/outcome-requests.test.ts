import { type AccessTokenGetter } from '@/data/backend/backend-request';
import {
  createOutcomeRequests,
  MEMBER_OUTCOMES,
  oneOfWords,
  type OutcomeResult,
} from '@/data/backend/outcome-requests';
import { CONTRIBUTION_REFUSALS, MISSING_FUNCTION } from '@/data/backend/refusals';
import { FAKE_CONFIG, type FakeAnswer, fakeBackend } from '@test/fake-backend';

const member = async () => 'a.member.token';

type Edited =
  | OutcomeResult<'edited' | 'needs-account' | 'failed' | 'not-available' | 'not-found' | 'bad'>
  | OutcomeResult<'terms-required' | 'posting-restricted'>;

function edit(answer: FakeAnswer, getToken: AccessTokenGetter = member) {
  const { asked, http } = fakeBackend(answer);
  const { call } = createOutcomeRequests(FAKE_CONFIG, getToken, http, {
    ...MEMBER_OUTCOMES,
    refusals: [...MEMBER_OUTCOMES.refusals, { code: MISSING_FUNCTION, word: 'not-available' }],
  });
  const result: Promise<Edited> = call(
    'edit',
    { id: 1 },
    {
      read: oneOfWords('edited'),
      refusals: [
        ...CONTRIBUTION_REFUSALS,
        { status: 404, word: 'not-found' },
        { status: 400, messagePrefix: 'invalid:', word: 'bad' },
      ],
    },
  );
  return { asked, result };
}

it.each<[FakeAnswer, string]>([
  [{ body: 'edited' }, 'edited'],
  [{ body: 'deleted' }, 'failed'],
  [{ text: '<html>' }, 'failed'],
  [{ lost: true }, 'failed'],
  [{ status: 401, body: { code: MISSING_FUNCTION } }, 'needs-account'],
  [{ status: 404, body: { code: MISSING_FUNCTION } }, 'not-available'],
  [{ status: 404, text: '<html>' }, 'not-found'],
  [{ status: 403, body: { message: 'terms-required' } }, 'terms-required'],
  [{ status: 409, body: { message: 'terms-required' } }, 'failed'],
  [{ status: 400, body: { message: 'invalid: title' } }, 'bad'],
  [{ status: 400, body: { message: 7 } }, 'failed'],
  [{ status: 500, body: 'edited' }, 'failed'],
])('reads %j as %s', async (answer, outcome) => {
  expect(await edit(answer).result).toEqual({ outcome });
});

it.each<[string, AccessTokenGetter]>([
  ['needs-account', async () => null],
  ['failed', () => Promise.reject(new TypeError('Failed to fetch'))],
])('sends nothing without a token: %s', async (outcome, getToken) => {
  const { asked, result } = edit({ body: 'edited' }, getToken);
  expect(await result).toEqual({ outcome });
  expect(asked).toEqual([]);
});

describe('with an optional token and results that carry data', () => {
  type Counted =
    | OutcomeResult<'counted', { count: number }>
    | OutcomeResult<'refused', { reason: string }>
    | OutcomeResult<'failed' | 'needs-account'>;

  const count = (answer: FakeAnswer): Promise<Counted> =>
    createOutcomeRequests(FAKE_CONFIG, undefined, fakeBackend(answer).http, {
      ...MEMBER_OUTCOMES,
      noToken: null,
    }).call<Counted>(
      'count',
      {},
      {
        read: (body) => ({ outcome: 'counted', count: (body as unknown[]).length }),
        readRefusal: ({ message }) => ({ outcome: 'refused', reason: String(message) }),
      },
    );

  it.each<[FakeAnswer, Counted]>([
    [{ body: [1, 2] }, { outcome: 'counted', count: 2 }],
    [{ body: null }, { outcome: 'failed' }],
    [
      { status: 400, body: { message: 'closed' } },
      { outcome: 'refused', reason: 'closed' },
    ],
  ])('reads %j', async (answer, result) => {
    expect(await count(answer)).toEqual(result);
  });
});
