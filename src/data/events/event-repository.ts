/*
 * Turns event queries into PostgREST requests, reads the answers page by page and makes events of
 * the rows. A listing asks for more than it needs, a widened span of time and a box around the
 * area, then cuts the rows to the circle, the days and the place before sorting them. Event reads
 * share one path that adds the member's token and can retry with fewer columns, while status
 * notices come from a backend function.
 */
import { boundingBox, type DiscoveryArea, isWithinArea } from '@/common/geography';
import { isUuid } from '@/common/uuid';
import { type PageRequest, readAllPages } from '@/data/backend/all-pages';
import {
  builtInSupabaseEnv,
  readSupabaseConfig,
  type SupabaseConfig,
  type SupabaseEnv,
} from '@/data/backend/backend-config';
import {
  type AccessTokenGetter,
  callBackendFunction,
  type HttpClient,
  platformHttp,
  refusalCode,
  requestFailure,
  sendToBackend,
} from '@/data/backend/backend-request';
import { MISSING_FUNCTION } from '@/data/backend/refusals';
import { compareEventChronology } from '@/data/events/chronology';
import { type Event } from '@/data/events/event';
import { isAtPlace } from '@/data/events/event-place';
import { type EventQuery, isOnQueryDays, queryInstantBounds } from '@/data/events/event-query';
import { type EventRepository } from '@/data/events/event-repository-type';
import { type EventSelects, sendWithEventSelect } from '@/data/events/event-selects';
import { readEventStatusNotices } from '@/data/events/event-status-notice';
import { createFixtureEventRepository } from '@/data/events/fixture-event-repository';
import { type EventRow, toEvent } from '@/data/events/to-event';

export const EVENTS_NOT_CONFIGURED = 'Saltmere is not configured to reach its events.';

/**
 * The limit itself is allowed: 10,000 matches are read, 10,001 are refused.
 */
export const MAX_DISCOVERY_ROWS = 10_000;

export function createDefaultEventRepository(
  env: SupabaseEnv = builtInSupabaseEnv(),
  getAccessToken?: AccessTokenGetter,
  allowFixtures = false,
): EventRepository {
  // A configured backend wins even when fixtures are allowed; they stand in only when there is no
  // configuration.
  const config = readSupabaseConfig(env);
  if (config) return createSupabaseEventRepository(config, platformHttp, getAccessToken);
  if (allowFixtures) return createFixtureEventRepository();
  // Rejecting keeps a missing configuration from looking like a calendar without events. The two
  // optional methods are left out, so callers must check for them.
  const refuse = () => Promise.reject(new Error(EVENTS_NOT_CONFIGURED));
  return { listEvents: refuse, getEvent: refuse, getEvents: refuse };
}

/**
 * One id of another form would make the backend refuse the whole list, so such ids are dropped
 * before the request.
 */
const distinctUuids = (ids: readonly string[]) => [...new Set(ids)].filter(isUuid);

/**
 * Pairs in a list rather than an object, because a column may be filtered twice, as with the two
 * bounds of starts_at.
 */
type Parameter = readonly [name: string, value: string | number];

/**
 * Encoding matters for times: a plus sign in an offset would otherwise be read as a space.
 */
const queryString = (parameters: readonly Parameter[]) =>
  parameters.map((pair) => pair.map(encodeURIComponent).join('=')).join('&');

/**
 * Sorts a copy, so the caller's list keeps its order.
 */
export function orderForDiscovery(events: readonly Event[]): Event[] {
  return [...events].sort(compareEventChronology);
}

/**
 * A row that `toEvent` cannot use gives null and drops out without failing the rest.
 */
const toEvents = (rows: readonly EventRow[]) => rows.flatMap((row) => toEvent(row) ?? []);

const idOf = (row: EventRow | null) => row?.id;

/**
 * Fails the read rather than showing a list that was silently cut short. It gets the total the
 * backend reports, so it can stop before the remaining pages are read.
 */
function refuseTooMany(total: number): void {
  if (total <= MAX_DISCOVERY_ROWS) return;
  throw new Error(
    `Discovery read matches ${total} events, more than ${MAX_DISCOVERY_ROWS} can be shown.`,
  );
}

/** Limits the embedded venue and town to the area's box; one of them must be left. */
function areaFilters(area: DiscoveryArea): Parameter[] {
  const { south, north, west, east } = boundingBox(area);
  // Fixed decimals keep a value near zero out of exponent form; 0.0000001 would otherwise be
  // written as 1e-7.
  const within = (column: string, least: number, most: number): Parameter[] => [
    [column, `gte.${least.toFixed(6)}`],
    [column, `lte.${most.toFixed(6)}`],
  ];
  // A filter on an embedded table empties that embed but leaves the event in the answer. The last
  // condition is what removes events whose venue and town both fell outside the box.
  return [
    ...within('venue.discovery_latitude', south, north),
    ...within('venue.discovery_longitude', west, east),
    ...within('locality.anchor_latitude', south, north),
    ...within('locality.anchor_longitude', west, east),
    ['or', '(venue.not.is.null,locality.not.is.null)'],
  ];
}

