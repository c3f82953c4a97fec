/*
 * Sends calls about businesses to the backend and answers with a result instead of an exception.
 * Every method goes through rpc, which adds the token, reads the status and checks the form of the
 * body. Most changes are also remembered under the subjects that they alter, and reads of those
 * subjects go through readAfterChanges, so that they don't overtake a change still under way. The
 * subjects on both sides have to match, or a read may show the state before the change.
 */
import { readAfterChanges, rememberChange } from '@/common/changes-under-way';
import { type SupabaseConfig, whenConfigured } from '@/data/backend/backend-config';
import {
  type AccessTokenGetter,
  callBackendFunction,
  type HttpClient,
  platformHttp,
  refusalBody,
} from '@/data/backend/backend-request';
import { isRow } from '@/data/backend/row-fields';
import {
  type BusinessDashboard,
  type BusinessEventFields,
  type BusinessEventStatus,
  type BusinessFields,
  type BusinessPage,
  type BusinessPlaceMatch,
  type BusinessSummary,
  type ConnectionBusiness,
  type PublishAnswer,
} from '@/data/business/business-records';
import {
  dashboardSubject,
  FACEBOOK_PAGES,
  MY_BUSINESSES,
  PUBLIC_PAGES,
  subjectsOf,
} from '@/data/business/change-subjects';
import { type EventBusiness } from '@/data/events/event';

/** The reason is the backend’s message, or "network", "bad-answer" or "unexpected". */
export type BusinessResult<Value = unknown> =
  { ok: true; value: Value } | { ok: false; reason: string };

/** Nothing here rejects. Visitors call it too, and the backend decides what they get. */
export type BusinessRepository = ReturnType<typeof createBusinessRepository>;

/** Whether an answer has what a screen would crash without. */
type Shape = (value: unknown) => boolean;

const anything: Shape = () => true;
const text: Shape = (value) => typeof value === 'string';
const orNull =
  (shape: Shape): Shape =>
  (value) =>
    value === null || shape(value);
/**
 * An empty list fits, and one misfit refuses the whole list.
 */
const listOf =
  (shape: Shape): Shape =>
  (value) =>
    Array.isArray(value) && value.every(shape);
/**
 * Keys that aren't named here are ignored. A named key that is absent reads as undefined, which
 * the text and list shapes refuse.
 */
const row =
  (shapes: Record<string, Shape>): Shape =>
  (value) =>
    isRow(value) && Object.entries(shapes).every(([key, shape]) => shape(value[key]));

const NAMED = row({ id: text, name: text });
const MATCHES = listOf(row({ venue_id: text, name: text }));
const PAGE = row({ name: text, upcomingEventIds: listOf(text), pastEventIds: listOf(text) });
/**
 * Only these fields are checked. The others, such as facebook or usualPlace, reach the caller as
 * sent, whatever the TypeScript type says.
 */
const DASHBOARD = row({
  business: NAMED,
  attention: listOf(row({ missing: listOf(text) })),
  drafts: listOf(row({ fields: isRow })),
  events: listOf(row({ eventId: text })),
});

const refused = (reason: string) => ({ ok: false, reason }) as const;

/**
 * This can stand above the function that it wraps because function declarations are hoisted. A
 * const arrow function in its place would fail when the module loads.
 */
export const createDefaultBusinessRepository = whenConfigured(createBusinessRepository);

