/*
 * Renders the owner's page and the received page over a mocked backend to check how a change ends
 * when it fails, when its answer is lost, or when the answer comes after the page has closed.
 * `open` mounts a page, a case's `does` or `post` makes the change, and the backend answers at
 * once or, through `holdBack`, when the test says so. Tests that open a second page hand it the
 * first one's backend, so that an answer still held back can arrive while the new page is showing.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';

import { noteEndedSignIn } from '@/auth/kept-typing';
import { type FriendsRepository } from '@/data/members/friends-repository-type';
import { type SharedVaduvodusRepository } from '@/data/vaduvodus/shared-vaduvodus-repository';
import { type VaduvoduPlanRepository } from '@/data/vaduvodus/vaduvodu-plan-repository';
import { type VaduvoduRepository } from '@/data/vaduvodus/vaduvodu-repository-type';
import { notify } from '@/platform/dialogs/dialogs';
import { MyVaduvoduScreen } from '@/vaduvodu/owner/MyVaduvoduScreen';
import { SharedVaduvoduScreen } from '@/vaduvodu/received/SharedVaduvoduScreen';
import { BO, fakeFriends } from '@test/fake-members';
import { at, settle } from '@test/sample-session';
import {
  answering,
  holdBack,
  press,
  renderVaduvoduPage,
  sampleVaduvodu,
  VADUVODU_ID,
} from '@test/vaduvodu-pages';

// Mocked so that calls to `notify` can be counted: it is how a failure is told once its page has
// gone.
jest.mock('@/platform/dialogs/dialogs');
jest.mock('@/platform/useCloseOnMove', () => ({ useCloseOnMove: () => {} }));
// Both are on, for the cases that choose a kind or show interest.
jest.mock('@/auth/useContributionCapabilities', () => ({
  useContributionCapabilities: () => ({ vaduvoduKinds: true, vaduvoduInterest: true }),
}));

beforeEach(() => jest.mocked(notify).mockClear());

const ME = { name: 'Ann', handle: null, isOwner: false, isMe: true, ref: null };
const COPY = { title: null, expiresAt: null, eventIds: ['a', 'b'] };
/**
 * Each one is the person's own, with the same name and time, so two with the same words differ by
 * id alone.
 */
const comment = (id: string, body: string) => ({
  ...{ id, body, authorName: 'Ann', isMine: true, byOwner: false },
  createdAt: at('09:00'),
});
/**
 * Already holds a 'Hello' by the same person. A test that posts 'Hello' therefore can't be
 * satisfied by the words being there; it takes a comment with a new id.
 */
const PLAN = { participants: [ME], comments: [comment('first', 'Hello')] };

/**
 * One object plays all the repositories, and each method answers as if it had worked until a test
 * changes it. It is built anew for each `open` that isn't given one, so changed answers don't
 * reach other tests.
 */
function fakeBackend() {
  return {
    getMyVaduvodu: answering('found', { vaduvodu: sampleVaduvodu() }),
    editVaduvodu: answering('edited'),
    setVaduvoduSender: answering('saved', { showSender: true, senderName: 'Ann' }),
    setVaduvoduKind: answering('saved', { kind: 'outing' }),
    revokeVaduvodu: answering('revoked'),
    deleteVaduvodu: answering('deleted'),
    shareVaduvoduWithFriend: answering('shared'),
    getSharedVaduvodu: answering('found', { vaduvodu: COPY }),
    listSharedWithMe: answering('listed', { vaduvodus: [] }),
    setVaduvoduInterest: answering('saved', { interested: true }),
    dismissSharedVaduvodu: answering('dismissed'),
    getPlan: answering('found', PLAN),
    addComment: answering('added'),
    leavePlan: answering('left'),
  };
}
type Backend = ReturnType<typeof fakeBackend>;

async function open(which: 'own' | 'received', backend = fakeBackend()) {
  const friends = fakeFriends();
  friends.listFriends.mockResolvedValue({
    outcome: 'listed',
    friends: [{ ...BO, since: at('09:00') }],
  });
  const leads = { onBack: () => {}, onOpenEvent: () => {}, onOpenFriends: () => {} };
  // Takes the place of the confirmation and goes ahead at once, so one press is enough for steps
  // that would ask first.
  const goAhead = (_: unknown, go: () => void) => go();
  const page =
    which === 'own' ? (
      <MyVaduvoduScreen
        {...leads}
        confirm={goAhead}
        friends={friends as FriendsRepository}
        id={VADUVODU_ID}
        plan={backend as unknown as VaduvoduPlanRepository}
        repository={backend as unknown as VaduvoduRepository}
        sharing={backend as unknown as SharedVaduvodusRepository}
      />
    ) : (
      <SharedVaduvoduScreen
        {...leads}
        confirm={goAhead}
        id={VADUVODU_ID}
        plan={backend as unknown as VaduvoduPlanRepository}
        repository={backend as unknown as SharedVaduvodusRepository}
      />
    );
  await renderVaduvoduPage(page);
  return { backend };
}

