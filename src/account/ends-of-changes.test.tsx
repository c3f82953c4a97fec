/*
 * Checks how changes end when the answer is lost, the page closes or the sign-in runs out. Fake
 * repositories reject or hold back their answers, and a mutable set of lists plays the server, so
 * a change can arrive although its answer does not. The page then has to look again: it tells a
 * failure if the change is not there and stays silent if it is. The tests share `PAGES`, `open`
 * and `society`.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { type ReactElement } from 'react';

import { AccountScreen } from '@/account/AccountScreen';
import { noteEndedSignIn } from '@/auth/kept-typing';
import { forgetChanges } from '@/common/changes-under-way';
import { createSupabaseFriendsRepository } from '@/data/members/friends-repository';
import {
  type FriendsRepository,
  type MemberProfileResult,
} from '@/data/members/friends-repository-type';
import { type BlockedMember, type MemberRelation } from '@/data/members/member-records';
import { SAVE_FAILED } from '@/friends/editor/editor-words';
import { EditProfileScreen } from '@/friends/editor/EditProfileScreen';
import { OPTIONS_SAVE_NOTES } from '@/friends/find/discovery-words';
import { ACTION_FAILED, PROFILE_SAVE_FAILED } from '@/friends/kit/friends-words';
import { FriendsScreen } from '@/friends/list/FriendsScreen';
import { MemberProfileScreen } from '@/friends/profile/MemberProfileScreen';
import { MyProfileScreen } from '@/friends/profile/MyProfileScreen';
import { notify } from '@/platform/dialogs/dialogs';
import { FAKE_CONFIG, fakeBackend } from '@test/fake-backend';
import { BO, CY, fakeDiscovery, fakeFriends, fakePhotos } from '@test/fake-members';
import { render } from '@test/render';

// The automatic mock makes `notify` show nothing and record its calls, which the tests of closed
// pages read.
jest.mock('@/platform/dialogs/dialogs');

const SINCE = '2026-03-01T12:00:00Z';
/**
 * Dee has no handle, so the test IDs of her buttons carry `memberRef` instead, as in the case
 * below that blocks her.
 */
const DEE = { memberRef: 'd'.repeat(32), handle: null, displayName: 'Dee' };
const FAY = { memberRef: 'f'.repeat(32), handle: 'fay', displayName: 'Fay' };
/**
 * A blocked member is known by `blockRef`, which is why the blocking cases add one to the friend
 * they move over.
 */
const ELI: BlockedMember = { blockRef: 'e'.repeat(32), handle: 'eli', displayName: 'Eli' };

const get = (testID: string) => screen.getByTestId(testID);
const has = (testID: string) => screen.queryByTestId(testID) !== null;
/**
 * An empty async `act` lets promises that are already settled run their callbacks, and the renders
 * that follow finish, before the test goes on.
 */
const settle = () => act(async () => {});
const press = (testID: string) => act(async () => fireEvent.press(get(testID)));
const type = (testID: string, text: string) => fireEvent.changeText(get(testID), text);
/**
 * Rejects like a dropped connection, which leaves the caller unable to tell whether the change
 * went through.
 */
const withoutAnswer = () => Promise.reject(new Error('lost'));

/**
 * One instance serves the whole file, so a test can set `saveOptions` on the very object that the
 * screens get from `createDiscovery`.
 */
const discovery = fakeDiscovery();
const createDiscovery = () => discovery;
/**
 * TypeScript does not object to surplus props in a spread, so one object can serve screens that
 * need different parts of it.
 */
const WAYS = {
  onBack() {},
  onSignIn() {},
  onOpenEvent() {},
  onOpenMember() {},
  onOpenProfileEdit() {},
  onEdit() {},
  onDone() {},
  reloadToken: 0,
  createDiscoveryRepository: createDiscovery,
};

