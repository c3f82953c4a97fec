import { createSupabaseSharedVaduvodusRepository } from '@/data/vaduvodus/shared-vaduvodus-repository';
import { createSupabaseVaduvoduRepository } from '@/data/vaduvodus/vaduvodu-repository';
import { itReadsAfterChanges } from '@test/changes-first';

const ID = '0a1b2c3d-0000-4000-8000-00000000000f';

itReadsAfterChanges(
  (...access) => ({
    ...createSupabaseVaduvoduRepository(...access),
    ...createSupabaseSharedVaduvodusRepository(...access),
  }),
  [
    [
      'edit_my_vaduvodu',
      (to) => to.editVaduvodu(ID, { title: null, eventIds: [ID] }),
      (to) => to.getMyVaduvodu(ID),
    ],
    ['revoke_my_vaduvodu', (to) => to.revokeVaduvodu(ID), (to) => to.listMyVaduvodus()],
    ['create_vaduvodu', (to) => to.createVaduvodu([ID]), (to) => to.listMyVaduvodus()],
    [
      'share_vaduvodu_with_friend',
      (to) => to.shareVaduvoduWithFriend(ID, 'b'.repeat(32)),
      (to) => to.listMyVaduvodus(),
    ],
    [
      'set_vaduvodu_interest',
      (to) => to.setVaduvoduInterest(ID, ID, true),
      (to) => to.getSharedVaduvodu(ID),
    ],
    [
      'dismiss_shared_vaduvodu',
      (to) => to.dismissSharedVaduvodu(ID),
      (to) => to.listSharedWithMe(),
    ],
  ],
);
