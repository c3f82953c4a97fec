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
const listOf =
  (shape: Shape): Shape =>
  (value) =>
    Array.isArray(value) && value.every(shape);
const row =
  (shapes: Record<string, Shape>): Shape =>
  (value) =>
    isRow(value) && Object.entries(shapes).every(([key, shape]) => shape(value[key]));

const NAMED = row({ id: text, name: text });
const MATCHES = listOf(row({ venue_id: text, name: text }));
const PAGE = row({ name: text, upcomingEventIds: listOf(text), pastEventIds: listOf(text) });
const DASHBOARD = row({
  business: NAMED,
  attention: listOf(row({ missing: listOf(text) })),
  drafts: listOf(row({ fields: isRow })),
  events: listOf(row({ eventId: text })),
});

const refused = (reason: string) => ({ ok: false, reason }) as const;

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
      answer = await callBackendFunction(config, http, name, body, await getAccessToken?.());
    } catch {
      return refused('network');
    }
    if (!answer.ok) return refused(String((await refusalBody(answer)).message ?? 'unexpected'));
    const value = answer.status === 204 ? null : await answer.json().catch(() => undefined);
    return value !== undefined && fits(value) ? { ok: true, value } : refused('bad-answer');
  }

  return {
    mine: () => rpc<BusinessSummary[]>('my_businesses', {}, listOf(NAMED)),

    /** The same client key gives the same business again. */
    create: (p_fields: BusinessFields, p_client_key: string, p_connection: string | null) =>
      rpc<{ id: string }>(
        'business_create',
        { p_fields, p_client_key, p_connection },
        row({ id: text }),
      ),

    update: (p_business: string, p_fields: BusinessFields) =>
      rpc('business_update', { p_business, p_fields }),

    page: (p_ref: string) => rpc<BusinessPage>('business_page', { p_ref }, PAGE),

    dashboard: (p_business: string) =>
      rpc<BusinessDashboard>('business_dashboard', { p_business }, DASHBOARD),

    searchPlaces: (p_query: string) =>
      rpc<BusinessPlaceMatch[]>('business_place_search', { p_query }, MATCHES),

    localities: () => rpc('business_localities', {}),

    saveDraft: (p_business: string, p_client_key: string, p_fields: BusinessEventFields) =>
      rpc('business_event_save_draft', { p_business, p_client_key, p_fields }),

    deleteDraft: (p_business: string, p_draft: string) =>
      rpc('business_draft_delete', { p_business, p_draft }),

    /** The same client key gives the same event again. */
    publish: (p_business: string, p_client_key: string, p_fields: BusinessEventFields) =>
      rpc<PublishAnswer>(
        'business_event_publish',
        { p_business, p_client_key, p_fields },
        row({ status: text }),
      ),

    updateEvent: (p_business: string, p_event: string, p_fields: BusinessEventFields) =>
      rpc<{ eventId: string }>(
        'business_event_update',
        { p_business, p_event, p_fields },
        row({ eventId: text }),
      ),

    setEventStatus: (
      p_business: string,
      p_event: string,
      p_status: BusinessEventStatus,
      p_message: string | null,
    ) => rpc('business_event_set_status', { p_business, p_event, p_status, p_message }),

    setEventImage: (p_business: string, p_event: string, p_url: string) =>
      rpc('business_event_set_image', { p_business, p_event, p_url }),

    claimVenue: (p_business: string, p_venue: string, p_note: string | null) =>
      rpc('business_claim_venue', { p_business, p_venue, p_note }),

    forConnection: (p_connection: string) =>
      rpc<ConnectionBusiness | null>('business_for_connection', { p_connection }, orNull(NAMED)),

    linkConnection: (p_business: string, p_connection: string) =>
      rpc('business_link_connection', { p_business, p_connection }),

    eventBusiness: (p_event: string) =>
      rpc<EventBusiness | null>(
        'event_business',
        { p_event },
        orNull(row({ name: text, slug: text })),
      ),
  };
}