const PAGES: Record<string, (repository: FriendsRepository) => ReactElement> = {
  // `confirm` runs the action at once instead of asking, so a press on remove or block leads
  // straight to the repository.
  friends: (repository) => (
    <FriendsScreen
      {...WAYS}
      confirm={(_, action) => void action()}
      photoRepository={null}
      repository={repository}
    />
  ),
  member: (repository) => (
    <MemberProfileScreen
      {...WAYS}
      memberRef={BO.memberRef}
      photoRepository={null}
      repository={repository}
    />
  ),
  profile: (repository) => (
    <MyProfileScreen {...WAYS} photoRepository={null} repository={repository} />
  ),
  // The picker answers with one fixed file, whose address the sign-in test looks for in the
  // avatar.
  editor: (repository) => (
    <EditProfileScreen
      {...WAYS}
      photoRepository={fakePhotos()}
      picker={{ choose: async () => ({ kind: 'photo', file: { uri: 'file:///new' } }) }}
      repository={repository}
    />
  ),
  // The same editor with its status read as `closed`, which brings up the form that saves name and
  // bio by separate buttons. The mock has to be set before the page renders, and the repository
  // must be made of mocks.
  olderForm(repository) {
    jest.mocked(repository.readNameProfileStatus).mockResolvedValue('closed');
    return PAGES.editor!(repository);
  },
  account: (repository) => (
    <AccountScreen friendsRepository={repository} onOpen={() => {}} photoRepository={null} />
  ),
};

/**
 * Returns only after the first loads have settled, so a test can press buttons straight away.
 */
async function open(page: string, repository: FriendsRepository) {
  const view = render(PAGES[page]!(repository), { member: 'ana' });
  await settle();
  return view;
}

/** Ana’s friends are Bo and Dee, Cy has asked her, she has asked Fay and blocked Eli. */
function society() {
  // The mocks below read these arrays at each call, so a test changes the next answer by editing
  // them. Order counts: the cases take Bo and Cy from the front with `shift`, Dee and Fay from the
  // back with `pop`.
  const lists = {
    friends: [BO, DEE].map((card) => ({ ...card, since: SINCE })),
    requests: [
      { ...CY, direction: 'incoming' as const, createdAt: SINCE },
      { ...FAY, direction: 'outgoing' as const, createdAt: SINCE },
    ],
    members: [ELI],
  };
  const repository = fakeFriends();
  // All three answers carry all three lists, and a caller picks the field it asked for.
  repository.listFriends.mockImplementation(async () => ({ outcome: 'listed', ...lists }));
  repository.listFriendRequests.mockImplementation(async () => ({ outcome: 'listed', ...lists }));
  repository.listBlockedMembers.mockImplementation(async () => ({ outcome: 'listed', ...lists }));
  return { repository, lists };
}
type Society = ReturnType<typeof society>['lists'];

// Without this, a `notify` from one test would count in the next, where one exact call or none is
// expected.
afterEach(() => {
  forgetChanges();
  jest.mocked(notify).mockClear();
});

// Here the repository is not a fake one: it is given a function that rejects, so the failure
// passes through its own handling before the page offers a retry.
test.each([
  ['friends', 'friends-retry'],
  ['profile', 'my-profile-retry'],
  ['editor', 'edit-profile-retry'],
])('out of reach, the page of %s can be tried again', async (page, retry) => {
  const { http } = fakeBackend();
  await open(page, createSupabaseFriendsRepository(FAKE_CONFIG, withoutAnswer, http));
  expect(has(retry)).toBe(true);
});

type Button = [operation: keyof FriendsRepository, testID: string, note: string];