export function createBusinessRepository(
  config: SupabaseConfig,
  getAccessToken: AccessTokenGetter | undefined,
  http: HttpClient = platformHttp,
) {
  async function rpc<Value = unknown>(
    name: string,
    body: Record<string, unknown>,
    fits: Shape = anything,
  ): Promise<BusinessResult<Value>> {
    let answer;
    try {
      // The token is awaited inside the try, so a getter that rejects also ends as "network",
      // before anything is sent.
      answer = await callBackendFunction(config, http, name, body, await getAccessToken?.());
    } catch {
      return refused('network');
    }
    // The message is made a string whatever its type: 7 becomes "7", and an absent or null one
    // becomes "unexpected".
    if (!answer.ok) return refused(String((await refusalBody(answer)).message ?? 'unexpected'));
    // A 204 has no body to parse, so it counts as null. JSON can't express undefined, which
    // therefore marks an unreadable body without being confused with a real null.
    const value = answer.status === 204 ? null : await answer.json().catch(() => undefined);
    return value !== undefined && fits(value) ? { ok: true, value } : refused('bad-answer');
  }

  // Takes the arguments of rpc after the business id and adds that id to the body. The request
  // starts at once; its promise is what gets remembered, for both the dashboard of this business
  // and the public pages.
  const change = <Value = unknown>(
    p_business: string,
    ...[name, body, fits]: Parameters<typeof rpc>
  ) => rememberChange(subjectsOf(p_business), rpc<Value>(name, { p_business, ...body }, fits));

  /** Of a draft, the public page shows nothing. */
  const changeDraft = (p_business: string, name: string, body: object) =>
    rememberChange(dashboardSubject(p_business), rpc(name, { p_business, ...body }));

  // The p_ parameters below go into the request by shorthand, so their names are the backend's
  // argument names. Renaming one changes the request.
  return {
    mine: () =>
      readAfterChanges(MY_BUSINESSES, () =>
        rpc<BusinessSummary[]>('my_businesses', {}, listOf(NAMED)),
      ),

    /** The same client key gives the same business again. */
    create: (p_fields: BusinessFields, p_client_key: string, p_connection: string | null) =>
      rememberChange(
        MY_BUSINESSES,
        rpc<{ id: string }>(
          'business_create',
          { p_fields, p_client_key, p_connection },
          row({ id: text }),
        ),
      ),

    update(p_business: string, p_fields: BusinessFields) {
      const updated = change(p_business, 'business_update', { p_fields });
      // The list of businesses shows only id, name and category, so other fields needn't hold it
      // up. The key decides, not its value: { logoUrl: 'new' } leaves the list alone, while {
      // name: undefined } counts as a change to it.
      const isInList = 'name' in p_fields || 'category' in p_fields;
      return isInList ? rememberChange(MY_BUSINESSES, updated) : updated;
    },

    // The reference isn't matched to a business id here, so this waits for changes to the public
    // page of any business.
    page: (p_ref: string) =>
      readAfterChanges([PUBLIC_PAGES, FACEBOOK_PAGES], () =>
        rpc<BusinessPage>('business_page', { p_ref }, PAGE),
      ),

    // Waits for changes to this business only, and for those of Facebook Pages, whose imports it
    // shows. An update of "barn" doesn't delay the dashboard of "shed".
    dashboard: (p_business: string, patienceMs?: number) =>
      readAfterChanges(
        [dashboardSubject(p_business), FACEBOOK_PAGES],
        () => rpc<BusinessDashboard>('business_dashboard', { p_business }, DASHBOARD),
        patienceMs,
      ),

    searchPlaces: (p_query: string) =>
      rpc<BusinessPlaceMatch[]>('business_place_search', { p_query }, MATCHES),

    localities: () => rpc('business_localities', {}),

    saveDraft: (p_business: string, p_client_key: string, p_fields: BusinessEventFields) =>
      changeDraft(p_business, 'business_event_save_draft', { p_client_key, p_fields }),

    deleteDraft: (p_business: string, p_draft: string) =>
      changeDraft(p_business, 'business_draft_delete', { p_draft }),

    /** The same client key gives the same event again. */
    publish: (p_business: string, p_client_key: string, p_fields: BusinessEventFields) =>
      change<PublishAnswer>(
        p_business,
        'business_event_publish',
        { p_client_key, p_fields },
        row({ status: text }),
      ),

    updateEvent: (p_business: string, p_event: string, p_fields: BusinessEventFields) =>
      change<{ eventId: string }>(
        p_business,
        'business_event_update',
        { p_event, p_fields },
        row({ eventId: text }),
      ),

    setEventStatus: (
      p_business: string,
      p_event: string,
      p_status: BusinessEventStatus,
      p_message: string | null,
    ) => change(p_business, 'business_event_set_status', { p_event, p_status, p_message }),

    // Neither the dashboard's events nor the page's event lists have an image field, and this call
    // isn't remembered as a change for them to wait for.
    setEventImage: (p_business: string, p_event: string, p_url: string) =>
      rpc('business_event_set_image', { p_business, p_event, p_url }),

    claimVenue: (p_business: string, p_venue: string, p_note: string | null) =>
      rpc('business_claim_venue', { p_business, p_venue, p_note }),

    // Null is a valid answer here: the connection has no business. It waits for the subject that
    // both create and linkConnection remember.
    forConnection: (p_connection: string) =>
      readAfterChanges(MY_BUSINESSES, () =>
        rpc<ConnectionBusiness | null>('business_for_connection', { p_connection }, orNull(NAMED)),
      ),

    // Remembered twice: change covers the dashboard and public pages, and the outer call adds the
    // list, which forConnection waits for.
    linkConnection: (p_business: string, p_connection: string) =>
      rememberChange(
        MY_BUSINESSES,
        change(p_business, 'business_link_connection', { p_connection }),
      ),

    // Null passes as an answer, but a business without a text name or slug is a bad one.
    eventBusiness: (p_event: string) =>
      rpc<EventBusiness | null>(
        'event_business',
        { p_event },
        orNull(row({ name: text, slug: text })),
      ),
  };
}
