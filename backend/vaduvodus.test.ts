/*
 * Runs the app's repositories against a backend started here and checks what owner, participant,
 * friend and stranger are told. as signs a member in and returns one object with the methods of
 * four repositories; words reduces calls to their `outcome`; refOf and firstEvent read ids through
 * the control path. The tests share one server, whose data is reset before each, so a change made
 * in one test isn't seen in the next.
 */
import { createSupabaseFriendsRepository } from '@/data/members/friends-repository';
import { createSupabasePublicVaduvoduRepository } from '@/data/vaduvodus/public-vaduvodu-repository';
import { createSupabaseSharedVaduvodusRepository } from '@/data/vaduvodus/shared-vaduvodus-repository';
import { createSupabaseVaduvoduPlanRepository } from '@/data/vaduvodus/vaduvodu-plan-repository';
import { createSupabaseVaduvoduRepository } from '@/data/vaduvodus/vaduvodu-repository';

import { ids } from './ids';
import { PROFILES } from './program/profiles';
import { type Backend, startBackend } from './server';

/** Who may see and do what with a Vaduvodu, asked through the app’s own repositories. */

jest.mock('@/common/settings', () => ({}));

const PLAN = ids.vaduvodu('active');
const [BY_DELLA, BY_ROSALIND] = [ids.comment('active 0'), ids.comment('active 1')];

let backend: Backend;
beforeAll(async () => {
  backend = await startBackend({ quiet: true });
});
// The moment is fixed so that the results don't depend on the day of the run.
beforeEach(() => backend.reset(new Date('2026-03-11T18:00:00Z')));
afterAll(() => backend.stop());

/**
 * A function, since `backend` is set only in beforeAll, after this line has run.
 */
const config = () => ({ url: backend.url, anonKey: 'key' });

async function post(path: string, body: object) {
  const init = { method: 'POST', headers: { apikey: 'key' }, body: JSON.stringify(body) };
  return (await fetch(backend.url + path, init)).json();
}

async function as(who: keyof typeof PROFILES) {
  const { email } = PROFILES[who];
  await post('/auth/v1/otp', { email });
  // Asking for the code comes first; the answer to verify holds the token handed to all four
  // repositories.
  const { access_token } = await post('/auth/v1/verify', { email, token: '123456' });
  const token = async () => access_token;
  return {
    ...createSupabaseVaduvoduRepository(config(), token),
    ...createSupabaseSharedVaduvodusRepository(config(), token),
    ...createSupabaseVaduvoduPlanRepository(config(), token),
    ...createSupabaseFriendsRepository(config(), token),
  };
}

const openLink = (key: string) =>
  createSupabasePublicVaduvoduRepository(config()).getPublicVaduvodu(ids.token(key));

/**
 * The calls run side by side, but the outcomes keep the order of the arguments.
 */
const words = async (...asked: Promise<{ outcome: string }>[]) =>
  (await Promise.all(asked)).map(({ outcome }) => outcome);

async function refOf(who: keyof typeof PROFILES): Promise<string> {
  const where = { member_id: ids.member(PROFILES[who].email) };
  return (await post('/control/rows', { table: 'profiles', where }))[0].member_ref;
}

async function firstEvent(): Promise<string> {
  return (await post('/control/rows', { table: 'vaduvodus', where: { id: PLAN } }))[0].event_ids[0];
}

test.each([8, 9, 10, 11, 12, 13, 14])('Della has one of each standing on March %i', async (day) => {
  // Hour 28 rolls over: day 8 gives March 9, 04:50 UTC, which is 23:50 on March 8 at UTC-5. This
  // second reset replaces the moment set in beforeEach.
  backend.reset(new Date(Date.UTC(2026, 2, day, 28, 50)));
  const standings = [
    ['active', 3],
    ['active', 2],
    ['unavailable', 2],
    ['unavailable', 0],
    ['expired', 2],
  ];
  // toMatchObject wants arrays of equal length, so these five, in this order, are the whole list.
  expect(await (await as('della')).listMyVaduvodus()).toMatchObject({
    vaduvodus: standings.map(([status, eventCount]) => ({ status, eventCount })),
  });
});

test('only the owner changes one, and a stranger learns nothing of it', async () => {
  // Theo takes part in the plan but doesn't own it; June has no part in it.
  const [theo, june, eventId] = [await as('theo'), await as('june'), await firstEvent()];
  const answers = await words(
    theo.getMyVaduvodu(PLAN),
    theo.reshareVaduvodu(PLAN),
    theo.editVaduvodu(PLAN, { title: 'Mine', eventIds: [eventId] }),
    theo.setVaduvoduSender(PLAN, false),
    theo.setVaduvoduKind(PLAN, 'options'),
    theo.revokeVaduvodu(PLAN),
    theo.deleteVaduvodu(PLAN),
    theo.shareVaduvoduWithFriend(PLAN, await refOf('imani')),
    theo.removeParticipant(PLAN, await refOf('rosalind')),
    theo.removeComment(BY_ROSALIND),
    theo.deleteMyComment(BY_ROSALIND),
    june.getSharedVaduvodu(PLAN),
    june.getPlan(PLAN),
    june.joinPlan(PLAN),
    june.addComment(PLAN, 'Me too'),
    june.setVaduvoduInterest(PLAN, eventId, true),
  );
  // Built from the answers themselves, so a call added above is covered without a new entry here.
  expect(answers).toEqual(answers.map(() => 'not-found'));
  expect(
    await words(june.reportComment(BY_DELLA, 'other'), june.blockCommentAuthor(BY_DELLA)),
  ).toEqual(['not-reportable', 'not-blockable']);
  // Theo may read the plan, but gets no ref for anyone in it, himself included.
  expect(await theo.getPlan(PLAN)).toMatchObject({
    participants: [{ ref: null }, { ref: null }, { ref: null, isMe: true }],
  });
});

