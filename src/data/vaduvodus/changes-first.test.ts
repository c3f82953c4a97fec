/*
 * Pairs backend functions that change something with a read whose answer the change can affect,
 * and hands the pairs to shared checks. Three repositories are merged into one object so that a
 * change from one, such as blocking a member, can stand beside a read from another. The plan
 * repository is checked on its own, with a comment row passed along as well.
 */
import { createSupabaseFriendsRepository } from '@/data/members/friends-repository';
import { createSupabaseSharedVaduvodusRepository } from '@/data/vaduvodus/shared-vaduvodus-repository';
import {
  createSupabaseVaduvoduPlanRepository,
  type VaduvoduPlanRepository,
} from '@/data/vaduvodus/vaduvodu-plan-repository';
import { createSupabaseVaduvoduRepository } from '@/data/vaduvodus/vaduvodu-repository';
import { itReadsAfterChanges, itReadsDuringChanges, onceRead } from '@test/changes-first';

/**
 * Stands for a Vaduvodu, an event or a comment, whichever the call takes.
 */
const ID = '0a1b2c3d-0000-4000-8000-00000000000f';
/**
 * Differs from ID, so in the comment pairs the changed comment and the plan read have different
 * ids.
 */
const PLAN = '0a1b2c3d-0000-4000-8000-00000000000e';
const REF = 'b'.repeat(32);

// The spread copies methods by name, so if two repositories shared a name the later one would win.
// Blocking a member is listed twice because it is paired with both the list and a single copy.
itReadsAfterChanges(
  (...access) => ({
    ...createSupabaseVaduvoduRepository(...access),
    ...createSupabaseSharedVaduvodusRepository(...access),
    ...createSupabaseFriendsRepository(...access),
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
      (to) => to.shareVaduvoduWithFriend(ID, REF),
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
    ['block_member', (to) => to.blockMember(REF), (to) => to.listSharedWithMe()],
    ['block_member', (to) => to.blockMember(REF), (to) => to.getSharedVaduvodu(ID)],
  ],
);

/**
 * Has no author_name, which a comment may lack.
 */
const COMMENT = {
  ...{ comment_id: ID, body: 'Hi', is_mine: true, by_owner: false },
  created_at: '2026-03-05T18:00:00Z',
};

/**
 * Deleting and reporting take only the comment's id, so the plan it belongs to is named by this
 * read alone.
 */
const toComment = onceRead((to: VaduvoduPlanRepository) => to.getPlan(PLAN));

itReadsAfterChanges(
  createSupabaseVaduvoduPlanRepository,
  [
    ['join_shared_vaduvodu', (to) => to.joinPlan(ID), (to) => to.getPlan(ID)],
    [
      'delete_my_vaduvodu_comment',
      toComment((to) => to.deleteMyComment(ID)),
      (to) => to.getPlan(PLAN),
    ],
    ['block_vaduvodu_comment_author', (to) => to.blockCommentAuthor(ID), (to) => to.getPlan(PLAN)],
  ],
  [COMMENT],
);

// Reporting has its own check, apart from the changes above.
itReadsDuringChanges(
  createSupabaseVaduvoduPlanRepository,
  [
    [
      'report_vaduvodu_comment',
      toComment((to) => to.reportComment(ID, 'other')),
      (to) => to.getPlan(PLAN),
    ],
  ],
  [COMMENT],
);
