/*
 * Renders another member's page and one's own with fake repositories, and checks what they show as
 * answers arrive, fail or never come. Each test sets up the answers, renders, lets pending
 * promises settle, and then presses buttons or raises reloadToken to cause further reads. Answers
 * queued with the Once mocks are used up in order, so an extra read would shift all that follow.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';

import { type MemberProfileResult } from '@/data/members/friends-repository-type';
import { type LikedEvent, type MemberRelation } from '@/data/members/member-records';
import { REQUEST_GONE, REQUEST_LIMIT } from '@/friends/kit/friends-words';
import { ANA, BO, CY, fakeFriends, fakePhotos, photoOf } from '@test/fake-members';
import { render } from '@test/render';

import { MemberProfileScreen } from './MemberProfileScreen';
import { MyProfileScreen } from './MyProfileScreen';

const get = (testID: string) => screen.getByTestId(testID);
/**
 * queryByTestId gives null for a missing element where getByTestId throws, so absence can be
 * tested too.
 */
const has = (testID: string) => screen.queryByTestId(testID) !== null;
/**
 * An empty async act lets promises that are already resolved finish and their state updates reach
 * the screen.
 */
const settle = () => act(async () => {});
const press = (testID: string) => act(async () => fireEvent.press(get(testID)));

const SINCE = '2026-02-14T12:00:00Z';
const WAYS_OUT = { onBack() {}, onSignIn() {}, onOpenEvent() {} };

/** Late on the 13th at the coast, when it is the 14th in UTC. */
const LIKED: LikedEvent = {
  eventId: 'late',
  occurrenceId: null,
  title: 'Late Set',
  category: 'new-kind',
  startTime: '2026-03-14T03:00:00Z',
  startTimeKnown: true,
  venueName: null,
  venueCity: 'Biloxi',
};

/**
 * A date comes with every relation, though memberFacts uses it only for a friend.
 */
const boAs = (relation: MemberRelation): MemberProfileResult => ({
  outcome: 'found',
  profile: { ...BO, relation, bio: null, since: SINCE },
});

test('another member’s page shows the relation that the backend tells after each action', async () => {
  const friends = fakeFriends();
  // One answer for each read: the first load fails, the retry finds no relation, the read after
  // the refused request finds an incoming one, and the read after accepting finds a friend.
  friends.readMemberProfile
    .mockResolvedValueOnce({ outcome: 'failed' })
    .mockResolvedValueOnce(boAs('none'))
    .mockResolvedValueOnce(boAs('incoming'))
    .mockResolvedValueOnce(boAs('friend'));
  friends.sendFriendRequest.mockResolvedValue({ outcome: 'limit' });
  const page = (reloadToken: number) => (
    <MemberProfileScreen
      {...WAYS_OUT}
      memberRef={BO.memberRef}
      photoRepository={null}
      reloadToken={reloadToken}
      repository={friends}
    />
  );
  const view = render(page(0), { member: 'ana' });
  await settle();
  await press('member-profile-retry');
  await press('member-profile-add');
  // The note has to outlast the new read, which has by now turned the relation to incoming; the
  // next press relies on that.
  expect(get('member-profile-note')).toHaveTextContent(REQUEST_LIMIT);
  await press('member-profile-accept');
  // Noon UTC on 14 February is in February in every time zone, so the month does not depend on
  // where the test runs.
  expect(get('member-profile-hero')).toHaveTextContent(/Friends since February 2026/);
  expect([has('member-profile-note'), has('liked-events')]).toEqual([false, false]);

  friends.readLikedEvents.mockResolvedValue({ outcome: 'listed', events: [LIKED] });
  view.rerender(page(1));
  await settle();
  // In mid-March Biloxi is on daylight time, five hours behind UTC, so 03:00 on the 14th becomes
  // 10 PM on the 13th.
  expect(get('liked-event-late')).toHaveTextContent('MAR13Late Set10:00 PM · Biloxi›');
  // All four reads were used before the rerender, so the new token reads the liked events again
  // but not the profile.
  expect(friends.readMemberProfile).toHaveBeenCalledTimes(4);
});

test('a request that is gone is called that, and none is answered twice', async () => {
  const friends = fakeFriends();
  friends.readMemberProfile.mockResolvedValueOnce(boAs('incoming'));
  // Reads after the first never answer, which holds the page between the reply to the action and
  // the fresh relation.
  friends.readMemberProfile.mockImplementation(() => new Promise(() => {}));
  friends.respondToFriendRequest.mockResolvedValue({ outcome: 'not-found' });
  const page = (
    <MemberProfileScreen
      {...WAYS_OUT}
      memberRef={BO.memberRef}
      photoRepository={null}
      reloadToken={0}
      repository={friends}
    />
  );
  render(page, { member: 'ana' });
  await settle();
  await press('member-profile-accept');
  expect(get('member-profile-note')).toHaveTextContent(REQUEST_GONE);
  // The button is still on the page while the read hangs, but a second press must not reach the
  // repository.
  await press('member-profile-accept');
  expect(friends.respondToFriendRequest).toHaveBeenCalledTimes(1);
});

test('one’s own page keeps its numbers when a list fails, and never an earlier photo', async () => {
  const [friends, photos] = [fakeFriends({ ...ANA, photo: photoOf(ANA) }), fakePhotos()];
  friends.listFriendRequests.mockResolvedValue({
    outcome: 'listed',
    requests: [
      { ...BO, direction: 'incoming', createdAt: SINCE },
      { ...CY, direction: 'outgoing', createdAt: SINCE },
    ],
  });
  const page = (reloadToken: number) => (
    <MyProfileScreen
      {...WAYS_OUT}
      onEdit={() => {}}
      photoRepository={photos}
      reloadToken={reloadToken}
      repository={friends}
    />
  );
  const view = render(page(0), { member: 'ana' });
  await settle();
  expect([has('my-profile-hero-avatar-image'), has('liked-events-empty')]).toEqual([true, true]);

  friends.listFriends.mockResolvedValue({ outcome: 'failed' });
  friends.readMyProfile.mockResolvedValue({
    outcome: 'found',
    profile: { ...ANA, photo: photoOf(ANA, '1') },
  });
  // The new photo's source never arrives, so an image on the screen could only be the earlier one.
  photos.source.mockImplementation(() => new Promise(() => {}));
  view.rerender(page(1));
  await settle();
  // The friends list now fails, so its 0 is left from the first load. Of the two requests only the
  // incoming one counts as waiting.
  expect(get('my-profile-friends')).toHaveTextContent('0 friends1 request waiting›');
  // The default avatar stands in for the photo that is loading, and the offer to add one stays
  // away because the profile does name a photo.
  expect([has('my-profile-hero-avatar-default'), has('my-profile-add-photo')]).toEqual([
    true,
    false,
  ]);
});
