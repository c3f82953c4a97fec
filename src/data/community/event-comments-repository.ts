/*
 * Reads, counts, posts and deletes the notes of events, takes votes and reports, and blocks
 * authors. Reads go through `readRows`, which throws when something is wrong, while the other
 * requests go through `call`, which turns answers and refusals into outcome words. Most changes
 * name only a note, yet reads wait by event. `eventOf` bridges the two: listing and posting fill
 * it, and later replies, votes and deletions look up there which event's reads have to wait for
 * them.
 */
import { readAfterChanges, rememberChange } from '@/common/changes-under-way';
import { isUuid } from '@/common/uuid';
import { type SupabaseConfig, whenConfigured } from '@/data/backend/backend-config';
import {
  type AccessTokenGetter,
  callBackendFunction,
  type HttpClient,
  platformHttp,
} from '@/data/backend/backend-request';
import { readInParts } from '@/data/backend/in-parts';
import {
  createOutcomeRequests,
  MEMBER_OUTCOMES,
  oneOfWords,
  type OutcomeResult,
} from '@/data/backend/outcome-requests';
import { RATE_LIMITED, type RefusalRule } from '@/data/backend/refusals';
import { isRow, nonBlank, readableRows } from '@/data/backend/row-fields';
import { commentOf, type EventComment, isVote, type Vote } from '@/data/community/event-comment';
import { type ReportReason } from '@/data/community/report-repository';
import { BLOCKS, FRIENDS } from '@/data/members/friends-repository-type';

type ContributionFailure =
  'needs-account' | 'rate-limited' | 'not-open' | 'terms-required' | 'restricted' | 'failed';

export type AddCommentFailure = ContributionFailure | 'unavailable' | 'invalid' | 'duplicate';
type AddCommentResult = OutcomeResult<'added', { id: string }> | OutcomeResult<AddCommentFailure>;

export type VoteFailure = ContributionFailure | 'not-found' | 'own';
type VoteResult =
  OutcomeResult<'set', { score: number; myVote: Vote }> | OutcomeResult<VoteFailure>;

type CommentReportOutcome =
  'reported' | 'already-reported' | 'not-reportable' | 'needs-account' | 'rate-limited' | 'failed';

/** The two reads are for visitors too, and reject when they fail. Nothing else rejects. */
export interface EventCommentsRepository {
  listComments(eventId: string): Promise<EventComment[]>;
  /** An event without notes may be missing. */
  countComments(eventIds: readonly string[]): Promise<ReadonlyMap<string, number>>;
  addComment(eventId: string, body: string, showName: boolean): Promise<AddCommentResult>;
  addReply(commentId: string, body: string, showName: boolean): Promise<AddCommentResult>;
  deleteMyComment(commentId: string): Promise<'deleted' | 'not-found' | 'failed'>;
  reportComment(commentId: string, reason: ReportReason): Promise<CommentReportOutcome>;
  setVote(commentId: string, vote: Vote): Promise<VoteResult>;
  blockAuthor(
    commentId: string,
  ): Promise<'blocked' | 'not-blockable' | 'needs-account' | 'not-open' | 'failed'>;
  /** The name that the member’s notes can carry. */
  myDisplayName(): Promise<string | null>;
}

/**
 * Replies, votes and blocks know this refusal; a new note doesn't, and ends as 'failed' on it.
 */
const COMMUNITY_CLOSED = { status: 403, message: 'community-not-open', word: 'not-open' } as const;

const CONTRIBUTING = [
  RATE_LIMITED,
  { status: 403, message: 'terms-required', word: 'terms-required' },
  { status: 403, message: 'posting-restricted', word: 'restricted' },
] as const;

/**
 * A rule with a message fits only that message, so a 409 with another one ends as 'failed'. The
 * rules for 400 and 404 go by the status alone.
 */
const ADD_REFUSALS = [
  ...CONTRIBUTING,
  { status: 400, word: 'invalid' },
  { status: 409, message: 'comment-duplicate', word: 'duplicate' },
  { status: 403, message: 'comments-not-open', word: 'not-open' },
  { status: 404, word: 'unavailable' },
] as const;