const typeIn = (testID: string, text: string) =>
  fireEvent.changeText(screen.getByTestId(testID), text);
const inField = (testID: string) => screen.getByTestId(testID).props.value;

/**
 * `changeText` sets the whole text of the field, so whatever stood in the composer is replaced,
 * not added to.
 */
async function post(text: string) {
  typeIn('vaduvodu-plan-composer', text);
  await press('vaduvodu-plan-post');
}

interface Case {
  page: 'own' | 'received';
  operation: keyof Backend;
  does: () => Promise<void>;
  /**
   * Expected on the page while it is open, and as the title of the notification once it has
   * closed.
   */
  says: string;
  /** What readings answer once it has arrived, and what the page then shows. */
  arrived?: [keyof Backend, object, testID: string];
}

/**
 * Builds what `getMyVaduvodu` answers after the change has been made, though the page never heard
 * so.
 */
const holding = (changes: object) => ({
  outcome: 'found',
  vaduvodu: sampleVaduvodu({ updatedAt: at('12:01'), ...changes }),
});

/**
 * Sending to a friend has no `arrived`, which keeps it out of the test for lost answers.
 */
const CASES: Case[] = [
  {
    page: 'own',
    operation: 'setVaduvoduSender',
    // A switch reports a new value, not a press, so the event is fired directly and `settle` is
    // awaited after it.
    async does() {
      fireEvent(screen.getByTestId('my-vaduvodu-sender-switch'), 'valueChange', true);
      await settle();
    },
    says: "Couldn't change it right now. Try again.",
    arrived: ['getMyVaduvodu', holding({ showSender: true }), 'my-vaduvodu-sender-preview'],
  },
  {
    page: 'own',
    operation: 'setVaduvoduKind',
    does: () => press('my-vaduvodu-kind-outing'),
    says: "Couldn't change that right now. Try again.",
    arrived: ['getMyVaduvodu', holding({ kind: 'outing' }), 'my-vaduvodu-kind-outing'],
  },
  {
    page: 'own',
    operation: 'editVaduvodu',
    async does() {
      await press('my-vaduvodu-edit');
      typeIn('my-vaduvodu-title-input', 'Saturday');
      await press('my-vaduvodu-save');
    },
    says: "Couldn't save your changes right now. Try again.",
    arrived: ['getMyVaduvodu', holding({ title: 'Saturday' }), 'my-vaduvodu-edit-note'],
  },
  {
    page: 'own',
    operation: 'revokeVaduvodu',
    does: () => press('my-vaduvodu-stop-sharing'),
    says: "Couldn't stop sharing it right now. Try again.",
    arrived: ['getMyVaduvodu', holding({ revokedAt: at('12:01') }), 'my-vaduvodu-revoked-note'],
  },
  {
    page: 'own',
    operation: 'deleteVaduvodu',
    does: () => press('my-vaduvodu-delete'),
    says: "Couldn't delete it right now. Try again.",
    arrived: ['getMyVaduvodu', { outcome: 'not-found' }, 'my-vaduvodu-deleted'],
  },
  {
    page: 'own',
    operation: 'shareVaduvoduWithFriend',
    async does() {
      await press('send-to-friend-open');
      await press('send-to-friend-send-bob');
    },
    says: "Couldn't send it right now. Try again.",
  },
  {
    page: 'received',
    operation: 'addComment',
    does: () => post('Hello'),
    says: "That didn't go through. Check your connection and try again.",
    arrived: [
      'getPlan',
      { outcome: 'found', ...PLAN, comments: [...PLAN.comments, comment('second', 'Hello')] },
      'vaduvodu-plan-comment-second',
    ],
  },
  {
    page: 'received',
    operation: 'leavePlan',
    does: () => press('vaduvodu-plan-leave'),
    says: "That didn't go through. Check your connection and try again.",
    arrived: ['getPlan', { outcome: 'not-joined' }, 'vaduvodu-plan-invite'],
  },
  {
    page: 'received',
    operation: 'setVaduvoduInterest',
    does: () => press('vaduvodu-interest-a'),
    says: "That didn't save. Check your connection and try again.",
    arrived: [
      'getSharedVaduvodu',
      { outcome: 'found', vaduvodu: { ...COPY, myInterest: ['a'] } },
      'vaduvodu-interest-a',
    ],
  },
  {
    page: 'received',
    operation: 'dismissSharedVaduvodu',
    does: () => press('shared-vaduvodu-remove'),
    says: "Couldn't remove it right now. Try again.",
    arrived: ['getSharedVaduvodu', { outcome: 'not-found' }, 'shared-vaduvodu-removed'],
  },
];

