/*
 * Runs the plan around a Vaduvodu: its participants, joining and leaving, and its comments with
 * their removal, reporting and blocking. Having joined is a timestamp on the member's copy, and
 * needPlan admits the owner or a recipient whose copy has one. Calls on a single comment go
 * through needComment, which applies sees, so a comment hidden by a block is answered like an
 * absent one.
 */
import { randomUUID } from 'node:crypto';

import { cleanVaduvoduComment, vaduvoduCommentProblem } from '@/data/vaduvodus/plan-comment';

import { type Feature, forContributors, forMembers, type MemberCall } from '../../feature';
import { ids } from '../../ids';
import { raised } from '../../refusal';
import { blockMember } from '../friends/friendships';
import { areBlocked, profileOf } from '../friends/member-rows';
import { REPORT_REASONS } from '../reports';
import {
  type CommentRow,
  comments,
  copies,
  copiesOf,
  findOwn,
  findReceived,
  nameOf,
  needOwn,
  needReceived,
  ONE,
  stillShared,
  type VaduvoduRow,
} from './vaduvodu-rows';

const COMMENT = { comment_id: 'uuid' } as const;

/** Names a participant in this one plan, and nowhere else. */
const participantRef = (row: VaduvoduRow, memberId: string) => ids.ref(`${row.id} ${memberId}`);

/** A plan is its owner’s, and of those who joined it. */
function needPlan(call: MemberCall, id: string): VaduvoduRow {
  // The owner is tried first, because the owner takes part without a copy.
  const own = findOwn(call, id);
  if (own) return own;
  const { row, copy } = needReceived(call, id);
  // Someone who received it but hasn't joined gets 403; someone who never received it has already
  // got 404 from needReceived.
  if (!copy.joined_at) throw raised(403, 'not-joined');
  return row;
}

function sees(call: MemberCall, comment: CommentRow): boolean {
  const { vaduvodu_id, author_id } = comment;
  // Looked up anew for each comment, so a member who leaves or is removed loses sight of the
  // comments at once, their own included.
  const isInPlan = findOwn(call, vaduvodu_id) ?? findReceived(call, vaduvodu_id)?.copy.joined_at;
  return Boolean(isInPlan) && !areBlocked(call, call.member.id, author_id);
}

function needComment(
  call: MemberCall,
  id: string,
  otherwise: string,
  fits: (comment: CommentRow) => boolean,
): CommentRow {
  const comment = call.rows(comments).find((each) => each.id === id.toLowerCase());
  // Missing, hidden and unfitting comments get the same refusal, so the caller can't tell which it
  // was.
  if (!comment || !sees(call, comment) || !fits(comment)) throw raised(404, otherwise);
  return comment;
}

/**
 * Takes the call first and gives back a test that fits needComment. It keeps members from
 * reporting or blocking themselves.
 */
const byAnother = (call: MemberCall) => (comment: CommentRow) =>
  comment.author_id !== call.member.id;

function takeOff(call: MemberCall, id: string, may: (comment: CommentRow) => boolean): void {
  // needComment returns the stored row itself, which is why the removal can compare by identity.
  const comment = needComment(call, id, 'comment-not-found', may);
  call.remove(comments, (each) => each === comment);
}

