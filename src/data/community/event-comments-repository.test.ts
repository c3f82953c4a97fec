/*
 * Tests the notes repository, and the text rules that go with it, against a fake backend that
 * records what it was asked. Most cases set up one canned answer, make a call and look at the
 * result or at the requests. The table at the end runs the writes and the name lookup through one
 * shared check on a single word.
 */
import { forgetChanges } from '@/common/changes-under-way';
import { cleanEventComment, eventCommentProblem } from '@/data/community/event-comment';
import {
  createSupabaseEventCommentsRepository,
  type EventCommentsRepository,
} from '@/data/community/event-comments-repository';
import { FAKE_CONFIG, type FakeAnswer, fakeBackend } from '@test/fake-backend';

const ID = '11111111-2222-4333-8444-555555555555';
/**
 * In the form that a member ref takes; the first note below keeps it as its `authorRef`.
 */
const REF = 'a'.repeat(32);

/**
 * A null token makes the caller a visitor. Each call builds a repository of its own, so event ids
 * remembered in one don't reach another.
 */
function setUp(answer: FakeAnswer, token: string | null = 'token') {
  const { asked, http } = fakeBackend(answer);
  return { asked, ...createSupabaseEventCommentsRepository(FAKE_CONFIG, async () => token, http) };
}

test('a note loses what can’t be seen, and is counted in UTF-16 units', () => {
  // U+0007 stays: it is neither white space nor among the characters that cleaning takes out. The
  // tab, line break and space become one space.
  expect(cleanEventComment(' a\u200bb\u2028c\ufeffd\t\n e\u202e\u0007 ')).toBe('abcd e\u0007');
  // A crab takes two UTF-16 units, so 250 of them make 500 and pass, while 251 make 502.
  const texts = ['\u200b \u2060', '🦀'.repeat(250), '🦀'.repeat(251)];
  expect(texts.map(eventCommentProblem)).toEqual(['empty', null, 'too-long']);
});

test('a visitor reads notes, and a nameless one never tells its author', async () => {
  const author = { author_ref: REF, author_photo: `${REF}/${REF}` };
  // Both rows carry the same ref and photo, so only the missing name can explain why the second
  // loses them. Its depth of 1.5 is no count and becomes 1 because it has a parent, and a vote of
  // 2 is no vote.
  const body = [
    { comment_id: 'a', author_name: 'Roz', ...author, score: -3, my_vote: -1, helpful: -1 },
    { comment_id: 'b', author_name: null, ...author, parent_id: 'a', depth: 1.5, my_vote: 2 },
  ];
  const { listComments, asked } = setUp({ body }, null);
  expect(await listComments(ID)).toMatchObject([
    { authorRef: REF, score: -3, myVote: -1, helpful: null, depth: 0 },
    { authorRef: null, authorPhoto: null, score: null, myVote: null, depth: 1 },
  ]);
  expect(asked[0]!.init.headers).not.toHaveProperty('Authorization');
  await expect(setUp({ status: 503 }).listComments(ID)).rejects.toThrow('read: 503');
  await expect(setUp({ body: {} }).listComments(ID)).rejects.toThrow();
});

test('counts are asked for once an event, and not at all without one', async () => {
  const { countComments, asked } = setUp({ body: [{ event_id: ID, comments: 2 }] });
  // 'x' is no UUID, so nothing is left to ask for and no request goes out.
  expect(await countComments(['x'])).toEqual(new Map());
  expect(await countComments([ID, 'x', ID])).toEqual(new Map([[ID, 2]]));
  // A single request for both calls, with the doubled id in it once.
  expect(asked.map(({ init }) => init.body)).toEqual([`{"event_ids":["${ID}"]}`]);
});

test('the counts of a list don’t wait long for a note that hangs', async () => {
  jest.useFakeTimers();
  // Posting never settles here, while the counts are answered at once, so only the waiting can
  // hold them up.
  const answer = async (url: string) =>
    url.endsWith('add_event_comment') ? new Promise<never>(() => {}) : Response.json([]);
  const notes = createSupabaseEventCommentsRepository(FAKE_CONFIG, async () => 'token', answer);
  // Not awaited, but started first, so that the change is under way when the counts are asked for.
  void notes.addComment(ID, 'Hi', true);
  const counted = jest.fn();
  void notes.countComments([ID]).then(counted);
  // Goes past the 2000 ms that the counts are willing to wait.
  await jest.advanceTimersByTimeAsync(2500);
  expect(counted).toHaveBeenCalled();
  jest.useRealTimers();
  // The post still hangs, and changes under way are kept outside the repository, so they are
  // cleared for the tests that follow.
  forgetChanges();
});

/**
 * Boils each call down to one word, or a name, for the table to compare. `satisfies` keeps the
 * exact keys, so a row can't name a write that isn't here.
 */
const WRITES = {
  add: async (notes) => (await notes.addComment(ID, 'Hi', true)).outcome,
  reply: async (notes) => (await notes.addReply(ID, 'Hi', true)).outcome,
  vote: async (notes) => (await notes.setVote(ID, 1)).outcome,
  delete: (notes) => notes.deleteMyComment(ID),
  report: (notes) => notes.reportComment(ID, 'other'),
  block: (notes) => notes.blockAuthor(ID),
  name: (notes) => notes.myDisplayName(),
} satisfies Record<string, (notes: EventCommentsRepository) => Promise<unknown>>;

/**
 * The default message fits no rule, which shows what a status does on its own.
 */
const refused = (status: number, message = 'no') => ({ status, body: { message } });

// Rows with the same status show when the message counts: a 409 is 'duplicate' only with
// 'comment-duplicate', and 'failed' otherwise. 'community-not-open' gives 'not-open' for a reply
// but 'failed' for a note, as `addComment` has no rule for it.
test.each<[keyof typeof WRITES, FakeAnswer, string | null]>([
  ['add', { body: ID }, 'added'],
  ['add', { text: '<html>' }, 'failed'],
  ['add', refused(409, 'comment-duplicate'), 'duplicate'],
  ['add', refused(409), 'failed'],
  ['add', refused(403, 'community-not-open'), 'failed'],
  ['reply', refused(403, 'community-not-open'), 'not-open'],
  ['reply', refused(403, 'posting-restricted'), 'restricted'],
  ['reply', refused(404), 'unavailable'],
  ['vote', { body: [{ score: -1, my_vote: 0 }] }, 'set'],
  ['vote', { body: [{ score: 2.5, my_vote: 1 }] }, 'failed'],
  ['vote', refused(409, 'own-comment'), 'own'],
  ['delete', { status: 204 }, 'deleted'],
  ['delete', refused(401), 'failed'],
  ['report', { body: null }, 'reported'],
  ['report', { text: '' }, 'failed'],
  ['block', { body: 'other' }, 'failed'],
  ['block', { lost: true }, 'failed'],
  ['name', { body: [{ nickname: ' ', display_name: 'Ann Lee' }] }, 'Ann Lee'],
  ['name', refused(500), null],
])('%s answered with %j gives %s', async (write, answer, word) => {
  expect(await WRITES[write](setUp(answer))).toBe(word);
});
