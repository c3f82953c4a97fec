/*
 * Drives the whole friends screen by test id, with fake repositories in place of the backend. A
 * test prepares the fakes, calls `show`, and then presses, searches or refocuses and looks at the
 * rows and notes. Answers set after `show` count from the next read on, which is how a change on
 * the server is played. The helpers await `act`, so answers that are ready have been rendered when
 * they return.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { Alert } from 'react-native';

import { AT_ONCE, forgetChanges } from '@/common/changes-under-way';
import { type MemberRelation } from '@/data/members/member-records';
import {
  ACTION_FAILED,
  LOOKUP_LIMIT,
  REQUEST_GONE,
  REQUEST_LIMIT,
} from '@/friends/kit/friends-words';
import { BO, CY, fakeDiscovery, fakeFriends } from '@test/fake-members';
import { render } from '@test/render';

import { FriendsScreen } from './FriendsScreen';

const SINCE = '2026-03-01T12:00:00Z';
const get = (testID: string) => screen.getByTestId(testID);
const has = (testID: string) => screen.queryByTestId(testID) !== null;
/**
 * An empty async act lets promises that have already resolved run their handlers and render.
 */
const settle = () => act(async () => {});
const press = (testID: string) => act(async () => fireEvent.press(get(testID)));
/**
 * Stays pending for good, to hold a call under way while the test looks at the screen.
 */
const never = () => new Promise<never>(() => {});

// The record of changes under way lives in a module, outside the rendered tree, so it would carry
// over into the next test.
afterEach(forgetChanges);

/** Bo is a friend, and Cy has asked. */
function sociable() {
  const friends = fakeFriends();
  friends.listFriends.mockResolvedValue({ outcome: 'listed', friends: [{ ...BO, since: SINCE }] });
  friends.listFriendRequests.mockResolvedValue({
    outcome: 'listed',
    requests: [{ ...CY, direction: 'incoming', createdAt: SINCE }],
  });
  return friends;
}

/** Bo can be found, asked, and asked no more. */
function approachable(relation: MemberRelation = 'none') {
  const friends = fakeFriends();
  const request = { ...BO, direction: 'outgoing' as const, createdAt: SINCE };
  // Shared by the three mocks below: sending fills it, cancelling empties it, and the next read of
  // the requests tells the result.
  let requests = relation === 'outgoing' ? [request] : [];
  friends.findMember.mockResolvedValue({ outcome: 'found', member: { ...BO, relation } });
  // An implementation, not a fixed value, because `requests` is assigned anew and must be looked
  // up at the time of the call.
  friends.listFriendRequests.mockImplementation(async () => ({ outcome: 'listed', requests }));
  friends.sendFriendRequest.mockImplementation(async () => {
    requests = [request];
    return { outcome: 'sent' };
  });
  friends.cancelFriendRequest.mockImplementation(async () => {
    requests = [];
    return { outcome: 'cancelled' };
  });
  return friends;
}

async function search(text: string) {
  fireEvent.changeText(get('friends-search-input'), text);
  await press('friends-search');
}

async function show(friends = sociable(), discovery = fakeDiscovery()) {
  // Made once for each `show`, so rerendering with another token passes the same function again.
  const createDiscovery = () => discovery;
  const page = (reloadToken: number) => (
    <FriendsScreen
      createDiscoveryRepository={createDiscovery}
      onBack={() => {}}
      onOpenMember={() => {}}
      onOpenProfileEdit={() => {}}
      onSignIn={() => {}}
      photoRepository={null}
      reloadToken={reloadToken}
      repository={friends}
    />
  );
  const view = render(page(0), { member: 'ana' });
  await settle();
  // `refocus` renders the same page with another token, and `change` switches things around it,
  // such as the signed-in member.
  return { friends, change: view.change, refocus: (token: number) => view.rerender(page(token)) };
}

test('the lists are read only once there is a profile', async () => {
  const friends = sociable();
  // Three reads follow one another: the first is lost, the retry finds no profile, and the one
  // after the refocus gets the fake's standing answer.
  friends.readMyProfile.mockRejectedValueOnce(new Error('lost'));
  friends.readMyProfile.mockResolvedValueOnce({ outcome: 'none' });
  const { refocus } = await show(friends);
  await press('friends-retry');
  expect(has('friends-needs-profile')).toBe(true);
  expect(friends.listFriends).not.toHaveBeenCalled();

  refocus(1);
  await settle();
  expect(has('friend-bob')).toBe(true);
});

