/*
 * Turns calls about Facebook Pages and their event imports into requests to the Page service, and
 * its answers into checked values. A request made by `get` or `post` goes through `read`, which
 * hands the JSON to a converter, or through `act`, which reports success alone. Calls that alter
 * connected Pages or their imports are also wrapped in `change`, which registers the running
 * promise under FACEBOOK_PAGES. `connections` and `imports` are read through `readAfterChanges`
 * with that same subject, so a new call that alters what they show needs the wrapper too.
 */
import { readAfterChanges, rememberChange } from '@/common/changes-under-way';
import {
  type AccessTokenGetter,
  type HttpClient,
  platformHttp,
} from '@/data/backend/backend-request';
import { isRow } from '@/data/backend/row-fields';
import { FACEBOOK_PAGES, MY_BUSINESSES } from '@/data/business/change-subjects';
import {
  toConnection,
  toConnections,
  toPageProfile,
  toPendingPages,
  toPostsPage,
} from '@/data/business/connection-records';
import {
  type BusinessConnectionsConfig,
  readBusinessConnectionsConfig,
} from '@/data/business/connections-config';
import {
  toImportedEventRow,
  toImportsOverview,
  toItemChangeResult,
  toPlaceChoiceResult,
  toPlaceSuggestions,
} from '@/data/business/imports-records';
import { pageServiceHttp } from '@/data/business/local-page-service';
import {
  askPageService,
  type BusinessConnectionsResult,
  type PageServiceRequest,
} from '@/data/business/page-service-request';

const FACEBOOK_ORIGIN = 'https://www.facebook.com';

export type PlaceChoice =
  | { kind: 'place'; venueId: string }
  | { kind: 'organizer' }
  | { kind: 'new-place'; name: string; street: string; city: string };

/** Its date and time are those on the clocks of the event’s place. */
export interface ItemAnswer {
  date?: string;
  untimed?: boolean;
  startTime?: string;
  venueId?: string;
  title?: string;
}

export type BusinessConnectionsRepository = ReturnType<typeof createBusinessConnectionsRepository>;

/**
 * Builds the body anew from the fields of its kind, so that extra properties on the caller's
 * object are not sent. Only the texts of a new place are trimmed: the name ' Pier ' goes out as
 * 'Pier'.
 */
function placeBody(choice: PlaceChoice): PlaceChoice {
  if (choice.kind === 'place') return { kind: 'place', venueId: choice.venueId };
  if (choice.kind === 'organizer') return { kind: 'organizer' };
  const { name, street, city } = choice;
  return { kind: 'new-place', name: name.trim(), street: street.trim(), city: city.trim() };
}

/** JSON leaves out what is undefined. */
function answerBody({ date, untimed, startTime, venueId, title }: ItemAnswer): ItemAnswer {
  // An event without a set time drops any start time given with it: { untimed: true, startTime:
  // '19:00' } becomes { untimed: true }. An `untimed` of false is not sent at all.
  const start = untimed === true ? { untimed } : { startTime };
  // A title of nothing but spaces becomes undefined, so it is left out of the request and not sent
  // as an empty title.
  return { date, ...start, venueId, title: title?.trim() || undefined };
}

const get = (path: string): PageServiceRequest => ({ method: 'GET', path });
/**
 * Without a body, `askPageService` sends neither a body nor a Content-Type header.
 */
const post = (path: string, body?: object): PageServiceRequest => ({ method: 'POST', path, body });
/**
 * The id is encoded so that it stays one segment of the path: 'a/b' becomes 'a%2Fb'.
 */
const connection = (id: string) => `/connections/${encodeURIComponent(id)}`;
const item = (id: string) => `/imports/items/${encodeURIComponent(id)}`;

/**
 * The argument is evaluated first, so the request has already been started when its promise is
 * registered.
 */
const change = <Answer>(answer: Promise<Answer>) => rememberChange(FACEBOOK_PAGES, answer);

