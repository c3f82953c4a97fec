import { changeInTurn } from '@/common/changes-under-way';
import { createSupabaseFriendsRepository } from '@/data/members/friends-repository';
import { PROFILE } from '@/data/members/friends-repository-type';
import { itReadsAfterChanges } from '@test/changes-first';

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