test('lists stay while they are read again, and a failure does not', async () => {
  const { friends, refocus } = await show();
  // One failed list out of several is enough to put the error in the place of them all.
  friends.listBlockedMembers.mockResolvedValueOnce({ outcome: 'failed' });
  refocus(1);
  // Looked at before settling, while the new read is still under way.
  expect(has('friend-bob')).toBe(true);
  await settle();
  expect([has('friend-bob'), has('friends-lists-error')]).toEqual([false, true]);

  // After a failure there are no earlier lists to keep, so the loading sign shows at once.
  refocus(2);
  expect(has('friends-lists-loading')).toBe(true);
  await settle();
});

test('a name being typed outlasts a return on which nothing can be read', async () => {
  const { friends, refocus } = await show();
  fireEvent.changeText(get('friends-search-input'), 'Bo Ke');
  // Fails once, which takes the search field off the screen. The retry brings it back, and the
  // text must still be in it.
  friends.readMyProfile.mockResolvedValueOnce({ outcome: 'failed' });
  refocus(1);
  await settle();
  await press('friends-retry');
  expect(get('friends-search-input')).toHaveDisplayValue('Bo Ke');
});

test('of two presses in one moment the first counts, and only its row reads "Requested"', async () => {
  const [friends, discovery] = [fakeFriends(), fakeDiscovery()];
  const members = [BO, CY].map((card) => ({
    ...card,
    relation: 'none' as const,
    nickname: null,
    photo: null,
  }));
  discovery.searchMembers.mockResolvedValue({ outcome: 'found', members });
  // The first request never ends, so its row has to read "Requested" before any answer.
  friends.sendFriendRequest.mockImplementation(never);
  await show(friends, discovery);
  await search('kerr');

  // Both buttons are looked up beforehand and pressed within one act, so no render comes between.
  // The second isn't disabled yet at that moment, and something other than the button must turn it
  // down.
  const buttons = [get('friends-result-add-bob'), get('friends-result-add-cyd')];
  await act(async () => buttons.forEach((button) => fireEvent.press(button)));
  // Comparing the whole list of calls checks their number and the member at once.
  expect(friends.sendFriendRequest.mock.calls).toEqual([[BO.memberRef]]);
  expect(get('friends-result-state-bob')).toHaveTextContent('Requested');
  expect(get('friends-result-add-cyd')).toBeDisabled();
});

test.each([
  ['failed', ACTION_FAILED],
  ['limit', REQUEST_LIMIT],
] as const)('a request answered "%s" can be sent again', async (outcome, sentence) => {
  const friends = approachable();
  // Only the first request gets this outcome; the next one falls back to the "sent" answer of
  // `approachable`.
  friends.sendFriendRequest.mockResolvedValueOnce({ outcome });
  await show(friends);
  await search('@bob');
  await press('friends-result-add-bob');
  expect(get('friends-match-note')).toHaveTextContent(sentence);
  expect(has('friends-result-state-bob')).toBe(false);

  // Nor does the row wait for the lists that will tell of it.
  friends.listFriends.mockImplementationOnce(never);
  await press('friends-result-add-bob');
  expect(get('friends-result-state-bob')).toHaveTextContent('Requested');
});

test.each(['none', 'outgoing'] as const)(
  'someone found as "%s" can be asked again once the request is cancelled',
  async (relation) => {
    const friends = approachable(relation);
    await show(friends);
    await search('@bob');
    // The other case starts with the request already in the lists, so both reach the cancel button
    // in the same state.
    if (relation === 'none') await press('friends-result-add-bob');

    // The first cancel fails and must leave the row as it was. The second goes through, which
    // brings the add button back for the press that follows.
    friends.cancelFriendRequest.mockResolvedValueOnce({ outcome: 'failed' });
    await press('friends-request-cancel-bob');
    expect(get('friends-result-state-bob')).toHaveTextContent('Requested');
    await press('friends-request-cancel-bob');
    await press('friends-result-add-bob');
    expect(get('friends-result-state-bob')).toHaveTextContent('Requested');
  },
);

