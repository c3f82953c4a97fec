/*
 * Sends a Vaduvodu to a friend, and lists, opens, dismisses or answers those that friends have
 * sent. Each operation checks its ids first, so a malformed one gets its outcome without a
 * request. What the backend answers then goes through a reader or a table of refusals, which turn
 * it into an outcome word. Changes are remembered under a subject and the two reads wait for the
 * subjects they name, so these strings have to stay the same on both sides.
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
import { MISSING_FUNCTION } from '@/data/backend/refusals';
import { everyRow } from '@/data/backend/row-fields';
import { BLOCKS } from '@/data/members/friends-repository-type';
import { isMemberRef } from '@/data/members/member-refs';
import { DAILY_LIMIT } from '@/data/members/member-refusals';
import {
  type OpenedVaduvodu,
  readSharedVaduvodu,
  type SharedVaduvodu,
  type SharedVaduvoduSummary,
  toSharedSummary,
} from '@/data/vaduvodus/received-vaduvodu';
import {
  EVENT_UNAVAILABLE,
  NOT_JOINED,
  POSTING_REFUSALS,
  VADUVODU_NOT_FOUND,
  VADUVODU_REVOKED,
} from '@/data/vaduvodus/vaduvodu-refusals';
import { type Answer } from '@/data/vaduvodus/vaduvodu-repository-type';

/**
 * Two rows share status 409, so the message alone tells an expired Vaduvodu from an unavailable
 * one. The const assertion keeps the words literal, and the return type of shareVaduvoduWithFriend
 * is built from them.
 */
const SENDING_REFUSALS = [
  VADUVODU_NOT_FOUND,
  { status: 404, message: 'friend-not-found', word: 'not-a-friend' },
  { status: 409, message: 'expired', word: 'expired' },
  { status: 409, message: 'unavailable', word: 'unavailable' },
  DAILY_LIMIT,
] as const;

/**
 * Both 404 rows need their second field: a missing function is known by its code, a missing
 * Vaduvodu by its message.
 */
const INTEREST_REFUSALS = [
  NOT_JOINED,
  { status: 403, message: 'owner-not-a-friend', word: 'not-allowed' },
  ...POSTING_REFUSALS,
  { status: 404, code: MISSING_FUNCTION, word: 'not-available' },
  VADUVODU_NOT_FOUND,
  VADUVODU_REVOKED,
  EVENT_UNAVAILABLE,
  DAILY_LIMIT,
] as const;

type InterestRefusal = (typeof INTEREST_REFUSALS)[number]['word'];

/** Sending a Vaduvodu to a friend, and what friends have sent. No operation rejects. */
export interface SharedVaduvodusRepository {
  shareVaduvoduWithFriend(
    id: string,
    memberRef: string,
  ): Answer<OutcomeResult<'shared' | 'already-shared'>, (typeof SENDING_REFUSALS)[number]['word']>;
  listSharedWithMe(): Answer<OutcomeResult<'listed', { vaduvodus: SharedVaduvoduSummary[] }>>;
  getSharedVaduvodu(id: string): Answer<OpenedVaduvodu<SharedVaduvodu>>;
  dismissSharedVaduvodu(id: string): Answer<OutcomeResult<'dismissed'>>;
  setVaduvoduInterest(
    id: string,
    eventId: string,
    interested: boolean,
  ): Answer<OutcomeResult<'saved', { interested: boolean }>, InterestRefusal>;
}

const NOT_FOUND = { outcome: 'not-found' } as const;

/** The list, for whoever waits for its changes. */
const RECEIVED = 'received vaduvodus';

/**
 * One unreadable row makes everyRow give null, which is passed on as an unreadable answer. An
 * empty array is truthy, so a member who has received nothing still gets 'listed' with no entries.
 */
function readList(body: unknown) {
  const vaduvodus = everyRow(body, toSharedSummary);
  return vaduvodus && ({ outcome: 'listed', vaduvodus } as const);
}

/**
 * The saved state comes from the backend's word and not from what was asked: 'not-interested'
 * gives interested false, and an unknown word gives null.
 */
function readInterest(word: unknown) {
  if (word !== 'interested' && word !== 'not-interested') return null;
  return { outcome: 'saved', interested: word === 'interested' } as const;
}

/**
 * This runs while the module loads, before the function below is reached. It works because
 * function declarations are hoisted; a const arrow function there would throw.
 */
export const createDefaultSharedVaduvodusRepository = whenConfigured(
  createSupabaseSharedVaduvodusRepository,
);

export function createSupabaseSharedVaduvodusRepository(
  config: SupabaseConfig,
  getAccessToken: AccessTokenGetter,
  http: HttpClient = platformHttp,
): SharedVaduvodusRepository {
  const { call } = createOutcomeRequests(config, getAccessToken, http, MEMBER_OUTCOMES);

  return {
    async shareVaduvoduWithFriend(id, memberRef) {
      if (!isUuid(id)) return NOT_FOUND;
      if (!isMemberRef(memberRef)) return { outcome: 'not-a-friend' };
      // This is the subject of the owner's own list, so that list waits for the sending, while the
      // list of received ones doesn't.
      return rememberChange(
        'vaduvodus',
        call(
          'share_vaduvodu_with_friend',
          // The parameter has kept its name, but takes the friend's ref.
          { vaduvodu_id: id, handle: memberRef },
          { read: oneOfWords('shared', 'already-shared'), refusals: SENDING_REFUSALS },
        ),
      );
    },

    listSharedWithMe: () =>
      readAfterChanges([RECEIVED, BLOCKS], () =>
        call('vaduvodus_shared_with_me', {}, { read: readList }),
      ),

    async getSharedVaduvodu(id) {
      if (!isUuid(id)) return NOT_FOUND;
      const read = (body: unknown) => readSharedVaduvodu(id, body);
      // The same subject is used by setVaduvoduInterest, so opening a Vaduvodu right after a tap
      // on interest waits for that change.
      return readAfterChanges([`vaduvodu ${id}`, BLOCKS], () =>
        call('shared_vaduvodu', { vaduvodu_id: id }, { read }),
      );
    },

    async dismissSharedVaduvodu(id) {
      // What is no id can't be in the list, so it counts as already dismissed.
      if (!isUuid(id)) return { outcome: 'dismissed' };
      return rememberChange(
        RECEIVED,
        call('dismiss_shared_vaduvodu', { vaduvodu_id: id }, { read: oneOfWords('dismissed') }),
      );
    },

    async setVaduvoduInterest(id, eventId, interested) {
      if (!isUuid(id) || !isUuid(eventId)) return NOT_FOUND;
      // The subject equals vaduvoduSubject(id) of the owner's repository, so the owner's page
      // would wait for it too.
      return rememberChange(
        `vaduvodu ${id}`,
        call(
          'set_vaduvodu_interest',
          { vaduvodu_id: id, event_id: eventId, interested },
          { read: readInterest, refusals: INTEREST_REFUSALS },
        ),
      );
    },
  };
}
