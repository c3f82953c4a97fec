/*
 * Creates, lists, reads, shares and changes the member's own Vaduvodus through backend functions.
 * Operations on one Vaduvodu go through callOn, which sends nothing for a malformed id, and most
 * changes go through changeOn, which also remembers them for the list and for that Vaduvodu's
 * page. The reads wait for those subjects first. Readers give null for a body they can't accept,
 * and that ends as 'failed'.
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
} from '@/data/backend/outcome-requests';
import { MISSING_FUNCTION, RATE_LIMITED } from '@/data/backend/refusals';
import { everyRow, isRow, trimmedText } from '@/data/backend/row-fields';
import { fetchContributionCapabilities } from '@/data/community/contribution-capabilities';
import { toMyVaduvodu, toSummary } from '@/data/vaduvodus/my-vaduvodu';
import { VADUVODU_TOKEN, vaduvoduKindOf } from '@/data/vaduvodus/vaduvodu-records';
import {
  EVENT_UNAVAILABLE,
  POSTING_REFUSALS,
  VADUVODU_NOT_FOUND,
  VADUVODU_REVOKED,
} from '@/data/vaduvodus/vaduvodu-refusals';
import { type VaduvoduRepository } from '@/data/vaduvodus/vaduvodu-repository-type';

const NOT_FOUND = { outcome: 'not-found' } as const;

/**
 * No message is asked for: a 409 or 429 has one meaning when a link is made.
 */
const LINK_REFUSALS = [
  { status: 409, word: 'unavailable' },
  { status: 429, word: 'limit' },
] as const;

/**
 * The row with the code has to stay above the bare 404. Otherwise a backend without the function
 * would look like a Vaduvodu that is gone.
 */
const ENDING_REFUSALS = [
  { status: 404, code: MISSING_FUNCTION, word: 'failed' },
  { status: 404, word: 'not-found' },
  RATE_LIMITED,
] as const;

/**
 * Here a missing function gets its own word, so callers can tell that the backend doesn't offer
 * the change.
 */
const CHANGE_REFUSALS = [
  { status: 404, code: MISSING_FUNCTION, word: 'not-available' },
  VADUVODU_NOT_FOUND,
  VADUVODU_REVOKED,
  RATE_LIMITED,
] as const;

/**
 * The token has to have the exact form: 43 characters pass, 44 give null and so 'failed'.
 */
const readLink = (token: unknown) =>
  typeof token === 'string' && VADUVODU_TOKEN.test(token)
    ? ({ outcome: 'created', token } as const)
    : null;

/**
 * This function reports a missing Vaduvodu in the body of a successful answer, so that is looked
 * at before the body is read as a Vaduvodu.
 */
function readMyVaduvodu(body: unknown) {
  if (isRow(body) && body.status === 'not-found') return NOT_FOUND;
  const vaduvodu = toMyVaduvodu(body);
  return vaduvodu && ({ outcome: 'found', vaduvodu } as const);
}

/**
 * A missing or blank name becomes null and is no error; a show_sender that isn't a boolean is.
 */
function readSender(body: unknown) {
  if (!isRow(body) || typeof body.show_sender !== 'boolean') return null;
  return {
    outcome: 'saved',
    showSender: body.show_sender,
    senderName: trimmedText(body.sender_name),
  } as const;
}

/** What the list waits for, and what a Vaduvodu's own page. */
export const MY_VADUVODUS = 'vaduvodus';
/**
 * The repository of received Vaduvodus writes the same two subjects out as text, so a change here
 * has to be made there too.
 */
export const vaduvoduSubject = (id: string) => `vaduvodu ${id}`;