test('whoever was found stands there as in the lists beneath', async () => {
  const { friends, refocus } = await show();
  friends.findMember.mockResolvedValue({ outcome: 'found', member: { ...BO, relation: 'friend' } });
  await search('@bob');
  // Counts up so that every return passes a token not used before.
  let returns = 0;
  async function expectOnReturn(word: RegExp) {
    refocus(++returns);
    await settle();
    expect(get('friends-result-bob')).toHaveTextContent(word);
  }

  // It has no member ref, and its handle differs from Bo's in case: "Bob" against "bob". The row
  // must still read as blocked.
  const blocked = { blockRef: 'd'.repeat(32), handle: 'Bob', displayName: 'Bo' };
  friends.listFriends.mockResolvedValue({ outcome: 'listed', friends: [] });
  // Answers for one return only. On the next Bo is in no list, so the row offers to add him,
  // although the search had found a friend.
  friends.listBlockedMembers.mockResolvedValueOnce({ outcome: 'listed', members: [blocked] });
  await expectOnReturn(/Blocked$/);
  await expectOnReturn(/Add friend$/);
  const asked = { ...BO, direction: 'incoming' as const, createdAt: SINCE };
  friends.listFriendRequests.mockResolvedValueOnce({ outcome: 'listed', requests: [asked] });
  await expectOnReturn(/Asked you$/);
  friends.listFriends.mockResolvedValue({ outcome: 'listed', friends: [{ ...BO, since: SINCE }] });
  await expectOnReturn(/Friends$/);
});

test('the lists catch up with what a search found', async () => {
  const friends = approachable('outgoing');
  await show(friends);
  // The first read listed an outgoing request. From here on the server says that Bo has accepted,
  // and the search is the first to hear of it.
  friends.findMember.mockResolvedValue({ outcome: 'found', member: { ...BO, relation: 'friend' } });
  friends.listFriends.mockResolvedValue({ outcome: 'listed', friends: [{ ...BO, since: SINCE }] });
  friends.listFriendRequests.mockResolvedValue({ outcome: 'listed', requests: [] });
  await search('@bob');
  expect(get('friends-result-state-bob')).toHaveTextContent('Friends');
  expect([has('friend-bob'), has('friends-request-bob')]).toEqual([true, false]);
  await search('@bob');
  // One read on opening and one after the first search, whose answer disagreed with the lists. The
  // second search agrees with them and causes no further read.
  expect(friends.listFriends).toHaveBeenCalledTimes(2);
});

test('a request can’t be answered again until the lists have been read', async () => {
  const { friends } = await show();
  // Holds up the read that follows the accepted request, so Cy's row is still there for the second
  // press.
  friends.listFriends.mockImplementationOnce(never);
  await press('friends-request-accept-cyd');
  await press('friends-request-accept-cyd');
  expect(friends.respondToFriendRequest).toHaveBeenCalledTimes(1);
});

test.each([
  ['friends-request-accept', 'respondToFriendRequest'],
  ['blocked-unblock', 'unblockMember'],
] as const)('the second tap on %s does nothing to the next member', async (button, change) => {
  const friends = fakeFriends();
  // Both list mocks read this at the time of the call, so the change made below takes Bo out of
  // the next answer and Cy's row moves up into his place.
  let members = [BO, CY];
  friends[change].mockImplementation(async () => {
    members = [CY];
    return { outcome: change === 'unblockMember' ? 'unblocked' : 'accepted' } as any;
  });
  friends.listFriendRequests.mockImplementation(async () => ({
    outcome: 'listed',
    requests: members.map((card) => ({ ...card, direction: 'incoming', createdAt: SINCE })),
  }));
  // The block ref is set to the member ref, so one expectation fits both cases.
  friends.listBlockedMembers.mockImplementation(async () => ({
    outcome: 'listed',
    members: members.map((card) => ({ ...card, blockRef: card.memberRef })),
  }));
  await show(friends);
  await press(`${button}-bob`);
  await press(`${button}-cyd`);
  // Keeps just the first argument, since answering a request passes a second one.
  expect(friends[change].mock.calls.map(([ref]) => ref)).toEqual([BO.memberRef]);
});

test('a search by name stays on offer when the options can’t be read again', async () => {
  const discovery = fakeDiscovery();
  const { refocus } = await show(sociable(), discovery);
  // The options were read once on opening. Failing from now on must not take away what that read
  // had allowed.
  discovery.readOptions.mockResolvedValue({ outcome: 'failed' });
  refocus(1);
  await settle();
  await search('Bo Kerr');
  expect(discovery.searchMembers).toHaveBeenCalledWith('Bo Kerr');
});

