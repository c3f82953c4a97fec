import { changeInTurn, forgetChanges } from '@/common/changes-under-way';
import { createSupabaseFriendsRepository } from '@/data/members/friends-repository';
import { PROFILE } from '@/data/members/friends-repository-type';
import { itReadsAfterChanges } from '@test/changes-first';
import { FAKE_CONFIG } from '@test/fake-backend';

const REF = 'b'.repeat(32);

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

it('looks at a profile once, whatever begins meanwhile, and waits for nobody else’s friendship', async () => {
  forgetChanges();
  const asked: string[] = [];
  const answers: (() => void)[] = [];
  const friends = createSupabaseFriendsRepository(
    FAKE_CONFIG,
    async () => 'ann',
    async (url) => {
      asked.push(url.split('/').at(-1)!);
      await new Promise<void>((answer) => answers.push(answer));
      return Response.json([]);
    },
  );
  void friends.sendFriendRequest('c'.repeat(32));
  const reading = friends.readMemberProfile(REF);
  await new Promise(setImmediate);
  void friends.removeFriend(REF);
  await new Promise(setImmediate);
  for (const answer of answers) answer();
  await reading;
  expect(asked).toEqual(['send_friend_request', 'member_profile', 'remove_friend']);
});