test('it goes only to friends, and its plan is closed to those who have not joined', async () => {
  const [della, theo, eventId] = [await as('della'), await as('theo'), await firstEvent()];
  // Theo has to leave first, for the last three calls expect someone who isn't joined.
  await theo.leavePlan(PLAN);
  expect(
    await words(
      della.shareVaduvoduWithFriend(PLAN, await refOf('june')),
      della.shareVaduvoduWithFriend(ids.vaduvodu('expired'), await refOf('theo')),
      theo.getPlan(PLAN),
      theo.addComment(PLAN, 'Still here'),
      theo.setVaduvoduInterest(PLAN, eventId, true),
    ),
  ).toEqual(['not-a-friend', 'expired', 'not-joined', 'not-joined', 'not-joined']);

  await theo.joinPlan(PLAN);
  // Joined again but no longer a friend, he gets `not-allowed` in place of `not-joined`, which
  // shows that the two rules are kept apart.
  await theo.removeFriend(await refOf('della'));
  expect(await words(theo.setVaduvoduInterest(PLAN, eventId, true))).toEqual(['not-allowed']);
});

test('a link tells the name only when asked to, and never the title or the plan', async () => {
  // Asked past the repository, so that the whole body is searched, including fields the repository
  // might drop.
  const said = JSON.stringify(
    await post('/rest/v1/rpc/vaduvodu_view', { token: ids.token('active') }),
  );
  expect(said).toContain('Della Fontaine');
  expect(said).not.toMatch(/Supper and|Roz|della_f/);
  await (await as('della')).setVaduvoduSender(PLAN, false);
  expect(await openLink('active')).toMatchObject({ vaduvodu: { senderName: null } });
});

test('an edit loses no event that was called off, and only what it adds must be listed', async () => {
  const [della, id] = [await as('della'), ids.vaduvodu('changed')];
  const [{ event_ids }] = await post('/control/rows', { table: 'vaduvodus', where: { id } });
  const [listed, cancelled] = event_ids;
  const edit = (...eventIds: string[]) => words(della.editVaduvodu(id, { title: 'New', eventIds }));
  // Dropping the cancelled event still keeps its notice, and the next edit may put it back. Adding
  // the same event to PLAN is refused.
  expect(await edit(listed)).toEqual(['edited']);
  expect(await della.getMyVaduvodu(id)).toMatchObject({
    vaduvodu: { eventIds: [listed], notices: [{ kind: 'cancelled' }, { kind: 'postponed' }] },
  });
  expect(await edit(listed, cancelled)).toEqual(['edited']);
  expect(await words(della.editVaduvodu(PLAN, { title: null, eventIds: [cancelled] }))).toEqual([
    'event-unavailable',
  ]);
});

test('once sharing stops, nothing opens and nothing is added', async () => {
  const [della, theo, eventId] = [await as('della'), await as('theo'), await firstEvent()];
  // Awaited alone, since the calls below run side by side and each expects the sharing to have
  // stopped.
  await della.revokeVaduvodu(PLAN);
  expect(
    await words(
      openLink('active'),
      theo.getSharedVaduvodu(PLAN),
      theo.addComment(PLAN, 'Hello?'),
      della.editVaduvodu(PLAN, { title: null, eventIds: [eventId] }),
      della.reshareVaduvodu(PLAN),
    ),
  ).toEqual(['not-found', 'not-found', 'revoked', 'revoked', 'unavailable']);
});

test('a member with a nickname is shown by that, and never by the real name', async () => {
  const [della, rosalind] = [await as('della'), await as('rosalind')];
  // The sender's name has to be switched on, or the link would show none and the search for "Roz"
  // would fail.
  await rosalind.setVaduvoduSender(ids.vaduvodu('received'), true);
  const shown = await Promise.all([
    della.getPlan(PLAN),
    della.getMyVaduvodu(PLAN),
    della.listSharedWithMe(),
    openLink('received'),
  ]);
  for (const answer of shown) expect(JSON.stringify(answer)).toContain('"Roz"');
  expect(JSON.stringify(shown)).not.toContain('Tran');
});

test('two who are blocked don’t see each other in a plan', async () => {
  const [theo, rosalind] = [await as('theo'), await as('rosalind')];
  // One block, made by Theo, has to hide each from the other.
  await theo.blockCommentAuthor(BY_ROSALIND);
  expect(JSON.stringify(await theo.getPlan(PLAN))).not.toContain('Roz');
  expect(JSON.stringify(await rosalind.getPlan(PLAN))).not.toContain('Theo');
  // With Della blocked too, the Vaduvodu she shared leaves his list, which is then empty.
  await theo.blockCommentAuthor(BY_DELLA);
  expect(await theo.listSharedWithMe()).toEqual({ outcome: 'listed', vaduvodus: [] });
});
