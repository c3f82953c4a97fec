/*
 * Runs the community and friends repositories through shared checks of how reads behave around
 * changes. Each row names a backend function, a call that makes the change, and a call that reads
 * what it affects. `itReadsAfterChanges` and `itReadsDuringChanges` take a repository's factory
 * together with such rows, and some calls also need an answer for the fake backend to give.
 */
import { createSupabaseCommunityRepository } from '@/data/community/community-repository';
import { createSupabaseEventConfirmationRepository } from '@/data/community/confirmation-repository';
import {
  createSupabaseEventCommentsRepository,
  type EventCommentsRepository,
} from '@/data/community/event-comments-repository';
import { createSupabaseBeaconHidingRepository } from '@/data/community/hiding-repository';
import { createSupabaseNotificationsRepository } from '@/data/community/notifications-repository';
import { createSupabaseTimeReportRepository } from '@/data/community/time-report-repository';
import { createSupabaseFriendsRepository } from '@/data/members/friends-repository';
import { itReadsAfterChanges, itReadsDuringChanges, onceRead } from '@test/changes-first';

const EVENT = '0a1b2c3d-0000-4000-8000-00000000000e';
const NOTE = '0a1b2c3d-0000-4000-8000-00000000000f';
const REF = 'b'.repeat(32);

itReadsAfterChanges(createSupabaseNotificationsRepository, [
  ['mark_notifications_read', (to) => to.markRead(), (to) => to.list()],
]);

itReadsAfterChanges(createSupabaseEventConfirmationRepository, [
  [
    'set_event_confirmation',
    (to) => to.answer(EVENT, 'on-as-listed', true),
    (to) => to.myAnswer(EVENT),
  ],
]);

itReadsAfterChanges(createSupabaseTimeReportRepository, [
  ['report_event_time', (to) => to.report(EVENT, '19:00'), (to) => to.myReport(EVENT)],
]);

// `EVENT` merely fills the place of the member's id here.
itReadsAfterChanges(createSupabaseBeaconHidingRepository, [
  ['hide_beacon_member', (to) => to.hideMember(EVENT), (to) => to.listHidden()],
]);

// This factory takes the photo upload before the client, so the wrapper puts undefined in its
// place and keeps the order of arguments that the helper uses.
itReadsAfterChanges(
  (config, getAccessToken, http) =>
    createSupabaseCommunityRepository(config, getAccessToken, undefined, http),
  [
    [
      'set_beacon_credit',
      (to) => to.setMyCredit({ showName: true, displayName: 'Ann' }),
      (to) => to.readMyCredit(),
    ],
  ],
);

/**
 * The three changes below get only the comment's id and not its event, so each is paired with a
 * reading of that event's comments.
 */
const toNote = onceRead((to: EventCommentsRepository) => to.listComments(EVENT));
const vote = toNote((to) => to.setVote(NOTE, 1));
const remove = toNote((to) => to.deleteMyComment(NOTE));
const reply = toNote((to) => to.addReply(NOTE, 'Hi', true));

// Both repositories are merged into one object because a block reaches across them: a row can
// block a comment's author and then read the friends. Each is made with the same access.
itReadsAfterChanges(
  (...access) => ({
    ...createSupabaseFriendsRepository(...access),
    ...createSupabaseEventCommentsRepository(...access),
  }),
  [
    ['set_event_comment_vote', vote, (to) => to.listComments(EVENT)],
    ['delete_my_event_comment', remove, (to) => to.listComments(EVENT)],
    ['delete_my_event_comment', remove, (to) => to.countComments([EVENT])],
    ['add_event_reply', reply, (to) => to.countComments([EVENT])],
    ['block_event_comment_author', (to) => to.blockAuthor(NOTE), (to) => to.listComments(EVENT)],
    ['block_event_comment_author', (to) => to.blockAuthor(NOTE), (to) => to.listFriends()],
    ['block_member', (to) => to.blockMember(REF), (to) => to.listComments(EVENT)],
  ],
  [{ comment_id: NOTE }],
);

// The last argument is the row that is answered. Its id has to equal `NOTE`, or the vote would
// concern a comment that was not in the list.
itReadsDuringChanges(
  createSupabaseEventCommentsRepository,
  [
    ['add_event_comment', (to) => to.addComment(EVENT, 'Hi', true), (to) => to.listComments(EVENT)],
    ['set_event_comment_vote', vote, (to) => to.countComments([EVENT])],
  ],
  [{ comment_id: NOTE }],
);
