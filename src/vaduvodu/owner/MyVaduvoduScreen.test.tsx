/*
 * Runs the owner's page of a saved Vaduvodu against a fake backend and checks what it offers,
 * sends and keeps. `openPage` renders it with jest mocks for the repository and the callbacks, and
 * hands those mocks back so that a test can queue an answer before it presses something. Queued
 * answers are used up in order, so their place among the presses matters. `comeBack` plays a
 * return to the page, and `page.change` a change of member. Later tests cover changes made
 * elsewhere meanwhile and the editor's own rules.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { type ComponentProps } from 'react';

import { waitForChange } from '@/common/changes-under-way';
import { type MyVaduvodu } from '@/data/vaduvodus/my-vaduvodu';
import { type VaduvoduRepository } from '@/data/vaduvodus/vaduvodu-repository-type';
import { MyVaduvoduScreen } from '@/vaduvodu/owner/MyVaduvoduScreen';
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

// Jest lifts these mocks above the imports, so the page loads with them in place although they
// stand below.
jest.mock('@/platform/useCloseOnMove', () => ({ useCloseOnMove: () => {} }));
jest.mock('@/auth/useContributionCapabilities', () => ({
  useContributionCapabilities: () => ({ vaduvoduKinds: true, vaduvoduInterest: true }),
}));

/**
 * The screen doesn't export its props type, so it is read off the component.
 */
type PageProps = ComponentProps<typeof MyVaduvoduScreen>;

/**
 * Opens the page on a found record, with `changes` laid over the sample. The draft is marked as
 * sent under this same id, so a test can see whether the page makes it forget its link. `others`
 * replaces its default as a whole: a test that passes it must name `plan` and `sharing` itself.
 */
async function openPage(
  changes: Partial<MyVaduvodu> = {},
  draftIds = ['a', 'b'],
  others: Partial<PageProps> = { plan: null, sharing: null },
) {
  // These are the standing answers, all of them successes. A `Once` answer in a test goes first
  // and then gives way to them. Those for sender and kind carry just their own fields, not a whole
  // record.
  const backend = {
    getMyVaduvodu: answering('found', { vaduvodu: sampleVaduvodu(changes) }),
    reshareVaduvodu: answering('created', { token: 't' }),
    revokeVaduvodu: answering('revoked'),
    deleteVaduvodu: answering('deleted'),
    editVaduvodu: answering('edited'),
    setVaduvoduSender: answering('saved', { showSender: true, senderName: 'Ann' }),
    setVaduvoduKind: answering('saved', { kind: 'outing' }),
  };
  // `confirm` says yes at once by running `go`, so pressing Delete goes straight to the backend
  // unless a test replaces it. `share` resolves to true, which means that the sheet opened.
  const page = {
    share: jest.fn(async () => true),
    confirm: jest.fn((_action: string, go: () => void) => go()),
    onDeleted: jest.fn(),
    onBack: jest.fn(),
    onOpenEvent: jest.fn(),
    onOpenFriends: jest.fn(),
  };
  const screenAt = (reloadToken: number) => (
    <MyVaduvoduScreen
      {...page}
      {...others}
      id={VADUVODU_ID}
      reloadToken={reloadToken}
      repository={backend as unknown as VaduvoduRepository}
    />
  );
  const view = await renderVaduvoduPage(screenAt(0), {
    eventIds: draftIds,
    sent: { eventIds: draftIds, sentAt: at('09:00'), id: VADUVODU_ID, memberId: 'ann' },
  });
  // The first render has token 0 and the visits count 1, 2, 3. The page reads again because the
  // value differs from the last one.
  let visits = 0;
  async function comeBack() {
    view.rerender(screenAt((visits += 1)));
    await settle();
  }
  return { ...backend, ...page, ...view, comeBack };
}

const CONTROLS = [
  'share-again',
  'edit',
  'kind',
  'add-events',
  'arrange',
  'sender',
  'stop-sharing',
  'delete',
];
/**
 * Lists what is on the page in the order of CONTROLS, not of the screen, so an expected string
 * tests presence and says nothing about layout.
 */
const controls = () =>
  CONTROLS.filter((name) => screen.queryByTestId(`my-vaduvodu-${name}`)).join(' ');
const said = (name: string) => screen.getByTestId(`my-vaduvodu-${name}`);
const typeName = (name: string) => fireEvent.changeText(said('title-input'), name);