export const vaduvoduPlans: Feature = {
  tables: [comments],
  functions: {
    vaduvodu_participants_of: forMembers(ONE, ({ vaduvodu_id }, call) => {
      const row = needPlan(call, vaduvodu_id);
      const me = call.member.id;
      // copiesOf has already dropped those with a block between them and the owner; the filter
      // below drops those with a block between them and the caller.
      const joined = copiesOf(call, row).filter(({ joined_at }) => joined_at);
      // The owner comes first. Only the owner gets a participant_ref, and only for others: it is
      // what remove_vaduvodu_participant takes.
      return [row.owner_id, ...joined.map(({ member_id }) => member_id)]
        .filter((id) => !areBlocked(call, me, id))
        .map((id) => ({
          display_name: nameOf(call, id),
          handle: profileOf(call, id)?.handle ?? null,
          is_owner: id === row.owner_id,
          is_me: id === me,
          participant_ref: me === row.owner_id && id !== me ? participantRef(row, id) : null,
        }));
    }),

    vaduvodu_comments_of: forMembers(ONE, ({ vaduvodu_id }, call) => {
      const row = needPlan(call, vaduvodu_id);
      return call
        .rows(comments)
        .filter((comment) => comment.vaduvodu_id === row.id && sees(call, comment))
        .map(({ id, author_id, body, created_at }) => ({
          comment_id: id,
          author_name: nameOf(call, author_id),
          body,
          is_mine: author_id === call.member.id,
          by_owner: author_id === row.owner_id,
          created_at,
        }));
    }),

    join_shared_vaduvodu: forContributors(ONE, ({ vaduvodu_id }, call) => {
      const { row, copy } = needReceived(call, vaduvodu_id);
      // Tested before stillShared, so a repeated join is answered calmly even after a revocation.
      if (copy.joined_at) return 'already-joined';
      stillShared(row);
      copy.joined_at = call.now().toISOString();
      return 'joined';
    }),

    leave_vaduvodu: forMembers(ONE, ({ vaduvodu_id }, call) => {
      const copy = findReceived(call, vaduvodu_id)?.copy;
      // The copy stays, so the Vaduvodu remains on the member's list and can be joined again, with
      // the marks of interest gone. Without a copy the answer is still 'left'.
      if (copy) Object.assign(copy, { joined_at: null, interest: [] });
      return 'left';
    }),

    remove_vaduvodu_participant: forMembers({ ...ONE, participant: 'text' }, (given, call) => {
      const row = needOwn(call, given.vaduvodu_id);
      // The ref is a hash that can't be turned back into a member id, so it is computed for each
      // copy and compared. The whole copy goes, not just the joining, and a ref that fits nobody
      // removes nothing.
      call.remove(
        copies,
        ({ vaduvodu_id, member_id }) =>
          vaduvodu_id === row.id && participantRef(row, member_id) === given.participant,
      );
      return 'removed';
    }),

    add_vaduvodu_comment: forContributors({ ...ONE, body: 'text' }, (given, call) => {
      const row = stillShared(needPlan(call, given.vaduvodu_id));
      // nameOf gives null without a profile, so this makes sure that the author has one when the
      // comment is stored.
      if (!profileOf(call, call.member.id)) throw raised(403, 'profile-required');
      // Cleaned before it is checked, so the rules apply to the text that is stored, and one that
      // cleaning leaves empty is refused.
      const body = cleanVaduvoduComment(given.body);
      if (!body || vaduvoduCommentProblem(body)) {
        throw raised(400, 'comment-invalid');
      }
      call.rows(comments).push({
        id: randomUUID(),
        vaduvodu_id: row.id,
        author_id: call.member.id,
        body,
        created_at: call.now().toISOString(),
        reported_by: [],
      });
      return 'added';
    }),

    delete_my_vaduvodu_comment: forMembers(COMMENT, ({ comment_id }, call) => {
      takeOff(call, comment_id, ({ author_id }) => author_id === call.member.id);
      return 'deleted';
    }),

    remove_vaduvodu_comment: forMembers(COMMENT, ({ comment_id }, call) => {
      // The owner of the Vaduvodu may take off anybody's comment that the owner can see.
      takeOff(call, comment_id, ({ vaduvodu_id }) => findOwn(call, vaduvodu_id) !== undefined);
      return 'removed';
    }),

    report_vaduvodu_comment: forMembers({ ...COMMENT, reason: 'text' }, (given, call) => {
      if (!REPORT_REASONS.includes(given.reason)) throw raised(400, 'reason-invalid');
      const comment = needComment(call, given.comment_id, 'not-reportable', byAnother(call));
      // Keeps each member in reported_by at most once.
      if (comment.reported_by.includes(call.member.id)) return 'already-reported';
      comment.reported_by.push(call.member.id);
      return 'reported';
    }),

    block_vaduvodu_comment_author: forMembers(COMMENT, ({ comment_id }, call) => {
      const { author_id } = needComment(call, comment_id, 'not-blockable', byAnother(call));
      blockMember(call, author_id, nameOf(call, author_id) ?? 'A Saltmere member');
      return 'blocked';
    }),
  },
};