const VOTE_REFUSALS = [
  ...CONTRIBUTING,
  COMMUNITY_CLOSED,
  { status: 404, word: 'not-found' },
  { status: 409, message: 'own-comment', word: 'own' },
] as const;

/** What whoever reads waits for. A vote leaves the number of notes as it is. */
const notesOf = (eventId: string | undefined) => `notes of ${eventId}`;
/**
 * A key of its own, so that changes can hold up just the reads they touch: a post uses this one, a
 * vote the other, a deletion both.
 */
const numberOfNotes = (eventId: string | undefined) => `number of notes of ${eventId}`;

/** All cards of a list wait for these numbers: one out of date does less harm than none at all. */
const COUNT_PATIENCE_MS = 2000;

/**
 * Anything without a usable first row becomes an empty object, so the readers below can take it
 * apart and find undefined fields.
 */
const firstRow = (body: unknown) => (Array.isArray(body) && isRow(body[0]) ? body[0] : {});

/**
 * Null tells `call` that the answer is of no use, which ends as 'failed'.
 */
const readAdded = (id: unknown) =>
  typeof id === 'string' ? ({ outcome: 'added', id } as const) : null;

/**
 * Both fields have to be right: a score of 2.5 with a vote of 1 gives null. A negative score is
 * fine, and so is a vote of 0.
 */
function readVote(body: unknown) {
  const { score, my_vote: myVote } = firstRow(body);
  if (!Number.isInteger(score) || !isVote(myVote)) return null;
  return { outcome: 'set', score: score as number, myVote } as const;
}

/**
 * Undefined means that no body could be read, which mustn't pass for a success. Null is a real
 * answer and counts as reported, as does anything else but 'already-reported'.
 */
function readReported(body: unknown) {
  if (body === undefined) return null;
  return { outcome: body === 'already-reported' ? body : 'reported' } as const;
}

/**
 * A nickname that isn't blank goes first: ' ' with the display name 'Ann Lee' gives 'Ann Lee'. The
 * outcome is 'read' even when neither is there.
 */
function readName(body: unknown) {
  const { nickname, display_name: name } = firstRow(body);
  const displayName = typeof name === 'string' && name !== '' ? name : null;
  return { outcome: 'read', name: nonBlank(nickname) ?? displayName } as const;
}