// Each last entry edits the lists as the server would. Accepting moves Cy from `requests` to
// `friends`; blocking moves a friend to `members` with a new `blockRef`.
test.each<[...Button, arrive: (lists: Society) => unknown]>([
  [
    'respondToFriendRequest',
    'friends-request-accept-cyd',
    'friends-requests-note',
    ({ requests, friends }) => friends.push({ ...requests.shift()!, since: SINCE }),
  ],
  [
    'respondToFriendRequest',
    'friends-request-decline-cyd',
    'friends-requests-note',
    ({ requests }) => requests.shift(),
  ],
  [
    'cancelFriendRequest',
    'friends-request-cancel-fay',
    'friends-requests-note',
    ({ requests }) => requests.pop(),
  ],
  ['removeFriend', 'friend-remove-bob', 'friends-list-note', ({ friends }) => friends.shift()],
  [
    'blockMember',
    'friend-block-bob',
    'friends-list-note',
    ({ friends, members }) => members.push({ ...friends.shift()!, blockRef: '1'.repeat(32) }),
  ],
  [
    'blockMember',
    `friend-block-${DEE.memberRef}`,
    'friends-list-note',
    ({ friends, members }) => members.push({ ...friends.pop()!, blockRef: '1'.repeat(32) }),
  ],
  ['unblockMember', 'blocked-unblock-eli', 'friends-blocked-note', ({ members }) => members.pop()],
])('%s without an answer (%s) has failed unless the lists show it', async (...given) => {
  const [operation, button, note, arrive] = given;
  const { repository, lists } = society();
  async function pressIt() {
    // Remove and block sit behind a menu, so `friend-block-bob` first presses `friend-menu-bob`.
    // The pattern needs a hyphen right before the word, so `blocked-unblock-eli` does not match
    // and is pressed directly.
    const menu = button.replace(/-(remove|block)-/, '-menu-');
    if (menu !== button) await press(menu);
    await press(button);
  }
  await open('friends', repository);
  repository[operation].mockImplementation(withoutAnswer);
  // Fails one look at the friends only. With the change rejected and the check unanswered too,
  // nothing shows that it arrived, so the note must appear.
  repository.listFriends.mockResolvedValueOnce({ outcome: 'failed' });
  await pressIt();
  expect(get(note)).toHaveTextContent(ACTION_FAILED);

  // In the second round the change reaches the lists and only its answer is lost, so the look that
  // follows finds it.
  repository[operation].mockImplementation(() => {
    arrive(lists);
    return withoutAnswer();
  });
  // Pressing again works only if the failed look has left the old rows and their buttons on the
  // page.
  await pressIt();
  expect([has('friends-list'), has(note)]).toEqual([true, false]);
});

test.each<[MemberRelation, string, MemberRelation, string]>([
  ['none', 'member-profile-add', 'outgoing', 'Request sent'],
  ['incoming', 'member-profile-accept', 'friend', 'Friends'],
])(
  'nor has an action on the page of a member who stands as "%s" (%s)',
  async (relation, button, wanted, tag) => {
    const { repository } = society();
    const boAs = (now: MemberRelation): MemberProfileResult => ({
      outcome: 'found',
      profile: { ...BO, relation: now, bio: null, since: null },
    });
    // Three reads in turn: opening the page, the look after the first lost answer, which fails as
    // well, and the look after the second, which finds the new relation.
    repository.readMemberProfile
      .mockResolvedValueOnce(boAs(relation))
      .mockResolvedValueOnce({ outcome: 'failed' })
      .mockResolvedValueOnce(boAs(wanted));
    // Both operations reject because one case sends a request and the other answers one.
    repository.sendFriendRequest.mockImplementation(withoutAnswer);
    repository.respondToFriendRequest.mockImplementation(withoutAnswer);
    await open('member', repository);
    await press(button);
    expect(get('member-profile-note')).toHaveTextContent(ACTION_FAILED);
    await press(button);
    expect(get('member-profile-state')).toHaveTextContent(tag);
    expect(has('member-profile-note')).toBe(false);
  },
);

/**
 * The next test uses all four entries; the one about the ended sign-in needs only the page and the
 * field.
 */
const CHANGES: [page: string, field: string, save: string, sentence: string][] = [
  ['editor', 'name-bio-input', 'name-profile-save', SAVE_FAILED],
  ['olderForm', 'friends-name-input', 'friends-profile-save', PROFILE_SAVE_FAILED],
  ['olderForm', 'friends-bio-input', 'friends-options-save', OPTIONS_SAVE_NOTES.failed],
];