function listFilters(query: EventQuery): Parameter[] {
  // When days are asked for, these bounds are wider than the query's own, so the result must still
  // pass `isOnQueryDays`.
  const { start, end } = queryInstantBounds(query);
  const { categories, venueId, area } = query;
  // The id settles the order of events that start together; without it they could change places
  // between pages, and one could be skipped. `ov` matches an event that shares at least one of the
  // categories.
  return [
    ['starts_at', `gte.${start}`],
    ['starts_at', `lt.${end}`],
    ['order', 'starts_at.asc,id.asc'],
    ...(categories ? [['categories', `ov.{${categories.join(',')}}`] as const] : []),
    ...(venueId === undefined ? [] : [['venue_id', `eq.${venueId}`] as const]),
    ...(area ? areaFilters(area) : []),
  ];
}

/** The box has corners; the area has none. */
function isRowWithinArea(row: EventRow | null, area: DiscoveryArea): boolean {
  // A venue's discovery coordinates go before its own, each falling back when null. The town's
  // anchor counts only when no venue came with the row, and a row without a usable point is left
  // out.
  const venue = row?.venue;
  const point = venue
    ? {
        latitude: venue.discovery_latitude ?? venue.latitude,
        longitude: venue.discovery_longitude ?? venue.longitude,
      }
    : { latitude: row?.locality?.anchor_latitude, longitude: row?.locality?.anchor_longitude };
  return isWithinArea(point, area);
}

export function createSupabaseEventRepository(
  config: SupabaseConfig,
  http: HttpClient = platformHttp,
  getAccessToken?: AccessTokenGetter,
): EventRepository {
  async function read(
    parameters: readonly Parameter[],
    select: keyof EventSelects = 'event',
    page?: PageRequest,
  ): Promise<Response> {
    // Asked for anew on each call, and so for each page. Without a getter the request goes out
    // without a member's token.
    const token = await getAccessToken?.();
    // The callback can run again with a shorter select after a refusal, so it builds the path from
    // the selects it is handed.
    return sendWithEventSelect(config, (selects) =>
      sendToBackend(config, http, {
        path: `events?${queryString([['select', selects[select]], ...parameters])}${page?.suffix ?? ''}`,
        token,
        headers: page?.headers,
      }),
    );
  }

  // Both checks throw, so a failed read does not pass for an empty one. The notices use it too,
  // though their rows have another shape, which `readEventStatusNotices` then sorts out.
  async function rowsOf(answer: Response): Promise<EventRow[]> {
    if (!answer.ok) throw requestFailure(answer);
    const rows: unknown = await answer.json();
    if (!Array.isArray(rows)) throw new Error('Supabase request failed: no list of events came');
    return rows;
  }

  return {
    async listEvents(query) {
      const { area, categories, days, venueId } = query;
      // An empty category list matches nothing, and the backend would refuse a venue id that is no
      // UUID, so neither is worth a request.
      if (categories?.length === 0 || (venueId !== undefined && !isUuid(venueId))) return [];
      const rows = await readAllPages({
        send: (page) => read(listFilters(query), area ? 'area' : 'event', page),
        rowsOf,
        keyOf: idOf,
        whenChanged: 'accept',
        checkTotal: refuseTooMany,
      });
      // The circle is checked on the rows, before conversion, because it needs the coordinates as
      // the backend sent them.
      const events = toEvents(area ? rows.filter((row) => isRowWithinArea(row, area)) : rows);
      return orderForDiscovery(
        events.filter((event) => isOnQueryDays(event, days) && isAtPlace(event, venueId)),
      );
    },

    async getEvent(id) {
      // Only a 400, an empty list or an unusable row ends as null; other failures throw in
      // `rowsOf`.
      const answer = await read([
        ['id', `eq.${id}`],
        ['limit', 1],
      ]);
      // The backend refuses an id of another form.
      if (answer.status === 400) return null;
      return toEvents(await rowsOf(answer))[0] ?? null;
    },

    // Events come in the order of the rows, not that of `ids`, and unknown ids are simply absent.
    // Callers must match them by id.
    async getEvents(ids) {
      const known = distinctUuids(ids);
      if (known.length === 0) return [];
      const rows = await readAllPages({
        send: (page) => read([['id', `in.(${known.join(',')})`]], 'event', page),
        rowsOf,
        keyOf: idOf,
        whenChanged: 'reread',
      });
      return toEvents(rows);
    },

    async listEventStatusNotices(ids) {
      const known = distinctUuids(ids);
      if (known.length === 0) return [];
      const answer = await callBackendFunction(
        config,
        http,
        'event_status_notices_for',
        { p_ids: known },
        await getAccessToken?.(),
      );
      // An older backend has no notices. Nothing else may read as "nothing became of them".
      if ((await refusalCode(answer, 404)) === MISSING_FUNCTION) return [];
      return readEventStatusNotices(await rowsOf(answer));
    },

    async listHiddenEventIds(ids) {
      if (!getAccessToken) return [];
      // Built without a token getter, this second repository asks as a visitor. It returns
      // whatever a visitor can see, so the caller must pass only ids that the member's own read
      // did not return.
      const forVisitors = await createSupabaseEventRepository(config, http).getEvents(ids);
      return forVisitors.map(({ id }) => id);
    },
  };
}