// Goes through each change twice over one backend. The first failure comes while the page is open
// and must be shown there without a notification; the second comes after the page has closed, when
// `notify` is what is left to tell it.
test.each(CASES)('$operation that fails is told, also once its page has closed', async (each) => {
  const { page, operation, does, says } = each;
  const { backend } = await open(page);
  // Holds for one call, so the second round isn't answered by it.
  backend[operation].mockResolvedValueOnce({ outcome: 'failed' });
  await does();
  expect(screen.getByText(says)).toBeTruthy();
  expect(notify).not.toHaveBeenCalled();
  screen.unmount();

  await open(page, backend);
  // Keeps the operation waiting, which lets the page close before `answer` gives the outcome.
  const answer = holdBack(backend[operation]);
  await does();
  screen.unmount();
  await answer('failed');
  // Compares the whole list of calls, so a failure told twice would be caught too.
  expect(jest.mocked(notify).mock.calls).toEqual([[{ title: says }]]);
});

test.each(CASES.filter(({ arrived }) => arrived))(
  '$operation whose answer is lost shows as made',
  async ({ page, operation, does, says, arrived }) => {
    const { backend } = await open(page);
    const [reading, answer, testID] = arrived!;
    // The change reaches the backend and just its answer is lost: the reading is switched to the
    // changed state before the error is thrown. The page has to read again before it speaks of a
    // failure.
    backend[operation].mockImplementationOnce(async () => {
      backend[reading].mockResolvedValue(answer);
      throw new Error('lost');
    });
    await does();
    expect(screen.getByTestId(testID)).toBeTruthy();
    expect(screen.queryByText(says)).toBeNull();
  },
);

test('a comment is not posted twice, though at first nobody could tell that it was', async () => {
  const { backend } = await open('received');
  backend.addComment.mockResolvedValueOnce({ outcome: 'failed' });
  // The reading fails as well, so the page can't tell whether the comment arrived and leaves it in
  // the field.
  backend.getPlan.mockResolvedValueOnce({ outcome: 'failed' });
  await post('Hello');
  expect(inField('vaduvodu-plan-composer')).toBe('Hello');
  const comments = [...PLAN.comments, comment('second', 'Hello')];
  backend.getPlan.mockResolvedValue({ outcome: 'found', ...PLAN, comments });
  // Now the reading holds a second 'Hello'. The page has to find it and clear the field without
  // adding the comment again, so `addComment` stays at one call.
  await press('vaduvodu-plan-post');
  expect(backend.addComment).toHaveBeenCalledTimes(1);
  expect(inField('vaduvodu-plan-composer')).toBe('');
});

test('a comment that was not posted a second time is not taken for the first', async () => {
  const { backend } = await open('received');
  const comments = [...PLAN.comments, comment('second', 'Yes')];
  // The reading due after the first post gets no answer, so the page hasn't seen `second` when the
  // same words are posted again.
  holdBack(backend.getPlan);
  await post('Yes');
  backend.addComment.mockResolvedValueOnce({ outcome: 'failed' });
  backend.getPlan.mockResolvedValue({ outcome: 'found', ...PLAN, comments });
  // This post fails, and the reading shows one 'Yes' beyond those the page knew. It belongs to the
  // first post, so the second has to stay in the field.
  await post('Yes');
  expect(inField('vaduvodu-plan-composer')).toBe('Yes');
  await press('vaduvodu-plan-post');
  // The 'Yes' that was added, the one that failed, and the press that tries it again.
  expect(backend.addComment).toHaveBeenCalledTimes(3);
});