test('lists that can’t be read again say so, whatever was said of an action before', async () => {
  const { friends, refocus } = await show();
  // Leaves a note about an action on the screen before the lists fail, to show that the note
  // doesn't hide the failure.
  friends.respondToFriendRequest.mockResolvedValue({ outcome: 'not-found' });
  await press('friends-request-accept-cyd');
  expect(get('friends-requests-note')).toHaveTextContent(REQUEST_GONE);
  friends.listFriends.mockResolvedValue({ outcome: 'failed' });
  refocus(1);
  await settle();
  expect(has('friends-lists-retry')).toBe(true);
});

test('a search by name is on offer while the profile is being saved', async () => {
  const friends = sociable();
  // Taken from a second fake: calling the mock that is being replaced would lead back into the new
  // implementation.
  const { readMyProfile: read } = sociable();
  // Answers only a caller that won't wait. Any other waits for good, as if the save never ended.
  friends.readMyProfile.mockImplementation((patienceMs) =>
    patienceMs === AT_ONCE ? read() : never(),
  );
  const discovery = fakeDiscovery();
  await show(friends, discovery);
  await search('Bo Kerr');
  expect(discovery.searchMembers).toHaveBeenCalledWith('Bo Kerr');
});

test('somebody is not taken for a namesake who was blocked before', async () => {
  const friends = fakeFriends();
  const bo = { ...BO, handle: null };
  // Has the same display name as the person found, and neither has a handle. A shared name alone
  // must not count as a match.
  const blocked = { blockRef: 'd'.repeat(32), handle: null, displayName: BO.displayName };
  friends.listBlockedMembers.mockResolvedValue({ outcome: 'listed', members: [blocked] });
  friends.findMember.mockResolvedValue({ outcome: 'found', member: { ...bo, relation: 'none' } });
  await show(friends);
  await search('@bob');
  // Without a handle the test id ends with the member ref.
  expect(get(`friends-result-${BO.memberRef}`)).toHaveTextContent(/Add friend$/);
});

test('a request that was withdrawn is said so, though its section is gone', async () => {
  const { friends } = await show();
  friends.respondToFriendRequest.mockResolvedValue({ outcome: 'not-found' });
  // The read after the answer finds no requests, so the section goes and the note has to stand
  // without it.
  friends.listFriendRequests.mockResolvedValue({ outcome: 'listed', requests: [] });
  await press('friends-request-decline-cyd');
  expect(friends.respondToFriendRequest).toHaveBeenCalledWith(CY.memberRef, false);
  expect(has('friends-requests')).toBe(false);
  expect(get('friends-requests-note')).toHaveTextContent(REQUEST_GONE);
  // Only the lists are read again after an action, not the profile.
  expect(friends.readMyProfile).toHaveBeenCalledTimes(1);
});

test('removing and blocking ask first', async () => {
  const alert = jest.spyOn(Alert, 'alert');
  // Presses a button of the latest dialog by its place in the third argument: 0 backs out and 1
  // confirms.
  const answer = (button: number) => act(async () => alert.mock.lastCall![2]![button]!.onPress!());
  const { friends } = await show();
  await press('friend-menu-bob');
  await press('friend-remove-bob');
  expect(alert.mock.lastCall![0]).toBe('Remove Bo Kerr?');
  await answer(0);
  // Backing out sends nothing, and the options are closed, so the menu has to be opened again
  // below.
  expect([friends.removeFriend.mock.calls, has('friend-options-bob')]).toEqual([[], false]);

  friends.blockMember.mockResolvedValue({ outcome: 'limit' });
  await press('friend-menu-bob');
  await press('friend-block-bob');
  await answer(1);
  expect(get('friends-list-note')).toHaveTextContent(LOOKUP_LIMIT);
  // Still the one read from opening: a block that was refused changed nothing, so the lists aren't
  // read again.
  expect(friends.listFriends).toHaveBeenCalledTimes(1);
});

test('the next member finds nothing of the one before', async () => {
  const { friends, change } = await show();
  // A call that throws gets the same note as one that answers "failed".
  friends.respondToFriendRequest.mockRejectedValue(new Error('lost'));
  await press('friends-request-accept-cyd');
  expect(get('friends-requests-note')).toHaveTextContent(ACTION_FAILED);

  // The next member's lists never arrive, so a friend or a note still on the screen could only be
  // left over from Ana.
  friends.listFriends.mockImplementation(never);
  change({ member: 'dee' });
  await settle();
  expect([has('friend-bob'), has('friends-requests-note')]).toEqual([false, false]);
});