test.each([
  ['friends', null, 'friends-request-accept-cyd', ACTION_FAILED] as const,
  ['member', null, 'member-profile-add', ACTION_FAILED] as const,
  ...CHANGES,
])('the page of %s (%s) tells a failure though it has closed', async (...given) => {
  const [page, field, button, sentence] = given;
  const { repository } = society();
  // The relation `none` is what puts the add button on the member's page.
  repository.readMemberProfile.mockResolvedValue({
    outcome: 'found',
    profile: { ...BO, relation: 'none', bio: null, since: null },
  });
  // A promise runs its executor at once, so `lose` is already the rejecting function when the test
  // calls it. Until then the answer stays pending.
  let lose = () => {};
  const answer = new Promise<never>((_, reject) => (lose = () => reject(new Error('lost'))));
  for (const operation of [
    repository.respondToFriendRequest,
    repository.sendFriendRequest,
    repository.saveNameProfile,
    repository.saveMyProfile,
  ]) {
    // All four share one pending answer, so a case need not say which operation its button calls.
    operation.mockReturnValue(answer);
  }
  // Saving the options reports a failure as an outcome, not as a rejection, so the shared answer
  // is converted.
  discovery.saveOptions.mockReturnValue(answer.catch(() => ({ outcome: 'failed' })));
  const { unmount } = await open(page, repository);
  if (field) type(field, 'Back by sundown');
  await press(button);
  // The page closes while the answer is still pending, so nothing has failed yet and `notify` must
  // be silent.
  unmount();
  expect(notify).not.toHaveBeenCalled();
  lose();
  await waitFor(() => expect(notify).toHaveBeenCalled());
  // Comparing the whole list of calls also rules out a second notice.
  expect(jest.mocked(notify).mock.calls).toEqual([[{ title: sentence }]]);
});

test.each([
  ['friends', 'friends-request-accept-cyd'],
  ['member', 'member-profile-accept'],
])('the page of %s tells nothing once closed where only the answer was lost', async (...given) => {
  const [page, button] = given;
  const { repository, lists } = society();
  const boAs = (relation: MemberRelation): MemberProfileResult => ({
    outcome: 'found',
    profile: { ...BO, relation, bio: null, since: null },
  });
  repository.readMemberProfile.mockResolvedValue(boAs('incoming'));
  let lose = () => {};
  repository.respondToFriendRequest.mockReturnValue(
    new Promise((_, reject) => (lose = () => reject(new Error('lost')))),
  );
  const { unmount } = await open(page, repository);
  await press(button);
  unmount();
  // Clearing the counts after the page has closed leaves only the looks made from then on. The
  // member now reads as a friend and Cy joins the list, as if the request had gone through.
  repository.readMemberProfile.mockClear().mockResolvedValue(boAs('friend'));
  repository.listFriends.mockClear();
  lists.friends.push({ ...CY, since: SINCE });
  lose();
  await settle();
  // Each page checks with its own source, and one look there has to be enough to keep it silent.
  const looked = page === 'friends' ? repository.listFriends : repository.readMemberProfile;
  expect(looked).toHaveBeenCalledTimes(1);
  expect(notify).not.toHaveBeenCalled();
});

test.each(CHANGES)(
  'what was typed on the page of %s (%s) outlasts a sign-in that ran out',
  async (page, field) => {
    const { repository } = society();
    const first = await open(page, repository);
    type(field, 'Back by sundown');
    if (page === 'editor') await press('profile-photo-choose');
    // Noted before the unmount, so the page goes away with unsaved typing while the sign-in is
    // already known to have ended.
    noteEndedSignIn();
    first.unmount();

    const second = await open(page, repository);
    expect(get(field)).toHaveProp('value', 'Back by sundown');
    if (page === 'editor') {
      expect(get('profile-photo-avatar-image')).toHaveProp('source', [{ uri: 'file:///new' }]);
    }
    // Kept typing is handed back once: after this page closes, a third opening must no longer show
    // it.
    second.unmount();
    await open(page, repository);
    expect(get(field)).not.toHaveProp('value', 'Back by sundown');
  },
);
