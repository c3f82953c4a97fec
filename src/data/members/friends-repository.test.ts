/*
 * Runs the friends and discovery repositories against a fake backend that gives a prepared answer
 * and records each request. A table pairs answers with the outcome word they must end in. The
 * tests after it look at what is sent, at input that must not be sent at all, and at how rows turn
 * into records.
 */
import { FAKE_CONFIG, type FakeAnswer, fakeBackend } from '@test/fake-backend';

import { createSupabaseFriendDiscoveryRepository } from './friend-discovery-repository';
import { createSupabaseFriendsRepository } from './friends-repository';

const REF = 'a'.repeat(32);
const ROW = { member_ref: REF, handle: 'ana', display_name: 'Ana' };
const CARD = { memberRef: REF, handle: 'ana', displayName: 'Ana' };
const FIELDS = { firstName: 'Ana', discoverable: true, showsLikedEvents: false };

/**
 * Both repositories share one fake, so `sent` lists the bodies of either in the order they were
 * asked. Spreading them into one object works because their methods rely on closures and not on
 * `this`.
 */
function answering(answer?: FakeAnswer) {
  const { asked, http } = fakeBackend(answer);
  const token = async () => 'token';
  return {
    ...createSupabaseFriendsRepository(FAKE_CONFIG, token, http),
    ...createSupabaseFriendDiscoveryRepository(FAKE_CONFIG, token, http),
    sent: () => asked.map(({ init }) => JSON.parse(init.body as string)),
  };
}

type Members = ReturnType<typeof answering>;

/**
 * The input of each operation passes the checks made before sending, so the outcome in the table
 * depends on the answer alone.
 */
const OPERATIONS = {
  mine: (members: Members) => members.readMyProfile(),
  save: (members: Members) => members.saveNameProfile(FIELDS),
  saveOlder: (members: Members) => members.saveMyProfile('ana', 'Ana'),
  find: (members: Members) => members.findMember('ana'),
  view: (members: Members) => members.readMemberProfile(REF),
  send: (members: Members) => members.sendFriendRequest(REF),
  remove: (members: Members) => members.removeFriend(REF),
  block: (members: Members) => members.blockMember(REF),
  options: (members: Members) => members.saveOptions('', true),
  search: (members: Members) => members.searchMembers('ana'),
};

/**
 * Without a message, only a rule that goes by the status alone can match.
 */
const refusal = (status: number, message = '') => ({ status, body: { message } });

// The same status may end differently, as each operation has its own refusals. A 404 is
// `not-found` for `remove` but `failed` for `find`, which tells of nobody found by an empty list.
// A 429 is `limit` for `view` and `block` but `failed` for `remove`, and a 401 is `needs-account`
// for `mine` but `failed` for `options`.
test.each<[keyof typeof OPERATIONS, FakeAnswer, string]>([
  ['mine', { body: [] }, 'none'],
  ['mine', { body: [ROW, { ...ROW, handle: undefined }] }, 'failed'],
  ['mine', refusal(401), 'needs-account'],
  ['save', refusal(403, 'friends-c2-not-open'), 'not-open'],
  ['save', refusal(409, 'handle-taken'), 'handle-taken'],
  ['save', refusal(400, 'nickname-reserved'), 'invalid'],
  ['save', { body: [ROW, ROW] }, 'failed'],
  ['saveOlder', refusal(403, 'friends-c2-not-open'), 'failed'],
  ['saveOlder', refusal(403, 'terms-required'), 'terms-required'],
  ['find', { body: [] }, 'not-found'],
  ['find', { body: [{ ...ROW, relation: 'blocked' }] }, 'failed'],
  ['find', refusal(404), 'failed'],
  ['view', refusal(429), 'limit'],
  ['send', { body: 'not-found' }, 'not-found'],
  ['send', { body: 'removed' }, 'failed'],
  ['send', refusal(400, 'self'), 'self'],
  ['send', refusal(409, 'profile-required'), 'profile-required'],
  ['send', refusal(409, 'other'), 'failed'],
  ['remove', refusal(404), 'not-found'],
  ['remove', refusal(429), 'failed'],
  ['block', refusal(429), 'limit'],
  ['options', refusal(400, 'bio-invalid'), 'bio-invalid'],
  ['options', refusal(403, 'friends-c2-not-open'), 'failed'],
  ['options', refusal(401), 'failed'],
  ['search', refusal(403, 'friends-v1-not-open'), 'not-open'],
])('%s, answered %j, ends in %s', async (name, answer, outcome) => {
  expect((await OPERATIONS[name](answering(answer))).outcome).toBe(outcome);
});

test('what breaks a rule is not sent', async () => {
  const members = answering();
  expect(
    await Promise.all([
      members.saveNameProfile({ ...FIELDS, nickname: 'Admin', handle: 'x' }),
      members.findMember('admin'),
      members.sendFriendRequest('ana'),
      members.readLikedEvents(REF.toUpperCase()),
      members.searchMembers(' ab '),
    ]),
  ).toEqual([
    { outcome: 'invalid', problem: 'nickname-reserved' },
    { outcome: 'not-found' },
    { outcome: 'not-found' },
    { outcome: 'listed', events: [] },
    { outcome: 'found', members: [] },
  ]);
  // The outcomes alone wouldn't prove this, since a backend could have given the same ones. The
  // ref in capitals also shows that the case of a ref matters.
  expect(members.sent()).toEqual([]);
});

test('texts are sent cleaned, and a handle keeps its case only when it is saved', async () => {
  const members = answering();
  // The blank last name is cleaned to an empty text and sent as null, like the nickname and bio
  // that are left out.
  await members.saveNameProfile({
    ...FIELDS,
    firstName: ' Ana  Mae',
    lastName: ' ',
    handle: '@Ana',
  });
  await members.findMember(' @Ana');
  expect(members.sent()).toEqual([
    {
      new_first_name: 'Ana Mae',
      new_last_name: null,
      new_nickname: null,
      new_handle: 'Ana',
      new_discoverable: true,
      new_bio: null,
      new_shows_liked_events: false,
    },
    { member_handle: 'ana' },
  ]);
});

test('a profile has only the fields that its backend knows', async () => {
  // `toStrictEqual` matters here, as `toEqual` would overlook keys that are set to undefined. The
  // blank first name and the last name must leave no key behind, while the empty handle and the
  // bad photo path stay as null.
  const row = { ...ROW, handle: '', photo: '../other', first_name: ' ', last_name: 'Reyes' };
  expect(await answering({ body: [row] }).readMyProfile()).toStrictEqual({
    outcome: 'found',
    profile: { ...CARD, handle: null, photo: null },
  });
  // Only real booleans count, so the text 'true' leaves the status unknown.
  const statuses = [true, false, 'true'].map((body) => answering({ body }).readNameProfileStatus());
  expect(await Promise.all(statuses)).toEqual(['open', 'closed', 'unknown']);
});

test('a bad row fails a list of friends, and is left out of a search', async () => {
  // 'Room 5' can't be read as the start of a friendship, and this one row fails the whole list.
  const friends = [{ ...ROW, since: 'Room 5' }];
  expect(await answering({ body: friends }).listFriends()).toEqual({ outcome: 'failed' });

  // The null row and the one with an empty handle are dropped. The third stays, its missing
  // nickname and photo filled with null.
  const found = [null, { ...ROW, handle: '', relation: 'none' }, { ...ROW, relation: 'friend' }];
  expect(await answering({ body: found }).searchMembers('ana')).toEqual({
    outcome: 'found',
    members: [{ ...CARD, relation: 'friend', nickname: null, photo: null }],
  });
});