export function createSupabaseEventCommentsRepository(
  config: SupabaseConfig,
  getAccessToken?: AccessTokenGetter,
  http: HttpClient = platformHttp,
): EventCommentsRepository {
  const { call } = createOutcomeRequests(config, getAccessToken, http, MEMBER_OUTCOMES);

  /** By the id of a note: whoever changes one doesn't say where it stands. */
  const eventOf = new Map<string, string | undefined>();

  // Asks for the token anew for each request. A visitor has none, and the request then goes out
  // without one. `what` serves only to word the errors.
  async function readRows(what: string, name: string, body: Record<string, unknown>) {
    const answer = await callBackendFunction(config, http, name, body, await getAccessToken?.());
    if (!answer.ok) throw new Error(`${what} could not be read: ${answer.status}`);
    const rows: unknown = await answer.json();
    if (!Array.isArray(rows)) throw new Error(`${what} could not be read: no list`);
    return rows;
  }

  /** Holds up no list of notes, so that they can be read while one is being posted. */
  async function post(
    name: string,
    eventId: string | undefined,
    body: Record<string, unknown>,
    refusals: readonly RefusalRule<AddCommentFailure>[],
  ): Promise<AddCommentResult> {
    // Already on its way when it is remembered below, so counts asked for from then on wait for
    // it.
    const sent = call(name, body, { read: readAdded, refusals });
    const result = await rememberChange(numberOfNotes(eventId), sent);
    // The new note can be answered, voted on or deleted before the list is read again, so its
    // event has to be known now.
    if (result.outcome === 'added') eventOf.set(result.id, eventId);
    return result;
  }

  return {
    async listComments(event_id) {
      if (!isUuid(event_id)) return [];
      // Blocks are waited for too, since `blockAuthor` files its change under that key and not
      // under an event.
      const rows = await readAfterChanges([notesOf(event_id), BLOCKS], () =>
        readRows('Comments', 'event_comments_of', { event_id }),
      );
      const comments = readableRows(rows, commentOf);
      // Without this, a later change to one of these notes couldn't say which event's reads should
      // wait.
      for (const { id } of comments) eventOf.set(id, event_id);
      return comments;
    },

    async countComments(eventIds) {
      // Drops what is no UUID and asks once for each event: [ID, 'x', ID] becomes [ID].
      const known = [...new Set(eventIds.filter(isUuid))];
      if (known.length === 0) return new Map();
      // The patience covers the waiting for changes as a whole, not each part of the ids. Once it
      // runs out, the counts are read as they are.
      const rows = await readAfterChanges(
        [...known.map(numberOfNotes), BLOCKS],
        () =>
          readInParts(known, (event_ids) =>
            readRows('Comment counts', 'event_comment_counts', { event_ids }),
          ),
        COUNT_PATIENCE_MS,
      );
      // A row with a wrong type is left out instead of counted as 0, so a caller has to cope with
      // events that aren't in the map.
      return new Map(
        readableRows(rows, ({ event_id, comments }) =>
          typeof event_id === 'string' && typeof comments === 'number'
            ? ([event_id, comments] as const)
            : null,
        ),
      );
    },

    async addComment(event_id, body, show_name) {
      // The same word that a 404 gets, but without a request.
      if (!isUuid(event_id)) return { outcome: 'unavailable' };
      return post('add_event_comment', event_id, { event_id, body, show_name }, ADD_REFUSALS);
    },

    async addReply(comment_id, body, show_name) {
      if (!isUuid(comment_id)) return { outcome: 'unavailable' };
      const refusals = [COMMUNITY_CLOSED, ...ADD_REFUSALS];
      const words = { comment_id, body, show_name };
      // A note that this repository neither listed nor posted has no event here. The reply is sent
      // all the same, under a key that no event's count waits for.
      return post('add_event_reply', eventOf.get(comment_id), words, refusals);
    },

    async deleteMyComment(comment_id) {
      if (!isUuid(comment_id)) return 'not-found';
      // Looked up before the request starts, as the change has to be filed under its keys while it
      // is still running.
      const eventId = eventOf.get(comment_id);
      const { outcome } = await rememberChange(
        [notesOf(eventId), numberOfNotes(eventId)],
        call(
          'delete_my_event_comment',
          { comment_id },
          { read: () => ({ outcome: 'deleted' }), refusals: [{ status: 404, word: 'not-found' }] },
        ),
      );
      // The return type has no word for a missing account, so a 401 ends as 'failed'.
      return outcome === 'needs-account' ? 'failed' : outcome;
    },

    async reportComment(comment_id, reason) {
      if (!isUuid(comment_id)) return 'not-reportable';
      // Not remembered as a change, so no read waits for a report.
      const { outcome } = await call(
        'report_event_comment',
        { comment_id, reason },
        { read: readReported, refusals: [RATE_LIMITED, { status: 404, word: 'not-reportable' }] },
      );
      return outcome;
    },

    async setVote(comment_id, vote) {
      // The vote is checked at run time as well, so that a number outside the type isn't sent.
      if (!isUuid(comment_id) || !isVote(vote)) return { outcome: 'not-found' };
      const operation = { read: readVote, refusals: VOTE_REFUSALS };
      return rememberChange(
        notesOf(eventOf.get(comment_id)),
        call('set_event_comment_vote', { comment_id, vote }, operation),
      );
    },

    async blockAuthor(comment_id) {
      if (!isUuid(comment_id)) return 'not-blockable';
      // The key for blocks holds up both the lists of notes and their counts, whatever the event;
      // the one for friends holds up reads that wait on it elsewhere.
      const { outcome } = await rememberChange(
        [FRIENDS, BLOCKS],
        call(
          'block_event_comment_author',
          { comment_id },
          {
            read: oneOfWords('blocked'),
            refusals: [COMMUNITY_CLOSED, { status: 404, word: 'not-blockable' }],
          },
        ),
      );
      return outcome;
    },

    // A failure gives null just as a profile without a name does, so a caller can't tell the two
    // apart.
    async myDisplayName() {
      const result = await call('my_profile', {}, { read: readName });
      return result.outcome === 'read' ? result.name : null;
    },
  };
}

export const createDefaultEventCommentsRepository = whenConfigured(
  createSupabaseEventCommentsRepository,
);