// Each row gives the outcome of the held post, what is typed on the new page meanwhile, and what
// the field holds in the end. A failed comment comes back in front of the newer text: 'Hello' and
// 'See you' become 'Hello\nSee you'.
test.each([
  ['added', '', ''],
  ['added', 'See you', 'See you'],
  ['failed', '', 'Hello'],
  ['failed', 'See you', 'Hello\nSee you'],
])('a comment that is %s is not offered before that to a new page with %j', async (...each) => {
  const [outcome, typedThere, left] = each;
  const { backend } = await open('received');
  const answer = holdBack(backend.addComment);
  await post('Hello');
  expect(inField('vaduvodu-plan-composer')).toBe('Hello');
  act(noteEndedSignIn);
  screen.unmount();

  await open('received', backend);
  // Nothing is offered while the outcome is open, as the person could otherwise post a comment
  // that is still on its way.
  expect(inField('vaduvodu-plan-composer')).toBe('');
  typeIn('vaduvodu-plan-composer', typedThere);
  await answer(outcome);
  expect(inField('vaduvodu-plan-composer')).toBe(left);
});

test('what is typed on while a comment is being posted is all that another page gets', async () => {
  const { backend } = await open('received');
  const answer = holdBack(backend.addComment);
  await post('Hello');
  // Adds to the field while 'Hello' is still being posted, so the text now holds a part on its way
  // and a part not yet sent.
  typeIn('vaduvodu-plan-composer', 'Hello\nSee you');
  act(noteEndedSignIn);
  screen.unmount();

  await open('received', backend);
  // The part on its way is taken off the front together with its line break.
  expect(inField('vaduvodu-plan-composer')).toBe('See you');
  typeIn('vaduvodu-plan-composer', '');
  await answer('added');
  expect(inField('vaduvodu-plan-composer')).toBe('');
});

// Each row gives the comment posted on the second page and what must be left in the field at the
// end.
test.each([
  ['Bring:\n\nIce', 'Hello\n\nBo'],
  ['Hello', ''],
])(
  '%j goes from the field once it is posted, though another comment came back',
  async (...each) => {
    const [second, left] = each;
    const { backend } = await open('received');
    const first = holdBack(backend.addComment);
    // An empty `left` makes the first page post the same words as the second. In that row 'Hello'
    // is posted twice, one fails and one is added, and the field must end up empty.
    await post(left || second);
    act(noteEndedSignIn);
    screen.unmount();

    await open('received', backend);
    const answer = holdBack(backend.addComment);
    await post(second);
    // The first comment comes back to the field while the second is still being posted there. When
    // the second is added, just its own words may go. Both comments contain a blank line in the
    // first row, so a blank line can't serve to tell where one ends.
    await first('failed');
    await answer('added');
    expect(inField('vaduvodu-plan-composer')).toBe(left);
  },
);

test('a comment that is being posted can’t be posted again after a look at the editor', async () => {
  const { backend } = await open('own');
  const answer = holdBack(backend.addComment);
  await post('Hello');
  // The editor is opened and left while the answer is still held back, so the next press on post
  // must not start a second call.
  await press('my-vaduvodu-edit');
  await press('my-vaduvodu-cancel-edit');
  await press('vaduvodu-plan-post');
  await answer('added');
  expect(backend.addComment).toHaveBeenCalledTimes(1);
  expect(inField('vaduvodu-plan-composer')).toBe('');
  // With the answer in, the same words can be posted again: it was the unfinished post that stood
  // in the way, not the text.
  await post('Hello');
  expect(backend.addComment).toHaveBeenCalledTimes(2);
});

describe('what was typed outlasts a sign-in that ran out', () => {
  // Pairs each field with the step that brings it on screen: the composer is there from the start,
  // the title once the editor is open.
  const TYPED: [string, before: () => Promise<void>][] = [
    ['vaduvodu-plan-composer', settle],
    ['my-vaduvodu-title-input', () => press('my-vaduvodu-edit')],
  ];
  test.each(TYPED)('%s', async (field, before) => {
    await open('own');
    await before();
    typeIn(field, 'Half a thou');
    act(noteEndedSignIn);
    screen.unmount();
    await open('own');
    await before();
    expect(inField(field)).toBe('Half a thou');
    // This time no sign-in has ended before the page closes, so the text must not turn up again.
    screen.unmount();

    await open('own');
    await before();
    expect(inField(field)).not.toBe('Half a thou');
  });
});
