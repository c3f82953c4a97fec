/*
 * Reads and changes the joint plan of a Vaduvodu: its participants and its comments. getPlan sends
 * two requests side by side and merges them into one outcome. Changes are remembered under the
 * subject of the plan, and getPlan waits for them before it reads. Operations on a comment know
 * just the comment's id, so getPlan also notes which plan each comment belongs to; reading the
 * plan and changing its comments should therefore go through the same repository object.
 */
import { readAfterChanges, rememberChange } from '@/common/changes-under-way';
import { isUuid } from '@/common/uuid';
import { type SupabaseConfig, whenConfigured } from '@/data/backend/backend-config';
import {
  type AccessTokenGetter,
  type HttpClient,
  platformHttp,
} from '@/data/backend/backend-request';
import {
  createOutcomeRequests,
  MEMBER_OUTCOMES,
  oneOfWords,
  type OutcomeResult,
} from '@/data/backend/outcome-requests';
import { MISSING_FUNCTION, RATE_LIMITED } from '@/data/backend/refusals';
import { everyRow } from '@/data/backend/row-fields';
import { type ReportReason } from '@/data/community/report-repository';
import { BLOCKS, FRIENDS } from '@/data/members/friends-repository-type';
import { cleanVaduvoduComment, vaduvoduCommentProblem } from '@/data/vaduvodus/plan-comment';
import { type JointPlan, toComment, toParticipant } from '@/data/vaduvodus/plan-records';
import {
  NOT_JOINED,
  POSTING_REFUSALS,
  VADUVODU_NOT_FOUND,
  VADUVODU_REVOKED,
} from '@/data/vaduvodus/vaduvodu-refusals';
import { type Answer } from '@/data/vaduvodus/vaduvodu-repository-type';

/**
 * The added row has no status, so the code for a missing function gives 'not-available' whatever
 * the status is. As it stands in the shared outcomes, no operation here has to list it.
 */
const PLAN_OUTCOMES = {
  ...MEMBER_OUTCOMES,
  refusals: [...MEMBER_OUTCOMES.refusals, { code: MISSING_FUNCTION, word: 'not-available' }],
} as const;

/**
 * Joining and commenting share these rows. RATE_LIMITED isn't among them, so a 429 is 'failed' for
 * joinPlan but 'rate-limited' for addComment.
 */
const GATE_REFUSALS = [VADUVODU_NOT_FOUND, VADUVODU_REVOKED, ...POSTING_REFUSALS] as const;

const COMMENT_REFUSALS = [
  { status: 400, message: 'comment-invalid', word: 'invalid' },
  NOT_JOINED,
  { status: 403, message: 'profile-required', word: 'profile-required' },
  RATE_LIMITED,
  ...GATE_REFUSALS,
] as const;

/**
 * Every change may also end in 'not-available', which comes from PLAN_OUTCOMES, besides the two
 * words that Answer adds.
 */
type Said<Word extends string> = Answer<OutcomeResult<Word>, 'not-available'>;

export type PlanAnswer = Awaited<
  Answer<OutcomeResult<'found', JointPlan>, 'not-joined' | 'not-found' | 'not-available'>
>;

/** The joint plan of a Vaduvodu. Who may do what is for the backend to say. No operation rejects. */
export interface VaduvoduPlanRepository {
  getPlan(id: string): Promise<PlanAnswer>;
  joinPlan(id: string): Said<'joined' | (typeof GATE_REFUSALS)[number]['word']>;
  leavePlan(id: string): Said<'left'>;
  removeParticipant(id: string, ref: string): Said<'removed' | 'not-found'>;
  addComment(id: string, text: string): Said<'added' | (typeof COMMENT_REFUSALS)[number]['word']>;
  deleteMyComment(commentId: string): Said<'done' | 'not-found'>;
  removeComment(commentId: string): Said<'done' | 'not-found'>;
  reportComment(
    commentId: string,
    reason: ReportReason,
  ): Said<'reported' | 'already-reported' | 'not-reportable' | 'rate-limited'>;
  blockCommentAuthor(commentId: string): Said<'blocked' | 'not-blockable'>;
}

const NOT_FOUND = { outcome: 'not-found' } as const;
const FAILED = { outcome: 'failed' } as const;

export const createDefaultVaduvoduPlanRepository = whenConfigured(
  createSupabaseVaduvoduPlanRepository,
);

