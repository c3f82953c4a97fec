/*
 * Checks how reads of the friends repository are ordered against changes of the same member data.
 * Two shared helpers take rows of a function name, a change and a read; the last test brings its
 * own HTTP client to record the calls in order.
 */
import { changeInTurn, forgetChanges } from '@/common/changes-under-way';
import { createSupabaseFriendsRepository } from '@/data/members/friends-repository';
import { PROFILE } from '@/data/members/friends-repository-type';
import { itReadsAfterChanges, itReadsDuringChanges } from '@test/changes-first';
import { FAKE_CONFIG } from '@test/fake-backend';

const REF = 'b'.repeat(32);

// `saveMyProfile` doesn't register its change itself, so its row goes through `changeInTurn` with
// PROFILE, the key that `readMyProfile` waits for.
itReadsAfterChanges(createSupabaseFriendsRepository, [
  [
    'set_my_profile',
    (to) => changeInTurn(PROFILE, () => to.saveMyProfile('dell', 'Dell')),
    (to) => to.readMyProfile(),
  ],
  ['remove_friend', (to) => to.removeFriend(REF), (to) => to.listFriends()],
  ['send_friend_request', (to) => to.sendFriendRequest(REF), (to) => to.listFriendRequests()],
  ['block_member', (to) => to.blockMember(REF), (to) => to.listBlockedMembers()],
  ['cancel_friend_request', (to) => to.cancelFriendRequest(REF), (to) => to.readMemberProfile(REF)],
]);

// The request concerns another ref than the profile being read, so the two share no key that the
// read waits for.
itReadsDuringChanges(createSupabaseFriendsRepository, [
  [
    'send_friend_request',
    (to) => to.sendFriendRequest('c'.repeat(32)),
    (to) => to.readMemberProfile(REF),
  ],
]);

it('looks at a profile only once, though its member is removed meanwhile', async () => {
  // Remembered changes outlive a repository, so those of earlier tests are dropped first.
  forgetChanges();
  const asked: string[] = [];
  const friends = createSupabaseFriendsRepository(
    FAKE_CONFIG,
    async () => 'ann',
    async (url) => {
      asked.push(url.split('/').at(-1)!);
      // The removal begins once the read has stopped waiting. A repeated look would add a second
      // `member_profile`.
      if (asked.length === 1) void friends.removeFriend(REF);
      return Response.json([]);
    },
  );
  await friends.readMemberProfile(REF);
  expect(asked).toEqual(['member_profile', 'remove_friend']);
});
