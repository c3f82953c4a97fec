/*
 * Reads, gives and takes back a member's answer on whether an event is on as listed. Both methods
 * send through ask, which gets the token first, then turns a missing token, a lost connection or a
 * refused status into an EventConfirmationError. Replies pass through toAnswer, so callers see a
 * known answer or null.
 */
import {
  builtInSupabaseEnv,
  readSupabaseConfig,
  type SupabaseConfig,
  type SupabaseEnv,
} from '@/data/backend-config';
import {
  type AccessTokenGetter,
  callBackendFunction,
  type HttpClient,
  platformHttp,
  readRefusal,
  type RefusalRule,
  sendToBackend,
} from '@/data/backend-request';

export const EVENT_CONFIRMATION_ANSWERS = ['on-as-listed', 'not-as-listed'] as const;
export type EventConfirmationAnswer = (typeof EVENT_CONFIRMATION_ANSWERS)[number];

export type EventConfirmationFailure =
  | 'needs-account'
  | 'daily-limit'
  | 'terms-required'
  | 'posting-restricted'
  | 'not-eligible'
  | 'unavailable';

export class EventConfirmationError extends Error {
  override name = 'EventConfirmationError';

  constructor(
    readonly failure: EventConfirmationFailure,
    message: string = failure,
  ) {
    super(message);
  }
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

/**
 * Both 404 and 409 become 'not-eligible'; ask keeps the number in the message so that they can
 * still be told apart.
 */
const REFUSALS: readonly RefusalRule<EventConfirmationFailure>[] = [
  { status: 401, word: 'needs-account' },
  { status: 429, word: 'daily-limit' },
  { contribution: true },
  { status: 404, word: 'not-eligible' },
  { status: 409, word: 'not-eligible' },
];

/**
 * myAnswer puts the id into the query path without encoding it, so the form has to be tested
 * first.
 */
const UUID = /^[\da-f]{8}(-[\da-f]{4}){3}-[\da-f]{12}$/i;

export function createDefaultEventConfirmationRepository(
  getAccessToken: AccessTokenGetter,
  env: SupabaseEnv = builtInSupabaseEnv(),
): EventConfirmationRepository | undefined {
  const config = readSupabaseConfig(env);
  // Without a configuration the result is undefined instead of a repository, and callers must
  // allow for that.
  return config && createSupabaseEventConfirmationRepository(config, getAccessToken);
}

export function createSupabaseEventConfirmationRepository(
  config: SupabaseConfig,
  getAccessToken: AccessTokenGetter,
  http: HttpClient = platformHttp,
): EventConfirmationRepository {
  async function ask(send: (token: string) => Promise<Response>): Promise<unknown> {
    const token = await getAccessToken();
    if (!token) throw new EventConfirmationError('needs-account');
    // The catch covers sending alone: a rejection from getAccessToken, or from reading the body of
    // a good answer, reaches the caller unchanged.
    const answer = await send(token).catch(() => {
      throw new EventConfirmationError('unavailable', 'network');
    });
    if (answer.ok) return answer.json();
    const failure = (await readRefusal(answer, REFUSALS)) ?? 'unavailable';
    const isStatusOnly = failure === 'not-eligible' || failure === 'unavailable';
    // Passing undefined lets the constructor use the failure word as its message. A 409 thus gives
    // "409", while a 429 read as 'daily-limit' gives "daily-limit".
    throw new EventConfirmationError(failure, isStatusOnly ? String(answer.status) : undefined);
  }

  return {
    async myAnswer(eventId) {
      // An id of another form has no answer, so null comes back without a request; answer rejects
      // such an id instead.
      if (!UUID.test(eventId)) return null;
      const path = `event_confirmation_signals?select=kind&event_id=eq.${eventId}&retracted_at=is.null`;
      const rows = await ask((token) => sendToBackend(config, http, { path, token }));
      if (!Array.isArray(rows)) return null;
      // Takes the first row with a known kind and skips others, so an unfamiliar kind in front
      // does not hide a valid one.
      return rows.map((row) => toAnswer(row?.kind)).find((kind) => kind !== null) ?? null;
    },

    async answer(eventId, kind, active) {
      if (!UUID.test(eventId) || !toAnswer(kind)) {
        throw new EventConfirmationError('not-eligible', 'not an event or an answer');
      }
      const body = { event: eventId, kind, active };
      // The backend's reply decides what stands, not the arguments. A reply that is no known
      // answer, such as null after taking one back, gives null.
      return toAnswer(
        await ask((token) =>
          callBackendFunction(config, http, 'set_event_confirmation', body, token),
        ),
      );
    },
  };
}

function toAnswer(value: unknown): EventConfirmationAnswer | null {
  return EVENT_CONFIRMATION_ANSWERS.find((known) => known === value) ?? null;
}