async function showSender() {
  fireEvent(said('sender-switch'), 'valueChange', true);
  await settle();
}

// An expired Vaduvodu loses share-again, add-events and arrange but can still be edited; a revoked
// one keeps Delete alone. In the last row `editable: false` takes away the kind choice and adding,
// and `showSender: null` the sender card, while sharing and Edit stay.
test.each<[Partial<MyVaduvodu>, string, string]>([
  [{}, 'Link made Mar 5 · 2 events · Open until Mar 15', CONTROLS.join(' ')],
  [
    { title: null, status: 'expired' },
    '2 events · Expired Mar 15',
    'edit kind sender stop-sharing delete',
  ],
  [{ title: null, revokedAt: at('09:00') }, '2 events · No longer shared', 'delete'],
  [
    { title: null, status: 'unavailable', eventIds: [] },
    'Nothing left in it',
    'edit kind sender stop-sharing delete',
  ],
  [
    { title: null, editable: false, showSender: null, expiresAt: null },
    '2 events',
    'share-again edit stop-sharing delete',
  ],
])('%j', async (changes, subtitle, offered) => {
  await openPage(changes);
  expect(screen.getByTestId('account-page-subtitle')).toHaveTextContent(subtitle);
  expect(controls()).toBe(offered);
});

test('sharing again says when the sheet did not open, and follows an expiry', async () => {
  const page = await openPage();
  page.share.mockResolvedValueOnce(false);
  await press('my-vaduvodu-share-again');
  expect(said('share-problem')).toHaveTextContent("Couldn't share it right now. Try again.");
  // The standing read still describes an active Vaduvodu, so the shorter list of controls must
  // come from this outcome itself.
  page.reshareVaduvodu.mockResolvedValueOnce({ outcome: 'expired' });
  await press('my-vaduvodu-share-again');
  expect(said('share-problem')).toHaveTextContent(/has expired/);
  expect(controls()).toBe('edit kind sender stop-sharing delete');
});

test('a link that comes late is not offered to the next member', async () => {
  const page = await openPage();
  const answer = holdBack(page.reshareVaduvodu);
  await press('my-vaduvodu-share-again');
  // The member changes between the press and the answer. The link that then arrives must not open
  // a share sheet in front of Bo.
  page.change({ member: 'bo' });
  await answer('created', { token: 't' });
  expect(page.share).not.toHaveBeenCalled();
});

test('a failed stop changes nothing; one that works makes the draft forget its link', async () => {
  const page = await openPage();
  // A rejected call leaves the links as they were, so the draft must go on knowing its own.
  page.revokeVaduvodu.mockRejectedValueOnce(new Error('lost'));
  await press('my-vaduvodu-stop-sharing');
  expect(said('owner-problem')).toHaveTextContent("Couldn't stop sharing it right now. Try again.");
  expect(page.storedDraft()!.sent).toBeTruthy();
  await press('my-vaduvodu-stop-sharing');
  expect(controls()).toBe('delete');
  expect(page.storedDraft()!.sent).toBeFalsy();
});

test('one action at a time, and none once it is gone, though its question was still open', async () => {
  const page = await openPage();
  // Leaves the question about deleting unanswered, so that its `go` can be run later.
  page.confirm.mockImplementationOnce(() => {});
  await press('my-vaduvodu-delete');
  // Answers yes to that question. `lastCall` still points at it, because neither of the presses
  // below asks anything.
  const goAhead = () => act(async () => page.confirm.mock.lastCall![1]());
  const answer = holdBack(page.setVaduvoduKind);
  await press('my-vaduvodu-kind-outing');
  // The kind change is still held back here, so this press must do nothing. The first go-ahead
  // falls into the same wait, the second comes after `not-found` has ended the page; deleting is
  // refused both times.
  await press('my-vaduvodu-share-again');
  await goAhead();
  await answer('not-found');
  await goAhead();
  expect(said('not-found')).toBeTruthy();
  expect(page.reshareVaduvodu).not.toHaveBeenCalled();
  expect(page.deleteVaduvodu).not.toHaveBeenCalled();
});