export function createSupabaseVaduvoduRepository(
  config: SupabaseConfig,
  getAccessToken: AccessTokenGetter,
  http: HttpClient = platformHttp,
): VaduvoduRepository {
  const { call } = createOutcomeRequests(config, getAccessToken, http, MEMBER_OUTCOMES);

  /** For a function that names a Vaduvodu: nothing is sent for what is no id. */
  const callOn = (async (name, body, operation) =>
    isUuid(body.vaduvodu_id) ? call(name, body, operation) : NOT_FOUND) as typeof call;

  // Both subjects are needed: an edit can show in the list as well as on the page.
  const changeOn = (async (name, body, operation) =>
    rememberChange(
      [MY_VADUVODUS, vaduvoduSubject(String(body.vaduvodu_id))],
      callOn(name, body, operation),
    )) as typeof call;

  // Only a yes is kept, for as long as this repository lives. After a no, the next creation with a
  // kind asks again, so a backend that learns about kinds later is noticed.
  let hasKinds = false;
  async function knowsKinds() {
    if (hasKinds) return true;
    const { vaduvoduKinds } = await fetchContributionCapabilities({ config, http });
    if (vaduvoduKinds) hasKinds = true;
    return vaduvoduKinds;
  }

  return {
    async createVaduvodu(eventIds, kind) {
      // Without a kind the capabilities aren't fetched. If the backend knows no kinds, the field
      // is left out and the Vaduvodu is still created.
      const sent = kind && (await knowsKinds()) ? { kind } : {};
      return rememberChange(
        MY_VADUVODUS,
        call(
          'create_vaduvodu',
          { event_ids: eventIds, ...sent },
          {
            read: readLink,
            refusals: [
              ...LINK_REFUSALS,
              { status: 400, message: 'Too many events for one Vaduvodu.', word: 'too-many' },
            ],
          },
        ),
      );
    },

    listMyVaduvodus: () =>
      readAfterChanges(MY_VADUVODUS, () =>
        call(
          'my_vaduvodus',
          {},
          {
            // A null from everyRow passes through as unreadable, while an empty list is truthy and
            // is 'listed'.
            read(body) {
              const vaduvodus = everyRow(body, toSummary);
              return vaduvodus && { outcome: 'listed', vaduvodus };
            },
          },
        ),
      ),

    getMyVaduvodu: (id, patienceMs) =>
      readAfterChanges(
        vaduvoduSubject(id),
        () => callOn('my_vaduvodu', { vaduvodu_id: id }, { read: readMyVaduvodu }),
        patienceMs,
      ),

    // It uses callOn and not changeOn, so neither the list nor the page waits for a new link.
    reshareVaduvodu: (id) =>
      callOn(
        'reshare_vaduvodu',
        { vaduvodu_id: id },
        {
          read: readLink,
          refusals: [
            ...LINK_REFUSALS,
            { status: 404, word: 'not-found' },
            { status: 410, word: 'expired' },
          ],
        },
      ),

    revokeVaduvodu: (id) =>
      changeOn(
        'revoke_my_vaduvodu',
        { vaduvodu_id: id },
        { read: oneOfWords('revoked'), refusals: ENDING_REFUSALS },
      ),

    deleteVaduvodu: (id) =>
      changeOn(
        'delete_my_vaduvodu',
        { vaduvodu_id: id },
        { read: oneOfWords('deleted'), refusals: ENDING_REFUSALS },
      ),

    // The title and the events are sent together on each edit, so a caller that changes one has to
    // pass the other as it stands.
    editVaduvodu: (id, { title, eventIds }) =>
      changeOn(
        'edit_my_vaduvodu',
        { vaduvodu_id: id, title, event_ids: eventIds },
        {
          read: oneOfWords('edited'),
          refusals: [
            ...CHANGE_REFUSALS,
            ...POSTING_REFUSALS,
            { status: 400, message: 'title-invalid', word: 'invalid-title' },
            EVENT_UNAVAILABLE,
          ],
        },
      ),

    setVaduvoduSender: (id, show) =>
      changeOn(
        'set_my_vaduvodu_sender',
        { vaduvodu_id: id, show },
        { read: readSender, refusals: [...CHANGE_REFUSALS, ...POSTING_REFUSALS] },
      ),

    setVaduvoduKind: (id, wanted) =>
      changeOn(
        'set_my_vaduvodu_kind',
        { vaduvodu_id: id, kind: wanted },
        {
          // The backend answers with the kind it saved, and that one is returned, not the wanted
          // one. A word that is no kind gives null.
          read(body) {
            const kind = vaduvoduKindOf(body);
            return kind && { outcome: 'saved', kind };
          },
          refusals: CHANGE_REFUSALS,
        },
      ),
  };
}

export const createDefaultVaduvoduRepository = whenConfigured(createSupabaseVaduvoduRepository);
