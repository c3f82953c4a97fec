/*
 * Checks how the plan repository turns backend answers into outcomes: which of the two reads
 * behind getPlan decides, how a comment is cleaned before it is sent, and how one answer means
 * different things to joining, commenting and removing. Fake backends give the answers and record
 * the requests.
 */
import { createSupabaseVaduvoduPlanRepository } from '@/data/vaduvodus/vaduvodu-plan-repository';
import { type FakeAnswer, FAKE_CONFIG, fakeBackend } from '@test/fake-backend';

const ID = '0a1b2c3d-0000-4000-8000-00000000000f';

/**
 * Requests whose address ends in 'comments_of' go to the second backend, the rest to the first.
 * The returned record holds the first one's requests, which include those of addComment.
 */
function planRepository(answer: FakeAnswer, toComments = answer) {
  const [first, second] = [fakeBackend(answer), fakeBackend(toComments)];
  const repository = createSupabaseVaduvoduPlanRepository(
    FAKE_CONFIG,
    async () => 'ann',
    (url, init) => (url.endsWith('comments_of') ? second : first).http(url, init),
  );
  return { ...repository, asked: first.asked };
}

const NOT_JOINED = { status: 403, body: { message: 'not-joined' } };
const GONE = { status: 404, body: { message: 'vaduvodu-not-found' } };
/**
 * The status is 500 on purpose of the check: the code alone has to make it 'not-available'.
 */
const MISSING = { status: 500, body: { code: 'PGRST202' } };
const NONE = { body: [] };
const COMMENT = {
  comment_id: ID,
  body: 'Hi',
  is_mine: true,
  by_owner: false,
  created_at: '2026-03-05T18:00:00Z',
};

// In the third row a plain 500 beats 'not-joined' because the participants come first in the pair;
// in the fourth the missing function beats the same 500. The unreadable page in the seventh row
// doesn't outrank a refusal.
test.each<[FakeAnswer, FakeAnswer, string]>([
  [NOT_JOINED, GONE, 'not-joined'],
  [NONE, GONE, 'not-found'],
  [{ status: 500 }, NOT_JOINED, 'failed'],
  [{ status: 500 }, MISSING, 'not-available'],
  [MISSING, { lost: true }, 'failed'],
  [NOT_JOINED, { status: 401 }, 'needs-account'],
  [{ text: '<html>' }, NOT_JOINED, 'not-joined'],
  [NONE, { body: [COMMENT, { ...COMMENT, created_at: 'soon' }] }, 'failed'],
  [{ body: [{ is_owner: 1, is_me: true }] }, NONE, 'failed'],
  [NONE, { body: [COMMENT] }, 'found'],
])('people %j and comments %j make a plan %s', async (people, comments, outcome) => {
  expect((await planRepository(people, comments).getPlan(ID)).outcome).toBe(outcome);
});

// An oyster takes two UTF-16 units, so 500 of them have a length of 1000 and still pass: the limit
// counts characters, not units.
test.each([
  [' two\n\n words\u2028', 'two words'],
  ['🦪'.repeat(500), '🦪'.repeat(500)],
  ['🦪'.repeat(501), null],
  ['zero\u200bwidth', null],
  [' \t', null],
])('comment %# is sent cleaned, or not at all', async (text, sent) => {
  const { addComment, asked } = planRepository({ body: 'added' });
  expect((await addComment(ID, text)).outcome).toBe(sent ? 'added' : 'invalid');
  expect(asked.map(({ init }) => JSON.parse(init.body as string).body)).toEqual(sent ? [sent] : []);
});

// One answer goes to three operations, each with its own words. 'already-joined' is a success for
// joining alone, and 'deleted' fails for removeComment, which expects 'removed'.
test.each<[FakeAnswer, string, string, string]>([
  [MISSING, 'not-available', 'not-available', 'not-available'],
  [{ status: 429 }, 'failed', 'rate-limited', 'failed'],
  [
    { status: 403, body: { message: 'terms-required' } },
    'terms-required',
    'terms-required',
    'failed',
  ],
  [{ status: 400, body: { message: 'comment-invalid' } }, 'failed', 'invalid', 'failed'],
  [{ body: 'already-joined' }, 'joined', 'failed', 'failed'],
  [{ body: 'deleted' }, 'failed', 'failed', 'failed'],
  [{ body: 'removed' }, 'failed', 'failed', 'done'],
])('%j: joining is %s, commenting %s, removing %s', async (answer, ...outcomes) => {
  const { joinPlan, addComment, removeComment } = planRepository(answer);
  const answers = await Promise.all([joinPlan(ID), addComment(ID, 'Hi'), removeComment(ID)]);
  expect(answers.map(({ outcome }) => outcome)).toEqual(outcomes);
});