test('one that is missing already counts as deleted', async () => {
  const page = await openPage();
  // The owner wanted it gone and it is, so this ends like a successful delete, `onDeleted`
  // included.
  page.deleteVaduvodu.mockResolvedValueOnce({ outcome: 'not-found' });
  await press('my-vaduvodu-delete');
  expect(said('deleted')).toBeTruthy();
  expect(page.onDeleted).toHaveBeenCalledTimes(1);
});

test('the sender’s name waits for the Terms, and stays through a change of kind', async () => {
  const page = await openPage();
  // Three tries follow: one stopped before anything is sent, one turned down by the backend with
  // the switch back at off, and one that works.
  page.terms.ensureAccepted.mockReturnValueOnce(false);
  await showSender();
  expect(page.setVaduvoduSender).not.toHaveBeenCalled();
  page.setVaduvoduSender.mockResolvedValueOnce({ outcome: 'terms-required' });
  await showSender();
  expect(page.terms.requireAcceptance).toHaveBeenCalled();
  expect(said('sender-switch').props.value).toBe(false);

  await showSender();
  // The answer to this holds a kind and no sender, so the preview shows that it is merged into the
  // record. The second press picks the kind already set and sends nothing, hence one call.
  await press('my-vaduvodu-kind-outing');
  await press('my-vaduvodu-kind-outing');
  expect(said('sender-preview')).toHaveTextContent('Its link page says “From Ann”.');
  expect(page.setVaduvoduKind).toHaveBeenCalledTimes(1);
});

test('nothing of one member’s page stays for the next', async () => {
  const page = await openPage();
  await press('my-vaduvodu-edit');
  // Bo's own read is held back, so anything on the screen besides the placeholder would be left
  // over from Ann.
  holdBack(page.getMyVaduvodu);
  page.change({ member: 'bo' });
  await settle();
  expect(said('loading')).toBeTruthy();
  expect(screen.queryByText('Friday')).toBeNull();
});

