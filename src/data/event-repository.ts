/*
 * Gives access to events, from Supabase when it is configured and from fixtures when they are
 * allowed. A list query becomes filters on the request, is read page by page, and is then narrowed
 * again here by area, days and place, because the backend's filters are coarser. Rows become
 * events through toEvents, which leaves out those that cannot be converted. Lookups by id take a
 * shorter path through the same read and rowsOf.
 */
import { boundingBox, type DiscoveryArea, isWithinArea } from '@/common/geography';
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
  requestFailure,
  sendToBackend,
} from '@/data/backend-request';
import { compareEventChronology } from '@/data/chronology';
import { type Event } from '@/data/event';
import { isAtPlace } from '@/data/event-place';
import { type EventQuery, isOnQueryDays, queryInstantBounds } from '@/data/event-query';
import { type EventSelects, sendWithEventSelect } from '@/data/event-selects';
import { type EventStatusNotice, readEventStatusNotices } from '@/data/event-status-notice';
import { createFixtureEventRepository } from '@/data/fixture-event-repository';
import { type EventRow, toEvent } from '@/data/to-event';

export interface EventRepository {
  /** In discovery order. */
  listEvents(query: EventQuery): Promise<Event[]>;
  getEvent(id: string): Promise<Event | null>;
  getEvents(ids: readonly string[]): Promise<Event[]>;
  /** What became of events that are no longer listed. Only a backend can tell. */
  listEventStatusNotices?(ids: readonly string[]): Promise<EventStatusNotice[]>;
}

export const EVENTS_NOT_CONFIGURED = 'Saltmere is not configured to reach its events.';

/**
 * A query matching more than this is refused as a whole, not cut short.
 */
export const MAX_DISCOVERY_ROWS = 10_000;

/**
 * A configuration wins over fixtures, even when those are allowed. With neither, creation still
 * succeeds and the reading methods reject when called.
 */
export function createDefaultEventRepository(
  env: SupabaseEnv = builtInSupabaseEnv(),
  getAccessToken?: AccessTokenGetter,
  allowFixtures = false,
): EventRepository {
  const config = readSupabaseConfig(env);
  if (config) return createSupabaseEventRepository(config, platformHttp, getAccessToken);
  if (allowFixtures) return createFixtureEventRepository();
  const refuse = () => Promise.reject(new Error(EVENTS_NOT_CONFIGURED));
  return { listEvents: refuse, getEvent: refuse, getEvents: refuse };
}

const UUID = /^[\da-f]{8}(-[\da-f]{4}){3}-[\da-f]{12}$/i;

/**
 * One id of another form would make the backend refuse the whole request, so such ids are dropped
 * beforehand.
 */
const distinctUuids = (ids: readonly string[]) => [...new Set(ids)].filter((id) => UUID.test(id));

type Parameter = readonly [name: string, value: string | number];

/**
 * Names and values are both encoded: ['id', 'in.(a,b)'] becomes id=in.(a%2Cb).
 */
const queryString = (parameters: readonly Parameter[]) =>
  parameters.map((pair) => pair.map(encodeURIComponent).join('=')).join('&');

/** The total after the slash of "0-49/120". */
export function contentRangeTotal(answer: Response): number | null {
  const total = /\/(\d+)$/.exec(answer.headers.get('content-range') ?? '')?.[1];
  return total === undefined ? null : Number(total);
}

export function orderForDiscovery(events: readonly Event[]): Event[] {
  return [...events].sort(compareEventChronology);
}

/**
 * An empty array in place of a null makes flatMap drop the row.
 */
const toEvents = (rows: readonly EventRow[]) => rows.flatMap((row) => toEvent(row) ?? []);

/** Limits the embedded venue and town to the area's box; one of them must be left. */
function areaFilters(area: DiscoveryArea): Parameter[] {
  const { south, north, west, east } = boundingBox(area);
  // Fixed decimals keep very small numbers out of exponent form: 0.0000001 is sent as 0.000000,
  // not 1e-7.
  const within = (column: string, least: number, most: number): Parameter[] => [
    [column, `gte.${least.toFixed(6)}`],
    [column, `lte.${most.toFixed(6)}`],
  ];
  // Filters on an embedded table empty the embed but keep the event's row. The last condition
  // removes rows where both embeds came back empty.
  return [
    ...within('venue.discovery_latitude', south, north),
    ...within('venue.discovery_longitude', west, east),
    ...within('locality.anchor_latitude', south, north),
    ...within('locality.anchor_longitude', west, east),
    ['or', '(venue.not.is.null,locality.not.is.null)'],
  ];
}

