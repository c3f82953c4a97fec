/*
 * Reads, gives and takes back a member's word on whether an event is on as listed. Both methods
 * check the id before any request and use one key per event, so a read waits for a change to the
 * same event's answer but not for changes to others. The read filters rows of a table, while the
 * change calls a backend function. Both narrow what comes back with `toAnswer`, so callers get a
 * known answer or null.
 */
import { readAfterChanges, rememberChange } from '@/common/changes-under-way';
import { isUuid } from '@/common/uuid';
import { type SupabaseConfig, whenConfigured } from '@/data/backend/backend-config';
import {
  type AccessTokenGetter,
  type HttpClient,
  platformHttp,
} from '@/data/backend/backend-request';
import { MemberRequestError } from '@/data/backend/member-request-error';
import { createMemberRequests } from '@/data/backend/member-requests';
import { SIGNAL_REFUSALS, type SignalRefusal } from '@/data/backend/refusals';
import { oneOf } from '@/data/backend/row-fields';

/**
 * The type and the check at run time in `toAnswer` both come from this list, so they can't drift
 * apart.
 */
export const EVENT_CONFIRMATION_ANSWERS = ['on-as-listed', 'not-as-listed'] as const;
export type EventConfirmationAnswer = (typeof EVENT_CONFIRMATION_ANSWERS)[number];

export type EventConfirmationFailure = SignalRefusal | 'not-eligible' | 'unavailable';

export class EventConfirmationError extends MemberRequestError<EventConfirmationFailure> {
  override name = 'EventConfirmationError';
}

/** Whether an event that awaits confirmation is on as listed, by the member's word. */
export interface EventConfirmationRepository {
  myAnswer(eventId: string): Promise<EventConfirmationAnswer | null>;
  /** Gives the answer or takes it back; resolves to the one that stands afterwards. */
  answer(
    eventId: string,
    kind: EventConfirmationAnswer,
    active: boolean,
  ): Promise<EventConfirmationAnswer | null>;
}

/** What whoever reads waits for. */
const answerTo = (eventId: string) => `answer to ${eventId}`;

export const createDefaultEventConfirmationRepository = whenConfigured(
  createSupabaseEventConfirmationRepository,
);

export function createSupabaseEventConfirmationRepository(
  config: SupabaseConfig,
  getAccessToken: AccessTokenGetter,
  http: HttpClient = platformHttp,
): EventConfirmationRepository {
  const { send } = createMemberRequests(config, getAccessToken, http, {
    error: EventConfirmationError,
    lostConnection: 'unavailable',
    refusals: [
      ...SIGNAL_REFUSALS,
      { status: 404, word: 'not-eligible', tellsStatus: true },
      { status: 409, word: 'not-eligible', tellsStatus: true },
    ],
  });

  return {
    async myAnswer(eventId) {
      // The id goes straight into the query below, so nothing but a UUID may get that far.
      if (!isUuid(eventId)) return null;
      // Answers that were taken back carry a `retracted_at`, and this filter leaves them out.
      const path = `event_confirmation_signals?select=kind&event_id=eq.${eventId}&retracted_at=is.null`;
      // Kept as a function, so that the request waits until a change to this answer is done.
      const read = async () => (await send({ path })).json();
      const rows: unknown = await readAfterChanges(answerTo(eventId), read);
      if (!Array.isArray(rows)) return null;
      // The first known kind wins: rows of 'maybe' and 'not-as-listed' give 'not-as-listed', and
      // no rows give null.
      return rows.map((row) => toAnswer(row?.kind)).find((kind) => kind !== null) ?? null;
    },

    async answer(eventId, kind, active) {
      // Fails with the same word as a 404 or 409 from the backend, so a caller has one case to
      // handle.
      if (!isUuid(eventId) || !toAnswer(kind)) {
        throw new EventConfirmationError('not-eligible', 'not an event or an answer');
      }
      const body = { event: eventId, kind, active };
      const path = 'rpc/set_event_confirmation';
      const answer = await rememberChange(answerTo(eventId), send({ method: 'POST', path, body }));
      // What the backend says now stands is passed on, not the `kind` that was sent.
      return toAnswer(await answer.json());
    },
  };
}

function toAnswer(value: unknown): EventConfirmationAnswer | null {
  return oneOf(EVENT_CONFIRMATION_ANSWERS, value);
}