export function createSupabaseVaduvoduPlanRepository(
  config: SupabaseConfig,
  getAccessToken: AccessTokenGetter,
  http: HttpClient = platformHttp,
): VaduvoduPlanRepository {
  const { call } = createOutcomeRequests(config, getAccessToken, http, PLAN_OUTCOMES);
  // Of a plan's two reads, one that got no answer counts before one that was refused.
  const reads = createOutcomeRequests(config, getAccessToken, http, {
    ...PLAN_OUTCOMES,
    otherwise: 'refused',
  });

  /** By the id of a comment: whoever takes one away doesn't say where it stands. */
  const vaduvoduOf = new Map<unknown, string>();

  /** Whoever reads the plan waits for the answer. */
  const change = (async (name, body, operation) => {
    const id = body.vaduvodu_id ?? vaduvoduOf.get(body.comment_id);
    return rememberChange(`plan ${id}`, call(name, body, operation));
  }) as typeof call;

  // The rows are handed on unread, so that refusals of either request are weighed before getPlan
  // judges the content of both.
  const readList = (name: string, id: string) =>
    reads.call(
      name,
      { vaduvodu_id: id },
      { read: (rows) => ({ outcome: 'read', rows }), refusals: [NOT_JOINED, VADUVODU_NOT_FOUND] },
    );

  // The word is the one the backend says on success, 'deleted' or 'removed'. Both become 'done',
  // and the other operation's word counts as unreadable.
  async function takeOff(name: string, commentId: string, word: string) {
    if (!isUuid(commentId)) return NOT_FOUND;
    return change(
      name,
      { comment_id: commentId },
      {
        read: (body) => (body === word ? { outcome: 'done' } : null),
        refusals: [{ status: 404, message: 'comment-not-found', word: 'not-found' }],
      },
    );
  }

  return {
    async getPlan(id) {
      if (!isUuid(id)) return NOT_FOUND;
      // Blocks are waited for as well, so a plan read just after blockCommentAuthor is asked for
      // once the block has been answered.
      const both = await readAfterChanges([`plan ${id}`, BLOCKS], () =>
        Promise.all([
          readList('vaduvodu_participants_of', id),
          readList('vaduvodu_comments_of', id),
        ]),
      );
      // The order is the rule: no account or no answer first, then a missing function, then
      // whatever else isn't 'read', participants before comments. For example, 'not-joined' with
      // 'needs-account' gives 'needs-account', and 'not-joined' with 'not-found' gives
      // 'not-joined'.
      const decisive =
        both.find(({ outcome }) => outcome === 'needs-account' || outcome === 'failed') ??
        both.find(({ outcome }) => outcome === 'not-available') ??
        both.find(({ outcome }) => outcome !== 'read');
      if (decisive && decisive.outcome !== 'read') {
        return decisive.outcome === 'refused' ? FAILED : decisive;
      }
      // Both answers are 'read' by now, so the false that the map could give doesn't occur; the
      // test is there for the types.
      const [people, said] = both.map((answer) => answer.outcome === 'read' && answer.rows);
      const participants = everyRow(people, toParticipant);
      const comments = everyRow(said, toComment);
      // The comments are noted even when the participants turn out unreadable and the plan fails.
      for (const comment of comments ?? []) vaduvoduOf.set(comment.id, id);
      // One bad row on either side fails the whole plan, so no half-read list is shown. Empty
      // lists are truthy and give a plan without comments.
      return participants && comments ? { outcome: 'found', participants, comments } : FAILED;
    },

    async joinPlan(id) {
      if (!isUuid(id)) return NOT_FOUND;
      return change(
        'join_shared_vaduvodu',
        { vaduvodu_id: id },
        {
          // Joining twice is no error: 'already-joined' gives the same outcome as 'joined'.
          read: (body) =>
            body === 'joined' || body === 'already-joined' ? { outcome: 'joined' } : null,
          refusals: GATE_REFUSALS,
        },
      );
    },

    async leavePlan(id) {
      // Nobody can be in a plan that has no valid id, so leaving it counts as done.
      if (!isUuid(id)) return { outcome: 'left' };
      return change('leave_vaduvodu', { vaduvodu_id: id }, { read: oneOfWords('left') });
    },

    // Only the id of the Vaduvodu is checked here; the participant's ref is sent as it was given.
    async removeParticipant(id, participant) {
      if (!isUuid(id)) return NOT_FOUND;
      return change(
        'remove_vaduvodu_participant',
        { vaduvodu_id: id, participant },
        { read: oneOfWords('removed'), refusals: [VADUVODU_NOT_FOUND] },
      );
    },

    async addComment(id, text) {
      if (!isUuid(id)) return NOT_FOUND;
      // The check comes before the request, so a text of blanks or one with a zero-width space
      // costs no call. The backend may still answer 'comment-invalid', which gives the same word.
      if (vaduvoduCommentProblem(text)) return { outcome: 'invalid' };
      // The cleaned text is sent: ' two', two line breaks and ' words' arrive as 'two words'.
      return change(
        'add_vaduvodu_comment',
        { vaduvodu_id: id, body: cleanVaduvoduComment(text) },
        { read: oneOfWords('added'), refusals: COMMENT_REFUSALS },
      );
    },

    deleteMyComment: (commentId) => takeOff('delete_my_vaduvodu_comment', commentId, 'deleted'),

    removeComment: (commentId) => takeOff('remove_vaduvodu_comment', commentId, 'removed'),

    async reportComment(commentId, reason) {
      if (!isUuid(commentId)) return { outcome: 'not-reportable' };
      // This goes through call and not change, so reading the plan doesn't wait for a report.
      return call(
        'report_vaduvodu_comment',
        { comment_id: commentId, reason },
        {
          read: oneOfWords('reported', 'already-reported'),
          refusals: [
            { status: 404, message: 'not-reportable', word: 'not-reportable' },
            RATE_LIMITED,
          ],
        },
      );
    },

    async blockCommentAuthor(commentId) {
      if (!isUuid(commentId)) return { outcome: 'not-blockable' };
      // The subjects are the friends and the blocks, not the plan. getPlan and the reads of
      // received Vaduvodus name the blocks, so they wait for this.
      return rememberChange(
        [FRIENDS, BLOCKS],
        call(
          'block_vaduvodu_comment_author',
          { comment_id: commentId },
          {
            read: oneOfWords('blocked'),
            refusals: [{ status: 404, message: 'not-blockable', word: 'not-blockable' }],
          },
        ),
      );
    },
  };
}