function listFilters(query: EventQuery): Parameter[] {
  const { start, end } = queryInstantBounds(query);
  const { categories, venueId, area } = query;
  // The two starts_at filters apply together, with the start included and the end left out.
  // Ordering by id after the time keeps equal starts in a fixed sequence, which paging by offset
  // relies on.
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
  // A venue is judged by its discovery coordinates, or its own where those are missing. The town's
  // anchor counts just when the row has no venue.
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
    headers?: Record<string, string>,
  ): Promise<Response> {
    // The token is asked for on each read, so a renewed one is picked up. Without a getter it
    // stays undefined.
    const token = await getAccessToken?.();
    return sendWithEventSelect(config, (selects) =>
      sendToBackend(config, http, {
        path: `events?${queryString([['select', selects[select]], ...parameters])}`,
        token,
        headers,
      }),
    );
  }

  async function rowsOf(answer: Response): Promise<EventRow[]> {
    if (!answer.ok) throw requestFailure(answer);
    const rows: unknown = await answer.json();
    if (!Array.isArray(rows)) throw new Error('Supabase request failed: no list of events came');
    return rows;
  }

  async function readPage(query: EventQuery, offset: number) {
    const answer = await read(
      [...listFilters(query), ...(offset > 0 ? [['offset', offset] as const] : [])],
      query.area ? 'area' : 'event',
      { Prefer: 'count=exact' },
    );
    // The table has shrunk since the page before.
    if (answer.status === 416 && offset > 0) return { rows: [], total: null };
    return { rows: await rowsOf(answer), total: contentRangeTotal(answer) };
  }

  /** Page after page: the backend decides how long one is. */
  async function readAllRows(query: EventQuery): Promise<EventRow[]> {
    // With 120 matches in pages of 50, the offsets are 0, 50 and 100, and received grows to 120,
    // which ends the loop.
    let { rows, total } = await readPage(query, 0);
    let received = rows.length;
    // Keeps the first copy of a row in the order it arrived.
    const byId = new Map(rows.map((row) => [row?.id, row]));
    while (total !== null && received < total) {
      if (total > MAX_DISCOVERY_ROWS) {
        throw new Error(
          `Discovery read matches ${total} events, more than ${MAX_DISCOVERY_ROWS} can be shown.`,
        );
      }
      ({ rows, total } = await readPage(query, received));
      // An empty page would leave received unchanged and repeat the same request without end.
      if (rows.length === 0) break;
      // Counts repeated rows too, because the next offset is a position in the backend's list and
      // not the number of distinct events.
      received += rows.length;
      // Rows move on to the next page when others are added meanwhile.
      for (const row of rows) if (!byId.has(row?.id)) byId.set(row?.id, row);
    }
    return [...byId.values()];
  }

  return {
    async listEvents(query) {
      const { area, categories, days, venueId } = query;
      // An empty category list matches nothing, while undefined sets no limit. A malformed venue
      // id cannot match either, so no request is made.
      if (categories?.length === 0 || (venueId !== undefined && !UUID.test(venueId))) return [];
      const rows = await readAllRows(query);
      const events = toEvents(area ? rows.filter((row) => isRowWithinArea(row, area)) : rows);
      return orderForDiscovery(
        events.filter((event) => isOnQueryDays(event, days) && isAtPlace(event, venueId)),
      );
    },

    async getEvent(id) {
      const answer = await read([
        ['id', `eq.${id}`],
        ['limit', 1],
      ]);
      // The backend refuses an id of another form.
      if (answer.status === 400) return null;
      return toEvents(await rowsOf(answer))[0] ?? null;
    },

    // Ids without a row are missing from the result, and its order is the backend's, not that of
    // the ids.
    async getEvents(ids) {
      const known = distinctUuids(ids);
      if (known.length === 0) return [];
      return toEvents(await rowsOf(await read([['id', `in.(${known.join(',')})`]])));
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
      // A refused request gives an empty list, unlike the other reads, which throw.
      return answer.ok ? readEventStatusNotices(await answer.json()) : [];
    },
  };
}