describe('what was changed elsewhere', () => {
  const elsewhere = (changes: Partial<MyVaduvodu>) => ({
    outcome: 'found',
    vaduvodu: sampleVaduvodu(changes),
  });

  test('stays when events are added, and nothing is saved while it can’t be read', async () => {
    const page = await openPage({ title: null });
    await press('my-vaduvodu-add-events');
    await press('vaduvodu-picker-scope-all');
    await press('vaduvodu-pick-c');
    // Adding reads the record again before it saves. Without that read the save could overwrite a
    // change made elsewhere, so nothing is sent, and the pick stays for another try.
    page.getMyVaduvodu.mockResolvedValueOnce({ outcome: 'failed' });
    await press('vaduvodu-picker-add');
    expect(screen.getByText(/^Couldn't save your changes right now/)).toBeTruthy();
    expect(page.editVaduvodu).not.toHaveBeenCalled();

    // The page opened with a and b, `c` was picked here and `d` added elsewhere. The save holds a,
    // b, c, d and takes the title from elsewhere.
    const changed = elsewhere({ title: 'Crew', eventIds: ['a', 'b', 'd'] });
    page.getMyVaduvodu.mockResolvedValue(changed);
    await press('vaduvodu-picker-add');
    expect(page.editVaduvodu).toHaveBeenCalledWith(VADUVODU_ID, {
      title: 'Crew',
      eventIds: ['a', 'b', 'c', 'd'],
    });
    expect(said('edit-note')).toHaveTextContent(/^Saved/);
  });

  // The page starts as Friday with a and b. In the second row a, b becomes b, a here while c is
  // added elsewhere, which gives b, a, c. In the fifth, a is removed here and b elsewhere;
  // together that would leave nothing, so b is kept. With no presses, the version from elsewhere
  // is saved as it stands.
  test.each<[string[], Partial<MyVaduvodu>, object]>([
    [['move-down-a'], { title: 'Crew' }, { title: 'Crew', eventIds: ['b', 'a'] }],
    [
      ['move-down-a'],
      { eventIds: ['a', 'b', 'c'] },
      { title: 'Friday', eventIds: ['b', 'a', 'c'] },
    ],
    [['remove-a'], { eventIds: ['d', 'b', 'a'] }, { title: 'Friday', eventIds: ['d', 'b'] }],
    [['add-from-draft'], { eventIds: ['b'] }, { title: 'Friday', eventIds: ['b', 'c'] }],
    [['remove-a'], { eventIds: ['a'] }, { title: 'Friday', eventIds: ['b'] }],
    [[], { title: null, eventIds: ['b', 'a'] }, { title: null, eventIds: ['b', 'a'] }],
  ])('stays when the open editor saves %j after %j', async (presses, changes, saved) => {
    const page = await openPage({}, ['c']);
    await press('my-vaduvodu-edit');
    for (const name of presses) await press(`my-vaduvodu-${name}`);
    // Not a `Once` answer, since a save leads to more than one read.
    page.getMyVaduvodu.mockResolvedValue(elsewhere(changes));
    await press('my-vaduvodu-save');
    expect(page.editVaduvodu).toHaveBeenCalledWith(VADUVODU_ID, saved);
  });

  test('is read before a save, for which the next page waits from the press on', async () => {
    const page = await openPage();
    await press('my-vaduvodu-edit');
    // With the read held back, the press alone has to announce the change. Otherwise a page opened
    // next could load before the save and show the old record.
    const answer = holdBack(page.getMyVaduvodu);
    await press('my-vaduvodu-save');
    expect(await waitForChange('vaduvodus', 1)).toBe('under-way');
    await answer('found', { vaduvodu: sampleVaduvodu() });
    expect(await waitForChange('vaduvodus', 1)).toBe('ended');
    expect(said('edit-note')).toHaveTextContent(/^Saved/);
  });

  test('may be this page’s own change: then its failure is no longer told', async () => {
    const page = await openPage();
    // `failed` leaves open whether the change arrived. The problem stays through a read that fails
    // too, and goes when a read shows the sender switched on, as was asked.
    page.setVaduvoduSender.mockResolvedValueOnce({ outcome: 'failed' });
    page.getMyVaduvodu.mockResolvedValueOnce({ outcome: 'failed' });
    await showSender();
    await page.comeBack();
    expect(said('sender-problem')).toHaveTextContent("Couldn't change it right now. Try again.");
    page.getMyVaduvodu.mockResolvedValue(elsewhere({ showSender: true, senderName: 'Ann' }));
    await page.comeBack();
    expect(screen.queryByTestId('my-vaduvodu-sender-problem')).toBeNull();
    expect(said('sender-switch').props.value).toBe(true);
  });

  test('shows on the way back, where the editor begins with it', async () => {
    const page = await openPage({ title: null });
    // This read is still on its way when Edit is pressed, so the form waits for it and begins with
    // Crew instead of no title.
    const answer = holdBack(page.getMyVaduvodu);
    await page.comeBack();
    await showSender();
    await press('my-vaduvodu-edit');
    expect(screen.queryByTestId('my-vaduvodu-title-input')).toBeNull();
    await answer('found', elsewhere({ title: 'Crew' }));
    expect(said('title-input').props.value).toBe('Crew');

    typeName('Crew of five');
    // Reads that end while the form is open must leave the typed name alone, whether they fail or
    // succeed.
    for (const outcome of ['failed', 'needs-account']) {
      page.getMyVaduvodu.mockResolvedValueOnce({ outcome });
      await page.comeBack();
      expect(said('title-input').props.value).toBe('Crew of five');
    }
    await page.comeBack();
    expect(said('title-input').props.value).toBe('Crew of five');
    await press('my-vaduvodu-cancel-edit');
    // The switch was turned on during the held-back read, and no answer since then may undo it.
    expect(said('sender-switch').props.value).toBe(true);
  });
});

describe('the editor', () => {
  test('removes one event for a double tap, and leaves the form open under the second', async () => {
    await openPage({ eventIds: ['a', 'b', 'c'] });
    await press('my-vaduvodu-edit');
    await press('my-vaduvodu-remove-a');
    // These two presses play the second half of a double tap, when another button may have moved
    // under the finger. They are ignored although the buttons count as enabled. Of a, b, c, the
    // later press then removes b and one is left.
    fireEvent.press(said('remove-b'));
    fireEvent.press(said('cancel-edit'));
    expect(said('remove-b')).toBeEnabled();
    await press('my-vaduvodu-remove-b');
    expect(screen.getAllByTestId(/^my-vaduvodu-remove-/)).toHaveLength(1);
  });

  test('sorts with unknown events last, and a mere new order keeps the draft’s link', async () => {
    const page = await openPage({ eventIds: ['gone', 'b', 'a'] });
    await press('my-vaduvodu-edit');
    await press('my-vaduvodu-sort-by-time');
    // Blanks are saved as null. As no name is written, the Terms are not asked for.
    typeName('  ');
    await press('my-vaduvodu-save');
    expect(page.editVaduvodu).toHaveBeenCalledWith(VADUVODU_ID, {
      title: null,
      eventIds: ['a', 'b', 'gone'],
    });
    expect(page.terms.ensureAccepted).not.toHaveBeenCalled();
    // One read on opening, one before the save and one more that the save brings about.
    expect(page.getMyVaduvodu).toHaveBeenCalledTimes(3);
    expect(page.storedDraft()!.sent).toBeTruthy();
  });

  test('takes as many of the draft’s events as there is room for', async () => {
    // 98 events leave room for two. Of d, gone, c, a from the draft, `gone` is passed over as
    // unknown, d and c fill the list up to 100, and a is left out.
    const eventIds = Array.from({ length: 98 }, (_, place) => String(place));
    const page = await openPage({ eventIds }, ['d', 'gone', 'c', 'a']);
    await press('my-vaduvodu-edit');
    await press('my-vaduvodu-add-from-draft');
    expect(said('draft-nothing-new')).toBeTruthy();
    await press('my-vaduvodu-save');
    expect(page.editVaduvodu.mock.lastCall![1]).toMatchObject({
      eventIds: [...eventIds, 'd', 'c'],
    });
    expect(page.storedDraft()!.sent).toBeTruthy();
  });

  test('sends no bad name and no empty list, and keeps a form that was refused', async () => {
    const page = await openPage();
    await press('my-vaduvodu-edit');
    // 61 characters are already too many, so Save is disabled and the name isn't sent.
    typeName('x'.repeat(61));
    expect(said('save')).toBeDisabled();
    typeName('Saturday');
    page.terms.ensureAccepted.mockReturnValueOnce(false);
    await press('my-vaduvodu-save');
    expect(page.editVaduvodu).not.toHaveBeenCalled();

    // Here the backend refuses, after the Terms stopped the save before. The form keeps its typed
    // name both times.
    page.editVaduvodu.mockResolvedValueOnce({ outcome: 'invalid-title' });
    await press('my-vaduvodu-remove-a');
    await press('my-vaduvodu-save');
    expect(said('edit-problem')).toHaveTextContent("Saltmere can't use that name. Try another.");
    expect(said('title-input').props.value).toBe('Saturday');
    await press('my-vaduvodu-remove-b');
    expect(said('save')).toBeDisabled();
  });
});

test('a friend who was added and has joined meanwhile is there on coming back', async () => {
  const owner = { name: 'Ann', handle: null, isOwner: true, isMe: true, ref: null };
  const getPlan = answering('found', { participants: [owner], comments: [] });
  const friends = fakeFriends();
  // The send panel needs `sharing` to be there but calls nothing on it in this test, so an empty
  // object will do.
  const { comeBack } = await openPage({}, [], {
    friends,
    plan: { getPlan } as unknown as PageProps['plan'],
    sharing: {} as PageProps['sharing'],
  });
  await press('send-to-friend-open');
  expect(screen.getByTestId('send-to-friend-empty')).toBeTruthy();
  expect(screen.getByText(/^It's just you so far/)).toBeTruthy();

  friends.listFriends.mockResolvedValue({
    outcome: 'listed',
    friends: [{ ...BO, since: at('09:00') }],
  });
  const bo = { name: 'Bo', handle: null, isOwner: false, isMe: false, ref: 'b' };
  getPlan.mockResolvedValue({ outcome: 'found', participants: [owner, bo], comments: [] });
  await comeBack();
  expect(screen.getByTestId('send-to-friend-send-bob')).toBeTruthy();
  expect(screen.queryByText(/^It's just you so far/)).toBeNull();

  // When both reloads fail, the lists from the last good answer stay. Bo is person 1 because the
  // places count from 0 and the owner comes first.
  getPlan.mockResolvedValue({ outcome: 'failed' });
  friends.listFriends.mockResolvedValue({ outcome: 'failed' });
  await comeBack();
  expect(screen.getByTestId('vaduvodu-plan-person-1')).toHaveTextContent(/Bo/);
  expect(screen.getByTestId('send-to-friend-send-bob')).toBeTruthy();
});