/** The client of the Facebook Page service. It keeps nothing between calls, and never rejects. */
export function createBusinessConnectionsRepository(
  config: BusinessConnectionsConfig,
  getAccessToken: AccessTokenGetter | null | undefined,
  http: HttpClient = platformHttp,
  allowServiceAuthorize = false,
) {
  async function read<Value>(
    request: PageServiceRequest,
    toValue: (answer: unknown) => Value | null,
  ): Promise<BusinessConnectionsResult<Value>> {
    const answer = await askPageService(config, getAccessToken, http, request);
    if (!answer.ok) return answer;
    // A converter answers null for JSON it can't use, which becomes the failure 'unexpected'. An
    // empty list is not null and counts as a success.
    const value = toValue(answer.value);
    return value === null ? { ok: false, failure: 'unexpected' } : { ok: true, value };
  }

  async function act(request: PageServiceRequest): Promise<BusinessConnectionsResult<null>> {
    const answer = await askPageService(config, getAccessToken, http, request);
    // The content of a good answer is dropped, but it still had to be readable: `askPageService`
    // fails on a body that is not JSON unless the status is 204.
    return answer.ok ? { ok: true, value: null } : answer;
  }

  /** Whoever holds the service could otherwise lead members to a false sign-in page. */
  function toAuthorization(answer: unknown) {
    // This is false when the answer is no row, and the check for a string below then covers both
    // cases.
    const authorizeUrl = isRow(answer) && answer.authorizeUrl;
    if (typeof authorizeUrl !== 'string') return null;
    // The service's own address is accepted only when the caller asks for it. The default
    // repository leaves that flag false.
    const trusted = allowServiceAuthorize ? [FACEBOOK_ORIGIN, config.baseUrl] : [FACEBOOK_ORIGIN];
    // The slash is part of the comparison because it ends the host name. Without it, a longer host
    // that merely begins with the same letters would match.
    return trusted.some((base) => authorizeUrl.startsWith(`${base}/`)) ? { authorizeUrl } : null;
  }

  return {
    start: (returnScheme: string) => read(post('/start', { returnScheme }), toAuthorization),
    pending: () => read(get('/pending'), toPendingPages),
    // The answer is read with the same converter as that of `connections`, so the caller gets a
    // list of the same shape.
    selectPending: (pageIds: readonly string[]) =>
      change(read(post('/pending/select', { pageIds }), toConnections)),
    discardPending: () => act(post('/pending/discard')),
    connections: () =>
      readAfterChanges(FACEBOOK_PAGES, () => read(get('/connections'), toConnections)),
    // `after` is the cursor of the page to continue from. Null, undefined and an empty string all
    // leave the query out, which asks for the first page.
    posts: (id: string, after?: string | null) =>
      read(
        get(`${connection(id)}/posts${after ? `?after=${encodeURIComponent(after)}` : ''}`),
        toPostsPage,
      ),
    // A body is sent only when `removeImported` is exactly true. The connection is expected under
    // the key `connection` of the answer, and an answer that is no row ends as 'unexpected'.
    disconnect: (id: string, { removeImported }: { removeImported?: boolean } = {}) =>
      change(
        read(
          post(
            `${connection(id)}/disconnect`,
            removeImported === true ? { removeImported } : undefined,
          ),
          (answer) => (isRow(answer) ? toConnection(answer.connection) : null),
        ),
      ),
    /** They are turned on for a Page that is given a business. */
    imports: (id: string) =>
      readAfterChanges([FACEBOOK_PAGES, MY_BUSINESSES], () =>
        read(get(`${connection(id)}/imports`), toImportsOverview),
      ),
    // The query is trimmed before it is encoded, so 'Old Pier ' is sent as q=Old%20Pier.
    placeSuggestions: (id: string, query: string) =>
      read(
        get(`${connection(id)}/places?q=${encodeURIComponent(query.trim())}`),
        toPlaceSuggestions,
      ),
    setPlace: (id: string, choice: PlaceChoice) =>
      change(read(post(`${connection(id)}/place`, placeBody(choice)), toPlaceChoiceResult)),
    setImportsEnabled: (id: string, enabled: boolean) =>
      change(act(post(`${connection(id)}/imports`, { enabled }))),
    setFlyerReading: (id: string, on: boolean) =>
      change(act(post(`${connection(id)}/imports/flyer-reading`, { on }))),
    checkNow: (id: string) => change(act(post(`${connection(id)}/imports/check`))),
    // Unlike the two calls below, it reads the answer, because the item's new status and its
    // event's id come back in it.
    answerItem: (id: string, answer: ItemAnswer) =>
      change(read(post(`${item(id)}/answer`, answerBody(answer)), toItemChangeResult)),
    dismissItem: (id: string) => change(act(post(`${item(id)}/dismiss`))),
    removeItem: (id: string) => change(act(post(`${item(id)}/remove`))),
    pageProfile: (id: string) => read(get(`${connection(id)}/profile`), toPageProfile),
    importedEvent: (id: string) =>
      read(get(`/imports/events/${encodeURIComponent(id)}`), toImportedEventRow),
  };
}

/** Null in a build without the service. */
export function createDefaultBusinessConnectionsRepository(
  getAccessToken: AccessTokenGetter | null | undefined,
): BusinessConnectionsRepository | null {
  const config = readBusinessConnectionsConfig();
  return config && createBusinessConnectionsRepository(config, getAccessToken, pageServiceHttp);
}
